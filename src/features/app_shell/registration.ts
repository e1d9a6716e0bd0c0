import { registerPages, type PageOf } from '../../core/navigation/pages';

declare module '../../core/navigation/pages' {
  interface Pages {
    Main: PageOf;
    ForcedUpdate: PageOf;
  }
}

export function registerAppShell() {
  registerPages({
    Main: { load: () => import('./ui/MainPage'), animation: 'fade' },
    ForcedUpdate: { load: () => import('./ui/ForcedUpdatePage'), animation: 'none' },
  });
}
