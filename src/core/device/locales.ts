import { getCalendars, getLocales } from 'expo-localization';

/** The language tags from the device settings, in order of preference. */
export const deviceLocales = (): readonly string[] => getLocales().map(({ languageTag }) => languageTag);

export const uses24HourClock = () => getCalendars()[0].uses24hourClock ?? false;

/** Sets the page language for screen readers. Phones know it already. */
export const setPageLanguage = (_language: string) => {};
