// They come in one file, since a first run shows one after the other.
export { OnboardingPage } from './OnboardingPage';
export { WelcomePage } from './WelcomePage';
