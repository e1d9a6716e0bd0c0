import type { EventArg, NavigationAction } from '@react-navigation/native';
import { Platform } from 'react-native';

type Leaving = EventArg<'beforeRemove', true, { action: NavigationAction }>;

/** The browser's back button closes what lies over a page, as Escape does, and only then leaves the page. */
export const overlaysFirst = {
  beforeRemove(leaving: Leaving) {
    if (Platform.OS !== 'web' || leaving.data.action.type !== 'GO_BACK') return;
    const escape = new KeyboardEvent('keydown', { key: 'Escape', cancelable: true });
    window.dispatchEvent(escape);
    if (escape.defaultPrevented) leaving.preventDefault();
  },
};
