import { logTap } from '../../../../core/analytics/events';
import { copyToClipboard } from '../../../../core/device/clipboard';
import { showToast } from '../../../../core/overlays/showToast';
import { shareOrCopy } from '../../../../core/overlays/shareOrCopy';
import { showFailureToast } from '../../../../core/overlays/showFailureToast';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import { delay } from '../../../../core/delay';
import { UserStore } from '../../../../core/session/UserStore';
import { locate } from '../../../../dependency_injection/locator';
import { strings } from '../../../../localization/strings';
import { MyCollections } from '../../../collections/domain/MyCollections';
import { CommentStore } from '../../../comments/domain/CommentStore';
import { openNotifications } from '../../../notifications/domain/openNotifications';
import { UnreadNotificationsStore } from '../../../notifications/domain/UnreadNotificationsStore';
import { prependPublishedPosts } from '../../../posts/domain/prependPublishedPosts';
import { savedPostChanges } from '../../../posts/domain/tapBookmark';
import { openSettings } from '../../../settings/domain/openSettings';
import { sendDeviceContacts } from '../../domain/contacts';
import { refreshMyProfile } from '../../domain/loadUser';
import { openEditProfile } from '../../domain/openEditProfile';
import { openFollowers } from '../../domain/openFollowers';
import { ProfilePresenter } from './ProfilePresenter';

const me = () => locate(UserStore).value.user;

export class PrivateProfilePresenter extends ProfilePresenter {
  constructor() {
    super(me().id, locate(MyCollections), withFailureSheet);
  }

  override start() {
    super.start();
    this.onClose(prependPublishedPosts(this.posts));
    this.onClose(locate(CommentStore).newComment.subscribe(() => void this.comments.refresh()));
    this.onClose(savedPostChanges.subscribe(this.#refreshCollections));
    void sendDeviceContacts();
  }

  readonly onPageFocus = () => {
    void this.load();
    this.#refreshCollections();
  };

  /** Called when the page comes to the front, and when the user saves a post, which is also possible on this page. */
  readonly #refreshCollections = () => {
    if (this.collections.state.value.status !== 'notStarted') void this.collections.refresh();
  };

  protected override load() {
    void refreshMyProfile();
    void locate(UnreadNotificationsStore).refresh();
    return super.load();
  }

  readonly copyUsername = async () => {
    if (!(await copyToClipboard(me().username))) return void showFailureToast();
    void showToast({ text: strings().usernameCopied }, delay(4000));
  };

  readonly openFollowers = () => {
    logTap('private_profile_followers_tap');
    void openFollowers(this.userId);
  };

  readonly openNotifications = () => {
    logTap('profile_notifications_button');
    void openNotifications();
  };

  readonly openSettings = () => {
    logTap('profile_settings_button');
    void openSettings();
  };

  readonly edit = () => {
    logTap('profile_edit_button');
    void openEditProfile();
  };

  readonly share = () => {
    logTap('profile_options_share_tap', me().shareLink);
    void shareOrCopy(me().shareLink);
  };
}
