// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { expect, test } from 'vitest';
import { addComment } from '../../../../backend/src/data/comments.ts';
import { addPosts, postId, text } from '../../../../backend/src/sample/posts.ts';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate } from '../../../dependency_injection/locator';
import { CommentStore } from '../../comments/domain/CommentStore';
import { deleteComment } from '../../comments/domain/deleteComment';
import { UserComments } from './UserComments';

const { controls, data } = backend;

test('deleting the last loaded comment removes it from the list, and the next page still loads', async () => {
  addPosts(data, [{ shortId: 'talkedover', author: 'ben', minutesAgo: 90, content: text('say something') }]);
  const about = { postId: postId('talkedover'), authorId: controls.person('ann').id };
  const addedComments = Array.from({ length: 20 }, (_, i) =>
    addComment(data, {
      ...about,
      id: `said${i}`,
      parentId: i === 0 ? '' : 'said0',
      text: String(i),
      createdAt: new Date(Date.UTC(2026, 0, 1, 12, i)).toISOString(),
    }),
  );
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));

  const comments = new UserComments(about.authorId);
  const close = comments.open();
  const shown = () => comments.rows.value.list.items.map(({ commentId }) => commentId);
  await comments.loadMore();
  const lastId = shown().at(-1)!;
  expect(await deleteComment(lastId)).toHaveProperty('value');
  expect(shown()).not.toContain(lastId);
  expect(await comments.loadMore()).toHaveProperty('value');
  expect(shown()).toEqual(
    addedComments
      .map(({ id }) => id)
      .filter((id) => id !== lastId)
      .toReversed(),
  );
  expect(locate(CommentStore).get('said0')?.text).toBe('0');
  close();
});
