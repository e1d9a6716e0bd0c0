import type { Id } from '../../../core/paging';
import type { LogicalTime } from '../../../core/state/OptimisticStore';
import { locate } from '../../../dependency_injection/locator';
import { CircleStore, putCircle } from '../../circles/domain/CircleStore';
import { loadCircle } from '../../circles/domain/loadCircles';
import { loadPost } from '../../posts/domain/loadPost';
import { PostStore, putPost } from '../../posts/domain/PostStore';
import type { ChatMessage } from './chatMessage';
import { MissingPosts } from './MissingPosts';
import type { ParsedMessage } from './parseChatMessage';

/** Stores the posts and circles that came with a message. */
export function putEntitiesOfMessage(
  { message, posts, circles }: ParsedMessage,
  requestedAt: LogicalTime,
): ChatMessage {
  for (const post of posts) putPost(post, requestedAt);
  for (const circle of circles) putCircle(circle, requestedAt);
  const { component } = message;
  if (component?.type === 'POST' && !posts.some(({ post }) => post.id === component.postId))
    locate(MissingPosts).add(component.postId);
  return message;
}

/** Keeps the posts and circles of these messages in their stores, until the returned function is called. */
export function retainEntitiesOf(messages: () => readonly ChatMessage[]) {
  const components = () => messages().flatMap(({ component }) => component ?? []);
  const cleanups = [
    locate(PostStore).retain(() =>
      components().flatMap((component) => (component.type === 'POST' ? [component.postId] : [])),
    ),
    locate(CircleStore).retain(() =>
      components().flatMap((component) => (component.type === 'CIRCLE_INVITE' ? [component.circleId] : [])),
    ),
  ];
  return () => cleanups.forEach((cleanup) => cleanup());
}

/**
 * Handles a message from a live event. Events are the same for all members, so they don't contain what this user has
 * joined, saved or may see. That's why the message's post or circle isn't stored: a known one stays unchanged, an
 * unknown one is loaded.
 */
export function loadMissingEntities({ message }: ParsedMessage): ChatMessage {
  const { component } = message;
  if (component?.type === 'POST' && !locate(PostStore).get(component.postId))
    void loadSharedPost(component.postId);
  if (component?.type === 'CIRCLE_INVITE' && !locate(CircleStore).get(component.circleId))
    void loadCircle(component.circleId);
  return message;
}

async function loadSharedPost(postId: Id) {
  if ('failure' in (await loadPost(postId))) locate(MissingPosts).add(postId);
}
