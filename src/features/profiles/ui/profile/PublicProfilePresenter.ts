import { logTap } from '../../../../core/analytics/events';
import { shareOrCopy } from '../../../../core/overlays/shareOrCopy';
import { showActionSheet } from '../../../../core/overlays/showActionSheet';
import { showFailureToast } from '../../../../core/overlays/showFailureToast';
import { withFailureToast } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { strings } from '../../../../localization/strings';
import { UserCollections } from '../../../collections/domain/UserCollections';
import { openReport } from '../../../reports/domain/openReport';
import { blockUser } from '../../domain/blockUser';
import { followUser } from '../../domain/followUser';
import { loadUser } from '../../domain/loadUser';
import { openFollowers } from '../../domain/openFollowers';
import { getFollowableUser } from '../../domain/PeopleStore';
import { logBlockTap, logFollowTap } from '../../domain/profileEvents';
import { ProfilePresenter } from './ProfilePresenter';

export class PublicProfilePresenter extends ProfilePresenter {
  readonly closePage: () => void;

  constructor(userId: Id, closePage: () => void) {
    super(userId, new UserCollections(() => userId), withFailureToast);
    this.closePage = closePage;
  }

  /** Reloads the profile. Closes the page if that fails and the user isn't known yet. */
  readonly onPageFocus = async () => {
    const result = await this.load();
    if ('value' in result || getFollowableUser(this.userId) || this.isClosed) return;
    void showFailureToast();
    this.closePage();
  };

  readonly openFollowers = () => {
    logTap('profile_followers_tap');
    void openFollowers(this.userId);
  };

  readonly share = async () => {
    // Member lists don't contain the link.
    if (!this.#link && 'failure' in (await withFailureToast(loadUser(this.userId)))) return;
    logTap('profile_options_share_tap', this.#link);
    void shareOrCopy(this.#link);
  };

  readonly showOptions = () => {
    const person = getFollowableUser(this.userId);
    if (!person) return;
    logTap('profile_options_button');
    const texts = strings();
    const { isFollowing, isBlocked } = person;
    void showActionSheet([
      { label: texts.share, icon: 'assets/images/share.webp', action: this.share },
      { label: texts.reportAction, icon: 'assets/images/info_outlined.webp', action: this.#report },
      // A blocked user can't be followed.
      !isBlocked && {
        label: isFollowing ? texts.unfollowAction : texts.followAction,
        icon: isFollowing ? 'assets/images/unfollow.webp' : 'assets/images/follow.webp',
        action: () => this.#follow(!isFollowing),
      },
      {
        label: isBlocked ? texts.unblock : texts.block,
        icon: 'assets/images/close.webp',
        action: () => this.#block(!isBlocked),
      },
    ]);
  };

  get #link() {
    return getFollowableUser(this.userId)?.user.shareLink ?? '';
  }

  /** Closes the page after a report: the user won't want to see more of this profile. */
  readonly #report = async () => {
    logTap('profile_options_report_tap');
    if (await openReport({ entityType: 'USER', entityId: this.userId })) this.closePage();
  };

  readonly #follow = (shouldFollow: boolean) => {
    logFollowTap(shouldFollow);
    void withFailureToast(followUser(this.userId, shouldFollow));
  };

  readonly #block = (shouldBlock: boolean) => {
    logBlockTap(shouldBlock);
    void withFailureToast(blockUser(this.userId, shouldBlock));
  };
}
