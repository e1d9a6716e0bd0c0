import {
  useNavigation,
  usePreventRemove,
  type EventArg,
  type NavigationAction,
} from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { overlays } from '../overlays/overlays';

interface Options {
  isNeeded: boolean;
  ask: () => Promise<boolean>;
  /** Runs once the page goes. */
  onLeave?: () => void;
}

type Leaving = EventArg<'beforeRemove', true, { action: NavigationAction }>;

/** Asks before a way back leads out of the page. What the app itself closes just goes. */
export function useAskBeforeLeaving({ isNeeded, ask, onLeave }: Options) {
  const navigation = useNavigation();
  const answer = ({ data: { action } }: Pick<Leaving, 'data'>) => {
    const isWayBack = action.type === 'GO_BACK' || action.type === 'POP';
    if (!isWayBack) return navigation.dispatch(action);
    // The browser's back button closes the question that is open.
    if (overlays.sheets.value.length > 0) return;
    void ask().then((isSure) => {
      if (!isSure) return;
      navigation.dispatch(action);
      onLeave?.();
    });
  };
  usePreventRemove(isNeeded, answer);

  // The library begins to listen a moment after the page was seen. On a slow machine a quick way back got through.
  const stopEarly = useRef<() => void>(undefined);
  const answerEarly = useEffectEvent((leaving: Leaving) => {
    if (!isNeeded) return;
    leaving.preventDefault();
    answer(leaving);
  });
  useLayoutEffect(() => {
    stopEarly.current = navigation.addListener('beforeRemove', (leaving) => answerEarly(leaving));
    return stopEarly.current;
  }, [navigation]);
  useEffect(() => stopEarly.current?.(), []);
}
