import { GraphQLClientService } from '../../../core/graphql/GraphQLClientService';
import { restartApp } from '../../../core/navigation/restartApp';
import { closeSheets } from '../../../core/overlays/overlays';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { noTokens } from '../../../core/session/authTokens';
import { KeptTexts } from '../../../core/session/KeptTexts';
import { noProfile } from '../../../core/session/privateProfile';
import { runSteps, SessionSteps } from '../../../core/session/SessionSteps';
import { saveCurrentUser } from '../../../core/session/storedUser';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';

/** Signs the person out on this device, in any case and without a network. */
export const logOut = onceAtATime(async () => {
  closeSheets();
  locate(GraphQLClientService).dropRequests();
  void runSteps(locate(SessionSteps).logOut);
  await forgetUser();
});

/** Signs out and begins anew at the page to sign in on; however many requests are refused, it happens once. */
export const endSession = onceAtATime(async () => {
  const loggedOut = logOut();
  restartApp();
  await loggedOut;
});

/** The person leaves, and what they had written goes too. After a refused session it awaits their return. */
export function signOut() {
  locate(KeptTexts).forget();
  return endSession();
}

/** Memory is empty at once, the stores follow. */
export async function forgetUser() {
  locate(UserStore).publish(noProfile);
  saveCurrentUser(noProfile);
  await locate(AuthTokenStore).saveAuthTokens(noTokens);
}

function onceAtATime(task: () => Promise<void>): () => Promise<void> {
  let running: Promise<void> | undefined;
  return () => (running ??= task().finally(() => (running = undefined)));
}
