const pictograph = String.raw`\p{Extended_Pictographic}\uFE0F?\p{Emoji_Modifier}?`;

/** Matches an emoji as users see it: a flag or a family is one, although it consists of several characters. */
const emoji = new RegExp(
  String.raw`\p{Regional_Indicator}{2}|[#*\d]\uFE0F?\u20E3|${pictograph}(?:\u200D${pictograph}|[\u{E0020}-\u{E007F}])*`,
  'gu',
);

/** Returns the number of emojis in a text; 0 if it contains anything else. */
export function countEmojis(text: string): number {
  return text.replace(emoji, '').trim() === '' ? (text.match(emoji)?.length ?? 0) : 0;
}
