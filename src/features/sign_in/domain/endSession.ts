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

/** Signs the person out on this device, in any case and without a network, and begins anew where one signs in. */
export async function endSession() {
  if (!locate(UserStore).isSignedIn || joinOtherTabs()) return;
  phoneAuth.signOut().catch((error: unknown) => logError(error, 'signing out of the phone sign-in'));
  signOutAllTabs();
  locate(WaitingLink).sessionEnded();
  const forgotten = forgetUser();
  restartApp();
  await forgotten;
}

/** Somebody has signed in or out in another tab: this one begins anew as whoever that is. */
export function beginAnew() {
  // The next person didn't come for what the one before has opened, nor is a sign-up that was begun here theirs.
  if (locate(UserStore).isSignedIn) locate(WaitingLink).forget();
  else forgetWritten();
  locate(UserStore).publish(noProfile);
  void locate(AuthTokenStore).leave();
  restartApp();
}

/** The person leaves, and what they had written goes too, with its files. After a refused session it awaits their return. */
export function signOut() {
  // First, or another tab would write it down once more.
  signOutAllTabs();
  forgetWritten();
  locate(WaitingLink).forget();
  return endSession();
}

export function forgetWritten() {
  locate(KeptFiles).forget();
  locate(KeptTexts).forget();
}

/** What the person has written goes with their session, however that ends. Answers how to keep it after all. */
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

/** Memory is empty at once, the stores follow. */
export async function forgetUser() {
  locate(UserStore).publish(noProfile);
  saveCurrentUser(noProfile);
  await locate(AuthTokenStore).saveAuthTokens(noTokens);
}
