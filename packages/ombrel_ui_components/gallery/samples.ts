import { createContext, useContext } from 'react';
import type { OmbrelUiTexts } from '../src/OmbrelUiTexts';

export const SamplesAreLong = createContext(false);

/** Names for the gallery's people and circles, as most are, or as long as they may get. */
export function useSamples() {
  return useContext(SamplesAreLong)
    ? {
        person: 'Maximiliana-Alexandra Featherstonehaughs',
        circle: 'Extraordinarily Enthusiastic Gardeners 🌻',
      }
    : { person: 'Anna Bell', circle: 'Night owls' };
}

/** Stands for languages that need more letters than English. */
export function lengthenTexts(texts: OmbrelUiTexts): OmbrelUiTexts {
  const lengthened = Object.entries(texts).map(([key, text]) => [
    key,
    typeof text === 'string' ? lengthen(text) : (...values: never[]) => lengthen((text as Text)(...values)),
  ]);
  return Object.fromEntries(lengthened) as OmbrelUiTexts;
}

type Text = (...values: never[]) => string;

/** Says the first half twice. A space at either end joins the text to another, so it stays there. */
const lengthen = (text: string) => {
  const letters = Array.from(text.trim());
  const half = letters.slice(0, letters.length / 2).join('');
  return text.replace(/^\s*/, (space) => `${space}${half.trimEnd()} `);
};
