import { phoneAuth } from '../../../core/device/phoneAuth';
import { DraftFiles } from '../../../core/files/DraftFiles';
import { logError } from '../../../core/logging/logger';
import { PendingLink } from '../../../core/navigation/PendingLink';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { noTokens } from '../../../core/session/authTokens';
import { DraftTexts } from '../../../core/session/DraftTexts';
import { noProfile } from '../../../core/session/privateProfile';
import { Session } from '../../../core/session/Session';
import { saveCurrentUser } from '../../../core/session/storedUser';
import { restartIfSessionChanged, signOutAllTabs } from '../../../core/storage/otherTabs';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import { restartApp } from '../../app_shell/domain/restartApp';

/** Signs the user out on this device, even without a network, and restarts the app at the landing page. */
export async function endSession() {
  if (!locate(UserStore).isSignedIn || restartIfSessionChanged()) return;
  phoneAuth.signOut().catch((error: unknown) => logError(error, 'signing out of Firebase'));
  signOutAllTabs();
  locate(PendingLink).onSessionEnded();
  const clearing = forgetUser();
  restartApp();
  await clearing;
}

/** Restarts the app in this tab after a sign-in or sign-out in another one. */
export function restartAfterOtherTab() {
  // Discard data of the previous user: their link or, if no user was signed in, the drafts of a sign-up in this tab.
  if (locate(UserStore).isSignedIn) locate(PendingLink).forget();
  else deleteDrafts();
  locate(UserStore).publish(noProfile);
  void locate(AuthTokenStore).forgetTokens();
  restartApp();
}

/** Signs the user out and deletes their drafts. After an expired session, `endSession` keeps them. */
export function signOut() {
  // Must come first, or another tab would store the drafts again.
  signOutAllTabs();
  deleteDrafts();
  locate(PendingLink).forget();
  return endSession();
}

export function deleteDrafts() {
  locate(DraftFiles).forget();
  locate(DraftTexts).forget();
}

/** Deletes the user's drafts when the session ends, for whatever reason. Returns a function that cancels this. */
export function deleteDraftsAtSessionEnd() {
  const [files, texts] = [locate(DraftFiles), locate(DraftTexts)];
  const { signal } = locate(Session);
  const forget = () => {
    files.forget();
    texts.forget();
    locate(PendingLink).forget();
  };
  signal.addEventListener('abort', forget);
  return () => signal.removeEventListener('abort', forget);
}

/** Removes the user from memory at once. Resolves when the tokens are deleted from the storage too. */
export async function forgetUser() {
  locate(UserStore).publish(noProfile);
  saveCurrentUser(noProfile);
  await locate(AuthTokenStore).saveAuthTokens(noTokens);
}
