import { splitLinks } from './links';
import { findCharacterBoundary } from './findCharacterBoundary';

/** If the last line has fewer characters than this, "see more" fits after it. */
const SHORT_LINE = 10;

/**
 * Returns where to cut a text so that it fills `maxLines` together with "... " and `expandLabel`, such as "see more".
 * Returns undefined if the whole text fits.
 */
export function findFoldPosition(
  lines: readonly string[],
  maxLines: number,
  expandLabel: string,
): number | undefined {
  if (lines.length <= maxLines) return undefined;
  const visibleLength = lines.slice(0, maxLines).join('').length;
  const reservedLength = lines[maxLines - 1]!.length < SHORT_LINE ? 0 : expandLabel.length + 4;
  return findCutPosition(lines.join(''), visibleLength - reservedLength);
}

/**
 * Returns the last position up to `position` where a text can end without splitting a character or a link. A link is
 * split only if there is no text before it.
 */
export function findCutPosition(text: string, position: number): number {
  const end = text.slice(0, findCharacterBoundary(text, Math.max(0, position))).trimEnd().length;
  let start = 0;
  for (const part of splitLinks(text)) {
    const isCut = part.link !== undefined && start < end && end < start + part.text.length;
    if (isCut) return text.slice(0, start).trimEnd().length || end;
    start += part.text.length;
  }
  return end;
}
