/** Scrolls before the sheet around it takes the drag as its own. */
export { ScrollView as ScrollInSheet } from 'react-native-gesture-handler';
