import { navItemAnalyticsName, type OmbrelNavItem } from 'ombrel_ui_components/src/bars/OmbrelNavItem';
import { logChange, trackAnalyticsEvent } from '../../../core/analytics/events';
import { reportTabTap } from '../../../core/navigation/useTabTapped';
import { locate } from '../../../dependency_injection/locator';
import { UnreadNotificationsStore } from '../../notifications/domain/UnreadNotificationsStore';
import { openComposer } from '../../posts/domain/openComposer';

/** Handles a tap on the main bar, except for showing the tab's page. */
export function selectMainTab(item: OmbrelNavItem) {
  logChange('main_tab', navItemAnalyticsName(item));
  trackAnalyticsEvent('Page View', { page_name: navItemAnalyticsName(item) });
  reportTabTap(item);
  if (item === 'add') void openComposer();
  if (item === 'notifications') void locate(UnreadNotificationsStore).refresh();
}
