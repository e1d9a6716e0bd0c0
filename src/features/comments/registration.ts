import { showGifsFrom } from 'ombrel_ui_components/src/comments/gifLink';
import { backendUrl } from '../../core/environment/backendUrl';
import { registerPages, type PageOf } from '../../core/navigation/pages';
import type { Id } from '../../core/paging';

declare module '../../core/navigation/pages' {
  interface Pages {
    /** Writes a comment on a post, or with `parentId` a reply to a comment. */
    WriteComment: PageOf<{ postId: Id; shortId: Id; parentId?: Id; startsWithPicture?: boolean }, true>;
  }
}

export function registerComments() {
  showGifsFrom(() => `${backendUrl()}/media/gifs/`);
  registerPages({
    WriteComment: {
      load: () => import('./ui/WriteCommentPage'),
      animation: 'slide_from_bottom',
      // A reload opens the post instead, even if the page below has no address of its own.
      path: ({ shortId }) => `/p/${shortId}`,
    },
  });
}
