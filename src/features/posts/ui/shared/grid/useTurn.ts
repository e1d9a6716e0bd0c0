/** Returns the id unchanged: on phones, lists already render in steps. */
export const useTurn = (id: string) => id;
