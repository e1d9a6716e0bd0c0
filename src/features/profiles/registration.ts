import type { Id } from '../../core/paging';
import { registerPages, type PageOf } from '../../core/navigation/pages';

declare module '../../core/navigation/pages' {
  interface Pages {
    /** One's own. */
    PrivateProfile: PageOf;
    Followers: PageOf<{ userId: Id }>;
    EditProfile: PageOf<undefined, boolean>;
  }
}

export function registerProfiles() {
  registerPages({
    PrivateProfile: { load: () => import('./ui/PrivateProfilePage') },
    EditProfile: { load: () => import('./ui/editing/EditProfilePage') },
    Followers: { load: () => import('./ui/followers/FollowersPage') },
  });
}
