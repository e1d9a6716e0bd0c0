import { useRef, useState, type ComponentProps } from 'react';
import { useUiLog } from '../OmbrelUiProvider';
import { OmbrelButton } from './OmbrelButton';

type Props = Omit<ComponentProps<typeof OmbrelButton>, 'onTap' | 'busy'> & { onTap?: () => Promise<unknown> };

/** A button that waits for what it has begun. Until then further taps do nothing. */
export function OmbrelBusyButton({ onTap, ...look }: Props) {
  const log = useUiLog();
  const [isBusy, setBusy] = useState(false);
  // Two taps can come before the button is drawn anew.
  const isRunning = useRef(false);
  const run = async (action: () => Promise<unknown>) => {
    if (isRunning.current) return;
    isRunning.current = true;
    setBusy(true);
    try {
      await action();
    } catch (error) {
      log('the action of a button failed', error);
    }
    isRunning.current = false;
    setBusy(false);
  };
  return <OmbrelButton {...look} busy={isBusy} onTap={onTap && (() => void run(onTap))} />;
}
