/** Browsers don't need that view, so the gesture library is only loaded with the first page that uses it. */
export { View as GestureRoot } from 'react-native';
