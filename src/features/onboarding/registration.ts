import { registerPages, type PageOf } from '../../core/navigation/pages';

declare module '../../core/navigation/pages' {
  interface Pages {
    Welcome: PageOf;
    Onboarding: PageOf;
    Permissions: PageOf;
  }
}

const pages = () => import('./ui/firstPages');
const steps = () => import('./ui/stepPages');
const step = (name: keyof Awaited<ReturnType<typeof steps>>) => ({
  load: async () => ({ default: (await steps())[name] }),
});

export function registerOnboarding() {
  registerPages({
    Welcome: { load: async () => ({ default: (await pages()).WelcomePage }), animation: 'fade' },
    Onboarding: {
      load: async () => ({ default: (await pages()).OnboardingPage }),
      animation: 'fade',
    },
    Permissions: step('PermissionsPage'),
  });
}
