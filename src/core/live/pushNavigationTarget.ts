import type { DeepLink } from '../navigation/parseShareLink';
import type { Id } from '../paging';
import type { PushPayload } from './PushPayload';

type NotificationTarget = Pick<PushPayload, 'action' | 'fromId' | 'sourceId' | 'subSourceId'>;

/** Returns the page that a notification opens, or undefined if it opens none. */
export function pushNavigationTarget({
  action,
  fromId,
  sourceId,
  subSourceId,
}: NotificationTarget): DeepLink | undefined {
  switch (action) {
    case 'glitterbomb':
    case 'follow':
      return linkTo('profile', fromId);
    case 'profile':
    case 'user':
      return linkTo('profile', sourceId);
    case 'post':
    case 'post_comment':
    case 'post_reaction':
    case 'post_saved':
    case 'post_shared':
      return linkTo('post', sourceId);
    case 'message':
      return linkTo('chat', subSourceId);
    case 'seeds_received':
      return { type: 'user_seeds' };
    case 'election_about_to_lose':
    case 'election_someone_passed':
      return linkTo('election', sourceId);
    case 'circle':
    case 'post_removed_by_moderator':
    case 'post_reported_to_circle_moderators':
    case 'user_invited_to_a_circle':
    case 'user_joined_a_circle':
    case 'user_unbanned_from_circle':
      return linkTo('circle', sourceId);
    case 'comment_reaction':
    case 'message_reply':
    case 'post_removed_by_ombrel':
    case 'user_banned_from_app':
    case 'user_banned_from_circle':
    case 'user_unbanned_from_app':
    case 'unknown':
      return undefined;
  }
}

const linkTo = (type: 'profile' | 'post' | 'chat' | 'election' | 'circle', id: Id) =>
  id ? ({ type, id, name: '' } as DeepLink) : undefined;
