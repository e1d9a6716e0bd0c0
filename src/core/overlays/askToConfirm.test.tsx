import type { ReactElement } from 'react';
import { expect, test, vi } from 'vitest';
import { network } from '../device/network';
import { delay } from '../delay';
import { success } from '../result';
import { confirmAndRun } from './askToConfirm';
import { overlays } from './overlays';

const act = vi.fn(async () => success(undefined));
const openAndConfirm = () => {
  const answer = confirmAndRun({ confirmLabel: 'delete', act });
  const { props } = overlays.sheets.value[0]!.content as ReactElement<{
    primary: { onTap: () => Promise<unknown> };
    secondary: { onTap: () => void };
  }>;
  void props.primary.onTap();
  return { answer, cancel: props.secondary.onTap };
};
const finishClosing = () => overlays.sheets.value[0]!.onRemoved();

test('dismissing the dialog cancels an action that still waits for the network', async () => {
  network.publish('offline');
  const canceled = openAndConfirm();
  canceled.cancel();
  finishClosing();
  expect(await canceled.answer).toBe(false);
  network.publish('online');
  await delay(0);
  expect(act).not.toHaveBeenCalled();

  network.publish('offline');
  const waiting = openAndConfirm();
  network.publish('online');
  await overlays.sheets.waitForNext(([sheet]) => sheet!.isClosing);
  finishClosing();
  expect(await waiting.answer).toBe(true);
});

test('returns "late" if the dialog is dismissed while the action is in flight, and the action succeeds', async () => {
  act.mockImplementationOnce(() => delay(20).then(() => success(undefined)));
  const { answer, cancel } = openAndConfirm();
  await delay(0);
  cancel();
  finishClosing();
  expect(await answer).toBe('late');
});
