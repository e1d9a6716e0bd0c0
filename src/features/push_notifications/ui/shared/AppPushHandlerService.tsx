import { pushMessaging } from '../../../../core/device/pushMessaging';
import { NotifyEventsConnection } from '../../../../core/live/liveConnections';
import { pushNavigationTarget } from '../../../../core/live/pushNavigationTarget';
import { parsePushPayload, type PushPayload } from '../../../../core/live/PushPayload';
import { DeepLinkHandler } from '../../../../core/navigation/DeepLinkHandler';
import { showOverlayToast } from '../../../../core/overlays/overlays';
import { locate } from '../../../../dependency_injection/locator';
import { strings } from '../../../../localization/strings';
import { ChatsInFront } from '../../../chat/domain/unread/ChatsInFront';
import { InAppNotificationBanner } from './InAppNotificationBanner';

const bannerDuration = 5000;

/** Shows notifications that arrive in the foreground, and opens tapped push messages. */
export class AppPushHandlerService {
  #closeBanner = () => {};

  /** Returns an unsubscribe function. */
  start() {
    pushMessaging.nameChannel(strings().notificationsTitle);
    const unsubscribeFromEvents = locate(NotifyEventsConnection).subscribe(
      '',
      (event) => this.#showLiveNotification(parsePushPayload(event)),
      // Events missed while disconnected are in the list of notifications.
      () => {},
    );
    const unsubscribeFromPushes = pushMessaging.subscribeToTaps((data) =>
      this.#openPush(parsePushPayload(data)),
    );
    return () => {
      unsubscribeFromEvents();
      unsubscribeFromPushes();
      this.#closeBanner();
    };
  }

  #openPush(payload: PushPayload) {
    openTarget(payload);
    if (payload.action === 'glitterbomb') void playGlitterBomb(payload);
  }

  #showLiveNotification(payload: PushPayload) {
    if (payload.action === 'message' && locate(ChatsInFront).isInFront(payload.subSourceId)) return;
    if (payload.action === 'glitterbomb') void playGlitterBomb(payload);
    this.#showInAppNotificationBanner(payload);
  }

  /** Replaces the previous banner. Otherwise a popular post could fill the screen with banners. */
  #showInAppNotificationBanner(payload: PushPayload) {
    this.#closeBanner();
    const closed = new Promise<void>((close) => {
      this.#closeBanner = close;
      setTimeout(close, bannerDuration);
    });
    const open = () => {
      this.#closeBanner();
      openTarget(payload);
    };
    void showOverlayToast(<InAppNotificationBanner message={payload.message} onTap={open} />, closed);
  }
}

function openTarget(payload: PushPayload) {
  const target = pushNavigationTarget(payload);
  if (target) locate(DeepLinkHandler).open(target);
}

async function playGlitterBomb({ fromId }: PushPayload) {
  const { playGlitterBombEffect } = await import('./playGlitterBombEffect');
  await playGlitterBombEffect(fromId);
}
