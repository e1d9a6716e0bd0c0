/** Matches characters that belong to the previous one, such as an accent or a skin tone. */
const continuation = /^[\p{M}\p{Emoji_Modifier}\u200D\u{E0020}-\u{E007F}\uDC00-\uDFFF]/u;

/** Returns the last position up to `position` where a text can be cut without splitting a character or an emoji. */
export function findCharacterBoundary(text: string, position: number): number {
  let index = position;
  while (index > 0 && index < text.length && isInsideCharacter(text, index)) index -= 1;
  return index;
}

function isInsideCharacter(text: string, position: number): boolean {
  if (continuation.test(text.slice(position, position + 2)) || text[position - 1] === '\u200D') return true;
  // Two regional indicators form a flag.
  let start = position;
  while (isHalfFlag(text.slice(start - 2, start))) start -= 2;
  return (position - start) % 4 === 2 && isHalfFlag(text.slice(position, position + 2));
}

const isHalfFlag = (letter: string) => /^\p{Regional_Indicator}$/u.test(letter);
