import { getCalendars, getLocales } from 'expo-localization';

/** The languages and regions that the person set on the device, the dearest first. */
export const deviceLocales = (): readonly string[] => getLocales().map(({ languageTag }) => languageTag);

export const uses24HourClock = () => getCalendars()[0].uses24hourClock ?? false;

/** Tells whoever reads the screen aloud which language it is in; phones know. */
export const tellLanguage = (_language: string) => {};
