import { strings } from '../../localization/strings';
import { showFailureSheet } from '../overlays/overlays';
import { isTooBig, isUnreadable, maxFileSize, type PickedFile } from './PickedFile';

/**
 * Removes chosen files that are unreadable or too big to send, and shows the user an error, so call it only from a
 * presenter.
 */
export function removeInvalidFiles<File extends PickedFile>(files: readonly File[], limit = maxFileSize) {
  const readable = files.filter((file) => !isUnreadable(file));
  const smallEnough = readable.filter((file) => !isTooBig(file, limit));
  const { fileTooBig, fileSizeLimit, fileUnreadable, fileUnreadableHint } = strings();
  if (readable.length < files.length)
    void showFailureSheet({ title: fileUnreadable, message: fileUnreadableHint });
  if (smallEnough.length < readable.length)
    void showFailureSheet({ title: fileTooBig, message: fileSizeLimit(limit) });
  return smallEnough;
}
