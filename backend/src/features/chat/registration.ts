import type { Feature } from '../Feature.ts';
import { chats } from './chats.ts';
import { components } from './components.ts';
import { addLongTalk } from './sample/longTalk.ts';
import { mentions } from './mentions.ts';
import { messages } from './messages.ts';
import { sending } from './sending.ts';

export const chatFeature: Feature = {
  answers: {
    chats,
    components,
    mentions,
    messages,
    sending,
  },
  addToTown: addLongTalk,
};
