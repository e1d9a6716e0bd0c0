/** Gestures in browsers need no root view, so the gesture library is only loaded with the first page that uses it. */
export { View as GestureRoot } from 'react-native';
