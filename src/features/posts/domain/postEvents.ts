import { trackAnalyticsEvent } from '../../../core/analytics/events';
import { locate } from '../../../dependency_injection/locator';
import { trackCircleEvent } from '../../circles/domain/circleEvents';
import { CircleStore } from '../../circles/domain/CircleStore';
import type { Post } from './post';

export const postProperties = ({ id, content }: Post) => ({ post_id: id, post_type: content.type });

/** The short id at the end of the post's link. */
export const shortIdOf = ({ shareLink }: Post) => shareLink.split('/').at(-1) ?? '';

export const postLinkProperties = (post: Post) => ({
  ...postProperties(post),
  short_id: shortIdOf(post),
  share_link: post.shareLink,
});

/** The viewer reports the same events as the home feed, wherever it was opened. */
export const homeFeedProperties = { page_name: 'feed_home' } as const;

export const trackPostButton = (
  button:
    | 'cancel_reply_comment_from_feed'
    | 'double_tap_post_from_feed'
    | 'follow_user_from_feed'
    | 'go_profile_from_feed'
    | 'open_comments_from_feed'
    | 'reply_comment_from_feed'
    | 'save_post_from_feed'
    | 'show_circle_from_feed',
  properties: Parameters<typeof trackAnalyticsEvent>[1],
) => trackAnalyticsEvent('Button Clicked', { button_name: button, ...homeFeedProperties, ...properties });

export function trackCircleOfPost(event: 'Circle Joined' | 'Circle Viewed', post: Post) {
  const circle = locate(CircleStore).get(post.circleId) ?? { id: post.circleId };
  trackCircleEvent(event, circle, { ...postProperties(post), ...homeFeedProperties });
}
