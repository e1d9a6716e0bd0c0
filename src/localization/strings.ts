import { deviceLocales, tellLanguage } from '../core/device/locales';
import { logError } from '../core/logging/logger';
import { ObservableStore } from '../core/state/ObservableStore';
import { useStore } from '../core/state/useStore';
import { chooseLanguage, type Language } from './languages';
import { textTable, type Strings } from './textTable';
import { loadTranslation } from './translations';

const current = new ObservableStore<Strings>(textTable('en'));
let wanted: Language = 'en';
let loading: Promise<void> | undefined;

/** The texts in the language in force, for presenters and failures: ask anew for each text. */
export const strings = () => current.value;

/** The same for views, which draw again when the language changes. */
export const useStrings = () => useStore(current);

/** Speaks a person's own language, or without one their device's. */
export function setAppLocale(locale?: string) {
  wanted = chooseLanguage(locale ? [locale] : deviceLocales());
  loading = speak(wanted);
}

/** For each new page: ends when the texts in the wanted language are there, or got lost once more. */
export const textsLoaded = () => (loading ??= speak(wanted));

async function speak(language: Language) {
  try {
    const translation = await loadTranslation[language]();
    // Another language may have been asked for meanwhile.
    if (language !== wanted || language === strings().language) return;
    current.publish(textTable(language, translation));
    tellLanguage(language);
  } catch (error) {
    logError(error, `loading the texts in "${language}"`);
    if (language === wanted) loading = undefined;
  }
}
