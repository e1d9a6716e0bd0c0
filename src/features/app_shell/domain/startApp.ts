import { untilSeen } from '../../../core/device/appLifecycle';
import { remoteConfig } from '../../../core/device/remoteConfig';
import { EngineConnection } from '../../../core/graphql/EngineConnection';
import { appRuns } from '../../../core/navigation/appRuns';
import { openPage, openPageClearingStack } from '../../../core/navigation/navigation';
import { closeSheets, showFailureSheet } from '../../../core/overlays/overlays';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { noProfile } from '../../../core/session/privateProfile';
import { readStoredCurrentUser } from '../../../core/session/storedUser';
import { UserStore } from '../../../core/session/UserStore';
import { openDrawer } from '../../../core/storage/drawers';
import { preferences } from '../../../core/storage/preferences';
import { locate } from '../../../dependency_injection/locator';
import {
  forgetDevice,
  PushNotificationsService,
} from '../../push_notifications/domain/PushNotificationsService';
import { isUpdateRequired } from './forcedUpdate';
import { openMainPage } from './openMainPage';

/** From the splash to the first page: the main one, or the way to it. */
export async function startApp() {
  await untilSeen();
  // It starts while the code of the first page is still on its way.
  locate(EngineConnection);
  // Whoever was here last decides on the language, also of the page that asks for an update.
  locate(UserStore).publish(readStoredCurrentUser());
  const drawer = openDrawer(locate(UserStore).value.user.id);
  const { number } = appRuns.value;
  const isOver = () => appRuns.value.number !== number;
  if ((await mustUpdate()) || isOver()) return;
  if ('failure' in (await locate(AuthTokenStore).readAnew())) {
    await showFailureSheet();
    // Tokens that can't be read now either never will be. Without them one can at least sign in again.
    await locate(AuthTokenStore).readAuthTokens();
  }
  await drawer;
  // Started anew meanwhile: that run finds its own way.
  if (isOver()) return;
  if (locate(UserStore).isSignedIn && locate(AuthTokenStore).tokens.accessToken) {
    preferences.set('welcomeScreenShown');
    void locate(PushNotificationsService).updateDeviceToken();
    return openMainPage();
  }
  // A user without tokens can't do anything, and tokens without a user would disturb the next sign-in. Phones keep them
  // even when the app is removed, and another tab may still be asking a newcomer for their birthday.
  locate(UserStore).publish(noProfile);
  await locate(AuthTokenStore).leave();
  void forgetDevice();
  if (!preferences.isSet('welcomeScreenShown')) await openPage('Welcome');
  openPageClearingStack('Onboarding');
}

/** Waits for the answer as long as the platform allows; one that comes later still counts. */
async function mustUpdate(): Promise<boolean> {
  const answer = isUpdateRequired().then((required) => {
    if (!required) return false;
    openPageClearingStack('ForcedUpdate');
    // Somebody may be in the middle of the app by now.
    void closeSheets();
    return true;
  });
  const patience = new Promise<false>((resolve) => setTimeout(() => resolve(false), remoteConfig.patience));
  return Promise.race([answer, patience]);
}
