import { failureOf } from '../../../core/failure';
import { GraphQLClientService } from '../../../core/graphql/GraphQLClientService';
import { openPage, openPageClearingStack } from '../../../core/navigation/navigation';
import { showFailureSheet } from '../../../core/overlays/overlays';
import { remoteConfig } from '../../../core/device/remoteConfig';
import { failed, success, type Result } from '../../../core/result';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { noTokens } from '../../../core/session/authTokens';
import { noProfile } from '../../../core/session/privateProfile';
import { runSteps, SessionSteps } from '../../../core/session/SessionSteps';
import { readStoredCurrentUser } from '../../../core/session/storedUser';
import { UserStore } from '../../../core/session/UserStore';
import { preferences } from '../../../core/storage/preferences';
import { locate } from '../../../dependency_injection/locator';
import { setAppLocale } from '../../../localization/strings';
import { isUpdateRequired } from './forcedUpdate';
import { openMainPage } from './openMainPage';

const initFailure = failureOf('AppInitFailure');

/** From the splash to the first page: the main one, or the way to it. */
export async function startApp() {
  // Its engine starts while the code of the page is still on its way.
  locate(GraphQLClientService);
  speakLikeLastTime();
  if (await mustUpdate()) return;
  while ('failure' in (await restoreSession())) {
    await new Promise<void>((closed) => void showFailureSheet(undefined, closed));
  }
  if (locate(UserStore).isSignedIn) {
    preferences.set('welcomeScreenShown');
    return openMainPage();
  }
  // Tokens without a user would disturb the next sign-in. Phones keep them even when the app is removed.
  await locate(AuthTokenStore).saveAuthTokens(noTokens);
  if (!preferences.isSet('welcomeScreenShown')) await openPage('Welcome');
  openPageClearingStack('Onboarding');
}

/** Asks for the texts at once: every page waits for them, also the one that asks for an update. */
function speakLikeLastTime() {
  const stored = readStoredCurrentUser();
  setAppLocale('value' in stored ? stored.value.languages[0] : undefined);
}

/** Waits for the answer as long as the platform allows; one that comes later still counts. */
async function mustUpdate(): Promise<boolean> {
  const answer = isUpdateRequired().then((required) => {
    if (required) openPageClearingStack('ForcedUpdate');
    return required;
  });
  const patience = new Promise<false>((resolve) => setTimeout(() => resolve(false), remoteConfig.patience));
  return remoteConfig.patience > 0 ? Promise.race([answer, patience]) : false;
}

/** Brings back who was signed in. A user without tokens can't do anything and signs in anew. */
async function restoreSession(): Promise<Result<ReturnType<typeof initFailure>, void>> {
  const tokens = await locate(AuthTokenStore).readAuthTokens();
  if ('failure' in tokens) return failed(initFailure(tokens.failure));
  const stored = readStoredCurrentUser();
  const user = 'value' in stored && tokens.value.accessToken ? stored.value : noProfile;
  locate(UserStore).publish(user);
  if (user.user.id) void runSteps(locate(SessionSteps).logIn);
  return success(undefined);
}
