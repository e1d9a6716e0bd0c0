import { expect, test } from 'vitest';
import { withMyReaction } from './messageReactions';
import { createMessage } from '../../../../../tools/testMessages';

test('counts the user’s own reaction once', () => {
  const liked = withMyReaction(
    createMessage('a', { reactions: [{ reaction: '👍', hasReacted: false, count: 2 }] }),
    '👍',
  );
  expect(liked.reactions).toEqual([{ reaction: '👍', hasReacted: true, count: 3 }]);
  expect(withMyReaction(liked, '👍').reactions).toEqual(liked.reactions);
  expect(withMyReaction(liked, '🔥').reactions).toEqual([
    { reaction: '👍', hasReacted: false, count: 2 },
    { reaction: '🔥', hasReacted: true, count: 1 },
  ]);
});
