import { registerPages, type PageOf } from '../../core/navigation/pages';

declare module '../../core/navigation/pages' {
  interface Pages {
    Settings: PageOf;
  }
}

export function registerSettings() {
  registerPages({
    Settings: { load: () => import('./ui/SettingsPage') },
  });
}
