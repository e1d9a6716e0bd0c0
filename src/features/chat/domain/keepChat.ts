import { mapItems } from '../../../core/paging';
import type { Moment } from '../../../core/state/OptimisticStore';
import { keepCircle } from '../../circles/domain/CircleStore';
import type { Chat } from './chat';
import { keepMessage } from './keepMessages';
import type { ChatAnswer } from './parseChat';

/** Puts the circle, and what came with the messages, into the stores. */
export function keepChat({ chat, messages, circle }: ChatAnswer, askedAt: Moment): Chat {
  if (circle) keepCircle(circle, askedAt);
  return { ...chat, messages: mapItems(messages, (message) => keepMessage(message, askedAt)) };
}
