import { webAddress } from '../../../core/device/webAddress';
import type { OperationFailure } from '../../../core/failure';
import { createOnce } from '../../../core/graphql/createOnce';
import { firstPage } from '../../../core/paging';
import { mapSuccess } from '../../../core/result';
import { UserStore } from '../../../core/session/UserStore';
import { loadIntoStore } from '../../../core/state/loadIntoStore';
import { locate } from '../../../dependency_injection/locator';
import { loadUserPosts } from '../../profiles/domain/loadUserPosts';
import { createPost } from '../data/createPost';
import type { ComposedPost, ComposedPostContent } from './composedPost';
import type { Post, PostContent } from './post';
import { PostStore, putPost } from './PostStore';

/** Publishes a post and returns its id. It is created only once, even if responses are lost. */
export const sendPost = (composed: ComposedPost, onProgress: (percent: number) => void) =>
  createOnce<OperationFailure<string, 'fileTooBig'>, Post>({
    storageKey: `recent post ${composed.requestId}`,
    create: () => loadIntoStore(() => createPost(composed, onProgress), putPost),
    loadNewest: (count) =>
      mapSuccess(loadUserPosts(locate(UserStore).value.user.id, firstPage(count)), ({ items }) =>
        items.flatMap((id) => locate(PostStore).get(id) ?? []),
      ),
    isSame: ({ circleId, content }) =>
      circleId === composed.circleId &&
      content.type === composed.content.type &&
      textOf(content) === textOf(composed.content),
  });

/** The part of the content that can be compared. The back end stores files at new addresses. */
function textOf(content: PostContent | ComposedPostContent) {
  if (content.type === 'POLL') return content.question.trim();
  return content.type === 'LINK' ? webAddress(content.url.trim()) : content.text.trim();
}
