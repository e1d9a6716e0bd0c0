import type { ColorValue, DimensionValue, StyleProp, TextStyle } from 'react-native';
import type { ImageName } from '../assets/images';
import type { PictureFit } from './Picture';

/** If the width or height is omitted, the picture fills the available space. */
type ImageBox = { width?: DimensionValue; height?: DimensionValue; fit?: PictureFit };

/** The source of a picture. The image of a user, circle or post may be any of these. */
export type OmbrelImageSource =
  | ({ type: 'url'; url: string } & ImageBox)
  | ({ type: 'file'; uri: string } & ImageBox)
  | ({ type: 'asset'; name: ImageName; color?: ColorValue } & ImageBox)
  | { type: 'emoji'; text: string; style?: StyleProp<TextStyle> }
  | { type: 'memory'; bytes: Uint8Array };

/** Parses the string that identifies an image: a URL, the path of an asset or of a file on the phone, or an emoji. */
export function imageForUrl(url: string, box: ImageBox = {}): OmbrelImageSource {
  if (isEmojiImageUrl(url)) return { type: 'emoji', text: url };
  if (isAssetImageUrl(url)) return { type: 'asset', name: url, ...box };
  if (isLocalFileUrl(url)) return { type: 'file', uri: url, ...box };
  return { type: 'url', url, ...box };
}

export function isAssetImageUrl(url: string): url is ImageName {
  return url.startsWith('assets/');
}

/** File names may contain non-ASCII characters too, but a path has slashes. */
export function isEmojiImageUrl(url: string): boolean {
  return /^[^/:]*[^\p{ASCII}][^/:]*$/u.test(url);
}

function isLocalFileUrl(url: string): boolean {
  return url !== '' && !/^https?:\/\//.test(url);
}
