import { EnvironmentConfigProvider } from '../../../core/environment/EnvironmentConfigProvider';
import { failureOf } from '../../../core/failure';
import { asObject, readList, readObject, readText, type JsonObject } from '../../../core/json';
import { logError } from '../../../core/logging/logger';
import { listOf } from '../../../core/paging';
import { failed, success } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import type { GifCategory, GifItem } from '../domain/gif';

const longestWait = 15_000;

export const searchTenorGifs = (text: string) =>
  ask(`search?q=${encodeURIComponent(text)}&`, 'results', (json): GifItem => ({
    id: readText(json, 'id'),
    contentDescription: readText(json, 'content_description'),
    url: readText(readObject(readObject(json, 'media_formats'), 'tinygif'), 'url'),
  }));

export const getGifCategories = () =>
  ask('categories?', 'tags', (json): GifCategory => ({
    name: readText(json, 'name'),
    image: readText(json, 'image'),
    searchterm: readText(json, 'searchterm'),
  }));

/** Calls the GIF service directly, not through the back end. Leaves out items without a picture. */
async function ask<Item extends GifItem | GifCategory>(
  question: string,
  list: string,
  parse: (json: JsonObject) => Item,
) {
  const tooLong = new AbortController();
  const wait = setTimeout(() => tooLong.abort(), longestWait);
  try {
    const { gifServiceUrl, gifSearchApiKey } = await locate(EnvironmentConfigProvider).getEnvironmentConfig();
    const answer = await fetch(
      `${gifServiceUrl}/v2/${question}key=${encodeURIComponent(gifSearchApiKey)}&limit=50`,
      { signal: tooLong.signal },
    );
    if (answer.status !== 200) throw new Error(`the GIF service answered with status ${answer.status}`);
    const items = readList(asObject(await answer.json()), list).map((json) => parse(asObject(json)));
    return success(listOf(items.filter((item) => ('url' in item ? item.url : item.image) !== '')));
  } catch (error) {
    logError(error, 'loading GIFs', { report: false });
    return failed(failureOf('LoadGifsFailure')(error));
  } finally {
    clearTimeout(wait);
  }
}
