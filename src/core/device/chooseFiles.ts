import { unreadableFile, type PickedMedia } from '../files/PickedFile';
import { logError } from '../logging/logger';
import { SerialTaskQueue } from '../SerialTaskQueue';
import { removeVideoMetadata } from './removeVideoMetadata';
import { isPickingFiles } from './isPickingFiles';
import { sendablePicture } from './sendablePicture';

/** Opens the browser's file dialog, which can limit the user to a single file but not to any other number. */
export const chooseFiles = async (accept: string, { allowsMultiple = false } = {}) =>
  readChosenFiles(await openFileDialog(accept, allowsMultiple));

/** Never resolves if the user cancels in a browser that does not report this. */
export function openFileDialog(accept: string, allowsMultiple: boolean): Promise<readonly File[]> {
  const input = document.createElement('input');
  Object.assign(input, { type: 'file', accept, multiple: allowsMultiple, hidden: true });
  // Some browsers discard an input outside the document before the user has chosen a file.
  document.body.append(input);
  return new Promise((resolve) => {
    const finish = () => {
      input.remove();
      resolve([...(input.files ?? [])]);
    };
    input.addEventListener('change', finish);
    input.addEventListener('cancel', finish);
    input.click();
  });
}

/**
 * Processes one choice at a time: two large pictures at once can crash the page, and the last choice has to be returned
 * last.
 */
const readQueue = new SerialTaskQueue();

export const readChosenFiles = (files: readonly File[]) =>
  readQueue.runSerially(async () => {
    isPickingFiles.publish(true);
    const media: PickedMedia[] = [];
    for (const file of files) media.push(await prepareFile(file));
    isPickingFiles.publish(false);
    return media;
  });

async function prepareFile(file: File): Promise<PickedMedia> {
  const isPicture = !/^video\/|^application\/pdf$/.test(file.type);
  try {
    if (!isPicture) return mediaFromBlob(await removeVideoMetadata(file), file.name);
    const picture = await sendablePicture(file);
    return mediaFromBlob(picture, picture.name);
  } catch (error) {
    logError(error, 'preparing a chosen file', { report: false });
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
