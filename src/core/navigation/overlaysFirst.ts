import type { EventArg, NavigationAction } from '@react-navigation/native';
import { closeFront } from 'ombrel_ui_components/src/focus/useLeavingKeys';
import { returnToPageBeforeReload } from './navigation';

type Leaving = EventArg<'beforeRemove', true, { action: NavigationAction }>;

/** The browser's back button closes what lies over a page, as Escape does, and only then leaves the page. */
export const overlaysFirst = {
  beforeRemove(leaving: Leaving) {
    if (leaving.data.action.type !== 'GO_BACK') return;
    if (closeFront() || returnToPageBeforeReload()) leaving.preventDefault();
  },
};
