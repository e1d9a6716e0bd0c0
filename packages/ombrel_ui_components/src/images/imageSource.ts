import type { ColorValue, DimensionValue, StyleProp, TextStyle } from 'react-native';
import type { ImageName } from '../assets/images';
import type { PictureFit } from './Picture';

/** A side that is left out takes the room that the layout gives. */
type ImageBox = { width?: DimensionValue; height?: DimensionValue; fit?: PictureFit };

/** What a picture shows: users, circles and posts may give any of these where one expects an image. */
export type OmbrelImageSource =
  | ({ type: 'url'; url: string } & ImageBox)
  | ({ type: 'file'; uri: string } & ImageBox)
  | ({ type: 'asset'; name: ImageName; color?: ColorValue } & ImageBox)
  | { type: 'emoji'; text: string; style?: StyleProp<TextStyle> }
  | { type: 'memory'; bytes: Uint8Array };

/** Reads an image's one text: a web address, a path of the app's or of the phone's own, or an emoji. */
export function imageForUrl(url: string, box: ImageBox = {}): OmbrelImageSource {
  if (isEmojiImageUrl(url)) return { type: 'emoji', text: url };
  if (isAssetImageUrl(url)) return { type: 'asset', name: url, ...box };
  if (isLocalFileUrl(url)) return { type: 'file', uri: url, ...box };
  return { type: 'url', url, ...box };
}

export function isAssetImageUrl(url: string): url is ImageName {
  return url.startsWith('assets/');
}

/** Names of files may hold any letter too, but a path has slashes. */
export function isEmojiImageUrl(url: string): boolean {
  return /^[^/:]*[^\p{ASCII}][^/:]*$/u.test(url);
}

function isLocalFileUrl(url: string): boolean {
  return url !== '' && !/^https?:\/\//.test(url);
}
