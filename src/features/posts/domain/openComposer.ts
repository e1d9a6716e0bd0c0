import { loadCameraPermission, prepareCamera } from '../../../core/device/camera/prepareCamera';
import { openPage } from '../../../core/navigation/navigation';
import { preloadPages } from '../../../core/navigation/pages';
import { showNotImplemented } from '../../../core/overlays/showNotImplemented';
import { showToast } from '../../../core/overlays/showToast';
import type { Id } from '../../../core/paging';
import { locate } from '../../../dependency_injection/locator';
import { strings } from '../../../localization/strings';
import { isMediaKind, enabledPostTypes } from './composer/composerKinds';
import { PostDraft } from './composer/PostDraft';
import { forgetInterruptedPost } from './composer/publishPost';
import { PostUploadQueue } from './PostUploadQueue';

/** Opens the composer, unless a post is still uploading. Without a circle, the author chooses later where to post. */
export function openComposer(circleId: Id = '') {
  const queue = locate(PostUploadQueue);
  // The draft still contains the failed post, so the user can edit it there.
  queue.dropFailed();
  if (queue.value.length > 0) return showToast({ icon: '🙈', text: strings().postBeingProcessed });
  forgetInterruptedPost();
  if (enabledPostTypes().length === 0) return showNotImplemented();
  const { kind } = locate(PostDraft);
  if (!kind || isMediaKind(kind)) prepareCamera();
  return openPage('PostComposer', { circleId });
}

/** Preloads the composer's code and the saved draft, so that the camera opens without delay. */
export function preloadComposer() {
  preloadPages('PostComposer', 'PostTo', 'UploadMedia');
  locate(PostDraft);
  loadCameraPermission();
}
