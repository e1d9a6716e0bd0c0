import { trackAnalyticsEvent } from '../../../core/analytics/events';
import { deduplicateInFlight } from '../../../core/graphql/deduplicateInFlight';
import type { Id } from '../../../core/paging';
import { sharePostInChat } from '../../chat/domain/sharingPosts';
import type { Post } from './post';
import { homeFeedProperties, postLinkProperties } from './postEvents';

export const sendPostToChat = (post: Post, chatId: Id, message: string) =>
  deduplicateInFlight(`post ${post.id} to ${chatId} ${message}`, () => {
    trackAnalyticsEvent('Post Shared', {
      ...homeFeedProperties,
      ...postLinkProperties(post),
      share_type: 'in_chat',
    });
    return sharePostInChat(post.id, chatId, message);
  });
