/** Ends once so much time has passed. */
export const passed = (milliseconds: number) =>
  new Promise<void>((resolve) => setTimeout(resolve, milliseconds));
