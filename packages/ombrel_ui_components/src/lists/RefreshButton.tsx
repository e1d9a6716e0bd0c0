import type { ReactNode } from 'react';

export type RefreshButtonProps = {
  color?: string;
  size?: number;
  /** Background for a button on top of a picture. */
  background?: ReactNode;
};

/** Renders nothing: phones have pull-to-refresh. */
export const RefreshButton = (_props: RefreshButtonProps) => null;
