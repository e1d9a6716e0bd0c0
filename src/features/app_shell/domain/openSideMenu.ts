import { trackAnalyticsEvent } from '../../../core/analytics/events';
import { locate } from '../../../dependency_injection/locator';
import { SideMenuStore } from './SideMenuStore';

/** Handles a tap on the menu button above the home feed. */
export function openSideMenu() {
  trackAnalyticsEvent('Button Clicked', {
    button_name: 'open_hamburger_menu_from_feed',
    page_name: 'feed_home',
  });
  locate(SideMenuStore).publish(true);
}
