const face = String.raw`\p{Extended_Pictographic}\uFE0F?\p{Emoji_Modifier}?`;

/** An emoji as people see it: a flag or a family is one, however many signs it is written with. */
const emoji = new RegExp(
  String.raw`\p{Regional_Indicator}{2}|[#*\d]\uFE0F?\u20E3|${face}(?:\u200D${face}|[\u{E0020}-\u{E007F}])*`,
  'gu',
);

/** How many emojis a text consists of; 0 when it says anything else. */
export function emojiCount(text: string): number {
  return text.replace(emoji, '').trim() === '' ? (text.match(emoji)?.length ?? 0) : 0;
}
