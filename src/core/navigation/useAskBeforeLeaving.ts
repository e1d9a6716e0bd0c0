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

type LeaveEvent = EventArg<'beforeRemove', true, { action: NavigationAction }>;

/** Asks before the user goes back from this page. Doesn't ask if the app itself closes the page. */
export function useAskBeforeLeaving({ isNeeded, ask, onLeave }: Options) {
  const navigation = useNavigation();
  const handleLeaving = ({ data: { action } }: Pick<LeaveEvent, 'data'>) => {
    const isGoingBack = action.type === 'GO_BACK' || action.type === 'POP';
    if (!isGoingBack) return navigation.dispatch(action);
    // The user went back twice, and the question is already open.
    if (overlays.sheets.value.length > 0) return;
    void ask().then((isSure) => {
      if (!isSure) return;
      navigation.dispatch(action);
      onLeave?.();
    });
  };
  usePreventRemove(isNeeded, handleLeaving);

  // `usePreventRemove` starts to listen a moment late. Without this listener, a quick tap on "back" would leave the page
  // without a question on slow devices.
  const removeEarlyListener = useRef<() => void>(undefined);
  const handleEarlyLeaving = useEffectEvent((event: LeaveEvent) => {
    if (!isNeeded) return;
    event.preventDefault();
    handleLeaving(event);
  });
  useLayoutEffect(() => {
    removeEarlyListener.current = navigation.addListener('beforeRemove', (event) =>
      handleEarlyLeaving(event),
    );
    return removeEarlyListener.current;
  }, [navigation]);
  useEffect(() => removeEarlyListener.current?.(), []);
}
