/*
 * Sends text messages, lists a viewer's unread chats, and resolves the fields of chats and
 * messages. A message passes through the writing rules and the checks of its content before it is
 * stored; after that it goes out on the live channels of the chat and of its other participants,
 * and as a notification to those who haven't muted the chat. The resolvers compute names, images
 * and unread counts for the person who asks, so one chat can look different to two participants.
 */
import { addMessage, canReadChat, type Chat, type Message, unreadCount } from '../data/chats.ts';
import { rightsIn } from '../data/circles.ts';
import type { Data } from '../data/data.ts';
import { partyType } from '../data/notifications.ts';
import { blockedEitherWay, type Person } from '../data/people.ts';
import type { Context } from '../graphql/Context.ts';
import type { Feature } from '../graphql/feature.ts';
import { Refusal } from '../refusal.ts';
import type { Services } from '../services.ts';
import { notify } from './notifications.ts';

/**
 * Wider than what is accepted: `sendChatMessage` refuses any type but TEXT and any attachment, and
 * doesn't read `component`.
 */
interface MessageInput {
  content: string;
  type: 'TEXT' | 'COMPONENT';
  repliedToMessageId?: string | null;
  attachmentIds?: string[] | null;
  component?: object | null;
}

/**
 * The fields sent with the live event. The fragment is used for the message and for the one it
 * answers, but has no `replyContent` itself, so the nesting ends after one level.
 */
const wholeMessage = `
  fragment Message on ChatMessage {
    id content type createdAt
    author { id username fullName bio isVerified profileImage createdAt shareLink coverImage }
    member { userId role }
    reactions { reaction hasReacted count }
    attachmentIds
    attachments { id filename url thumbUrl size fileType createdAt }
    embeds { id status linkMetaData { title description imageUrl host url } }
    component { type }
  }
  query { ...Message replyContent { ...Message } }`;

/** Other participants of a direct chat; a circle's or group's chat has no one other. */
const otherIn = (chat: Chat, personId: string) =>
  chat.type === 'SINGLE' ? chat.participants.keys().find((id) => id !== personId) : undefined;

/** Refuses whoever may not write here. Only a circle's own rules have the code for which the app has a text. */
function checkWriting(data: Data, chat: Chat, writer: Person, content: string) {
  const circle = data.circles.get(chat.circleId ?? '');
  // Only creates the refusal; the callers have to throw it.
  const refuse = (why: string) => new Refusal('FailedPrecondition', why);
  if (!chat.participants.has(writer.id)) throw refuse('not a participant');
  if (circle) {
    // The director is exempt from the "Chatting" switch alone. A missing `canSendMsg` right and
    // the blacklist stop the director too.
    const isDirector = circle.members.get(writer.id)?.role === 'DIRECTOR';
    if ((circle.switchedOff.has('Chatting') && !isDirector) || !rightsIn(circle, writer.id).canSendMsg)
      throw new Refusal('PermissionDenied', 'writing is switched off here');
    // Splits at everything except letters and digits of any script, so that only whole words
    // match: "oh, hello!" holds "hello" but not "hell".
    const words = new Set(content.toLowerCase().split(/[^\p{L}\p{N}]+/u));
    if (circle.blacklistedWords.values().some((word) => words.has(word.toLowerCase())))
      throw refuse('the message holds a blacklisted word');
  }
  // Finds nobody for a group's or circle's chat, so the personal rules below apply to direct chats
  // alone.
  const other = data.people.get(otherIn(chat, writer.id) ?? '');
  if (!other) return;
  if (blockedEitherWay(data, writer.id, other.id)) throw refuse('one has blocked the other');
  // The direction matters: the receiver must follow the writer. That the writer follows the
  // receiver doesn't help.
  if (other.onlyMessagesFromFollowed && !data.follows.has(other.id, writer.id))
    throw refuse('takes messages only from people whom they follow');
}

/** Brings a new message to everybody who follows the chat, and its badge and banner to the others in it. */
function tellAboutMessage(services: Services, chat: Chat, message: Message) {
  const { data, live } = services;
  // Described once, and the same payload goes to everyone on the chat's channel.
  const payload = services.describe('ChatMessage', message, wholeMessage);
  live.publish(chat.id, { event: 'message.new', payload });
  const author = data.people.get(message.authorId)!;
  const settings = { SINGLE: 'directMessages', GROUP: 'groupChats', CIRCLE: 'circleChats' };
  for (const [id, { isMuted }] of chat.participants) {
    if (id === author.id) continue;
    // Goes to the person's own channel, whose name is their id, and is sent even if they muted the
    // chat: muting stops the notification, not the unread count.
    live.publish(id, {
      event: 'chat.updated',
      payload: { chatId: chat.id, unreadMessagesCount: unreadCount(chat, id), chatType: chat.type },
    });
    if (isMuted) continue;
    notify(services, {
      action: 'message',
      fromId: author.id,
      receiverId: id,
      message: `${author.username}: ${message.content}`,
      setting: settings[chat.type],
      source: { id: message.id, type: partyType.message, name: '', avatar: '' },
      subSource: { id: chat.id, type: partyType.chat, name: '', avatar: '' },
    });
  }
}

/**
 * Checks only that the chat exists. Whether the viewer may write there is left to `checkWriting`.
 */
