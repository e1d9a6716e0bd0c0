import { useRef, useState } from 'react';
import { useUiLog } from '../OmbrelUiProvider';

/** Runs what a control begins, one at a time: until it has ended further taps do nothing. */
export function useBusy() {
  const log = useUiLog();
  const [isBusy, setBusy] = useState(false);
  // Two taps can come before the control is drawn anew.
  const isRunning = useRef(false);
  const run = async (action: () => Promise<unknown>) => {
    if (isRunning.current) return;
    isRunning.current = true;
    setBusy(true);
    try {
      await action();
    } catch (error) {
      log('what a control began has failed', error);
    }
    isRunning.current = false;
    setBusy(false);
  };
  return { isBusy, run };
}
