import type { Language } from './languages';
import type { Translation } from './translation';

/** Loads the texts of a language. In the browser, each language is a separate download. */
export const loadTranslation: Record<Language, () => Promise<Partial<Translation<never>>>> = {
  de: async () => (await import('./de')).de,
  en: async () => ({}),
  es: async () => (await import('./es')).es,
  fr: async () => (await import('./fr')).fr,
  hi: async () => (await import('./hi')).hi,
  ja: async () => (await import('./ja')).ja,
  ka: async () => (await import('./ka')).ka,
  ko: async () => (await import('./ko')).ko,
  pt: async () => (await import('./pt')).pt,
  tl: async () => (await import('./tl')).tl,
  zh: async () => (await import('./zh')).zh,
};
