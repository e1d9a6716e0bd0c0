import type { PollSide } from 'ombrel_ui_components/src/polls/PollAnswerPane';
import type { Id } from '../../../core/paging';
import { voteInPoll } from '../data/postsRepository';
import { changePost } from './changePost';
import type { PollAnswer, PollPostContent, Post } from './post';

/** Returns the answer that a tap on this side votes for, or undefined if it's missing or already the user's vote. */
export function answerToVoteFor(poll: PollPostContent, side: PollSide): PollAnswer | undefined {
  const answer = poll.answers[side === 'left' ? 0 : 1];
  return answer?.id && answer.id !== poll.votedAnswer ? answer : undefined;
}

/** Cards show the vote at once. The post's own page passes `waitForResponse` to show it only after the back end accepts it. */
export const voteFor = (postId: Id, answerId: Id, { waitForResponse = false } = {}) =>
  changePost(postId, 'vote', {
    apply: (post) => postWithVote(post, answerId),
    send: () => voteInPoll(postId, answerId),
    waitForResponse,
  });

function postWithVote(post: Post, answerId: Id): Post {
  if (post.content.type !== 'POLL' || post.content.votedAnswer === answerId) return post;
  const { votedAnswer, votesTotal, answers } = post.content;
  const countChange = (id: Id) => Number(id === answerId) - Number(id === votedAnswer);
  return {
    ...post,
    content: {
      ...post.content,
      votedAnswer: answerId,
      votesTotal: votesTotal + (votedAnswer ? 0 : 1),
      answers: answers.map((answer) => ({
        ...answer,
        votesCount: answer.votesCount + countChange(answer.id),
      })),
    },
  };
}
