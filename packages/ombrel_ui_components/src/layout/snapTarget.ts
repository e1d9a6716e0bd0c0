/** Where a scroll that ended between two resting places goes on to: the nearer one. Elsewhere it stays. */
export function snapTarget(first: number, second: number, offset: number): number | undefined {
  if (offset <= first || offset >= second) return undefined;
  return offset - first <= second - offset ? first : second;
}
