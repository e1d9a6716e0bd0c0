/** Puts two words on each line, for titles that fill a narrow tile. */
export const splitTitleInPairs = (title: string) => title.replace(/(\S+\s+\S+)\s+/g, '$1\n');
