import type { ComponentProps } from 'react';
import { useBusy } from '../buttons/useBusy';
import { OmbrelSwitch } from './OmbrelSwitch';

type Props = Omit<ComponentProps<typeof OmbrelSwitch>, 'onChanged' | 'busy'> & {
  onChanged: (value: boolean) => Promise<unknown>;
};

/** A switch that is busy while its change is being saved, and only moves afterwards. */
export function OmbrelBusySwitch({ onChanged, ...look }: Props) {
  const { isBusy, run } = useBusy();
  return <OmbrelSwitch {...look} busy={isBusy} onChanged={(value) => void run(() => onChanged(value))} />;
}
