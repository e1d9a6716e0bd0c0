/*
 * Creates posts from the createPost mutation. Publishing first finds the circle and checks the
 * viewer's rights there, then turns the input into stored content, storing files or loading a link
 * preview on the way, then adds the post and notifies the author's followers. The order matters: a
 * refusal by the circle comes before any upload is stored, and followers hear only of a post that
 * exists. The whole path runs inside runIdempotently, so that a repeated request gets the first
 * post instead of a second one.
 */
import { randomUUID } from 'node:crypto';
import { type Circle, containsBlacklistedWord, rightsIn } from '../../data/circles.ts';
import { storeFile, thumbnailOf } from '../../data/files.ts';
import { addPost, canSeePost, type Post, type PostContent } from '../../data/posts.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { runIdempotently } from '../../graphql/runIdempotently.ts';
import { requireFound, Refusal } from '../../refusal.ts';
import { readUpload } from '../files/files.ts';
import { loadLinkMetaData, parseLink } from '../links/links.ts';
import { notify } from '../notifications/notifications.ts';
import { notificationPartyForPost } from './posts.ts';

interface PostInput {
  type: PostContent['type'];
  circleId?: string | null;
  textContent?: { text: string; more?: string | null; color: string } | null;
  imageContent?: { imageFile: unknown; text: string } | null;
  videoContent?: { videoFile: unknown; text: string } | null;
  linkContent?: { url: string } | null;
  pollContent?: { question: string; answers: { imageContent: unknown }[] } | null;
}

/**
 * 100 MiB or 104,857,600 bytes, for the one file of an image or video post.
 */
const maxMediaBytes = 100 * 1024 * 1024;

/**
 * Names under which a circle's disabledOptions switch off each kind of post.
 */
const optionByType = {
  TEXT: 'ThoughtPosts',
  IMAGE: 'PhotoPosts',
  VIDEO: 'VideoPosts',
  LINK: 'LinkPosts',
  POLL: 'PollPosts',
};

export const publishingPosts: Resolvers = {
  mutations: {
    createPost: ({ data: input }: { data: PostInput }, context) =>
      runIdempotently(context, () => publish(input, context)),
  },
};

async function publish(input: PostInput, context: Context): Promise<Post> {
  const { data, viewer } = context;
  // A post without a circle is allowed, but an unknown circle id fails instead of quietly making
  // such a post.
  const circle = input.circleId ? requireFound(data.circles.get(input.circleId), 'circle') : undefined;
  if (circle) checkRights(circle, viewer.id, input);
  const content = await readContent(input, context);
  const post = addPost(data, { authorId: viewer.id, circleId: circle?.id ?? '', content });
  notifyFollowers(
    context,
    post,
    `${viewer.username} posted ${circle ? `in ${circle.name}` : 'something new'}`,
  );
  return post;
}

/**
 * Followers who can't see the post are skipped, so that the message doesn't reveal it to them. The
 * message also replaces the post's title as the name of the source.
 */
function notifyFollowers({ data, services, viewer }: Context, post: Post, message: string) {
  for (const receiverId of data.follows.getIncoming(viewer.id))
    if (canSeePost(data, post, receiverId))
      notify(services, {
        action: 'post',
        setting: 'postsFromAccountsYouFollow',
        fromId: viewer.id,
        receiverId,
        message,
        source: { ...notificationPartyForPost(post), name: message },
      });
}

function checkRights(circle: Circle, personId: string, input: PostInput) {
  const isDirector = circle.members.get(personId)?.role === 'DIRECTOR';
  if (!circle.members.has(personId) || !rightsIn(circle, personId).canPost)
    throw new Refusal('PermissionDenied', 'may not post in this circle');
  // Directors are exempt from switched-off kinds, but not from the membership and canPost check
  // above or the word check below.
  if (circle.disabledOptions.has(optionByType[input.type]) && !isDirector)
    throw new Refusal('PermissionDenied', 'this kind of post is switched off');
  const { textContent, imageContent, videoContent, pollContent } = input;
  // Parts that are missing join as empty text. The spaces keep the last word of one part from
  // merging with the first of the next.
  const words = [
    textContent?.text,
    textContent?.more,
    imageContent?.text,
    videoContent?.text,
    pollContent?.question,
  ];
  if (containsBlacklistedWord(circle, words.join(' ')))
    throw new Refusal('InvalidArgument', 'a word in it is blacklisted');
}

async function readContent(input: PostInput, { data, services }: Context): Promise<PostContent> {
  const storeUpload = async (upload: unknown, kind: 'image' | 'video', maxBytes?: number) => {
    const { file } = await readUpload(upload, [kind], maxBytes);
    return storeFile(data, file);
  };
  const { type, textContent, imageContent, videoContent, linkContent, pollContent } = input;
  // Each kind needs its matching content. Type IMAGE with only textContent, for example, falls
  // through all branches and ends in the refusal at the bottom.
  if (type === 'TEXT' && textContent) {
    const { text, more, color } = textContent;
    if (!text.trim()) throw new Refusal('InvalidArgument', 'a text is missing');
    return { type, text, more: more ?? '', color };
  }
  if (type === 'IMAGE' && imageContent) {
    const { url } = await storeUpload(imageContent.imageFile, 'image', maxMediaBytes);
    return { type, text: imageContent.text, url };
  }
  if (type === 'VIDEO' && videoContent) {
    const { url, duration } = await storeUpload(videoContent.videoFile, 'video', maxMediaBytes);
    return { type, text: videoContent.text, url, thumbnailUrl: thumbnailOf(url), duration };
  }
  if (type === 'LINK' && linkContent) {
    const { href: url, host } = parseLink(linkContent.url);
    const emptyPreview = { title: '', description: '', imageUrl: '', host, url };
    // The author has already seen the preview. Don't let the post fail if the page can't be reached right now.
    return { type, url, linkMetaData: await loadLinkMetaData(services, url).catch(() => emptyPreview) };
  }
  // Exactly two answers are accepted; one or three end in the refusal below.
  if (type === 'POLL' && pollContent?.answers.length === 2) {
    const answers = [];
    // Uploading one after another keeps the answers in the order of the input. The new ids are
    // what voteInPoll compares votes with.
    for (const { imageContent: image } of pollContent.answers)
      answers.push({
        id: randomUUID(),
        imageUrl: (await storeUpload(image, 'image')).url,
        anonymousVotes: 0,
      });
    return { type, question: pollContent.question, answers };
  }
  throw new Refusal('InvalidArgument', 'the content of the post is missing');
}
