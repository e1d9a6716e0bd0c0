import { registerPages, type PageOf } from '../../core/navigation/pages';

declare module '../../core/navigation/pages' {
  interface Pages {
    DiscoverSearch: PageOf;
    DiscoverCircles: PageOf;
  }
}

export function registerDiscover() {
  registerPages({
    DiscoverSearch: {
      load: () => import('./ui/search/DiscoverSearchPage'),
      animation: 'fade',
      staysInTab: true,
    },
    DiscoverCircles: { load: () => import('./ui/DiscoverCirclesPage') },
  });
}
