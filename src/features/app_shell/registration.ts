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

export function registerAppShell() {
  registerPages({
    Main: { load: () => import('./ui/MainPage'), animation: 'fade' },
    ForcedUpdate: { load: () => import('./ui/ForcedUpdatePage'), animation: 'none', isFinal: true },
  });
  locate(UserStore).subscribe(({ languages }) => setAppLocale(languages[0]));
}
