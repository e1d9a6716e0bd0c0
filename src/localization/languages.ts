/** The languages of the app. Region and script are ignored. */
export const languages = ['de', 'en', 'es', 'fr', 'hi', 'ja', 'ka', 'ko', 'pt', 'tl', 'zh'] as const;

export type Language = (typeof languages)[number];

/** Returns the language of the first locale that the app supports, or English. */
export function chooseLanguage(locales: readonly string[]): Language {
  for (const locale of locales) {
    const code = locale.split(/[-_]/)[0]?.toLowerCase();
    // Devices call Tagalog "Filipino".
    const language = languages.find((one) => one === (code === 'fil' ? 'tl' : code));
    if (language) return language;
  }
  return 'en';
}
