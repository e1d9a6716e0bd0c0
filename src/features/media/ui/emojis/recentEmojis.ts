import { DraftTexts } from '../../../../core/session/DraftTexts';
import { locate } from '../../../../dependency_injection/locator';

const place = 'recent emojis';
/** Four rows. */
const most = 28;

export const recentEmojis = (): readonly string[] => locate(DraftTexts).at(place).split(' ').filter(Boolean);

/** Adds an emoji as the most recent one. */
export function addRecentEmoji(emoji: string) {
  const others = recentEmojis().filter((other) => other !== emoji);
  locate(DraftTexts).keep(place, [emoji, ...others].slice(0, most).join(' '));
}
