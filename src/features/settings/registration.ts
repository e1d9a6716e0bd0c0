import { registerLinkTargets } from '../../core/navigation/linkTargets';
import { registerPages, type PageOf } from '../../core/navigation/pages';

declare module '../../core/navigation/pages' {
  interface Pages {
    Settings: PageOf;
    About: PageOf;
    BlockedUsers: PageOf;
    CommunityGuidelines: PageOf;
    DeleteAccount: PageOf;
    NotificationSettings: PageOf;
    PrivacySettings: PageOf;
  }
}

export function registerSettings() {
  registerPages({
    Settings: { load: () => import('./ui/SettingsPage') },
    About: { load: () => import('./ui/about/AboutPage') },
    BlockedUsers: { load: () => import('./ui/blocked/BlockedUsersPage') },
    CommunityGuidelines: { load: () => import('./ui/about/CommunityGuidelinesPage') },
    // App stores require a web page where users without the app can delete their account.
    DeleteAccount: { load: () => import('./ui/account/DeleteAccountPage'), path: () => '/delete_account' },
    NotificationSettings: { load: () => import('./ui/notifications/NotificationSettingsPage') },
    PrivacySettings: { load: () => import('./ui/privacy/PrivacySettingsPage') },
  });
  registerLinkTargets({ delete_account: () => ({ name: 'DeleteAccount' }) });
}
