import { expect, test } from 'vitest';
import { countEmojis } from './countEmojis';

test.each([
  ['👍🏽', 1],
  ['❤️', 1],
  ['🇫🇷 🏴󠁧󠁢󠁳󠁣󠁴󠁿', 2],
  ['👨‍👩‍👧‍👦🏳️‍🌈❤️‍🔥', 3],
  ['1️⃣', 1],
  ['hi 👋', 0],
  ['12', 0],
  ['', 0],
])('"%s" has %i emojis', (text, count) => expect(countEmojis(text)).toBe(count));
