/*
 * Answers the GraphQL queries, mutations and field lookups about chats, and decides who may read a
 * chat or subscribe to its live events. `canReadChat` is the rule behind both: `requireReadable`
 * turns its answer into a refusal, while `maySubscribeTo` returns it as a boolean. Paged lists of
 * chats go through `getChatPage`, which sorts the viewer's chats and hands them to `pageOf` with a
 * filter. Names and images are worked out per viewer from the circle or the other person, so one
 * chat can look different to two people.
 */
import { authorOf } from '../../data/people.ts';
import {
  byLastMessage,
  type Chat,
  chatsOf,
  circleOfChat,
  getOrCreateDirectChat,
  lastMessageAt,
  leaveChat,
  otherParticipantId,
  findParticipant,
  countUnread,
} from '../../data/chats.ts';
import { isBanned } from '../../data/circles.ts';
import type { Data } from '../../data/data.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { type Cursor, pageBy, pageOf } from '../../graphql/page.ts';
import { requireFound, Refusal } from '../../refusal.ts';
import { maySendIn, findDirectMessageObstacle } from './checkMaySend.ts';
import { getMessagePage } from './getMessagePage.ts';

interface ChatsQuery {
  searchQuery?: string | null;
  chatTypes?: Chat['type'][] | null;
  cursor: Cursor;
}

interface RecommendedChatsInput {
  search?: string | null;
  cursor?: Cursor | null;
}

/** Participants can read a chat. The chat of a circle that isn't private is open to everybody who isn't banned. */
function canReadChat(data: Data, chat: Chat, personId: string): boolean {
  // Comes first, so a participant gets in whatever the circle's visibility is.
  if (findParticipant(chat, personId)) return true;
  const circle = circleOfChat(data, chat);
  return circle !== undefined && circle.visibility !== 'PRIVATE' && !isBanned(data, circle, personId);
}

/**
 * Hands the chat back, so that resolvers can wrap it around the chat in the middle of an
 * expression.
 */
function requireReadable(chat: Chat, { data, viewerId }: Context): Chat {
  if (!canReadChat(data, chat, viewerId)) throw new Refusal('PermissionDenied', 'not a participant');
  return chat;
}

/** Returns a chat. Refuses if the signed-in person may not read it. */
export const getReadableChat = (context: Context, id: string) =>
  requireReadable(requireFound(context.data.chats.get(id), 'chat'), context);

function findOtherPerson(chat: Chat, { data, viewerId }: Context) {
  const id = otherParticipantId(chat, viewerId);
  return id === undefined ? undefined : authorOf(data, id);
}

/**
 * Takes the first name there is: the circle's, the other person's username, the chat's own, then
 * up to three usernames. An own name of nothing but spaces counts as none, so an unnamed group of
 * ann, ben and dario is called "ann, ben, dario".
 */
function nameOf(chat: Chat, context: Context): string {
  const { data } = context;
  const other = findOtherPerson(chat, context);
  const firstUsernames = () =>
    [...chat.participants.keys()].slice(0, 3).map((id) => data.people.get(id)?.username);
  return (
    circleOfChat(data, chat)?.name ?? other?.username ?? (chat.name.trim() || firstUsernames().join(', '))
  );
}

/**
 * A chat with a circle uses only the circle's images, `imageFile` before `image`. The other
 * person's picture counts only if there is no circle.
 */
function imageOf(chat: Chat, context: Context): string {
  const circle = circleOfChat(context.data, chat);
  const other = findOtherPerson(chat, context);
  return context.absoluteUrl((circle ? circle.imageFile || circle.image : other?.profileImage) ?? '');
}

/**
 * The role in the circle wins over the role stored in the chat, which is used if there is no
 * circle or the circle doesn't list the person.
 */
export function describeMember(data: Data, chat: Chat, personId: string) {
  const role = circleOfChat(data, chat)?.members.get(personId)?.role ?? chat.participants.get(personId)?.role;
  return { userId: personId, role, user: authorOf(data, personId) };
}

/**
 * Skips ids without a stored person, because `flatMap` flattens the empty array away.
 * `membersConnection` keeps an entry for such ids.
 */
