import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

/** The splash screen that the system shows until the app renders. */
export const splash = {
  keep: () => void preventAutoHideAsync(),
  hide: () => void hideAsync(),
};
