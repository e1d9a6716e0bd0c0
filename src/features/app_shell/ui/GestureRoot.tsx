/** Phones find gestures only below such a view. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler';
