import { registerPages, type PageOf } from '../../core/navigation/pages';

declare module '../../core/navigation/pages' {
  interface Pages {
    Welcome: PageOf;
    Onboarding: PageOf;
    Permissions: PageOf;
    Birthday: PageOf;
    Gender: PageOf;
    Interests: PageOf;
    DisplayName: PageOf;
    ProfilePhoto: PageOf;
    Username: PageOf;
    FindFriendsSplash: PageOf;
    FindFriends: PageOf;
    InviteFriends: PageOf;
    ConnectRoblox: PageOf;
    RobloxUsername: PageOf;
    LanguageStep: PageOf;
  }
}

const pages = () => import('./ui/firstPages');
const steps = () => import('./ui/stepPages');
const load = (name: keyof Awaited<ReturnType<typeof steps>>) => async () => ({
  default: (await steps())[name],
});
/** One takes the place of the other without moving. */
const step = (...[name]: Parameters<typeof load>) => ({ load: load(name), animation: 'none' as const });

export function registerOnboarding() {
  registerPages({
    Welcome: { load: async () => ({ default: (await pages()).WelcomePage }), animation: 'fade' },
    Onboarding: {
      load: async () => ({ default: (await pages()).OnboardingPage }),
      animation: 'fade',
    },
    Permissions: step('PermissionsPage'),
    Birthday: step('BirthdayPage'),
    Gender: step('GenderPage'),
    Interests: step('InterestsPage'),
    DisplayName: step('DisplayNamePage'),
    ProfilePhoto: step('ProfilePhotoPage'),
    Username: step('UsernamePage'),
    FindFriendsSplash: step('FindFriendsSplashPage'),
    FindFriends: step('FindFriendsPage'),
    InviteFriends: step('InviteFriendsPage'),
    ConnectRoblox: { load: load('ConnectRobloxPage') },
    RobloxUsername: { load: load('RobloxUsernamePage') },
    LanguageStep: step('LanguageStepPage'),
  });
}
