import type { ReactNode } from 'react';

export type RefreshButtonProps = {
  color?: string;
  size?: number;
  /** Lies behind it where it stands on a picture. */
  ground?: ReactNode;
};

/** Phones refresh by a pull. */
export const RefreshButton = (_look: RefreshButtonProps) => null;
