import { registerPages, type PageOf } from '../../core/navigation/pages';
import type { OnboardingPageParams } from './domain/OnboardingCoordinator';

declare module '../../core/navigation/pages' {
  interface Pages {
    Welcome: PageOf;
    Onboarding: PageOf;
    Permissions: PageOf<OnboardingPageParams>;
    Birthday: PageOf<OnboardingPageParams>;
    Gender: PageOf<OnboardingPageParams>;
    Interests: PageOf<OnboardingPageParams>;
    DisplayName: PageOf<OnboardingPageParams>;
    ProfilePhoto: PageOf<OnboardingPageParams>;
    Username: PageOf<OnboardingPageParams>;
    FindFriendsSplash: PageOf<OnboardingPageParams>;
    FindFriends: PageOf<OnboardingPageParams>;
    InviteFriends: PageOf<OnboardingPageParams>;
    ConnectRoblox: PageOf<OnboardingPageParams>;
    RobloxUsername: PageOf;
    LanguageStep: PageOf<OnboardingPageParams>;
  }
}

const pages = () => import('./ui/firstPages');
const steps = () => import('./ui/stepPages');
const load = (name: keyof Awaited<ReturnType<typeof steps>>) => async () => ({
  default: (await steps())[name],
});
/** Steps replace each other without an animation. */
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
