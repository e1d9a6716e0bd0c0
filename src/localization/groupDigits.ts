import type { Language } from './languages';

const noBreakSpace = '\u00a0';
const narrowNoBreakSpace = '\u202f';
const separators: Record<Language, string> = {
  de: '.',
  en: ',',
  es: '.',
  fr: narrowNoBreakSpace,
  hi: ',',
  ja: ',',
  ka: noBreakSpace,
  ko: ',',
  pt: '.',
  tl: ',',
  zh: ',',
};

const thousands = /\B(?=(\d{3})+$)/g;
/** 1,23,456: only the last group has three digits. */
const indianGroups = /\B(?=(\d{2})*\d{3}$)/g;

/** Writes a whole number with the separators of a language, which the `Intl` of phones doesn't know for all. */
export const groupDigits = (count: number, language: Language) =>
  String(count).replace(language === 'hi' ? indianGroups : thousands, separators[language]);
