import type { ComponentProps } from 'react';
import { OmbrelButton } from './OmbrelButton';
import { useBusy } from './useBusy';

type Props = Omit<ComponentProps<typeof OmbrelButton>, 'onTap' | 'busy'> & { onTap?: () => Promise<unknown> };

/** A button that is busy until its action has finished. */
export function OmbrelBusyButton({ onTap, ...look }: Props) {
  const { isBusy, run } = useBusy();
  return <OmbrelButton {...look} busy={isBusy} onTap={onTap && (() => void run(onTap))} />;
}
