// Bundled into one download, because the first app start shows both pages.
export { OnboardingPage } from './OnboardingPage';
export { WelcomePage } from './WelcomePage';
