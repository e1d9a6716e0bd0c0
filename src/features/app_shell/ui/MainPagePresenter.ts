import { trackAnalyticsEvent } from '../../../core/analytics/events';
import { isAppInForeground } from '../../../core/device/appLifecycle';
import { ChatEventsConnection, NotifyEventsConnection } from '../../../core/live/liveConnections';
import { DeepLinkHandler } from '../../../core/navigation/DeepLinkHandler';
import { preloadPages } from '../../../core/navigation/pages';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { syncUnreadChats } from '../../chat/domain/unread/syncUnreadChats';
import { subscribeToUnreadNotifications } from '../../notifications/domain/subscribeToUnreadNotifications';
import { UnreadNotificationsStore } from '../../notifications/domain/UnreadNotificationsStore';
import { AppPushHandlerService } from '../../push_notifications/ui/shared/AppPushHandlerService';
import { reportTimeInApp } from '../domain/reportTimeInApp';

/** Runs background tasks while a user is signed in. */
export class MainPagePresenter extends Presenter<object> {
  constructor() {
    super({});
  }

  override start() {
    this.onClose(syncUnreadChats());
    this.onClose(subscribeToUnreadNotifications());
    this.onClose(locate(AppPushHandlerService).start());
    this.onClose(reportTimeInApp());
    this.onClose(isAppInForeground.subscribe(this.#onForegroundChange));
    // Loaded in advance, because the user may sign out offline.
    const preloadTimer = setTimeout(preloadPages, 5000, 'Onboarding', 'SignInMethods');
    this.onClose(() => clearTimeout(preloadTimer));
    trackAnalyticsEvent('App Opened');
    locate(DeepLinkHandler).onMainPageOpened();
    this.onClose(() => locate(DeepLinkHandler).onMainPageClosed());
  }

  /** Pauses live events in the background, where nothing is shown. */
  #onForegroundChange = (isInFront: boolean) => {
    locate(ChatEventsConnection).setLiveConnectionActive(isInFront);
    locate(NotifyEventsConnection).setLiveConnectionActive(isInFront);
    if (isInFront) void locate(UnreadNotificationsStore).refresh();
    else trackAnalyticsEvent('App Closed');
  };
}
