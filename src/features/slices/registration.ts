import { registerPages, type PageOf } from '../../core/navigation/pages';
import type { Id } from '../../core/paging';

declare module '../../core/navigation/pages' {
  interface Pages {
    /** Open with `openSlice`. */
    SliceDetails: PageOf<{ sliceId: Id }>;
    /** Creates a new slice if there is no `sliceId`. */
    SliceEditor: PageOf<{ circleId: Id; sliceId?: Id }>;
    SliceRulesEditor: PageOf<{ sliceId: Id }>;
    SliceJoinRequests: PageOf<{ sliceId: Id }>;
  }
}

export function registerSlices() {
  registerPages({
    SliceDetails: { load: () => import('./ui/details/SliceDetailsPage') },
    SliceEditor: { load: () => import('./ui/editing/SliceEditorPage') },
    SliceRulesEditor: { load: () => import('./ui/editing/SliceRulesEditorPage') },
    SliceJoinRequests: { load: () => import('./ui/requests/SliceJoinRequestsPage') },
  });
}
