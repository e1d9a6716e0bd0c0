import { EnvironmentConfigProvider } from '../../../core/environment/EnvironmentConfigProvider';
import { failureOf } from '../../../core/failure';
import { asObject, readList, readObject, readText, type JsonObject } from '../../../core/json';
import { logError } from '../../../core/logging/logger';
import { listOf } from '../../../core/paging';
import { failed, success } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import type { GifCategory, GifItem } from '../domain/gif';

const requestTimeout = 15_000;

export const searchTenorGifs = (text: string) =>
  fetchGifs(`search?q=${encodeURIComponent(text)}&`, 'results', (json): GifItem => ({
    id: readText(json, 'id'),
    contentDescription: readText(json, 'content_description'),
    url: readText(readObject(readObject(json, 'media_formats'), 'tinygif'), 'url'),
  }));

export const getGifCategories = () =>
  fetchGifs('categories?', 'tags', (json): GifCategory => ({
    name: readText(json, 'name'),
    image: readText(json, 'image'),
    searchterm: readText(json, 'searchterm'),
  }));

/** Calls the GIF service directly, not through the back end. Leaves out items without a picture. */
async function fetchGifs<Item extends GifItem | GifCategory>(
  pathAndQuery: string,
  listField: string,
  parse: (json: JsonObject) => Item,
) {
  const abortController = new AbortController();
  const timer = setTimeout(() => abortController.abort(), requestTimeout);
  try {
    const { gifServiceUrl, gifSearchApiKey } = await locate(EnvironmentConfigProvider).getEnvironmentConfig();
    const response = await fetch(
      `${gifServiceUrl}/v2/${pathAndQuery}key=${encodeURIComponent(gifSearchApiKey)}&limit=50`,
      { signal: abortController.signal },
    );
    if (response.status !== 200) throw new Error(`the GIF service responded with status ${response.status}`);
    const items = readList(asObject(await response.json()), listField).map((json) => parse(asObject(json)));
    return success(listOf(items.filter((item) => ('url' in item ? item.url : item.image) !== '')));
  } catch (error) {
    logError(error, 'loading GIFs', { report: false });
    return failed(failureOf('LoadGifsFailure')(error));
  } finally {
    clearTimeout(timer);
  }
}
