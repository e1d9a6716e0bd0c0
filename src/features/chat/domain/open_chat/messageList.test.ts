import { expect, test } from 'vitest';
import type { PaginatedList } from '../../../../core/paging';
import type { ChatEvent } from './chatEvent';
import type { ChatMessage } from '../chatMessage';
import { applyChatEvent, mergeNewestPages } from './messageList';
import { createMessage, createMessages, formatIds } from '../../../../../tools/testMessages';

const messageEvent = (type: 'message.new' | 'message.sent', id: string): ChatEvent => ({
  type,
  message: createMessage(id),
});

test.each<[string, string, ChatEvent[], string]>([
  ['a new message', 'b a', [messageEvent('message.new', 'c')], 'c b a'],
  [
    'the same event twice',
    'b a',
    [messageEvent('message.new', 'c'), messageEvent('message.new', 'c')],
    'c b a',
  ],
  ['a known older message', 'c b a', [messageEvent('message.new', 'b')], 'c b a'],
  ['a send response before its live event', 'a', [messageEvent('message.sent', 'b')], 'b* a'],
  ['a send response after its live event', 'b a', [messageEvent('message.sent', 'b')], 'b a'],
  [
    'another message stored before the sent one',
    'a',
    [messageEvent('message.sent', 'c'), messageEvent('message.new', 'b'), messageEvent('message.new', 'c')],
    'c b a',
  ],
  [
    'early responses',
    'd* c* a',
    [messageEvent('message.new', 'b'), messageEvent('message.new', 'c')],
    'd* c b a',
  ],
  ['a deletion', 'c b a', [{ type: 'message.deleted', messageId: 'b' }], 'c a'],
  ['a deletion of an unknown message', 'b a', [{ type: 'message.deleted', messageId: 'x' }], 'b a'],
])('applies events: %s', (_, before, events, after) => {
  expect(formatIds(events.reduce<readonly ChatMessage[]>(applyChatEvent, createMessages(before)))).toBe(
    after,
  );
});

const listOf = (ids: string, hasNextPage = true): PaginatedList<ChatMessage> => {
  const items = createMessages(ids);
  return { items, pageInfo: { lastId: items.at(-1)?.id ?? '', hasNextPage, needsRetry: false } };
};

test.each([
  ['overlaps the known messages', 'd c b a', 'f e d c', true, 'f e d c b a'],
  ['lacks a message deleted while away', 'd c b a', 'e c b', true, 'e c b a'],
  ['ends with a message already deleted here', 'd c b a', 'e d x', true, 'e d x'],
  ['contains more than was known', 'b', 'c b a', true, 'c b a'],
  ['is all that is known', '', 'b a', true, 'b a'],
  ['leaves a gap to the known messages', 'b a', 'f e d', true, undefined],
  ['lacks all known messages, which were deleted', 'b a', 'd c', false, 'd c'],
  ['ends with the first message of the chat', 'd c b a', 'd c', false, 'd c'],
  ['shows the position of a sent message', 'c* a', 'd c b a', true, 'd c b a'],
])('joining a newest page that %s', (_, known, page, hasNextPage, all) => {
  expect(formatIds(mergeNewestPages(listOf(known), listOf(page, hasNextPage))?.items)).toBe(all);
});

test('live events keep the signed-in user’s own reactions', () => {
  const reactions = [{ reaction: '❤️', hasReacted: true, count: 1 }];
  const messages = [
    createMessage('a', { reactions }),
    createMessage('q', { replyContent: createMessage('a') }),
  ];
  const [updated] = applyChatEvent(messages, {
    type: 'message.updated',
    message: createMessage('a', {
      content: 'x',
      reactions: [{ reaction: '❤️', hasReacted: false, count: 2 }],
    }),
  });
  expect(updated).toMatchObject({ content: 'x', reactions: [{ hasReacted: true, count: 2 }] });
  const reactionEvent = { type: 'message.reacted', messageId: 'a' } as const;
  const [changed] = applyChatEvent(messages, { ...reactionEvent, reaction: '❤️', count: 5 });
  expect(changed?.reactions).toEqual([{ reaction: '❤️', hasReacted: true, count: 5 }]);
  const [unliked] = applyChatEvent(messages, { ...reactionEvent, reaction: '❤️', count: 0 });
  expect(unliked?.reactions).toEqual([]);
  // A reply to a deleted message loses its quote.
  expect(applyChatEvent(messages, { type: 'message.deleted', messageId: 'a' })).toEqual([createMessage('q')]);
});
