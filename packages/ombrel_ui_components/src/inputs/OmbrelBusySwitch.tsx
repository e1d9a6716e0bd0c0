import type { ComponentProps } from 'react';
import { useBusy } from '../buttons/useBusy';
import { OmbrelSwitch } from './OmbrelSwitch';

type Props = Omit<ComponentProps<typeof OmbrelSwitch>, 'onChanged' | 'busy'> & {
  onChanged: (value: boolean) => Promise<unknown>;
};

/** A switch that moves once its change counts, and is pale until then. */
export function OmbrelBusySwitch({ onChanged, ...look }: Props) {
  const { isBusy, run } = useBusy();
  return <OmbrelSwitch {...look} busy={isBusy} onChanged={(value) => void run(() => onChanged(value))} />;
}