const chatOf = ({ data }: Context, id: string): Chat => {
  const chat = data.chats.get(id);
  if (!chat) throw new Refusal('NotFound', 'no such chat');
  return chat;
};

export const chat: Feature = {
  queries: {
    // `unreadCount` alone decides which chats are listed. They are sorted by the time of their
    // last message, newest first, by comparing the timestamps as strings.
    unreadChats: (_, { data, viewer }) =>
      [...data.chats.values()]
        .filter((chat) => unreadCount(chat, viewer.id) > 0)
        .map(({ id, type, messages }) => ({
          chatId: id,
          chatType: type,
          lastMessageAt: messages.at(-1)?.createdAt,
        }))
        .sort((a, b) => ((a.lastMessageAt ?? '') < (b.lastMessageAt ?? '') ? 1 : -1)),
  },

  mutations: {
    sendChatMessage({ chatId, message }: { chatId: string; message: MessageInput }, context) {
      const { data, viewer, services } = context;
      const chat = chatOf(context, chatId);
      // Comes before the checks of the content, so someone who may not write here gets that
      // refusal whatever they send.
      checkWriting(data, chat, viewer, message.content);
      if (message.type !== 'TEXT' || message.attachmentIds?.length)
        throw new Refusal('Internal', 'sendChatMessage takes only texts in this back end yet');
      // Trimming serves only this check; the text is stored with its surrounding spaces.
      if (!message.content.trim()) throw new Refusal('InvalidArgument', 'the message is empty');
      // Turns null and "" into undefined, so that both mean "not an answer".
      const repliedToId = message.repliedToMessageId || undefined;
      // An unknown message and one from another chat get the same refusal, which therefore doesn't
      // reveal that the latter exists.
      if (repliedToId && data.messages.get(repliedToId)?.chatId !== chat.id)
        throw new Refusal('NotFound', 'the answered message is not in this chat');
      // Must precede `tellAboutMessage`, which sends the unread counts as they are after the
      // message was added.
      const sent = addMessage(data, chat, { authorId: viewer.id, content: message.content, repliedToId });
      tellAboutMessage(services, chat, sent);
      return sent;
    },
  },

  types: {
    Chat: {
      chatType: ({ type }: Chat) => type,
      // Takes the first that applies: the circle's name, the other person's user name, the chat's
      // own name unless it is blank, or up to three participants' user names, such as "ann, ben,
      // cleo".
      name(chat: Chat, _, { data, viewerId }) {
        const circle = data.circles.get(chat.circleId ?? '');
        const usernames = [...chat.participants.keys()].map((id) => data.people.get(id)?.username);
        const other = data.people.get(otherIn(chat, viewerId) ?? '');
        return circle?.name ?? other?.username ?? (chat.name.trim() || usernames.slice(0, 3).join(', '));
      },
      chatImage(chat: Chat, _, { data, viewerId, address }) {
        const circle = data.circles.get(chat.circleId ?? '');
        const other = data.people.get(otherIn(chat, viewerId) ?? '');
        // A circle's `imageFile` takes precedence over its `image`. A group has neither a circle
        // nor one other person, so it gets "".
        return address((circle ? circle.imageFile || circle.image : other?.profileImage) ?? '');
      },
      participantsCount: ({ participants }: Chat) => participants.size,
      unreadMessagesCount: (chat: Chat, _, { viewerId }) => unreadCount(chat, viewerId),
      circle: ({ circleId }: Chat, _, { data }) => data.circles.get(circleId ?? '') ?? null,
    },
    ChatMessage: {
      // Constant because `sendChatMessage` accepts nothing but texts; the empty attachments and
      // the null component below follow from the same rule.
      type: () => 'TEXT',
      author: ({ authorId }: Message, _, { data }) => data.people.get(authorId),
      member({ chatId, authorId }: Message, _, { data }) {
        const chat = data.chats.get(chatId);
        const participant = chat?.participants.get(authorId);
        const circle = data.circles.get(chat?.circleId ?? '');
        // In a circle's chat the role in the circle wins over the one in the chat.
        const role = circle?.members.get(authorId)?.role ?? participant?.role;
        // Null once the author has left the chat, although `author` above still finds the person.
        return participant ? { userId: authorId, role, user: data.people.get(authorId) } : null;
      },
      reactions: ({ reactions }: Message, _, { viewerId }) =>
        [...reactions].map(([reaction, people]) => ({
          reaction,
          hasReacted: people.has(viewerId),
          count: people.size,
        })),
      attachmentIds: () => [],
      attachments: () => [],
      embeds: () => [],
      component: () => null,
      // Looked up whenever it is read, so it becomes null if the answered message is no longer in
      // `data.messages`.
      replyContent: ({ repliedToId }: Message, _, { data }) => data.messages.get(repliedToId ?? '') ?? null,
    },
  },
};

/**
 * Covers the two kinds of channels that `tellAboutMessage` publishes to: a person's own id, open
 * to that person alone, and a chat's id, open to those who can read the chat.
 */
export const mayFollowChannel = (data: Data, personId: string, channel: string) => {
  const chat = data.chats.get(channel);
  return channel === personId || (chat !== undefined && canReadChat(data, chat, personId));
};
