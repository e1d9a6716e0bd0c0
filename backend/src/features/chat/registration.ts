/*
 * Bundles the chat resolvers into one feature for registration. Its addToTown hook adds a long
 * chat and a large group to the given site as sample data.
 */
import type { Feature } from '../Feature.ts';
import { chats } from './chats.ts';
import { messageComponents } from './messageComponents.ts';
import { groupChats } from './groupChats.ts';
import { addLargeGroup } from './sample/largeGroup.ts';
import { addLongChat } from './sample/longChat.ts';
import { mentions } from './mentions.ts';
import { messages } from './messages.ts';
import { sendingMessages } from './sendingMessages.ts';

export const chatFeature: Feature = {
  resolvers: {
    chats,
    messageComponents,
    groupChats,
    mentions,
    messages,
    sendingMessages,
  },
  addToTown(site) {
    addLongChat(site);
    addLargeGroup(site);
  },
};
