import { useLayoutEffect, type RefObject } from 'react';
import { Keyboard } from 'react-native';

/** Phones move their screen reader's focus by themselves. The keyboard would cover what comes up in front, so it goes. */
export function useFocusInside(_panel: RefObject<unknown>, isInFront: boolean) {
  useLayoutEffect(() => {
    if (isInFront) Keyboard.dismiss();
  }, [isInFront]);
}
