import type { ComponentProps } from 'react';
import { OmbrelButton } from './OmbrelButton';
import { useBusy } from './useBusy';

type Props = Omit<ComponentProps<typeof OmbrelButton>, 'onTap'> & { onTap?: () => Promise<unknown> };

/** A button that is busy until its action has finished, and while `busy` is true. */
export function OmbrelBusyButton({ onTap, busy = false, ...look }: Props) {
  const { isBusy, run } = useBusy();
  return <OmbrelButton {...look} busy={busy || isBusy} onTap={onTap && (() => void run(onTap))} />;
}
