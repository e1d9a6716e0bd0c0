import { registerPages, type PageOf } from '../../core/navigation/pages';
import { UserStore } from '../../core/session/UserStore';
import { locate } from '../../dependency_injection/locator';
import { setAppLocale } from '../../localization/strings';

declare module '../../core/navigation/pages' {
  interface Pages {
    Main: PageOf;
    ForcedUpdate: PageOf;
  }
}

async function loadMainPage() {
  const page = await import('./ui/MainPage');
  page.default.preloadFeed();
  return page;
}

export function registerAppShell() {
  registerPages({
    Main: { load: loadMainPage, animation: 'fade' },
    ForcedUpdate: { load: () => import('./ui/ForcedUpdatePage'), animation: 'none', isFinal: true },
  });
  locate(UserStore).subscribe(({ languages }) => setAppLocale(languages[0]));
}
