import type { Id } from '../../../core/paging';
import { voteInPoll } from '../data/postsRepository';
import { changePost } from './changePost';
import type { PollAnswer, PollPostContent, Post } from './post';

export type PollSide = 'left' | 'right';

/** A poll can come with one answer, or with none. */
export const answerOfSide = ({ answers }: PollPostContent, side: PollSide): PollAnswer | undefined =>
  answers[side === 'left' ? 0 : 1];

/** The side that the signed-in user voted for. */
export function votedSide(poll: PollPostContent): PollSide | undefined {
  if (!poll.votedAnswer) return undefined;
  return answerOfSide(poll, 'right')?.id === poll.votedAnswer ? 'right' : 'left';
}

/** From 0 to 1. */
export const shareOfVotes = (poll: PollPostContent, side: PollSide): number =>
  poll.votesTotal > 0 ? (answerOfSide(poll, side)?.votesCount ?? 0) / poll.votesTotal : 0;

/** The answer that a tap on this side votes for; undefined where a tap does nothing. */
export function answerToVoteFor(poll: PollPostContent, side: PollSide): PollAnswer | undefined {
  const answer = answerOfSide(poll, side);
  return answer?.id && answer.id !== poll.votedAnswer ? answer : undefined;
}

/** Cards show the vote at once, the post page only when it counts (`waits`). */
export const voteFor = (postId: Id, answerId: Id, { waits = false } = {}) =>
  changePost(postId, 'vote', {
    draw: (post) => postWithVote(post, answerId),
    send: () => voteInPoll(postId, answerId),
    waits,
  });

export function postWithVote(post: Post, answerId: Id): Post {
  if (post.content.type !== 'POLL' || post.content.votedAnswer === answerId) return post;
  const { votedAnswer, votesTotal, answers } = post.content;
  const change = (id: Id) => Number(id === answerId) - Number(id === votedAnswer);
  return {
    ...post,
    content: {
      ...post.content,
      votedAnswer: answerId,
      votesTotal: votesTotal + (votedAnswer ? 0 : 1),
      answers: answers.map((answer) => ({ ...answer, votesCount: answer.votesCount + change(answer.id) })),
    },
  };
}
