import { logTap, trackAnalyticsEvent } from '../../../core/analytics/events';
import { copyToClipboard } from '../../../core/device/clipboard';
import { shareText } from '../../../core/device/shareText';
import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import { success } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import { sharePost } from '../data/postsRepository';
import type { Post } from './post';
import { homeFeedProperties, postLinkProperties, postProperties } from './postEvents';
import { PostStore } from './PostStore';

/** The share targets in analytics events. All except `copy_link` are options in the phone's own share sheet. */
export const shareTargets = [
  'copy_link',
  'sms',
  'snapchat',
  'instagram',
  'stories',
  'telegram',
  'messenger',
] as const;
export type ShareTarget = (typeof shareTargets)[number];

/** Copies or shares the post's link. Browsers without a share function copy it too, which also returns 'copied'. */
export async function sharePostLink(post: Post, target: ShareTarget): Promise<'copied' | 'failed' | 'done'> {
  logTap('post_share_button');
  trackAnalyticsEvent('Post Shared', {
    ...homeFeedProperties,
    ...postLinkProperties(post),
    share_type: target,
  });
  if (target === 'copy_link') return (await copyToClipboard(post.shareLink)) ? 'copied' : 'failed';
  const result = await shareText(post.shareLink);
  return result === 'copied' || result === 'failed' ? result : 'done';
}

/** Handles a tap on a post's share button: counts the share. */
export function tapShare(post: Post) {
  logTap('post_share_button');
  return countShare(post);
}

/** Counts a share of the post, whatever the target. */
export async function countShare(post: Post) {
  const posts = locate(PostStore);
  const shares = () => (posts.get(post.id) ?? post).counters.shares;
  const sharesBefore = shares();
  let isAlreadyCounted = false;
  const result = await checkAfterLostResponse(sharePost(post.id), async () => {
    await posts.load(post.id);
    isAlreadyCounted = shares() > sharesBefore;
    return isAlreadyCounted ? success(undefined) : undefined;
  });
  if ('failure' in result) return result;
  trackAnalyticsEvent('Post Shared', postProperties(post));
  if (isAlreadyCounted) return result;
  const minimumShares = shares() + 1;
  posts.confirm(post.id, 'shares', ({ counters, ...rest }) => ({
    ...rest,
    counters: { ...counters, shares: Math.max(counters.shares, minimumShares) },
  }));
  return result;
}
