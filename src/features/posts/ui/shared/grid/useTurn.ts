/** Phones draw lists in steps of their own. */
export const useTurn = (id: string) => id;
