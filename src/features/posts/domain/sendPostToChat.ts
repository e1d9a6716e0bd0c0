import { trackAnalyticsEvent } from '../../../core/analytics/events';
import type { Id } from '../../../core/paging';
import { sharePostInChat } from '../../chat/domain/sharingPosts';
import type { Post } from './post';
import { fromFeed, postLinkProperties } from './postEvents';

export function sendPostToChat(post: Post, chatId: Id, message: string) {
  trackAnalyticsEvent('Post Shared', { ...fromFeed, ...postLinkProperties(post), share_type: 'in_chat' });
  return sharePostInChat(post.id, chatId, message);
}
