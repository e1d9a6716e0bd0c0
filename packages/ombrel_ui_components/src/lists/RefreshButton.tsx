/** Phones refresh by a pull. */
export const RefreshButton = (_look: { color?: string }) => null;
