/** The languages of the app; region and script play no part. */
export const languages = ['de', 'en', 'es', 'fr', 'hi', 'ja', 'ka', 'ko', 'pt', 'tl', 'zh'] as const;

export type Language = (typeof languages)[number];
