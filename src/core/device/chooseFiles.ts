import { unreadableFile, type PickedMedia } from '../files/PickedFile';
import { logError } from '../logging/logger';
import { SerialTaskQueue } from '../SerialTaskQueue';
import { removeVideoMetadata } from './removeVideoMetadata';
import { isPickingFiles } from './isPickingFiles';
import { sendablePicture } from './sendablePicture';

/** Opens the file dialog of a browser. It can only be limited to a single file, not to any other number. */
export const chooseFiles = async (accept: string, { isMany = false } = {}) =>
  readChosen(await openChooser(accept, isMany));

/** Never resolves if the user cancels in a browser that does not report this. */
export function openChooser(accept: string, isMany: boolean): Promise<readonly File[]> {
  const input = document.createElement('input');
  Object.assign(input, { type: 'file', accept, multiple: isMany, hidden: true });
  // Some browsers discard an input outside the document before the user has chosen a file.
  document.body.append(input);
  return new Promise((settle) => {
    const end = () => {
      input.remove();
      settle([...(input.files ?? [])]);
    };
    input.addEventListener('change', end);
    input.addEventListener('cancel', end);
    input.click();
  });
}

/**
 * Processes one choice at a time: two large pictures at once can crash the page, and the last choice has to be returned
 * last.
 */
const turns = new SerialTaskQueue();

export const readChosen = (files: readonly File[]) =>
  turns.runSerially(async () => {
    isPickingFiles.publish(true);
    const described: PickedMedia[] = [];
    for (const file of files) described.push(await describe(file));
    isPickingFiles.publish(false);
    return described;
  });

async function describe(file: File): Promise<PickedMedia> {
  const isPicture = !/^video\/|^application\/pdf$/.test(file.type);
  try {
    if (!isPicture) return mediaFromBlob(await removeVideoMetadata(file), file.name);
    const picture = await sendablePicture(file);
    return mediaFromBlob(picture, picture.name);
  } catch (error) {
    logError(error, 'drawing a chosen picture', { report: false });
    return unreadableFile(file.name);
  }
}

export const mediaFromBlob = (file: Blob, name: string): PickedMedia => ({
  name,
  type: file.type,
  size: file.size,
  source: file,
  uri: URL.createObjectURL(file),
});
