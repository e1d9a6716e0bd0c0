import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { overlays } from '../overlays/overlays';

interface Options {
  isNeeded: boolean;
  ask: () => Promise<boolean>;
  /** Runs once the page goes. */
  onLeave: () => void;
}

/** Asks before a way back leads out of the page. What the app itself closes just goes. */
export function useAskBeforeLeaving({ isNeeded, ask, onLeave }: Options) {
  const navigation = useNavigation();
  usePreventRemove(isNeeded, ({ data: { action } }) => {
    const isWayBack = action.type === 'GO_BACK' || action.type === 'POP';
    if (!isWayBack) return navigation.dispatch(action);
    // The browser's back button closes the question that is open.
    if (overlays.sheets.value.length > 0) return;
    void ask().then((isSure) => {
      if (!isSure) return;
      navigation.dispatch(action);
      onLeave();
    });
  });
}
