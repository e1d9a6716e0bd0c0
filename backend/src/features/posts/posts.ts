/*
 * Answers queries for a single post and resolves the fields of the Post type. getPost finds the
 * post and leaves the check of the viewer's access to getReadablePost; the field resolvers then
 * turn the stored post into what this viewer gets. Deleted posts still reach them, so title and
 * content are checked again through mayReadContent. Counts are computed from the stored data on
 * each read. The code for publishing, deleting and reacting uses notificationPartyForPost to
 * describe a post in its notifications.
 */
import { authorOf } from '../../data/people.ts';
import { rightsIn } from '../../data/circles.ts';
import { countComments } from '../../data/comments.ts';
import { type NotificationParty, partyType } from '../../data/notifications.ts';
import { type Post, type PostContent, getReadablePost } from '../../data/posts.ts';
import { countReactions, type Reactions } from '../../data/reactions.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { Refusal } from '../../refusal.ts';

/**
 * Picks the member of the PostContent union with the given type, so that each serializer sees only
 * the fields of its own kind.
 */
type ContentOf<Type extends PostContent['type']> = Extract<PostContent, { type: Type }>;

/**
 * Returns the address as stored, without absoluteUrl. A poll is represented by the picture of its
 * first answer.
 */
export function pictureOf({ content }: Post): string {
  switch (content.type) {
    case 'TEXT':
      return '';
    case 'IMAGE':
      return content.url;
    case 'VIDEO':
      return content.thumbnailUrl;
    case 'LINK':
      return content.linkMetaData.imageUrl;
    case 'POLL':
      return content.answers[0]?.imageUrl ?? '';
  }
}

export const notificationPartyForPost = (post: Post): NotificationParty => ({
  id: post.id,
  type: partyType.post,
  name: post.title,
  avatar: pictureOf(post),
});

/** Returns false for deleted content, except for people who may handle the circle's reports. */
export function mayReadContent(
  { data, viewerId }: Context,
  { deletedAt }: { deletedAt: string | null },
  circleId = '',
): boolean {
  // Content that isn't deleted passes without a look at the circle; who may see the post at all
  // has to be settled before. For deleted content even the author needs the right to manage
  // reports, and nobody has it if the circle isn't found.
  if (deletedAt === null) return true;
  const circle = data.circles.get(circleId);
  return circle !== undefined && rightsIn(circle, viewerId).canManageReports;
}

/** Creates the resolver of a content field. It returns null if the post has another type or may not be read. */
const createContentResolver =
  <Type extends PostContent['type']>(
    type: Type,
    serialize: (content: ContentOf<Type>, post: Post, context: Context) => object,
  ) =>
  (post: Post, _: unknown, context: Context) =>
    post.content.type === type && mayReadContent(context, post, post.circleId)
      ? serialize(post.content as ContentOf<Type>, post, context)
      : null;

export const reactionOf = ({ byPerson }: Reactions, personId: string) => byPerson.get(personId) ?? '';

export const posts: Resolvers = {
  queries: {
    getPost({ postId, shortId }: { postId?: string | null; shortId?: string | null }, { data, viewerId }) {
      // Refuses both none and two ids, as the comparison is true in either case. An undefined id
      // counts as missing just like null.
      if ((postId == null) === (shortId == null))
        throw new Refusal('InvalidArgument', 'give either postId or shortId');
      return getReadablePost(
        data,
        postId == null ? data.posts.getByShortId(shortId!) : data.posts.get(postId),
        viewerId,
      );
    },
  },

  types: {
    Post: {
      type: ({ content }: Post) => content.type,
      title: (post: Post, _, context) => (mayReadContent(context, post, post.circleId) ? post.title : ''),
      shareLink: ({ shortId }: Post, _, { services }) => `${services.appUrl}/p/${shortId}`,
      textContent: createContentResolver('TEXT', (content) => content),
      imageContent: createContentResolver('IMAGE', ({ text, url }, _, { absoluteUrl }) => ({
        text,
        url: absoluteUrl(url),
      })),
      videoContent: createContentResolver(
        'VIDEO',
        ({ url, thumbnailUrl, ...content }, _, { absoluteUrl }) => ({
          ...content,
          url: absoluteUrl(url),
          thumbnailUrl: absoluteUrl(thumbnailUrl),
        }),
      ),
      linkContent: createContentResolver('LINK', ({ url, linkMetaData }, _, { absoluteUrl }) => ({
        url,
        linkMetaData: { ...linkMetaData, imageUrl: absoluteUrl(linkMetaData.imageUrl) },
      })),
      pollContent: createContentResolver(
        'POLL',
        ({ question, answers }, { votes }, { viewerId, absoluteUrl }) => {
          // Votes hold one answer id per person, so an answer with 3 anonymous votes and one
          // stored vote counts 4. The total sums these counts rather than the map, which lacks the
          // anonymous votes.
          const votedIds = [...votes.values()];
          const answersWithVotes = answers.map(({ id, imageUrl, anonymousVotes }) => ({
            id,
            imageUrl: absoluteUrl(imageUrl),
            votesCount: anonymousVotes + votedIds.filter((answerId) => answerId === id).length,
          }));
          return {
            question,
            answers: answersWithVotes,
            votesTotal: answersWithVotes.reduce((sum, { votesCount }) => sum + votesCount, 0),
            votedAnswer: votes.get(viewerId) ?? '',
          };
        },
      ),
      context: ({ reactions, saves, votes }: Post, _, { viewerId }) => ({
        reaction: reactionOf(reactions, viewerId),
        saved: saves.has(viewerId),
        pollAnswerId: votes.get(viewerId) ?? '',
      }),
      counters: ({ saves, anonymousSaves, shares, comments, impressions, reactions }: Post) => ({
        saves: anonymousSaves + saves.size,
        shares,
        comments: countComments(comments),
        impressions,
        reactions: countReactions(reactions),
      }),
      author: ({ authorId }: Post, _, { data }) => authorOf(data, authorId),
      // A post whose circle isn't found resolves to null rather than failing.
      circle: ({ circleId }: Post, _, { data }) => data.circles.get(circleId) ?? null,
    },
  },
};
