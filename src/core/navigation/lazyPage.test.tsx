import { fireEvent, render, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { Text } from 'react-native';
import { OmbrelUiProvider } from 'ombrel_ui_components/src/OmbrelUiProvider';
import { expect, test, vi } from 'vitest';
import { strings } from '../../localization/strings';
import { network } from '../device/network';
import { passed } from '../passed';
import { lazyPage, prepare } from './lazyPage';
import { PageFrame } from './PageFrame';

const open = (Page: ComponentType) =>
  render(
    <OmbrelUiProvider texts={strings()}>
      <PageFrame>
        <Page />
      </PageFrame>
    </OmbrelUiProvider>,
  );

test('a page whose code failed to come loads when it is tried again', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const load = vi
    .fn()
    .mockRejectedValueOnce(new Error('no connection'))
    .mockResolvedValue({ default: () => <Text>here it is</Text> });
  const Page = lazyPage(load);
  open(Page);

  fireEvent.click(await screen.findByText(strings().tryAgain));

  await screen.findByText('here it is');
  expect(load).toHaveBeenCalledTimes(2);
});

test('a page that was asked for offline comes with the network, also when that loses its code at first', async () => {
  network.publish('offline');
  const load = vi
    .fn()
    .mockRejectedValueOnce(new Error('no connection'))
    .mockRejectedValueOnce(new Error('the network has changed'))
    .mockResolvedValue({ default: () => <Text>here it is</Text> });
  const Page = lazyPage(load);
  open(Page);
  await passed(0);
  network.publish('online');
  await screen.findByText('here it is', {}, { timeout: 2000 });
});

test('a page whose code was fetched before stands at once', async () => {
  const load = async () => ({ default: () => <Text>already here</Text> });
  const Page = lazyPage(load);
  await prepare(load);

  render(<Page />);

  screen.getByText('already here');
});
