import { type GifName, gifWords } from '../media/gifNames.ts';

const names = Object.keys(gifWords) as GifName[];

/** Creates the GIF service's responses, as far as the app needs them. `origin` is the server with the pictures. */
export const gifService = {
  categories: (origin: string) => ({
    tags: names.map((name) => ({ name, searchterm: name, image: pictureOf(name, origin) })),
  }),

  search(query: string, origin: string) {
    const searchWords = query.toLowerCase().split(/\s+/).filter(Boolean);
    const matches = (name: GifName) =>
      searchWords.some((word) => gifWords[name].split(' ').some((known) => known.startsWith(word)));
    return {
      results: names.filter(matches).map((name) => ({
        id: name,
        content_description: gifWords[name],
        media_formats: { tinygif: { url: pictureOf(name, origin) } },
      })),
    };
  },
};

const pictureOf = (name: GifName, origin: string) => `${origin}/media/gifs/${name}.webp`;
