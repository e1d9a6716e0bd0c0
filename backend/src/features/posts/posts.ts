import { rightsIn } from '../../data/circles.ts';
import { countComments } from '../../data/comments.ts';
import type { Data } from '../../data/data.ts';
import { noParty, type NotificationParty, partyType } from '../../data/notifications.ts';
import { openPostFor, type Post, type PostContent, postFor } from '../../data/posts.ts';
import { countReactions, react, type Reactions } from '../../data/reactions.ts';
import type { Context } from '../../graphql/Context.ts';
import { done, type Feature } from '../../graphql/feature.ts';
import { Refusal } from '../../refusal.ts';
import { partyOfCircle } from '../circles/circles.ts';
import { notify } from '../notifications/notifications.ts';

type ContentOf<Type extends PostContent['type']> = Extract<PostContent, { type: Type }>;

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

export const partyOfPost = (post: Post): NotificationParty => ({
  id: post.id,
  type: partyType.post,
  name: post.title,
  avatar: pictureOf(post),
});

/** Tells the author what somebody did with a post. */
function tellAuthor({ services, viewer }: Context, post: Post, action: string, did: string, setting: string) {
  notify(services, {
    action,
    fromId: viewer.id,
    receiverId: post.authorId,
    message: `${viewer.username} ${did} your post`,
    setting,
    source: partyOfPost(post),
  });
}

/** Answers a content only in the field that fits its type. */
const contentAs =
  <Type extends PostContent['type']>(
    type: Type,
    write: (content: ContentOf<Type>, post: Post, context: Context) => object,
  ) =>
  (post: Post, _: unknown, context: Context) =>
    post.content.type === type ? write(post.content as ContentOf<Type>, post, context) : null;

const mayManagePosts = (data: Data, post: Post, personId: string) => {
  const circle = data.circles.get(post.circleId);
  return circle !== undefined && rightsIn(circle, personId).canManagePosts;
};

export const reactionOf = ({ by }: Reactions, personId: string) => by.get(personId) ?? '';

export const posts: Feature = {
  queries: {
    getPost({ postId, shortId }: { postId?: string | null; shortId?: string | null }, { data, viewerId }) {
      if ((postId == null) === (shortId == null))
        throw new Refusal('InvalidArgument', 'give either postId or shortId');
      return postFor(data, postId == null ? data.posts.ofLink(shortId!) : data.posts.get(postId), viewerId);
    },
  },

  mutations: {
    reactToPost({ postId, reaction }: { postId: string; reaction: string }, context) {
      const post = openPostFor(context.data, postId, context.viewerId);
      if (react(post.reactions, context.viewerId, reaction))
        tellAuthor(context, post, 'post_reaction', 'reacted to', 'likes');
      return done;
    },

    unreactToPost({ postId }: { postId: string }, { data, viewerId }) {
      react(openPostFor(data, postId, viewerId).reactions, viewerId, undefined);
      return done;
    },

    savePostStatus({ postId, saveStatus }: { postId: string; saveStatus: boolean }, context) {
      const { data, viewerId } = context;
      const post = openPostFor(data, postId, viewerId);
      if (!saveStatus) post.saves.delete(viewerId);
      else if (!post.saves.has(viewerId)) {
        post.saves.set(viewerId, data.now());
        tellAuthor(context, post, 'post_saved', 'saved', 'postSaves');
      }
      return done;
    },

    sharePost({ postId }: { postId: string }, context) {
      const post = openPostFor(context.data, postId, context.viewerId);
      post.shares++;
      tellAuthor(context, post, 'post_shared', 'shared', 'postShares');
      return done;
    },

    voteInPoll(
      { data: { postId, variantId } }: { data: { postId: string; variantId: string } },
      { data, viewerId },
    ) {
      const { content, votes } = openPostFor(data, postId, viewerId);
      if (content.type !== 'POLL' || !content.answers.some(({ id }) => id === variantId))
        throw new Refusal('InvalidArgument', 'the post has no such answer');
      votes.set(viewerId, variantId);
      return done;
    },

    viewPost({ id }: { id: string }, { data, viewerId }) {
      postFor(data, data.posts.get(id), viewerId).impressions++;
      return done;
    },

    savePostScreenTime(
      args: { postID: string; duration: number; kind?: 'content' | 'comments' | null },
      { data, viewerId },
    ) {
      const { screenTime } = postFor(data, data.posts.get(args.postID), viewerId);
      screenTime[args.kind ?? 'content'] += Math.max(0, args.duration);
      return done;
    },

    saveAppScreenTime({ request }: { request: { duration: number } }, { data, viewerId }) {
      data.appSeconds.set(viewerId, (data.appSeconds.get(viewerId) ?? 0) + Math.max(0, request.duration));
      return done;
    },

    deletePosts({ data: { ids } }: { data: { ids: string[] } }, { data, services, viewer }) {
      const chosen = ids.map((id) => postFor(data, data.posts.get(id), viewer.id));
      const mayDelete = (post: Post) => post.authorId === viewer.id || mayManagePosts(data, post, viewer.id);
      if (!chosen.every(mayDelete)) throw new Refusal('PermissionDenied', 'not all of these are yours');
      for (const post of chosen) {
        if (post.deletedAt !== null) continue;
        post.deletedAt = data.now();
        const circle = data.circles.get(post.circleId);
        notify(services, {
          action: 'post_removed_by_moderator',
          fromId: viewer.id,
          receiverId: post.authorId,
          message: `your post was removed from ${circle?.name}`,
          source: circle ? partyOfCircle(circle) : noParty,
          subSource: partyOfPost(post),
        });
      }
      return done;
    },
  },

  types: {
    Post: {
      type: ({ content }: Post) => content.type,
      shareLink: ({ shortId }: Post, _, { services }) => `${services.appUrl}/p/${shortId}`,
      textContent: contentAs('TEXT', (content) => content),
      imageContent: contentAs('IMAGE', ({ text, url }, _, { address }) => ({ text, url: address(url) })),
      videoContent: contentAs('VIDEO', ({ url, thumbnailUrl, ...content }, _, { address }) => ({
        ...content,
        url: address(url),
        thumbnailUrl: address(thumbnailUrl),
      })),
      linkContent: contentAs('LINK', ({ url, linkMetaData }, _, { address }) => ({
        url,
        linkMetaData: { ...linkMetaData, imageUrl: address(linkMetaData.imageUrl) },
      })),
      pollContent: contentAs('POLL', ({ question, answers }, { votes }, { viewerId, address }) => {
        const chosen = [...votes.values()];
        const counted = answers.map(({ id, imageUrl, crowd }) => ({
          id,
          imageUrl: address(imageUrl),
          votesCount: crowd + chosen.filter((answerId) => answerId === id).length,
        }));
        return {
          question,
          answers: counted,
          votesTotal: counted.reduce((sum, { votesCount }) => sum + votesCount, 0),
          votedAnswer: votes.get(viewerId) ?? '',
        };
      }),
      context: ({ reactions, saves, votes }: Post, _, { viewerId }) => ({
        reaction: reactionOf(reactions, viewerId),
        saved: saves.has(viewerId),
        pollAnswerId: votes.get(viewerId) ?? '',
      }),
      counters: ({ saves, crowdSaves, shares, comments, impressions, reactions }: Post) => ({
        saves: crowdSaves + saves.size,
        shares,
        comments: countComments(comments),
        impressions,
        reactions: countReactions(reactions),
      }),
      author: ({ authorId }: Post, _, { data }) => data.people.get(authorId),
      circle: ({ circleId }: Post, _, { data }) => data.circles.get(circleId) ?? null,
    },
  },
};
