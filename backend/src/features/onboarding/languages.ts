/*
 * Serves a fixed list of languages that comes from the table below and not from the stored data.
 * The query is listed in openToAnyone.
 */
import type { Resolvers } from '../../graphql/resolvers.ts';

/** The app's languages: tag, ISO 639-3 code, English name, native name, flag. */
const languages = [
  ['en', 'eng', 'English', 'English', '🇺🇸'],
  ['de', 'deu', 'German', 'Deutsch', '🇩🇪'],
  ['es', 'spa', 'Spanish', 'Español', '🇪🇸'],
  ['fr', 'fra', 'French', 'Français', '🇫🇷'],
  ['hi', 'hin', 'Hindi', 'हिन्दी', '🇮🇳'],
  ['ja', 'jpn', 'Japanese', '日本語', '🇯🇵'],
  ['ka', 'kat', 'Georgian', 'ქართული', '🇬🇪'],
  ['ko', 'kor', 'Korean', '한국어', '🇰🇷'],
  ['pt', 'por', 'Portuguese', 'Português', '🇧🇷'],
  ['tl', 'tgl', 'Tagalog', 'Tagalog', '🇵🇭'],
  ['zh', 'zho', 'Chinese', '中文', '🇨🇳'],
] as const;

export const appLanguages: Resolvers = {
  openToAnyone: ['listLanguages'],

  queries: {
    // Each language is enabled and is its own base, so 'de' has the base 'de'. A new row in the
    // table appears here without further changes.
    listLanguages: () =>
      languages.map(([tag, iso3, name, nativeName, flag]) => ({
        tag,
        iso3,
        name,
        nativeName,
        flag,
        enabled: true,
        base: tag,
      })),
  },
};
