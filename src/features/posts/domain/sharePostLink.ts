import { logTap, trackAnalyticsEvent } from '../../../core/analytics/events';
import { copyToClipboard } from '../../../core/device/clipboard';
import { shareText } from '../../../core/device/shareText';
import type { Post } from './post';
import { fromFeed, postLinkProperties } from './postEvents';

/** As events report where a link went. All but the first are found in the phone's own share sheet. */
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

/** Answers whether the link is in the clipboard now, which is where it goes if a browser can't share. */
export async function sharePostLink(post: Post, target: ShareTarget): Promise<'copied' | 'failed' | 'done'> {
  logTap('post_share_button');
  trackAnalyticsEvent('Post Shared', { ...fromFeed, ...postLinkProperties(post), share_type: target });
  if (target === 'copy_link') return (await copyToClipboard(post.shareLink)) ? 'copied' : 'failed';
  const outcome = await shareText(post.shareLink);
  return outcome === 'copied' || outcome === 'failed' ? outcome : 'done';
}
