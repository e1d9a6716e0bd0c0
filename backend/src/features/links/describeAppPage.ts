import type { Data } from '../../data/data.ts';
import { canSeePost, type LinkMetaData } from '../../data/posts.ts';
import { pictureOf } from '../posts/posts.ts';

/**
 * Describes the app's page of a circle or post for a link preview. `circleId` is the circle whose members can read the
 * link; without it, anybody can. Returns undefined if not all of these people may see the page.
 */
export function describeAppPage(
  { pathname }: URL,
  data: Data,
  circleId = '',
): Pick<LinkMetaData, 'title' | 'description' | 'imageUrl'> | undefined {
  const path = pathname.toLowerCase();
  const circle = data.circles
    .values()
    .find(({ name }) => path === `/c/${encodeURIComponent(name)}`.toLowerCase());
  if (circle) return { title: circle.name, description: circle.description, imageUrl: circle.coverImageFile };

  const post = data.posts.getByShortId(pathname.replace(/^\/p\//, ''));
  if (!post || post.deletedAt !== null) return undefined;
  if (!canSeePost(data, post, '') && post.circleId !== circleId) return undefined;
  const { content } = post;
  const text =
    content.type === 'POLL'
      ? content.question
      : content.type === 'LINK'
        ? content.linkMetaData.title
        : content.text;
  const author = `@${data.people.get(post.authorId)!.username}`;
  return {
    title: post.title || text || author,
    description: post.title ? text : '',
    imageUrl: pictureOf(post),
  };
}
