/*
 * Turns the town's text tables into sample posts and gives each one repeatable-looking activity.
 * The possible authors of a circle are fixed when the function at the end is called, while the
 * posts are built inside a callback handed to the data store. There, lines are parsed,
 * caption-free photos are added, everything is stored, and only then are reactions, votes and
 * comments attached. Every generator is seeded from a text or an id instead of being shared, so
 * one post's draws don't shift those of another.
 */
import type { Data } from '../data/data.ts';
import type { Post } from '../data/posts.ts';
import type { Reaction } from '../data/reactions.ts';
import type { Subject } from '../media/subjects.ts';
import { SeededRandom } from '../SeededRandom.ts';
import { circleId } from './circles.ts';
import { addSampleComments, type SampleComment } from './comments.ts';
import { addKnownPosts } from './knownPosts.ts';
import { townPeople, personId } from './people.ts';
import { addPosts, type Format, photo, type SamplePost } from './posts.ts';
import { parseSamplePost } from './parseSamplePost.ts';
import { sampleId } from './sampleId.ts';
import { culture } from './town/culture.ts';
import { food } from './town/food.ts';
import { fun } from './town/fun.ts';
import { longTexts } from './town/longTexts.ts';
import { making } from './town/making.ts';
import { outdoors } from './town/outdoors.ts';
import { profiles } from './town/profiles.ts';
import { replyLines, commentLines } from './town/comments.ts';

/**
 * 45 days in minutes, 64,800. Squaring the draw favours small ages: 0.5 gives 12 + 0.25 × 64,800 =
 * 16,212 minutes, about 11 days rather than 22.
 */
const maxMinutesAgo = 45 * 24 * 60;
const formats: Format[] = ['portrait', 'portrait', 'square', 'wide'];
/**
 * Trimming matters because the tables start or end with a line break, which would otherwise become
 * an empty post.
 */
const splitLines = (text: string) => text.trim().split('\n');
const [commentTexts, replyTexts] = [splitLines(commentLines), splitLines(replyLines)];

/** Returns a random age in minutes. Most posts are recent, as in a growing community. */
const pickAge = (random: SeededRandom) => 12 + random.next() ** 2 * maxMinutesAgo;

/**
 * Circle and line together determine the id and the seed, so the same line may occur in two
 * circles but not twice in one. Editing a line gives its post a new id, author draw and age.
 */
function parsePosts(text: string, circle: string | undefined, members: readonly string[]): SamplePost[] {
  return splitLines(text).map((line) => {
    const random = new SeededRandom(`${circle} ${line}`);
    // The default is evaluated only if the line names no author, so `members` may be empty only
    // when every line has one.
    const { author = random.pick(members), content } = parseSamplePost(line);
    const shortId = sampleId('short id', `${circle} ${line}`).replaceAll('-', '').slice(0, 10);
    return { shortId, author, circle, minutesAgo: pickAge(random), content };
  });
}

/**
 * Collects subjects from the raw text, so a caption must not contain "photo" followed by a space
 * and a word that isn't a subject; the cast wouldn't notice. Repeats stay in the list and make a
 * subject more likely.
 */
function createPhotosWithoutCaption(text: string, circle: string, members: readonly string[]): SamplePost[] {
  const subjects = [...text.matchAll(/photo (\w+)/g)].map(([, subject]) => subject as Subject);
  return Array.from({ length: 7 }, (_, i) => {
    const shortId = sampleId('silent photo', `${circle} ${i}`).replaceAll('-', '').slice(0, 10);
    const random = new SeededRandom(shortId);
    const content = photo(random.pick(subjects), shortId, '', random.pick(formats));
    return { shortId, author: random.pick(members), circle, minutesAgo: pickAge(random), content };
  });
}

/** Adds random reactions, saves, shares, views, votes and comments to a post. */
function addActivity(data: Data, post: Post) {
  const random = new SeededRandom(post.id);
  // The fifth power leaves most posts with few likes: a draw of 0.5 gives 75, 0.9 gives 1,417.
  const popularity = random.next() ** 5;
  const likes = Math.floor(popularity * 2_400);
  const pickReaction = (): Reaction => (random.chance(0.88) ? ':heart:' : ':thumbsdown:');
  // A person drawn twice replaces their earlier reaction, so there may be fewer reactions than
  // rounds.
  for (let i = random.below(7); i > 0; i--)
    post.reactions.byPerson.set(personId(random.pick(townPeople)), pickReaction());
  post.reactions.anonymousReactions = {
    ':heart:': likes,
    ':thumbsdown:': Math.floor(likes * random.next() * 0.2),
  };
  post.anonymousSaves = Math.floor(likes * random.next() * 0.15);
  post.shares = Math.floor(likes * random.next() * 0.1);
  // Scales with the likes, so that a post has more views than likes: 75 likes give at least 320.
  post.impressions = 20 + Math.floor(likes * random.between(4, 16));
  if (post.content.type === 'POLL')
    for (let i = random.below(9); i > 0; i--)
      post.votes.set(personId(random.pick(townPeople)), random.pick(post.content.answers).id);
  if (data.circles.get(post.circleId)?.disabledOptions.has('Comments')) return;
  const comments = Array.from({ length: random.below(9) }, (_, i): SampleComment => {
    // Replies point to an earlier index only, so the first comment is never a reply.
    const replyTo = i > 0 && random.chance(0.35) ? random.below(i) : undefined;
    const text = random.pick(replyTo === undefined ? commentTexts : replyTexts);
    return {
      author: random.pick(townPeople),
      text,
      replyTo,
      likes: random.chance(0.5) ? random.below(12) : 0,
    };
  });
  addSampleComments(data, post, comments);
}

/** Adds about 600 posts in all circles and on many profiles, including those of `addKnownPosts`. */
export function addTownPosts(data: Data) {
  // Determine the possible authors now, since members may join or leave before the posts are created.
  const circles = Object.entries({ ...food, ...outdoors, ...making, ...fun, ...culture }).map(
    ([circle, text]) => {
      // The circle must already exist here, or the destructuring throws.
      const { members } = data.circles.get(circleId(circle))!;
      return { circle, text, members: townPeople.filter((username) => members.has(personId(username))) };
    },
  );
  data.fillPostsLater(() => {
    const posts = circles.flatMap(({ circle, text, members }) => [
      ...parsePosts(text, circle, members),
      ...createPhotosWithoutCaption(text, circle, members),
    ]);
    const allPosts = [...posts, ...parsePosts(profiles, undefined, townPeople), ...longTexts];
    addPosts(data, allPosts);
    // Looks posts up by short id, so it has to follow `addPosts`.
    for (const { shortId } of allPosts) addActivity(data, data.posts.getByShortId(shortId)!);
  });
  addKnownPosts(data);
}
