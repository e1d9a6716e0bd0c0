/** A file that the user has chosen to send. */
export interface PickedFile {
  readonly name: string;
  readonly type: string;
  /** In bytes. */
  readonly size: number;
  /** A File or Blob in the browser, an address of a local file on phones. */
  readonly source: Blob | string;
}

/** A picture or a video. */
export interface PickedMedia extends PickedFile {
  /** The address for a preview before the upload. */
  readonly uri: string;
}

export type PickedImage = PickedMedia;

/** Placeholder for a chosen file that can't be opened, such as a picture in a format that only iPhones support. */
export const unreadableFile = (name: string): PickedMedia => ({
  name,
  type: '',
  size: 0,
  source: '',
  uri: '',
});

export const isUnreadable = ({ size }: PickedFile) => size === 0;

/** In mebibytes. The default limit, which callers can raise. */
export const maxFileSize = 30;

export const isTooBig = ({ size }: PickedFile, limit = maxFileSize) => size > limit * 2 ** 20;
