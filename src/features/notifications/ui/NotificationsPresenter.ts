import { logTap } from '../../../core/analytics/events';
import { isFeatureEnabled } from '../../../core/feature_flags/featureFlags';
import { DeepLinkHandler } from '../../../core/navigation/DeepLinkHandler';
import { withFailureSheet, withFailureToast } from '../../../core/overlays/withFailureMessage';
import { notLoadedYet, PagedLoader, type PagedState } from '../../../core/lists/PagedLoader';
import type { Id } from '../../../core/paging';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { displayableJoinFailure } from '../../circles/domain/displayableJoinFailure';
import { joinCircle } from '../../circles/domain/joinCircle';
import { FollowStore } from '../../profiles/domain/FollowStore';
import { followUser } from '../../profiles/domain/followUser';
import type { InAppNotification } from '../domain/inAppNotification';
import { loadNotifications, markAllNotificationsAsRead } from '../domain/notifications';
import { getNotificationTarget } from '../domain/getNotificationTarget';
import { UnreadNotificationsStore } from '../domain/UnreadNotificationsStore';
import { openPostRemovedSheet } from './openPostRemovedSheet';

interface ViewModel {
  readonly notifications: PagedState<InAppNotification>;
}

export class NotificationsPresenter extends Presenter<ViewModel> {
  readonly #loader = new PagedLoader({
    read: () => this.viewModel.notifications,
    write: (notifications) => this.emitIfNotClosed({ notifications }),
    fetch: (cursor) => withFailureSheet(loadNotifications(cursor)),
  });

  readonly #unread = locate(UnreadNotificationsStore);
  /** True if notifications have arrived since the last load, even if already read elsewhere. */
  #hasNewNotifications = false;

  constructor() {
    super({ notifications: notLoadedYet });
  }

  override start() {
    const getSenderIds = () => this.viewModel.notifications.list.items.map(({ from }) => from.id);
    this.onClose(locate(FollowStore).retain(getSenderIds));
    this.onClose(this.#unread.subscribe((count) => (this.#hasNewNotifications ||= count > 0)));
    this.#showPostRemovedSheetIfEnabled();
    void this.reload();
  }

  /** Loads the next page, or retries the first one if that failed. */
  readonly loadMore = () => {
    const { list, status } = this.viewModel.notifications;
    return list.items.length === 0 && status === 'failed' ? this.reload() : this.#loader.loadNextPage();
  };

  /** Also marks all notifications as read. */
  readonly reload = () => {
    this.#hasNewNotifications = false;
    void markAllNotificationsAsRead();
    return this.#loader.reload();
  };

  /** Loads notifications that arrived while another tab was in front. */
  readonly reloadIfOutdated = () => {
    if (this.#hasNewNotifications || this.#unread.value > 0) void this.reload();
  };

  readonly open = (notification: InAppNotification) => {
    const target = getNotificationTarget(notification);
    if (!target) return;
    logTap('profile_notifications_list_tap');
    locate(DeepLinkHandler).open(target);
  };

  readonly follow = (userId: Id, shouldFollow: boolean) =>
    void withFailureToast(followUser(userId, shouldFollow));

  readonly join = async (circleId: Id) => {
    this.#setInvitationAccepted(circleId, true);
    const result = await withFailureToast(joinCircle(circleId), displayableJoinFailure);
    this.#setInvitationAccepted(circleId, 'value' in result);
  };

  /** Updates the button of an invitation. It shows the state of the circle itself only if that circle is loaded. */
  #setInvitationAccepted(circleId: Id, isActionDone: boolean) {
    const { notifications } = this.viewModel;
    const items = notifications.list.items.map((notification) =>
      notification.type === 'user_invited_to_a_circle' && notification.source.id === circleId
        ? { ...notification, isActionDone }
        : notification,
    );
    this.emitIfNotClosed({ notifications: { ...notifications, list: { ...notifications.list, items } } });
  }

  #showPostRemovedSheetIfEnabled() {
    if (!isFeatureEnabled('showPostRemovedBottomSheet')) return;
    const sheetTimer = setTimeout(() => void openPostRemovedSheet(), 1000);
    this.onClose(() => clearTimeout(sheetTimer));
  }
}
