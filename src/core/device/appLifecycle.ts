import { AppState, Platform } from 'react-native';
import { ObservableStore } from '../state/ObservableStore';

/** Whether the app is in front. An iPhone calls it "inactive" while one glances at the notifications: it still is. */
export const appIsInFront = new ObservableStore(AppState.currentState !== 'background');

AppState.addEventListener('change', (state) => appIsInFront.publish(state !== 'background'));

/** Ends when the person comes to the app, or comes back. */
export const nextTimeInFront = () => appIsInFront.next((isInFront) => isInFront);

/** For a push alone a phone may start the whole app unseen, and while it is locked an iPhone gives out no tokens. */
export async function untilSeen() {
  if (Platform.OS !== 'web' && !appIsInFront.value) await nextTimeInFront();
}
