import { showGifsFrom } from 'ombrel_ui_components/src/comments/gifLink';
import { backendUrl } from '../../core/environment/backendUrl';
import { registerPages, type PageOf } from '../../core/navigation/pages';
import type { Id } from '../../core/paging';

declare module '../../core/navigation/pages' {
  interface Pages {
    /** Writes a comment on a post, or with `parentId` a reply to one. It may begin with choosing pictures. */
    WriteComment: PageOf<{ postId: Id; shortId: Id; parentId?: Id; startsWithPicture?: boolean }, true>;
  }
}

export function registerComments() {
  showGifsFrom(() => `${backendUrl()}/media/gifs/`);
  registerPages({
    WriteComment: {
      load: () => import('./ui/WriteCommentPage'),
      animation: 'slide_from_bottom',
      // A reload leads back to the post, by the address that it has itself: going back would lead there once more.
      path: ({ shortId }) => `/p/${shortId}`,
    },
  });
}
