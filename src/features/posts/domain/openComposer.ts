import { learnCameraAccess, prepareCamera } from '../../../core/device/camera/prepareCamera';
import { openPage } from '../../../core/navigation/navigation';
import { preparePages } from '../../../core/navigation/pages';
import { showNotImplemented } from '../../../core/overlays/showNotImplemented';
import { showToast } from '../../../core/overlays/showToast';
import type { Id } from '../../../core/paging';
import { locate } from '../../../dependency_injection/locator';
import { strings } from '../../../localization/strings';
import { isMediaKind, offeredKinds } from './composer/composerKinds';
import { PostDraft } from './composer/PostDraft';
import { forgetInterruptedPost } from './composer/publishPost';
import { PostUploadQueue } from './PostUploadQueue';

/** Where a post is written, for a circle or for wherever its author chooses. One at a time is sent. */
export function openComposer(circleId: Id = '') {
  const queue = locate(PostUploadQueue);
  // What could not be sent still lies in the draft, to go on with.
  queue.dropFailed();
  if (queue.value.length > 0) return showToast({ icon: '🙈', text: strings().postBeingProcessed });
  forgetInterruptedPost();
  if (offeredKinds().length === 0) return showNotImplemented();
  const { kind } = locate(PostDraft);
  if (!kind || isMediaKind(kind)) prepareCamera();
  return openPage('PostComposer', { circleId });
}

/** Fetches its code and what was begun last time, so that the camera opens with the tap. */
export function prepareComposer() {
  preparePages('PostComposer', 'PostTo', 'UploadMedia');
  locate(PostDraft);
  learnCameraAccess();
}
