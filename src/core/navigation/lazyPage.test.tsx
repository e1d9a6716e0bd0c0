import { fireEvent, render, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { OmbrelUiProvider } from 'ombrel_ui_components/src/OmbrelUiProvider';
import { expect, test, vi } from 'vitest';
import { strings } from '../../localization/strings';
import { network } from '../device/network';
import { reloadApp } from '../device/reloadApp';
import { delay } from '../delay';
import { lazyPage, preloadPage } from './lazyPage';
import { PageErrorBoundary } from './PageErrorBoundary';

vi.mock('../device/reloadApp', () => ({ reloadApp: vi.fn() }));

const open = (Page: ComponentType) =>
  render(
    <OmbrelUiProvider texts={strings()}>
      <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
        <PageErrorBoundary>
          <Page />
        </PageErrorBoundary>
      </SafeAreaInsetsContext>
    </OmbrelUiProvider>,
  );

test('a retry loads a page whose code failed to load', async () => {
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
  expect(reloadApp).not.toHaveBeenCalled();
});

test('the app reloads if a page’s code fails to load again, since a newer version may have replaced it', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  open(lazyPage(() => Promise.reject(new Error('404'))));
  const retryButton = await screen.findByText(strings().tryAgain);
  expect(reloadApp).not.toHaveBeenCalled();
  fireEvent.click(retryButton);
  await vi.waitFor(() => expect(reloadApp).toHaveBeenCalledOnce());
});

test('a page opened offline loads when the network is back, even if the first request after that fails', async () => {
  network.publish('offline');
  const load = vi
    .fn()
    .mockRejectedValueOnce(new Error('no connection'))
    .mockRejectedValueOnce(new Error('the network has changed'))
    .mockResolvedValue({ default: () => <Text>here it is</Text> });
  const Page = lazyPage(load);
  open(Page);
  await delay(0);
  network.publish('online');
  await screen.findByText('here it is', {}, { timeout: 2000 });
});

test('a page whose code was loaded in advance renders at once', async () => {
  const load = async () => ({ default: () => <Text>already here</Text> });
  const Page = lazyPage(load);
  await preloadPage(load);

  render(<Page />);

  screen.getByText('already here');
});
