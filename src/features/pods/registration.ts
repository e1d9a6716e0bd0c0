import { registerPages, type PageOf } from '../../core/navigation/pages';
import type { Id } from '../../core/paging';
import type { PreviewPodTab } from './domain/pod';

declare module '../../core/navigation/pages' {
  interface Pages {
    DiscoverPods: PageOf;
    PodsCategories: PageOf;
    PodCirclePicker: PageOf<{ podId: Id; tab: PreviewPodTab }>;
    /** `address` contains a secret token, so the page has no path in the browser. */
    PodWebView: PageOf<{ name: string; address: string }>;
  }
}

export function registerPods() {
  registerPages({
    DiscoverPods: { load: () => import('./ui/DiscoverPodsPage') },
    PodsCategories: { load: () => import('./ui/PodsCategoriesPage') },
    PodCirclePicker: { load: () => import('./ui/picker/PodCirclePickerPage') },
    PodWebView: { load: () => import('./ui/PodWebViewPage') },
  });
}
