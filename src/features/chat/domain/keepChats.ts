import type { PaginatedList } from '../../../core/paging';
import { mapSuccess, type Result } from '../../../core/result';
import { momentOfAsking, type Moment } from '../../../core/state/OptimisticStore';
import { locate } from '../../../dependency_injection/locator';
import { CircleStore } from '../../circles/domain/CircleStore';
import type { Chat } from './chat';
import { keepMessage } from './keepMessages';
import type { ChatAnswer } from './parseChat';

/** Puts the circle, and what came with the messages, into the stores. */
export function keepChat({ chat, messages, circle }: ChatAnswer, askedAt: Moment): Chat {
  if (circle) locate(CircleStore).put(circle.id, circle, askedAt);
  return {
    ...chat,
    messages: { ...messages, items: messages.items.map((message) => keepMessage(message, askedAt)) },
  };
}

export async function keepChats<Failure>(
  request: () => Promise<Result<Failure, PaginatedList<ChatAnswer>>>,
): Promise<Result<Failure, PaginatedList<Chat>>> {
  const askedAt = momentOfAsking();
  return mapSuccess(request(), (page) => ({
    ...page,
    items: page.items.map((answer) => keepChat(answer, askedAt)),
  }));
}
