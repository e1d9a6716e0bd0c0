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
  /** Called when the user leaves. */
  onLeave?: () => void;
}

type Leaving = EventArg<'beforeRemove', true, { action: NavigationAction }>;

/** Asks before the user goes back from this page. Doesn't ask if the app itself closes the page. */
export function useAskBeforeLeaving({ isNeeded, ask, onLeave }: Options) {
  const navigation = useNavigation();
  const answer = ({ data: { action } }: Pick<Leaving, 'data'>) => {
    const isWayBack = action.type === 'GO_BACK' || action.type === 'POP';
    if (!isWayBack) return navigation.dispatch(action);
    // The question is already open, and the browser's back button closes it.
    if (overlays.sheets.value.length > 0) return;
    void ask().then((isSure) => {
      if (!isSure) return;
      navigation.dispatch(action);
      onLeave?.();
    });
  };
  usePreventRemove(isNeeded, answer);

  // `usePreventRemove` starts to listen a moment late: on a slow machine, a quick tap on "back" got through.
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