const participantsOf = ({ participants }: Chat, { people }: Data) =>
  [...participants.keys()].flatMap((id) => people.get(id) ?? []);

/** Returns a page of the viewer's chats. The cursor may be a chat that the viewer has left since the last page. */
function getChatPage(
  { data, viewerId }: Context,
  cursor: Cursor | null | undefined,
  isIncluded: (chat: Chat) => boolean,
  compare = byLastMessage,
) {
  // The filter goes to `pageOf` instead of being applied here, so the cursor's chat stays in the
  // sorted list even if it no longer matches.
  return pageOf(chatsOf(data, viewerId, cursor?.id).sort(compare), cursor, isIncluded);
}

/** Returns true if the search text is part of the chat's name or, in a direct chat, of the other person's full name. */
function matchesSearch(context: Context, chat: Chat, searchQuery: string | null | undefined): boolean {
  const other = findOtherPerson(chat, context);
  // The line break keeps a search from matching across both names: "ann" and "Ora" joined directly
  // would be found by "nno".
  const names = `${nameOf(chat, context)}\n${other?.fullName ?? ''}`.toLowerCase();
  // A missing or blank search becomes an empty text, which every name includes, so all chats
  // match.
  return names.includes(searchQuery?.trim().toLowerCase() ?? '');
}

