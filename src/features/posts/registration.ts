import { registerLinkTargets } from '../../core/navigation/linkTargets';
import { registerPages, type PageOf } from '../../core/navigation/pages';
import type { Id } from '../../core/paging';
import type { PlaceInThread } from '../comments/domain/comment';
import type { PostType } from './domain/post';
import type { PostList } from './domain/PostList';
import type { PostPlace } from './domain/postPlace';

declare module '../../core/navigation/pages' {
  interface Pages {
    /**
     * `postId` is the full id, or the short one at the end of a link. `shortId` is for the browser's address. The page
     * opens at `comment`, if given. `isViewCounted`: the user comes from the post itself, so no second view is counted.
     */
    Post: PageOf<{ postId: Id; shortId?: Id; comment?: PlaceInThread; isViewCounted?: boolean }>;
    /** Full-screen posts to swipe through. Open it with `openViewer`. */
    PostViewer: PageOf<{ posts: PostList; openedFrom: PostPlace }>;
    /** Open it with `openComposer`. If `circleId` is "", the author chooses later where to post. */
    PostComposer: PageOf<{ circleId: Id }>;
    UploadMedia: PageOf<{ circleId: Id }>;
    PostTo: PageOf<{ kind: PostType }>;
  }
}

export function registerPosts() {
  registerPages({
    Post: { load: () => import('./ui/PostPage'), path: ({ postId, shortId = postId }) => `/p/${shortId}` },
    PostViewer: {
      load: () => import('./ui/PostViewer'),
      animation: 'slide_from_left',
      fillsScreen: ({ openedFrom }) => openedFrom === 'feed',
    },
    PostComposer: { load: () => import('./ui/composer/PostComposerPage'), animation: 'slide_from_bottom' },
    UploadMedia: { load: () => import('./ui/composer/UploadMediaPage') },
    PostTo: { load: () => import('./ui/composer/PostToPage') },
  });
  registerLinkTargets({ post: ({ id }) => ({ name: 'Post', params: { postId: id } }) });
}
