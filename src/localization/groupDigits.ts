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

/** Formats a whole number with a language's separators. `Intl` on phones doesn't know all of these languages. */
export const groupDigits = (count: number, language: Language) =>
  String(count).replace(language === 'hi' ? indianGroups : thousands, separators[language]);
