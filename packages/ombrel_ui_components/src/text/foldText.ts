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

/** The last good place up to `at` to end a text. */
export const cutText = (text: string, at: number): number =>
  text.slice(0, wholeLetters(text, Math.max(0, at))).trimEnd().length;
