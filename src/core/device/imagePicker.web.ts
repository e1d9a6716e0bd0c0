import type { PickedMedia } from '../files/PickedFile';
import type * as OnPhones from './imagePicker';
import { mediaFromBlob } from './mediaFromBlob';

export const pickImages: typeof OnPhones.pickImages = (atMost) => choose('image/*', { isMany: atMost > 1 });

export const pickVideo: typeof OnPhones.pickVideo = () => choose('video/*');

/** Browsers on phones open the camera; elsewhere a file will do. */
export const takeWithCamera: typeof OnPhones.takeWithCamera = (kind) =>
  choose(`${kind}/*`, { usesCamera: true });

/** Browsers know no limit but one. */
export function choose(accept: string, { isMany = false, usesCamera = false } = {}): Promise<PickedMedia[]> {
  const input = document.createElement('input');
  Object.assign(input, { type: 'file', accept, multiple: isMany, hidden: true });
  if (usesCamera) input.capture = 'environment';
  // Some forget an input that is in no document before the person has chosen.
  document.body.append(input);
  return new Promise((settle) => {
    const end = () => {
      input.remove();
      settle(Array.from(input.files ?? [], (file) => mediaFromBlob(file, file.name)));
    };
    input.addEventListener('change', end);
    input.addEventListener('cancel', end);
    input.click();
  });
}
