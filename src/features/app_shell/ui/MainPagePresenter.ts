import { navItemValue, type OmbrelNavItem } from 'ombrel_ui_components/src/bars/OmbrelNavItem';
import { logChange, trackAnalyticsEvent } from '../../../core/analytics/events';
import { appIsInFront } from '../../../core/device/appLifecycle';
import { ChatEventsConnection, NotifyEventsConnection } from '../../../core/live/liveConnections';
import { DeepLinkHandler } from '../../../core/navigation/DeepLinkHandler';
import { preparePages } from '../../../core/navigation/pages';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { followUnreadChats } from '../../chat/domain/unread/followUnreadChats';
import { UnreadChatsStore } from '../../chat/domain/unread/UnreadChatsStore';
import { followUnreadNotifications } from '../../notifications/domain/followUnreadNotifications';
import { UnreadNotificationsStore } from '../../notifications/domain/UnreadNotificationsStore';
import { openComposer } from '../../posts/domain/openComposer';
import { AppPushHandlerService } from '../../push_notifications/ui/shared/AppPushHandlerService';
import { reportTimeInApp } from '../domain/reportTimeInApp';

/** The area of a signed-in person: what runs while they are in it, and the numbers on its tabs. */
export class MainPagePresenter extends Presenter<{ unreadChats: number; unreadNotifications: number }> {
  readonly #chats = locate(UnreadChatsStore);
  readonly #notifications = locate(UnreadNotificationsStore);

  constructor() {
    super({
      unreadChats: locate(UnreadChatsStore).value.length,
      unreadNotifications: locate(UnreadNotificationsStore).value,
    });
  }

  override start() {
    this.untilClosed(this.#chats.subscribe((chats) => this.emitIfNotClosed({ unreadChats: chats.length })));
    this.untilClosed(
      this.#notifications.subscribe((count) => this.emitIfNotClosed({ unreadNotifications: count })),
    );
    this.untilClosed(followUnreadChats());
    this.untilClosed(followUnreadNotifications());
    this.untilClosed(locate(AppPushHandlerService).start());
    this.untilClosed(reportTimeInApp());
    this.untilClosed(appIsInFront.subscribe(this.#followLifecycle));
    // Whoever signs out without a network finds more than a loader.
    const otherPagesAreThere = setTimeout(preparePages, 5000, 'Onboarding', 'SignInMethods');
    this.untilClosed(() => clearTimeout(otherPagesAreThere));
    trackAnalyticsEvent('App Opened');
    locate(DeepLinkHandler).mainPageOpened();
    this.untilClosed(() => locate(DeepLinkHandler).mainPageClosed());
  }

  selectMainTab(item: OmbrelNavItem) {
    logChange('main_tab', navItemValue(item));
    trackAnalyticsEvent('Page View', { page_name: navItemValue(item) });
    if (item === 'add') void openComposer();
    if (item === 'notifications') void this.#notifications.refresh();
  }

  /** In the background nothing is shown, so nothing has to come in. */
  #followLifecycle = (isInFront: boolean) => {
    locate(ChatEventsConnection).setLiveConnectionActive(isInFront);
    locate(NotifyEventsConnection).setLiveConnectionActive(isInFront);
    if (isInFront) void this.#notifications.refresh();
    else trackAnalyticsEvent('App Closed');
  };
}
