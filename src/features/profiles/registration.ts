import { registerLinkTargets } from '../../core/navigation/linkTargets';
import { registerPages, type PageOf } from '../../core/navigation/pages';
import type { Id } from '../../core/paging';
import { profilePageOf } from './domain/profilePageOf';

declare module '../../core/navigation/pages' {
  interface Pages {
    /** The signed-in user's profile. */
    PrivateProfile: PageOf;
    ConnectedAccounts: PageOf;
    Followers: PageOf<{ userId: Id }>;
    EditProfile: PageOf<undefined, boolean>;
    /** Another user's profile. Open either one with `openUserProfile`. Some links contain only the username. */
    PublicProfile: PageOf<{ userId: Id; username?: string }>;
  }
}

export function registerProfiles() {
  registerPages({
    ConnectedAccounts: { load: () => import('./ui/accounts/ConnectedAccountsPage') },
    EditProfile: { load: () => import('./ui/editing/EditProfilePage') },
    Followers: { load: () => import('./ui/followers/FollowersPage') },
    PrivateProfile: { load: () => import('./ui/profile/PrivateProfilePage') },
    PublicProfile: {
      load: () => import('./ui/profile/PublicProfilePage'),
      path: ({ userId, username = '' }) =>
        userId ? `/profile/${userId}` : `/u/${encodeURIComponent(username)}`,
    },
  });
  registerLinkTargets({ profile: ({ id, name }) => profilePageOf(id, name) });
}
