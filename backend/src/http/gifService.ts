import { type GifName, gifWords } from '../media/gifNames.ts';

const names = Object.keys(gifWords) as GifName[];

/** The GIF service's responses, as far as the app needs them. `site` is the address of the server with the pictures. */
export const gifService = {
  categories: (site: string) => ({
    tags: names.map((name) => ({ name, searchterm: name, image: pictureOf(name, site) })),
  }),

  search(query: string, site: string) {
    const searchWords = query.toLowerCase().split(/\s+/).filter(Boolean);
    const matches = (name: GifName) =>
      searchWords.some((word) => gifWords[name].split(' ').some((known) => known.startsWith(word)));
    return {
      results: names.filter(matches).map((name) => ({
        id: name,
        content_description: gifWords[name],
        media_formats: { tinygif: { url: pictureOf(name, site) } },
      })),
    };
  },
};

const pictureOf = (name: GifName, site: string) => `${site}/media/gifs/${name}.webp`;
