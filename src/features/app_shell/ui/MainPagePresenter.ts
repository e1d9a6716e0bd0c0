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

/** The area of a signed-in person: what runs while they are in it. */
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
    // Whoever signs out without a network finds more than a loader.
    const otherPagesAreThere = setTimeout(preparePages, 5000, 'Onboarding', 'SignInMethods');
    this.untilClosed(() => clearTimeout(otherPagesAreThere));
    trackAnalyticsEvent('App Opened');
    locate(DeepLinkHandler).mainPageOpened();
    this.untilClosed(() => locate(DeepLinkHandler).mainPageClosed());
  }

  /** In the background nothing is shown, so nothing has to come in. */
  #followLifecycle = (isInFront: boolean) => {
    locate(ChatEventsConnection).setLiveConnectionActive(isInFront);
    locate(NotifyEventsConnection).setLiveConnectionActive(isInFront);
    if (isInFront) void locate(UnreadNotificationsStore).refresh();
    else trackAnalyticsEvent('App Closed');
  };
}
