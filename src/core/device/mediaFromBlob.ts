import type { PickedMedia } from '../files/PickedFile';

export const mediaFromBlob = (file: Blob, name: string): PickedMedia => ({
  name,
  type: file.type,
  size: file.size,
  source: file,
  uri: URL.createObjectURL(file),
});
