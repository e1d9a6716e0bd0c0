import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

/** The picture that the system shows until the app draws by itself. */
export const splash = {
  keep: () => void preventAutoHideAsync(),
  hide: () => void hideAsync(),
};
