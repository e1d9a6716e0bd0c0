import type { NavigationState, PartialState } from '@react-navigation/native';
import { expect, test, vi } from 'vitest';
import { addressesOfPages } from './addressesOfPages';
import { registerPages } from './pages';

// It imports images.
vi.mock('./lazyPage', () => ({}));

type State = PartialState<NavigationState>;

registerPages({ Chat: { load: vi.fn(), path: ({ chatId }) => `/chat/${chatId}` } });

const chat = { name: 'Chat', params: { chatId: '7' } };
const search = { name: 'Search', params: { phone: '555' } };
const stack = (...routes: State['routes']): State => ({
  type: 'stack',
  routes: [{ name: 'First' }, ...routes],
});
const tabs = (index: number, ...states: (State | undefined)[]) => ({
  name: 'Main',
  state: { type: 'tab', index, routes: states.map((state) => ({ name: 'Tab', state })) },
});

test.each<[string, State['routes'], string[]]>([
  ['a page without tabs', [{ name: 'Landing' }], ['/']],
  ['the main page before its tabs are rendered', [{ name: 'Main' }], ['/']],
  ['the first tab', [tabs(0, stack(), stack(search))], ['/']],
  ['another tab', [tabs(2, stack(), stack(search), undefined)], ['/', '/']],
  ['a page in another tab', [tabs(1, stack(), stack(search))], ['/', '/', '/']],
  ['pages above the first tab', [tabs(0, stack()), chat, search], ['/', '/chat/7', '/']],
  ['a page above another tab', [tabs(1, stack(), stack()), chat], ['/', '/', '/chat/7']],
])('%s: one address for each press of the back button', (_, routes, addresses) => {
  expect(addressesOfPages({ type: 'stack', routes })).toEqual(addresses);
});
