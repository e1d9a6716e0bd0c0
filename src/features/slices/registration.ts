import { registerPages, type PageOf } from '../../core/navigation/pages';
import type { Id } from '../../core/paging';

declare module '../../core/navigation/pages' {
  interface Pages {
    /** `openSlice` opens it. */
    SliceDetails: PageOf<{ sliceId: Id }>;
    /** Makes a new slice where it isn't told of one. */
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
