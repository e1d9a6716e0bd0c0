import { findCharacterBoundary } from 'ombrel_ui_components/src/text/findCharacterBoundary';

/** Returns one or two letters to show instead of a photo. */
export function contactInitials(name: string): string {
  const [first = '', second = ''] = name.split(' ');
  return first && [first, second].map(firstLetter).join('');
}

function firstLetter(word: string): string {
  // An emoji can span several UTF-16 units: don't cut it.
  let end = Math.min(1, word.length);
  while (end < word.length && findCharacterBoundary(word, end) !== end) end += 1;
  return word.slice(0, end).toUpperCase();
}
