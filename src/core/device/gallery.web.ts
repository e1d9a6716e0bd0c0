import { locate } from '../../dependency_injection/locator';
import { backendUrl } from '../environment/backendUrl';
import { DraftFiles } from '../files/DraftFiles';
import type { PickedMedia } from '../files/PickedFile';
import { readText, type JsonObject } from '../json';
import { ObservableStore } from '../state/ObservableStore';
import type * as OnPhones from './gallery';
import type { GalleryAsset } from './gallery';
import { mediaFromBlob, openFileDialog, readChosenFiles } from './chooseFiles';
import { readSamples } from './readSamples';

interface Sample extends GalleryAsset {
  readonly url: string;
}

let samples: Promise<readonly Sample[]> | undefined;

/** Browsers have no gallery. This one contains sample pictures and what the user has saved. */
export const readGallery: typeof OnPhones.readGallery = async (kinds, offset, limit) => {
  samples ??= readSamples('gallery').then((all) => all.map(parseSample));
  samples.catch(() => (samples = undefined));
  const saved = await locate(SavedMedia).read();
  const all: GalleryAsset[] = [...saved.map(assetOf), ...(await samples)];
  return all.filter(({ kind }) => kinds.includes(kind)).slice(offset, offset + limit);
};

function parseSample(json: JsonObject): Sample {
  const url = backendUrl() + readText(json, 'url');
  const thumbnail = readText(json, 'thumbnail');
  return {
    id: url,
    url,
    kind: readText(json, 'kind') === 'video' ? 'video' : 'image',
    name: readText(json, 'name'),
    thumbnail: thumbnail ? backendUrl() + thumbnail : url,
  };
}

export const fetchAsset: typeof OnPhones.fetchAsset = async ({ id, name }) => {
  const saved = await locate(SavedMedia).read();
  const savedFile = saved.find(({ uri }) => uri === id);
  // Create a new address, because the caller may revoke it.
  if (savedFile) return mediaFromBlob(savedFile.source as Blob, savedFile.name);
  const response = await fetch(id);
  if (!response.ok) throw new Error(`no picture: ${response.status}`);
  return mediaFromBlob(await response.blob(), name);
};

export const subscribeToGallery: typeof OnPhones.subscribeToGallery = (onChange) =>
  savedCount.subscribe(onChange);

export const addToGallery = (file: PickedMedia) => locate(SavedMedia).add(file);

export const chooseOtherFiles: typeof OnPhones.chooseOtherFiles = async (kinds) => {
  const files = await openFileDialog(kinds.map((kind) => `${kind}/*`).join(), true);
  return () => readChosenFiles(files);
};

const savedCount = new ObservableStore(0);
const storageKey = 'recent pictures';

const assetOf = ({ uri, name, type }: PickedMedia): GalleryAsset => ({
  id: uri,
  kind: type.startsWith('video/') ? 'video' : 'image',
  name,
  // For videos, the gallery page creates the preview.
  thumbnail: type.startsWith('video/') ? '' : uri,
});

/** What the signed-in user has saved, newest first. */
class SavedMedia {
  readonly #files = locate(DraftFiles);
  #saved = this.#files.get(storageKey);

  read = () => this.#saved;

  async add(file: PickedMedia) {
    // Create a new address, because the caller may revoke the old one.
    const copy = mediaFromBlob(file.source as Blob, file.name);
    this.#saved = this.#saved.then((saved) => [copy, ...saved]);
    const saved = await this.#saved;
    this.#files.save(storageKey, saved);
    savedCount.publish(savedCount.value + 1);
  }
}
