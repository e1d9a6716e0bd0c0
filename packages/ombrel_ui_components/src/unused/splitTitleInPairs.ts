/** Puts two words on each line. */
export function splitTitleInPairs(title: string): string {
  let gaps = 0;
  return title.trim().replace(/\s+/g, (gap) => ((gaps += 1) % 2 === 1 ? gap : '\n'));
}
