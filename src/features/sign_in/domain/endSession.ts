import { phoneAuth } from '../../../core/device/phoneAuth';
import { KeptFiles } from '../../../core/files/KeptFiles';
import { logError } from '../../../core/logging/logger';
import { WaitingLink } from '../../../core/navigation/WaitingLink';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { noTokens } from '../../../core/session/authTokens';
import { KeptTexts } from '../../../core/session/KeptTexts';
import { noProfile } from '../../../core/session/privateProfile';
import { Session } from '../../../core/session/Session';
import { saveCurrentUser } from '../../../core/session/storedUser';
import { joinOtherTabs, signOutAllTabs } from '../../../core/storage/otherTabs';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import { restartApp } from '../../app_shell/domain/restartApp';

/** Signs the user out on this device, even without a network, and restarts the app at the landing page. */
export async function endSession() {
  if (!locate(UserStore).isSignedIn || joinOtherTabs()) return;
  phoneAuth.signOut().catch((error: unknown) => logError(error, 'signing out of Firebase'));
  signOutAllTabs();
  locate(WaitingLink).sessionEnded();
  const forgotten = forgetUser();
  restartApp();
  await forgotten;
}

/** Restarts the app in this tab after a sign-in or sign-out in another one. */
export function beginAnew() {
  // Discard what isn't the new user's: the previous user's link, or a sign-up that was started in this tab.
  if (locate(UserStore).isSignedIn) locate(WaitingLink).forget();
  else forgetWritten();
  locate(UserStore).publish(noProfile);
  void locate(AuthTokenStore).leave();
  restartApp();
}

/** Signs the user out and deletes their drafts. After an expired session, `endSession` keeps them. */
export function signOut() {
  // Must come first, or another tab would store the drafts again.
  signOutAllTabs();
  forgetWritten();
  locate(WaitingLink).forget();
  return endSession();
}

export function forgetWritten() {
  locate(KeptFiles).forget();
  locate(KeptTexts).forget();
}

/** Deletes the user's drafts when the session ends, for whatever reason. Returns a function that cancels this. */
export function forgetWrittenAtEnd() {
  const [files, texts] = [locate(KeptFiles), locate(KeptTexts)];
  const { signal } = locate(Session);
  const forget = () => {
    files.forget();
    texts.forget();
    locate(WaitingLink).forget();
  };
  signal.addEventListener('abort', forget);
  return () => signal.removeEventListener('abort', forget);
}

/** Clears the memory at once, the storage a little later. */
export async function forgetUser() {
  locate(UserStore).publish(noProfile);
  saveCurrentUser(noProfile);
  await locate(AuthTokenStore).saveAuthTokens(noTokens);
}
