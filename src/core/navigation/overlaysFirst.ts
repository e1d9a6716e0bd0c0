import type { EventArg, NavigationAction } from '@react-navigation/native';
import { closeTopOverlay } from 'ombrel_ui_components/src/focus/useCloseOnBack';
import { returnToPageBeforeReload } from './navigation';

type Leaving = EventArg<'beforeRemove', true, { action: NavigationAction }>;

/** Makes the browser's back button close an open overlay first, as Escape does, before it leaves the page. */
export const overlaysFirst = {
  beforeRemove(leaving: Leaving) {
    if (leaving.data.action.type !== 'GO_BACK') return;
    if (closeTopOverlay() || returnToPageBeforeReload()) leaving.preventDefault();
  },
};
