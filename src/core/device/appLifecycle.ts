import { AppState, Platform } from 'react-native';
import { ObservableStore } from '../state/ObservableStore';

/** True while the app is in the foreground. "inactive" counts too: iPhones report it while notifications are open. */
export const isAppInForeground = new ObservableStore(AppState.currentState !== 'background');

AppState.addEventListener('change', (state) => isAppInForeground.publish(state !== 'background'));

/** Resolves when the app next comes to the foreground. */
export const waitUntilBackInForeground = () => isAppInForeground.waitForNext((isInFront) => isInFront);

/**
 * Waits until the app is in the foreground. A push message can start the app in the background, where a locked iPhone
 * denies access to the stored tokens.
 */
export async function waitUntilInForeground() {
  if (Platform.OS !== 'web' && !isAppInForeground.value) await waitUntilBackInForeground();
}
