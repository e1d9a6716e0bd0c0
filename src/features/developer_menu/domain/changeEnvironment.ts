import { debugSettings, type EnvironmentSlug } from '../../../core/environment/debugSettings';
import { signOutAllTabs } from '../../../core/storage/otherTabs';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import { restartApp } from '../../app_shell/domain/restartApp';
import { signOut } from '../../sign_in/domain/endSession';

/** Restarts the app with another back end, signed out, because the user and their tokens are unknown there. */
export function changeEnvironment(environment: EnvironmentSlug) {
  const result = debugSettings.set('environment', environment);
  if ('failure' in result) return result;
  if (locate(UserStore).isSignedIn) void signOut();
  else {
    signOutAllTabs();
    restartApp();
  }
  return result;
}
