import { AppConfiguration } from '../core/feature_flags/featureFlags';
import { registerAppShell } from '../features/app_shell/registration';
import { registerChat } from '../features/chat/registration';
import { registerComments } from '../features/comments/registration';
import { registerOnboarding } from '../features/onboarding/registration';
import { registerPosts } from '../features/posts/registration';
import { registerSignIn } from '../features/sign_in/registration';
import { register } from './locator';

/** Tells the app what its features have to offer. Runs once, before anything is drawn. */
export function registerAllModules(configuration: AppConfiguration) {
  register(AppConfiguration, () => configuration);
  registerOnboarding();
  registerAppShell();
  registerSignIn();
  registerPosts();
  registerComments();
  registerChat();
}
