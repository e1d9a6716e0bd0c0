import { useRef, useState } from 'react';
import { useUiLog } from '../OmbrelUiProvider';

/** Runs a control's actions one at a time: `run` does nothing while an action is still running. */
export function useBusy() {
  const log = useUiLog();
  const [isBusy, setBusy] = useState(false);
  // A second tap can arrive before the control re-renders.
  const isRunning = useRef(false);
  const run = async (action: () => Promise<unknown>) => {
    if (isRunning.current) return;
    isRunning.current = true;
    setBusy(true);
    try {
      await action();
    } catch (error) {
      log('the action of a control failed', error);
    }
    isRunning.current = false;
    setBusy(false);
  };
  return { isBusy, run };
}
