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

/** Puts a part of the text before it; its end may hold a space that joins it to the next. */
const lengthen = (text: string) =>
  `${Array.from(text)
    .slice(0, text.length / 2)
    .join('')
    .trim()} ${text}`;
