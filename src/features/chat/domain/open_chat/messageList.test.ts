import { expect, test } from 'vitest';
import type { PaginatedList } from '../../../../core/paging';
import type { ChatEvent } from './chatEvent';
import type { ChatMessage } from '../chatMessage';
import { applyChatEvent, joinNewestPages } from './messageList';
import { aMessage, idsOf, messagesOf } from '../../../../../tools/testMessages';

const happened = (type: 'message.new' | 'message.sent', id: string): ChatEvent => ({
  type,
  message: aMessage(id),
});

test.each<[string, string, ChatEvent[], string]>([
  ['a new one', 'b a', [happened('message.new', 'c')], 'c b a'],
  ['the same one twice', 'b a', [happened('message.new', 'c'), happened('message.new', 'c')], 'c b a'],
  ['one known long since', 'c b a', [happened('message.new', 'b')], 'c b a'],
  ['an answer ahead of its event', 'a', [happened('message.sent', 'b')], 'b* a'],
  ['an answer behind it', 'b a', [happened('message.sent', 'b')], 'b a'],
  [
    'another one stored before the sent one',
    'a',
    [happened('message.sent', 'c'), happened('message.new', 'b'), happened('message.new', 'c')],
    'c b a',
  ],
  ['two answers ahead', 'd* c* a', [happened('message.new', 'b'), happened('message.new', 'c')], 'd* c b a'],
  ['a deletion', 'c b a', [{ type: 'message.deleted', messageId: 'b' }], 'c a'],
  ['a deletion of something unknown', 'b a', [{ type: 'message.deleted', messageId: 'x' }], 'b a'],
])('%s', (_, before, events, after) => {
  expect(idsOf(events.reduce<readonly ChatMessage[]>(applyChatEvent, messagesOf(before)))).toBe(after);
});

const listOf = (ids: string, hasNextPage = true): PaginatedList<ChatMessage> => {
  const items = messagesOf(ids);
  return { items, pageInfo: { lastId: items.at(-1)?.id ?? '', hasNextPage } };
};

test.each([
  ['joined', 'd c b a', 'f e d c', true, 'f e d c b a'],
  ['deleted while away', 'd c b a', 'e c b', true, 'e c b a'],
  ['the last one of the page was deleted here already', 'd c b a', 'e d x', true, 'e d x'],
  ['more than was known', 'b', 'c b a', true, 'c b a'],
  ['nothing known', '', 'b a', true, 'b a'],
  ['a gap', 'b a', 'f e d', true, undefined],
  ['everything known was deleted', 'b a', 'd c', false, 'd c'],
  ['the page reaches the first message', 'd c b a', 'd c', false, 'd c'],
  ['an answer that the page holds in its place', 'c* a', 'd c b a', true, 'd c b a'],
])('the newest page: %s', (_, known, page, hasNextPage, all) => {
  expect(idsOf(joinNewestPages(listOf(known), listOf(page, hasNextPage))?.items)).toBe(all);
});

test('what only the signed-in user’s copy knows outlives live news', () => {
  const liked = [{ reaction: '❤️', hasReacted: true, count: 1 }];
  const before = [aMessage('a', { reactions: liked }), aMessage('q', { replyContent: aMessage('a') })];
  const [updated] = applyChatEvent(before, {
    type: 'message.updated',
    message: aMessage('a', { content: 'x', reactions: [{ reaction: '❤️', hasReacted: false, count: 2 }] }),
  });
  expect(updated).toMatchObject({ content: 'x', reactions: [{ hasReacted: true, count: 2 }] });
  const reacted = { type: 'message.reacted', messageId: 'a' } as const;
  const [counted] = applyChatEvent(before, { ...reacted, reaction: '❤️', count: 5 });
  expect(counted?.reactions).toEqual([{ reaction: '❤️', hasReacted: true, count: 5 }]);
  const [gone] = applyChatEvent(before, { ...reacted, reaction: '❤️', count: 0 });
  expect(gone?.reactions).toEqual([]);
  // Whoever quoted a deleted message has nothing to show any more.
  expect(applyChatEvent(before, { type: 'message.deleted', messageId: 'a' })).toEqual([aMessage('q')]);
});
