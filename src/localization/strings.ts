import { deviceLocales, tellLanguage } from '../core/device/locales';
import { logError } from '../core/logging/logger';
import { ObservableStore } from '../core/state/ObservableStore';
import { useStore } from '../core/state/useStore';
import { chooseLanguage, type Language } from './languages';
import { textTable, type Strings } from './textTable';
import { loadTranslation } from './translations';

const current = new ObservableStore<Strings>(textTable('en'));
let wanted: Language = 'en';

/** The texts in the language in force, for presenters and failures: ask anew for each text. */
export const strings = () => current.value;

/** The same for views, which draw again when the language changes. */
export const useStrings = () => useStore(current);

/** Speaks a person's own language, or without one their device's. Ends when the texts are there, or can't come. */
export async function setAppLocale(locale?: string) {
  const language = chooseLanguage(locale ? [locale] : deviceLocales());
  wanted = language;
  try {
    const translation = await loadTranslation[language]();
    // Another language may have been asked for meanwhile.
    if (language !== wanted || language === strings().language) return;
    current.publish(textTable(language, translation));
    tellLanguage(language);
  } catch (error) {
    logError(error, `loading the texts in "${language}"`);
  }
}
