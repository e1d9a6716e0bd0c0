import { AppState } from 'react-native';
import { ObservableStore } from '../state/ObservableStore';

/** Whether the app is in front. */
export const appIsInFront = new ObservableStore(AppState.currentState !== 'background');

AppState.addEventListener('change', (state) => appIsInFront.publish(state === 'active'));
