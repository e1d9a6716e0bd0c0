import { strings } from '../../localization/strings';
import { showFailureSheet } from '../overlays/overlays';
import { isTooBig, largestFile, type PickedFile } from './PickedFile';

/** For presenters, once somebody has chosen files: leaves out what is too big to be sent, and says so. */
export function leaveOutTooBig<File extends PickedFile>(files: readonly File[], limit = largestFile) {
  const fitting = files.filter((file) => !isTooBig(file, limit));
  const { fileTooBig, fileSizeLimit } = strings();
  if (fitting.length < files.length)
    void showFailureSheet({ title: fileTooBig, message: fileSizeLimit(limit) });
  return fitting;
}
