import { createContext, useContext } from 'react';
import type { OmbrelUiTexts } from '../src/OmbrelUiTexts';

export const LongSamplesContext = createContext(false);

/** Returns names for the gallery's people and circles, of typical or of maximum length. */
export function useSamples() {
  return useContext(LongSamplesContext)
    ? {
        person: 'Maximiliana-Alexandra Featherstonehaughs',
        circle: 'Extraordinarily Enthusiastic Gardeners 🌻',
      }
    : { person: 'Anna Bell', circle: 'Night owls' };
}

/** Simulates languages with longer texts than English. */
export function lengthenTexts(texts: OmbrelUiTexts): OmbrelUiTexts {
  const lengthened = Object.entries(texts).map(([key, text]) => [
    key,
    typeof text === 'string' ? lengthen(text) : (...values: never[]) => lengthen((text as Text)(...values)),
  ]);
  return Object.fromEntries(lengthened) as OmbrelUiTexts;
}

type Text = (...values: never[]) => string;

/** Repeats the first half of a text. Keeps the spaces at both ends, which separate it from another text. */
const lengthen = (text: string) => {
  const letters = Array.from(text.trim());
  const half = letters.slice(0, letters.length / 2).join('');
  return text.replace(/^\s*/, (space) => `${space}${half.trimEnd()} `);
};
