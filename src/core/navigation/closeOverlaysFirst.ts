import type { EventArg, NavigationAction } from '@react-navigation/native';
import { closeTopOverlay } from 'ombrel_ui_components/src/focus/useCloseOnBack';
import { returnToPageBeforeReload } from './navigation';

type LeaveEvent = EventArg<'beforeRemove', true, { action: NavigationAction }>;

/** Makes the browser's back button close an open overlay first, as Escape does, before it leaves the page. */
export const closeOverlaysFirst = {
  beforeRemove(event: LeaveEvent) {
    if (event.data.action.type !== 'GO_BACK') return;
    if (closeTopOverlay() || returnToPageBeforeReload()) event.preventDefault();
  },
};
