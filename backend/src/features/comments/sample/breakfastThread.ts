/*
 * Builds one post with a long, nested thread for the town. The comments are put together from
 * lists of phrases by a seeded random generator, so the same usernames give the same thread on
 * every run. Each comment refers to its parent by index, which works because parents come earlier
 * in the array. The post and its comments are added when the town's posts are filled in.
 */
import { addSampleComments, type SampleComment } from '../../../sample/comments.ts';
import { townPeople } from '../../../sample/people.ts';
import { addPosts, type SamplePost, text } from '../../../sample/posts.ts';
import type { Scenario } from '../../../sample/Scenario.ts';
import { SeededRandom } from '../../../SeededRandom.ts';

const breakfastPost: SamplePost = {
  shortId: 'thread0001',
  author: 'ben',
  circle: 'street food',
  minutesAgo: 700,
  content: text('what did you have for breakfast today? be honest. this is a safe place', 'green'),
};

/**
 * In this and the next three lists, phrases are separated by a bar with a space on either side. A
 * phrase may hold commas but no such bar.
 */
const foods = `
cold pizza | toast with too much butter | yesterday's noodles | half a mango | porridge, the grey kind | two biscuits | an apple, reluctantly | rice and an egg | pancakes for one | a very small cheese | soup | leftover birthday cake | three olives | yoghurt with ambitions | a banana the colour of night | beans | my kid's crusts | flatbread and honey | a boiled egg, no notes | pickles | cornflakes, no milk | a croissant I had promised to somebody | tea and regret | dumplings from the freezer | peanut butter, from the spoon | tomatoes on toast | a pear that tasted like 1996 | burnt waffles | churros, plural | smoked fish | an entire melon | coffee. that's it. coffee
`;
const manners = `
standing at the sink | on the stairs | in the bath | at my desk, in secret | next to the dog, who judged me | at 11:40 | twice | while looking for my keys | out of the pan | under a blanket | on the bus, sorry everybody | with my hands | like a king | in total silence | while arguing with the radio | on the balcony in the rain | in front of the open fridge | half asleep | and I'd do it again | with the good silver | in my coat already | at my mum's | before my alarm | and then I went back to bed | from a mug | sitting on the washing machine
`;
const openings = `
honestly, | okay but | wait, | no no no, | listen, | I say this with love: | fair, but | in this economy? | as a doctor: | my nan would say: | counterpoint: | agreed, and | you know what, | objection: | update: | quick question: | I'm crying, | finally somebody says it: | plot twist: | for the record,
`;
const verdicts = `
that's lunch | that's a cry for help | that's a holiday | that's art | I had the same and feel seen | where is the salt | who raised you | who hurt you | invite me next time | it's better cold | it's better warm | it counts as fruit | it doesn't count if nobody saw it | that's the champion's choice | there are people who can help | I'd pay for that | now I want it too | we need a photo | you forgot the hot sauce | your fridge sounds interesting | I'm proud of you | this is why we're friends | that was the last one, wasn't it | somebody call a baker | the dog deserved half
`;

/**
 * Trimming removes the line breaks around the list, which would otherwise stick to the first and
 * last phrase.
 */
const splitWords = (words: string) => words.trim().split(' | ');

/** Creates 500 comments on five levels. The second comment is pinned and the fourth is deleted. Both have replies. */
export function createBreakfastComments(usernames: readonly string[]): SampleComment[] {
  // The values are drawn in a fixed order, so an added, removed or moved draw changes all the
  // comments after it.
  const random = new SeededRandom(breakfastPost.shortId);
  const [foodList, mannerList, openingList, verdictList] = [foods, manners, openings, verdicts].map(
    splitWords,
  );
  // The level of each comment so far, by index, with 1 for top-level.
  const levels: number[] = [];
  return Array.from({ length: 500 }, (_, i): SampleComment => {
    // The first two replies go to the pinned and to the deleted comment.
    const parentIndex =
      i === 4 ? 1 : i === 5 ? 3 : i > 5 && random.chance(0.68) ? random.below(i) : undefined;
    // A reply to a comment on level 5 would open a sixth level, so it becomes a top-level comment
    // instead. Comment 4 replies to comment 1 on level 1 and lands on level 2.
    const isReply = parentIndex !== undefined && levels[parentIndex]! < 5;
    levels.push(isReply ? levels[parentIndex]! + 1 : 1);
    // Replies get an opening and a verdict, such as "fair, but that's lunch", and top-level
    // comments a food and a manner, since they answer the post's question.
    const text = isReply
      ? `${random.pick(openingList!)} ${random.pick(verdictList!)}`
      : `${random.pick(foodList!)}, ${random.pick(mannerList!)}`;
    // The first four comments never get a parent, so the pinned one (index 1) and the deleted one
    // (index 3) are top-level.
    return {
      author: random.pick(usernames),
      text,
      replyTo: isReply ? parentIndex : undefined,
      likes: random.chance(0.4) ? random.below(60) : 0,
      dislikes: random.chance(0.15) ? random.below(9) : 0,
      isPinned: i === 1,
      isDeleted: i === 3,
    };
  });
}

export const addBreakfastThread: Scenario = ({ data }) =>
  data.fillPostsLater(() => {
    // The post has to exist before the comments, which look it up by its short id.
    addPosts(data, [breakfastPost]);
    addSampleComments(
      data,
      data.posts.getByShortId(breakfastPost.shortId)!,
      createBreakfastComments(townPeople),
    );
  });
