import { trackAnalyticsEvent } from '../../../core/analytics/events';
import { appIsInFront } from '../../../core/device/appLifecycle';
import { ChatEventsConnection, NotifyEventsConnection } from '../../../core/live/liveConnections';
import { DeepLinkHandler } from '../../../core/navigation/DeepLinkHandler';
import { preparePages } from '../../../core/navigation/pages';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { followUnreadChats } from '../../chat/domain/unread/followUnreadChats';
import { followUnreadNotifications } from '../../notifications/domain/followUnreadNotifications';
import { UnreadNotificationsStore } from '../../notifications/domain/UnreadNotificationsStore';
import { AppPushHandlerService } from '../../push_notifications/ui/shared/AppPushHandlerService';
import { reportTimeInApp } from '../domain/reportTimeInApp';

/** Runs background tasks while a user is signed in. */
export class MainPagePresenter extends Presenter<object> {
  constructor() {
    super({});
  }

  override start() {
    this.untilClosed(followUnreadChats());
    this.untilClosed(followUnreadNotifications());
    this.untilClosed(locate(AppPushHandlerService).start());
    this.untilClosed(reportTimeInApp());
    this.untilClosed(appIsInFront.subscribe(this.#followLifecycle));
    // Loaded in advance, because the user may sign out offline.
    const otherPagesAreThere = setTimeout(preparePages, 5000, 'Onboarding', 'SignInMethods');
    this.untilClosed(() => clearTimeout(otherPagesAreThere));
    trackAnalyticsEvent('App Opened');
    locate(DeepLinkHandler).mainPageOpened();
    this.untilClosed(() => locate(DeepLinkHandler).mainPageClosed());
  }

  /** Pauses live events in the background, where nothing is shown. */
  #followLifecycle = (isInFront: boolean) => {
    locate(ChatEventsConnection).setLiveConnectionActive(isInFront);
    locate(NotifyEventsConnection).setLiveConnectionActive(isInFront);
    if (isInFront) void locate(UnreadNotificationsStore).refresh();
    else trackAnalyticsEvent('App Closed');
  };
}
