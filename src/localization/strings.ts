import { deviceLocales, setPageLanguage } from '../core/device/locales';
import { logError } from '../core/logging/logger';
import { ObservableStore } from '../core/state/ObservableStore';
import { useStore } from '../core/state/useStore';
import { chooseLanguage, type Language } from './languages';
import { textTable, type Strings } from './textTable';
import { loadTranslation } from './translations';

const currentTexts = new ObservableStore<Strings>(textTable('en'));
let chosenLanguage: Language = 'en';
let textsLoading: Promise<void> | undefined;

/** Returns the texts in the current language. Don't store the result: the language can change. Views use `useStrings`. */
export const strings = () => currentTexts.value;

/** Like `strings`, for views: re-renders when the language changes. */
export const useStrings = () => useStore(currentTexts);

/** Switches to the user's language, or to the device's if `locale` is missing. */
export function setAppLocale(locale?: string) {
  chosenLanguage = chooseLanguage(locale ? [locale] : deviceLocales());
  textsLoading = loadTexts(chosenLanguage);
}

/** Resolves when the chosen language has loaded or failed. Each new page calls this, which retries after a failure. */
export const waitForTexts = () => (textsLoading ??= loadTexts(chosenLanguage));

async function loadTexts(language: Language) {
  try {
    const translation = await loadTranslation[language]();
    // Another language may have been chosen while this one was loading.
    if (language !== chosenLanguage || language === strings().language) return;
    currentTexts.publish(textTable(language, translation));
    setPageLanguage(language);
  } catch (error) {
    logError(error, `loading the texts in "${language}"`);
    if (language === chosenLanguage) textsLoading = undefined;
  }
}
