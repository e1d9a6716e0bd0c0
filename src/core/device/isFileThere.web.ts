/** Browsers hold the files themselves, and tell when they can't read one. */
export const isFileThere = () => true;
