import { DeepLinkHandler } from '../../core/navigation/DeepLinkHandler';
import { registerPages, type PageOf } from '../../core/navigation/pages';
import type { Id } from '../../core/paging';
import { locate } from '../../dependency_injection/locator';
import { openNamedProfile } from './domain/openNamedProfile';
import { openUserProfile } from './domain/openUserProfile';

declare module '../../core/navigation/pages' {
  interface Pages {
    /** One's own. */
    PrivateProfile: PageOf;
    ConnectedAccounts: PageOf;
    Followers: PageOf<{ userId: Id }>;
    EditProfile: PageOf<undefined, boolean>;
    /** Anybody else's: `openUserProfile` knows which of the two it is. */
    PublicProfile: PageOf<{ userId: Id }>;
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
      path: ({ userId }) => `/profile/${userId}`,
    },
  });
  locate(DeepLinkHandler).addTargets({
    profile: ({ id, name }) => (id ? openUserProfile(id) : openNamedProfile(name)),
  });
}
