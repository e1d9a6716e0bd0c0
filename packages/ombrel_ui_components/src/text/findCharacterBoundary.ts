const joined = /^[\p{M}\p{Emoji_Modifier}\u200D\u{E0020}-\u{E007F}\uDC00-\uDFFF]/u;

/** Returns the last position up to `at` where a text can be cut without splitting a character or an emoji. */
export function findCharacterBoundary(text: string, at: number): number {
  let index = at;
  while (index > 0 && index < text.length && isInside(text, index)) index -= 1;
  return index;
}

function isInside(text: string, at: number): boolean {
  if (joined.test(text.slice(at, at + 2)) || text[at - 1] === '\u200D') return true;
  // Two regional indicators form a flag.
  let start = at;
  while (isHalfFlag(text.slice(start - 2, start))) start -= 2;
  return (at - start) % 4 === 2 && isHalfFlag(text.slice(at, at + 2));
}

const isHalfFlag = (letter: string) => /^\p{Regional_Indicator}$/u.test(letter);
