/*
 * Fills "the lindqvist cabin" with material for moderators, either in a town that already has the
 * circle or on top of `someCircles`. Wes joins if necessary, then writes a message, a post and a
 * comment, and Ben reports all three. The post and comment are added in a deferred callback, so
 * their ids are worked out beforehand and shared with the reports.
 */
import { addToCircle, banFromCircle } from '../../../data/circles.ts';
import { addComment } from '../../../data/comments.ts';
import { addMessage } from '../../../data/messages.ts';
import { requireFound } from '../../../refusal.ts';
import { daysAgo, minutesAgo } from '../../../sample/ago.ts';
import { circleId } from '../../../sample/circles.ts';
import { addSamplePerson, personId } from '../../../sample/people.ts';
import { addPosts, postId, text } from '../../../sample/posts.ts';
import { sampleId } from '../../../sample/sampleId.ts';
import type { Scenario } from '../../../sample/Scenario.ts';
import { addReport } from '../../reports/storedReports.ts';
import { someCircles } from './someCircles.ts';
import { addRole } from './townRoles.ts';

const name = 'the lindqvist cabin';

/** Adds things to moderate to Ann's circle: roles, blacklisted words, two banned people, and Ben's reports of Wes. */
export const addThingsToModerate: Scenario = ({ data }) => {
  const cabin = requireFound(data.circles.get(circleId(name)), name);
  const wes = personId('wes');
  // Wes may already be a member, depending on the scenario that ran before. He has to be one by
  // the time he gets a role below, because addRole refuses holders who aren't members.
  if (!cabin.members.has(wes)) addToCircle(data, cabin, wes, { role: 'MEMBER', joinedAt: daysAgo(data, 9) });
  // Nobody holds this role, so the circle has one role with a holder and one without.
  addRole(cabin, { name: 'key keeper', emoji: '🗝️', color: 'stone', canManageUsers: true }, []);
  addRole(cabin, { name: 'bird feeder', emoji: '🐦', color: 'mantis' }, ['wes']);
  for (const word of ['timeshare', 'jackpot']) cabin.blacklistedWords.add(word);

  banFromCircle(data, cabin, personId('pavel'));
  banFromCircle(data, cabin, personId('noor'));
  // Noor's ban ends in 50.5 hours.
  Object.assign(cabin.banned.get(personId('noor'))!, { bannedAt: minutesAgo(data, 21.5 * 60), hours: 72 });

  const chat = data.chats.get(cabin.chatId)!;
  const message = addMessage(data, chat, {
    id: sampleId('message', `reported in ${name}`),
    authorId: wes,
    content: 'I sell hot tubs now. ask me about hot tubs',
    createdAt: minutesAgo(data, 4),
  });
  const post = { shortId: 'hottubs001', author: 'wes', circle: name, minutesAgo: 300 };
  // Fixed here because both the deferred callback and the report need the same id.
  const commentId = sampleId('comment', `reported in ${name}`);
  // The reports below are added without waiting for this callback. They refer to the post and
  // comment by id alone.
  data.fillPostsLater(() => {
    addPosts(data, [{ ...post, content: text('hot tubs. half price. today only') }]);
    const comment = { postId: postId(post.shortId), parentId: '', authorId: wes };
    addComment(data, { ...comment, id: commentId, text: 'still half price' });
  });
  for (const [entity, entityId] of [
    ['POST', postId(post.shortId)],
    ['COMMENT', commentId],
    ['MESSAGE', message.id],
  ] as const)
    addReport(data, {
      ...{ entity, entityId, circleId: cabin.id, reporterId: personId('ben') },
      ...{ reason: 'SPAM', description: '' },
    });
};

/** `someCircles` with things to moderate in "the lindqvist cabin", and Yuki, who can be invited. */
export const circleToModerate: Scenario = (site) => {
  someCircles(site);
  // These people come first, because the next step makes Wes a member and bans Pavel and Noor.
  for (const username of ['pavel', 'noor', 'wes', 'yuki']) addSamplePerson(site.data, username);
  addThingsToModerate(site);
};
