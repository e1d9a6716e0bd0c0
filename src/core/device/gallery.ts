import { File, Paths } from 'expo-file-system';
import { addListener, Asset, AssetField, MediaType, Query } from 'expo-media-library';
import type { PickedMedia } from '../files/PickedFile';
import { prepareVideo } from './prepareVideo';
import { preparePicture } from './preparePicture';

export interface GalleryAsset {
  readonly id: string;
  readonly kind: 'image' | 'video';
  readonly name: string;
  readonly thumbnail: string;
}

const types = { image: MediaType.IMAGE, video: MediaType.VIDEO };

/** Newest first. Without permission, some systems throw an error and others return an empty list. */
export async function readGallery(
  kinds: readonly GalleryAsset['kind'][],
  offset: number,
  limit: number,
): Promise<readonly GalleryAsset[]> {
  const assets = await new Query()
    .within(
      AssetField.MEDIA_TYPE,
      kinds.map((kind) => types[kind]),
    )
    .orderBy({ key: AssetField.CREATION_TIME, ascending: false })
    .limit(limit)
    .offset(offset)
    .exeForMetadata();
  return assets.map(({ id, mediaType, filename }) => ({
    id,
    kind: mediaType === MediaType.VIDEO ? 'video' : 'image',
    name: filename ?? '',
    // Image views accept this id as an address: the system creates the preview, also for videos.
    thumbnail: id,
  }));
}

/** Returns a copy to send. The system may have to download it from the cloud first. */
export async function fetchAsset({ id, kind, name }: GalleryAsset): Promise<PickedMedia> {
  const animatedType = kind === 'image' && /\.(gif|webp)$/i.exec(name)?.[1];
  if (kind === 'image' && !animatedType)
    return preparePicture({ uri: id, fileName: name, mimeType: /\.png$/i.test(name) ? 'image/png' : '' });
  const original = new File(await new Asset(id).getUri());
  const copy = new File(Paths.cache, `${Date.now()}${original.extension}`);
  // The user may delete the original before the copy is sent.
  await original.copy(copy);
  return animatedType
    ? preparePicture({ uri: copy.uri, fileName: name, mimeType: `image/${animatedType.toLowerCase()}` })
    : prepareVideo(copy.uri, name);
}

/**
 * Calls `onChange` when pictures are added, or when the app gets access to more of them. Returns an unsubscribe
 * function.
 */
export const subscribeToGallery = (onChange: () => void) => {
  const subscription = addListener(onChange);
  return () => subscription.remove();
};

/** The file name needs an extension. */
export async function addToGallery({ uri }: Pick<PickedMedia, 'uri'>) {
  // Without this check, Android would add an entry without a file.
  if (!new File(uri).exists) throw new Error('the file to save is missing');
  await Asset.create(uri);
}

/** Lets the user choose files outside the gallery, in browsers only. Returns a function that reads the chosen files. */
export const chooseOtherFiles:
  | ((kinds: readonly GalleryAsset['kind'][]) => Promise<() => Promise<readonly PickedMedia[]>>)
  | undefined = undefined;
