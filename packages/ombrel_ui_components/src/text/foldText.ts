import { splitLinks } from './links';
import { wholeLetters } from './wholeLetters';

/** On shorter last lines there is room enough for what follows the cut. */
const FULL_LINE = 10;

/**
 * Where to cut a text so that it fills `maxLines` together with "... " and the words that unfold it. Answers
 * nothing when the text fits as it is.
 */
export function foldText(lines: readonly string[], maxLines: number, unfold: string): number | undefined {
  if (lines.length <= maxLines) return undefined;
  const shown = lines.slice(0, maxLines).join('').length;
  const reserve = lines[maxLines - 1]!.length < FULL_LINE ? 0 : unfold.length + 4;
  return cutText(lines.join(''), shown - reserve);
}

/** The last good place up to `at` to end a text. A link is cut only where no words stand before it. */
export function cutText(text: string, at: number): number {
  const end = text.slice(0, wholeLetters(text, Math.max(0, at))).trimEnd().length;
  let start = 0;
  for (const part of splitLinks(text)) {
    const isCut = part.link !== undefined && start < end && end < start + part.text.length;
    if (isCut) return text.slice(0, start).trimEnd().length || end;
    start += part.text.length;
  }
  return end;
}
