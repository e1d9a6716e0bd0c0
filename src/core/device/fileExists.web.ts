/** Browsers keep the files in memory, and report an error if they cannot read one. */
export const fileExists = () => true;
