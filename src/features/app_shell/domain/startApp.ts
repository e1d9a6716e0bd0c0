import { waitUntilInForeground } from '../../../core/device/appLifecycle';
import { remoteConfig } from '../../../core/device/remoteConfig';
import { EngineConnection } from '../../../core/graphql/EngineConnection';
import { appRuns } from '../../../core/navigation/appRuns';
import { openPage, openPageClearingStack } from '../../../core/navigation/navigation';
import { closeSheets, showFailureSheet } from '../../../core/overlays/overlays';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { noProfile } from '../../../core/session/privateProfile';
import { readStoredCurrentUser } from '../../../core/session/storedUser';
import { UserStore } from '../../../core/session/UserStore';
import { claimDraftSlot } from '../../../core/storage/draftSlots';
import { preferences } from '../../../core/storage/preferences';
import { locate } from '../../../dependency_injection/locator';
import {
  deleteLeftoverToken,
  PushNotificationsService,
} from '../../push_notifications/domain/PushNotificationsService';
import { isUpdateRequired } from './forcedUpdate';
import { openMainPage } from './openMainPage';

/** Opens the first page: the main page, or the landing page if no user is signed in. */
export async function startApp() {
  await waitUntilInForeground();
  // Start the engine, which sends the requests, while the first page's code is still loading.
  locate(EngineConnection);
  // Restores the last user, and with them the language. The page that requires an app update needs it already.
  locate(UserStore).publish(readStoredCurrentUser());
  const claimingStorage = claimDraftSlot(locate(UserStore).value.user.id);
  const { number } = appRuns.value;
  const wasRestarted = () => appRuns.value.number !== number;
  if ((await openUpdatePageIfRequired()) || wasRestarted()) return;
  if ('failure' in (await locate(AuthTokenStore).reloadTokens())) {
    await showFailureSheet();
    // Try once more. If this fails too, the user can at least sign in again.
    await locate(AuthTokenStore).readAuthTokens();
  }
  await claimingStorage;
  // If the app was restarted meanwhile, that run opens the first page.
  if (wasRestarted()) return;
  if (locate(UserStore).isSignedIn && locate(AuthTokenStore).tokens.accessToken) {
    preferences.set('welcomeScreenShown');
    void locate(PushNotificationsService).updateDeviceToken();
    return openMainPage();
  }
  // Remove an incomplete session: a user without tokens can't do anything, and tokens without a user would disturb the
  // next sign-in. Phones keep tokens of a deleted app, and a new user may still be entering their birthday in another
  // tab.
  locate(UserStore).publish(noProfile);
  await locate(AuthTokenStore).forgetTokens();
  void deleteLeftoverToken();
  if (!preferences.isSet('welcomeScreenShown')) await openPage('Welcome');
  openPageClearingStack('Onboarding');
}

/** Waits for the minimum version, but not longer than `startTimeout`. A late response still opens the update page. */
async function openUpdatePageIfRequired(): Promise<boolean> {
  const updateCheck = isUpdateRequired().then((required) => {
    if (!required) return false;
    openPageClearingStack('ForcedUpdate');
    // The user may already be using the app.
    void closeSheets();
    return true;
  });
  const timeout = new Promise<false>((resolve) =>
    setTimeout(() => resolve(false), remoteConfig.startTimeout),
  );
  return Promise.race([updateCheck, timeout]);
}
