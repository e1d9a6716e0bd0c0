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
import type { PostContent } from './post';
import { PostStore, putPost } from './PostStore';

/** Publishes a post and returns its id. It is created only once, even if responses are lost. */
export const sendPost = (composed: ComposedPost, onProgress: (percent: number) => void) =>
  createOnce<OperationFailure<string, 'fileTooBig'>>({
    storageKey: `recent post before ${composed.requestId}`,
    create: () => loadIntoStore(() => createPost(composed, onProgress), putPost),
    loadNewest: (count) =>
      mapSuccess(loadUserPosts(locate(UserStore).value.user.id, firstPage(count)), ({ items }) => items),
    isSame: (id) => {
      const post = locate(PostStore).get(id);
      return (
        post?.circleId === composed.circleId &&
        post.content.type === composed.content.type &&
        wordsOf(post.content) === wordsOf(composed.content)
      );
    },
  });

/** The part of the content that the back end doesn't change. It stores uploaded files at new addresses. */
function wordsOf(content: PostContent | ComposedPostContent) {
  if (content.type === 'POLL') return content.question.trim();
  return content.type === 'LINK' ? webAddress(content.url.trim()) : content.text.trim();
}
