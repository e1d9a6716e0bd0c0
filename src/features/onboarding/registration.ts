import { registerPages, type PageOf } from '../../core/navigation/pages';

declare module '../../core/navigation/pages' {
  interface Pages {
    Welcome: PageOf;
    Onboarding: PageOf;
  }
}

const pages = () => import('./ui/firstPages');

export function registerOnboarding() {
  registerPages({
    Welcome: { load: async () => ({ default: (await pages()).WelcomePage }), animation: 'fade' },
    Onboarding: {
      load: async () => ({ default: (await pages()).OnboardingPage }),
      animation: 'fade',
    },
  });
}
