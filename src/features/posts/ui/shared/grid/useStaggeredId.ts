/** Returns the id unchanged: on phones, lists already render in steps. */
export const useStaggeredId = (id: string) => id;
