import { expect, test } from 'vitest';
import { withMyReaction } from './messageReactions';
import { createMessage } from '../../../../../tools/testMessages';

test('counts the user’s own reaction once', () => {
  const likedMessage = withMyReaction(
    createMessage('a', { reactions: [{ reaction: '👍', hasReacted: false, count: 2 }] }),
    '👍',
  );
  expect(likedMessage.reactions).toEqual([{ reaction: '👍', hasReacted: true, count: 3 }]);
  expect(withMyReaction(likedMessage, '👍').reactions).toEqual(likedMessage.reactions);
  expect(withMyReaction(likedMessage, '🔥').reactions).toEqual([
    { reaction: '👍', hasReacted: false, count: 2 },
    { reaction: '🔥', hasReacted: true, count: 1 },
  ]);
});
