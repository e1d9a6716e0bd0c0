import { deviceLocales, setPageLanguage } from '../core/device/locales';
import { logError } from '../core/logging/logger';
import { ObservableStore } from '../core/state/ObservableStore';
import { useStore } from '../core/state/useStore';
import { chooseLanguage, type Language } from './languages';
import { textTable, type Strings } from './textTable';
import { loadTranslation } from './translations';

const current = new ObservableStore<Strings>(textTable('en'));
let wanted: Language = 'en';
let loading: Promise<void> | undefined;

/** Returns the texts in the current language. Not for views, and not to be stored: the language can change. */
export const strings = () => current.value;

/** Like `strings`, for views: re-renders when the language changes. */
export const useStrings = () => useStore(current);

/** Switches to the user's language, or to the device's if `locale` is missing. */
export function setAppLocale(locale?: string) {
  wanted = chooseLanguage(locale ? [locale] : deviceLocales());
  loading = loadTexts(wanted);
}

/** Resolves when the chosen language has loaded or failed. Each new page calls this, which retries after a failure. */
export const textsLoaded = () => (loading ??= loadTexts(wanted));

async function loadTexts(language: Language) {
  try {
    const translation = await loadTranslation[language]();
    // Another language may have been chosen while this one was loading.
    if (language !== wanted || language === strings().language) return;
    current.publish(textTable(language, translation));
    setPageLanguage(language);
  } catch (error) {
    logError(error, `loading the texts in "${language}"`);
    if (language === wanted) loading = undefined;
  }
}
