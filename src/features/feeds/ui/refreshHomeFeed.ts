import { showFailureToast } from '../../../core/overlays/showFailureToast';
import { locate } from '../../../dependency_injection/locator';
import { HomeFeed } from '../domain/HomeFeed';

/** Brings new posts and begins with the first; without an answer the old ones stay, and the person is told. */
export async function refreshHomeFeed() {
  const answer = await locate(HomeFeed).refresh();
  if ('failure' in answer) void showFailureToast();
}
