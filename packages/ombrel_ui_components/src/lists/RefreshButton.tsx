export type RefreshButtonProps = {
  color?: string;
  /** Lies over the lower corner, where the page has no bar for it. */
  floats?: boolean;
};

/** Phones refresh by a pull. */
export const RefreshButton = (_look: RefreshButtonProps) => null;
