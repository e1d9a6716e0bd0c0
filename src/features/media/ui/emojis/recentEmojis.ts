import { DraftTexts } from '../../../../core/session/DraftTexts';
import { locate } from '../../../../dependency_injection/locator';

const storageKey = 'recent emojis';
/** Four rows. */
const maxRecentEmojis = 28;

export const getRecentEmojis = (): readonly string[] =>
  locate(DraftTexts).get(storageKey).split(' ').filter(Boolean);

/** Adds an emoji as the most recent one. */
export function addRecentEmoji(emoji: string) {
  const others = getRecentEmojis().filter((other) => other !== emoji);
  locate(DraftTexts).save(storageKey, [emoji, ...others].slice(0, maxRecentEmojis).join(' '));
}
