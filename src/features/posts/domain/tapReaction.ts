import { logTap, trackAnalyticsEvent } from '../../../core/analytics/events';
import { lightHaptic } from '../../../core/device/haptics';
import type { OperationFailure } from '../../../core/failure';
import { successOrNull, type Result } from '../../../core/result';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import * as repository from '../data/postsRepository';
import { changePost } from './changePost';
import type { Post } from './post';
import { homeFeedProperties, postLinkProperties, postProperties, trackPostButton } from './postEvents';
import { hasFeedEvents, type PostPlace } from './postPlace';
import { withReaction, type MyReaction, type Reaction } from './reactions';

const reactionEvents = { like: 'Post Liked', dislike: 'Post Disliked' } as const;

/** Handles a tap on the heart or the thumb. A second tap removes the reaction. */
export function tapReaction(post: Post, reaction: Reaction, shownIn: PostPlace) {
  const isAdding = post.reactions.mine !== reaction;
  logTap(`post_${reaction}_button`, String(isAdding));
  if (hasFeedEvents(shownIn))
    trackAnalyticsEvent(reactionEvents[reaction], { ...homeFeedProperties, ...postLinkProperties(post) });
  return changeReaction(post, isAdding ? reaction : 'none');
}

/** Likes the post, but never removes a like. Returns true if the like is new, so that the heart animation plays. */
export function doubleTapPost(post: Post, shownIn: PostPlace): boolean {
  const isNew = post.reactions.mine !== 'like';
  logTap('post_like_button', String(isNew));
  if (hasFeedEvents(shownIn)) trackPostButton('double_tap_post_from_feed', postProperties(post));
  if (isNew) void changeReaction(post, 'like');
  return isNew;
}

async function changeReaction({ id, author }: Post, mine: MyReaction) {
  const result = await changePost(id, 'reaction', {
    apply: (post) => withReaction(post, mine),
    send: async (): Promise<Result<OperationFailure, void>> => {
      const result = await repository.reactToPost(id, mine);
      const from_user = locate(UserStore).value.user.id;
      if (mine !== 'none')
        trackAnalyticsEvent(reactionEvents[mine], { entity_id: id, from_user, to_user: author.id });
      return result;
    },
  });
  if (successOrNull(result) === 'fulfilled') lightHaptic();
  return result;
}
