import { lazy } from 'react';
import { registerPages, type PageOf } from '../../core/navigation/pages';

declare module '../../core/navigation/pages' {
  interface Pages {
    Main: PageOf;
    ForcedUpdate: PageOf;
  }
}

export function registerAppShell() {
  registerPages({
    Main: { component: lazy(() => import('./ui/MainPage')), animation: 'fade' },
    ForcedUpdate: { component: lazy(() => import('./ui/ForcedUpdatePage')), animation: 'none' },
  });
}
