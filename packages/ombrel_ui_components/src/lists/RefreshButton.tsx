export type RefreshButtonProps = {
  color?: string;
};

/** Phones refresh by a pull. */
export const RefreshButton = (_look: RefreshButtonProps) => null;