export const chats: Resolvers = {
  queries: {
    chat: ({ id }: { id: string }, context) => getReadableChat(context, id),

    // Without `chatTypes` all types are included, whereas an empty list includes none.
    chatsConnection: ({ searchQuery, chatTypes, cursor }: ChatsQuery, context) =>
      getChatPage(
        context,
        cursor,
        (chat) => (chatTypes?.includes(chat.type) ?? true) && matchesSearch(context, chat, searchQuery),
      ),

    getRecommendedChats({ input: { search, cursor } }: { input: RecommendedChatsInput }, context) {
      const { data, viewerId } = context;
      const countOwnMessages = (chat: Chat) =>
        chat.messages.filter(({ authorId }) => authorId === viewerId).length;
      // Counted once per chat, since the sort compares the same chat repeatedly. It must use the
      // same cursor id as `getChatPage`: otherwise a chat that the viewer has left would be sorted
      // without having a count.
      const ownMessageCounts = new Map(
        chatsOf(data, viewerId, cursor?.id).map((chat) => [chat, countOwnMessages(chat)]),
      );
      const searchText = search?.trim().toLowerCase() ?? '';
      // Gives 1 to a name that starts with the search text, else 0. For "an", "ann" gets 1 and
      // "dean" 0, so "ann" comes first even if the viewer wrote more in "dean". Without a search
      // text all get 1, and the viewer's message count decides, then the last message.
      const prefixMatchScore = (chat: Chat) =>
        Number(nameOf(chat, context).toLowerCase().startsWith(searchText));
      return getChatPage(
        context,
        cursor,
        (chat) => maySendIn(data, chat, viewerId) && matchesSearch(context, chat, search),
        (a, b) =>
          prefixMatchScore(b) - prefixMatchScore(a) ||
          ownMessageCounts.get(b)! - ownMessageCounts.get(a)! ||
          byLastMessage(a, b),
      );
    },

    chatFeedConnection: ({ cursor }: { cursor?: Cursor | null }, context) =>
      getChatPage(context, cursor, ({ type }) => type === 'CIRCLE'),

    unreadChats: (_, { data, viewerId }) =>
      chatsOf(data, viewerId)
        .filter((chat) => countUnread(chat, viewerId) > 0)
        .sort(byLastMessage)
        .map((chat) => ({ chatId: chat.id, chatType: chat.type, lastMessageAt: lastMessageAt(chat) })),

    // The settings are the viewer's own entry in the chat, so being allowed to read the chat of a
    // public circle isn't enough.
    chatSettings({ chatId }: { chatId: string }, context) {
      const participant = findParticipant(getReadableChat(context, chatId), context.viewerId);
      if (!participant) throw new Refusal('PermissionDenied', 'not a participant');
      return participant;
    },
  },

  mutations: {
    createSingleChat(
      { chatConfiguration: { userIds } }: { chatConfiguration: { userIds: string[] } },
      context,
    ) {
      const { data, viewerId } = context;
      // Duplicates and the viewer's own id don't count. For ann, [ann, ben, ben] leaves just ben
      // and passes; [ann] leaves nobody and [ann, ben, cleo] leaves cleo over, so both are
      // refused.
      const [otherId, ...more] = new Set(userIds.filter((id) => id !== viewerId));
      if (!otherId || more.length > 0 || !userIds.includes(viewerId))
        throw new Refusal('InvalidArgument', 'a direct chat needs exactly one other person');
      // Must precede the next check, which would report an unknown id as somebody who has left.
      requireFound(data.people.get(otherId), 'user');
      const reason = findDirectMessageObstacle(data, viewerId, otherId);
      if (reason) throw new Refusal('FailedPrecondition', reason);
      const chat = getOrCreateDirectChat(data, viewerId, otherId);
      // Brings back a chat that the viewer had left. The other person's flag stays as it is until
      // `deliverMessage` clears it with a message.
      chat.participants.get(viewerId)!.hasLeft = false;
      return chat;
    },

    // The call of `leaveChat` below reaches the imported function, because a method's name isn't a
    // variable in its own body. Unsubscribing then ends the live events of this chat for the
    // viewer.
    leaveChat({ chatId }: { chatId: string }, context) {
      const { services, viewerId } = context;
      const chat = getReadableChat(context, chatId);
      if (chat.type === 'CIRCLE') throw new Refusal('FailedPrecondition', 'leave its circle instead');
      leaveChat(chat, viewerId);
      services.live.unsubscribe(viewerId, chat.id);
      return done;
    },
  },

  types: {
    Chat: {
      chatType: ({ type }: Chat) => type,
      name: (chat: Chat, _, context) => nameOf(chat, context),
      chatImage: (chat: Chat, _, context) => imageOf(chat, context),
      participantsCount: ({ participants }: Chat) => participants.size,
      unreadMessagesCount: (chat: Chat, _, { viewerId }) => countUnread(chat, viewerId),
      circle: (chat: Chat, _, { data }) => circleOfChat(data, chat) ?? null,
      // Check access here, since a circle's `chat` field also leads non-members to this chat.
      messagesConnection: (chat: Chat, { cursor }: { cursor?: Cursor | null }, context) =>
        getMessagePage(context.data, requireReadable(chat, context), cursor),
      // Needs the access check for the same reason as `messagesConnection`.
      participantsConnection: (chat: Chat, { cursor }: { cursor?: Cursor | null }, context) =>
        pageOf(participantsOf(requireReadable(chat, context), context.data), cursor),
      membersConnection: (chat: Chat, { cursor }: { cursor: Cursor }, context) =>
        pageBy(
          [...requireReadable(chat, context).participants.keys()].map((id) =>
            describeMember(context.data, chat, id),
          ),
          cursor,
          ({ userId }) => userId,
        ),
    },
    ChatFeedItem: {
      chatType: ({ type }: Chat) => type,
      name: (chat: Chat, _, context) => nameOf(chat, context),
      imageUrl: (chat: Chat, _, context) => imageOf(chat, context),
      language: (chat: Chat, _, { data }) => circleOfChat(data, chat)?.languageCode,
      participantsCount: ({ participants }: Chat) => participants.size,
      circle: (chat: Chat, _, { data }) => circleOfChat(data, chat),
      // Takes the last ten entries and reverses them: of 12 messages, those at index 11 down to 2.
      // `toReversed` leaves the slice alone and returns a new array.
      messages: ({ messages }: Chat) => messages.slice(-10).toReversed(),
    },
  },
};

/**
 * A channel is named by a person's id, for events to that person alone, or by a chat's id. An id
 * that is neither the person's own nor a known chat's gives false.
 */
export const maySubscribeTo = (data: Data, personId: string, channel: string) => {
  const chat = data.chats.get(channel);
  return channel === personId || (chat !== undefined && canReadChat(data, chat, personId));
};
