import { File, Paths } from 'expo-file-system';
import { addListener, Asset, AssetField, MediaType, Query } from 'expo-media-library';
import type { PickedMedia } from '../files/PickedFile';
import { describeVideo } from './describeVideo';
import { preparePicture } from './preparePicture';

export interface GalleryAsset {
  readonly id: string;
  readonly kind: 'image' | 'video';
  readonly name: string;
  /** Draws it small. */
  readonly thumbnail: string;
}

const types = { image: MediaType.IMAGE, video: MediaType.VIDEO };

/** Newest first. Fails where the system does; without access some systems just answer nothing. */
export async function readGallery(
  kinds: readonly GalleryAsset['kind'][],
  offset: number,
  limit: number,
): Promise<readonly GalleryAsset[]> {
  const found = await new Query()
    .within(
      AssetField.MEDIA_TYPE,
      kinds.map((kind) => types[kind]),
    )
    .orderBy({ key: AssetField.CREATION_TIME, ascending: false })
    .limit(limit)
    .offset(offset)
    .exeForMetadata();
  return found.map(({ id, mediaType, filename }) => ({
    id,
    kind: mediaType === MediaType.VIDEO ? 'video' : 'image',
    name: filename ?? '',
    // The system makes the small picture itself, also of a video.
    thumbnail: id,
  }));
}

/** A copy to send. It may have to come from the cloud first. */
export async function fetchAsset({ id, kind, name }: GalleryAsset): Promise<PickedMedia> {
  const moving = kind === 'image' && /\.(gif|webp)$/i.exec(name)?.[1];
  if (kind === 'image' && !moving)
    return preparePicture({ uri: id, fileName: name, mimeType: /\.png$/i.test(name) ? 'image/png' : '' });
  const original = new File(await new Asset(id).getUri());
  const copy = new File(Paths.cache, `${Date.now()}${original.extension}`);
  // The person may delete theirs before it is sent.
  await original.copy(copy);
  return moving
    ? preparePicture({ uri: copy.uri, fileName: name, mimeType: `image/${moving.toLowerCase()}` })
    : describeVideo(copy.uri, name);
}

/** Tells of new pictures, and of others that the app may see. */
export const followGallery = (changed: () => void) => {
  const following = addListener(changed);
  return () => following.remove();
};

/** The file needs a name with an ending. */
export async function addToGallery({ uri }: Pick<PickedMedia, 'uri'>) {
  // Android makes an entry first and looks for the file then.
  if (!new File(uri).exists) throw new Error('the file to save is missing');
  await Asset.create(uri);
}

/** Only browsers have pictures that their gallery doesn't show. Answers how to read those that were chosen. */
export const chooseBesideGallery:
  | ((kinds: readonly GalleryAsset['kind'][]) => Promise<() => Promise<readonly PickedMedia[]>>)
  | undefined = undefined;
