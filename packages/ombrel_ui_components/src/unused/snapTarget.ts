/** Returns the nearer of two anchors if a scroll has ended between them, and otherwise undefined. */
export function snapTarget(first: number, second: number, offset: number): number | undefined {
  if (offset <= first || offset >= second) return undefined;
  return offset - first <= second - offset ? first : second;
}
