/** Browsers need no root for gestures, so that library comes with the first page that has some. */
export { View as GestureRoot } from 'react-native';
