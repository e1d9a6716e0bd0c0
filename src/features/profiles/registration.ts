import { registerPages, type PageOf } from '../../core/navigation/pages';

declare module '../../core/navigation/pages' {
  interface Pages {
    /** One's own. */
    PrivateProfile: PageOf;
  }
}

export function registerProfiles() {
  registerPages({ PrivateProfile: { load: () => import('./ui/PrivateProfilePage') } });
}
