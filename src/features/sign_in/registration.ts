import { setAnalyticsUser } from '../../core/analytics/events';
import { registerPages, type PageOf } from '../../core/navigation/pages';
import { AuthTokenStore } from '../../core/session/AuthTokenStore';
import { UserStore } from '../../core/session/UserStore';
import { onSessionChangeInOtherTab } from '../../core/storage/otherTabs';
import { locate } from '../../dependency_injection/locator';
import type { OnboardingPageParams } from '../onboarding/domain/OnboardingCoordinator';
import { restartAfterOtherTab, endSession } from './domain/endSession';

declare module '../../core/navigation/pages' {
  interface Pages {
    SignInMethods: PageOf<OnboardingPageParams>;
    MobileNumber: PageOf<OnboardingPageParams>;
    UsernameSignIn: PageOf<OnboardingPageParams>;
    Captcha: PageOf<{ address: string }, CaptchaAnswer>;
    VerificationCode: PageOf<OnboardingPageParams>;
  }
}

export type CaptchaAnswer = { readonly token: string } | 'failed';

const pages = () => import('./ui/signInPages');

export function registerSignIn() {
  registerPages({
    SignInMethods: { load: async () => ({ default: (await pages()).SignInMethodsPage }), animation: 'none' },
    MobileNumber: { load: async () => ({ default: (await pages()).MobileNumberPage }), animation: 'none' },
    UsernameSignIn: {
      load: async () => ({ default: (await pages()).UsernameSignInPage }),
      animation: 'none',
    },
    Captcha: { load: async () => ({ default: (await pages()).CaptchaPage }), requiresCaller: true },
    VerificationCode: {
      load: async () => ({ default: (await pages()).VerificationCodePage }),
      animation: 'none',
    },
  });
  locate(UserStore).subscribe(({ user }) => setAnalyticsUser(user));
  locate(AuthTokenStore).onSessionOver = () => void endSession();
  onSessionChangeInOtherTab(restartAfterOtherTab);
}
