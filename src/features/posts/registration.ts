import { registerLinkTargets } from '../../core/navigation/linkTargets';
import { registerPages, type PageOf } from '../../core/navigation/pages';
import type { Id } from '../../core/paging';
import type { PlaceInThread } from '../comments/domain/comment';
import type { PostType } from './domain/post';
import type { PostList } from './domain/PostList';

declare module '../../core/navigation/pages' {
  interface Pages {
    /**
     * By its full id or by the short one that links end with; the browser shows the short one where it is known. It may
     * open at a comment. Whoever comes from the post itself has seen it: that counts no other view.
     */
    Post: PageOf<{ postId: Id; shortId?: Id; comment?: PlaceInThread; isSeen?: boolean }>;
    /** Posts to swipe through, each as large as the screen. `watch` is for the home feed. */
    PostViewer: PageOf<{ posts: PostList; mode: 'watch' | 'details' }>;
    /** `openComposer` opens it. Without a circle ("") its author chooses where the post goes. */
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
      fillsScreen: ({ mode }) => mode === 'watch',
    },
    PostComposer: { load: () => import('./ui/composer/PostComposerPage'), animation: 'slide_from_bottom' },
    UploadMedia: { load: () => import('./ui/composer/UploadMediaPage') },
    PostTo: { load: () => import('./ui/composer/PostToPage') },
  });
  registerLinkTargets({ post: ({ id }) => ({ name: 'Post', params: { postId: id } }) });
}
