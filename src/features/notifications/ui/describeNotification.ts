import type { Strings } from '../../../localization/textTable';
import type { InAppNotification } from '../domain/inAppNotification';

interface Description {
  title: string;
  subtitle?: string;
  /** A user's picture, or the icon for bad news. */
  leading?: { avatar: string } | 'info';
  /** The picture of a post. */
  thumbnail?: string;
}

/** Returns the texts and pictures of a row. */
export function describeNotification(
  { type, from, source, subSource }: InAppNotification,
  texts: Strings,
): Description {
  const leading = { avatar: from.avatar };
  const thumbnail = source.avatar;
  switch (type) {
    case 'glitterbomb':
      return { leading, title: from.name, subtitle: texts.notificationGlitterbombed };
    case 'follow':
      return { leading, title: from.name, subtitle: texts.notificationStartedFollowing };
    case 'post_comment':
      return { leading, title: from.name, subtitle: texts.notificationLeftComment, thumbnail };
    case 'post_reaction':
      return { leading, title: from.name, subtitle: texts.notificationReactedToPost, thumbnail };
    case 'post_shared':
      return { title: texts.notificationSomeoneSharedPost, thumbnail };
    case 'post_saved':
      return { title: texts.notificationSomeoneSavedPost, thumbnail };
    case 'seeds_received':
      return {
        leading,
        title: texts.notificationSeedsReceived(source.name),
        subtitle: texts.notificationSentYouSeeds(from.name),
      };
    case 'post_reported_to_circle_moderators':
      return {
        title: texts.notificationReportReceived(source.name),
        subtitle: texts.notificationReportedPost(from.name),
        thumbnail: subSource.avatar,
      };
    case 'user_banned_from_circle':
      return { leading: 'info', title: texts.notificationBannedFrom(source.name) };
    case 'user_unbanned_from_circle':
      return { title: texts.notificationUnbannedFrom(source.name) };
    case 'user_banned_from_app':
      return { leading: 'info', title: texts.notificationAccountBanned };
    case 'user_unbanned_from_app':
      return { leading, title: texts.notificationAccountUnbanned };
    case 'post_removed_by_moderator':
      return { leading: 'info', title: texts.notificationPostRemovedFrom(source.name) };
    case 'post_removed_by_ombrel':
      return { leading: 'info', title: texts.notificationPostRemoved };
    case 'election_about_to_lose':
      return {
        leading,
        title: texts.electionUpdate(source.name),
        subtitle: texts.notificationCloseToLead(source.name, from.name),
      };
    case 'election_someone_passed':
      return {
        leading,
        title: texts.electionUpdate(source.name),
        subtitle: texts.notificationTookLead(source.name, from.name),
      };
    case 'user_joined_a_circle':
      return {
        leading,
        title: texts.circleJoinedTitle,
        subtitle: texts.notificationJoinedCircle(source.name, from.name),
      };
    case 'user_invited_to_a_circle':
      return {
        leading,
        title: texts.circleInvitationTitle,
        subtitle: texts.notificationInvitedToJoin(source.name, from.name),
      };
    case 'circle':
    case 'post':
      return { title: source.name };
    case 'profile':
    case 'user':
      return { leading: { avatar: source.avatar }, title: source.name };
  }
}
