import { AppState } from 'react-native';
import { ObservableStore } from '../state/ObservableStore';

/** Whether the app is in front. An iPhone calls it "inactive" while one glances at the notifications: it still is. */
export const appIsInFront = new ObservableStore(AppState.currentState !== 'background');

AppState.addEventListener('change', (state) => appIsInFront.publish(state !== 'background'));
