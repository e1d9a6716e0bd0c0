/** In browsers whatever scrolls gets the finger first. */
export { ScrollView as ScrollInSheet } from 'react-native';
