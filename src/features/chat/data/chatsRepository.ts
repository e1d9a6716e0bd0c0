import { failureOf } from '../../../core/failure';
import { runGraphQLQuery, runGraphQLRequest } from '../../../core/graphql/runGraphQL';
import { runVoidMutation } from '../../../core/graphql/runVoidMutation';
import { readBool, readEnum, readObject, readText, type JsonObject } from '../../../core/json';
import { connectionFields, parseConnection, type CursorInput, type Id } from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import { parsePerson, personFields } from '../../../core/session/person';
import { circleFields } from '../../circles/domain/circle';
import { chatRoles } from '../domain/chatMessage';
import type { ChatMember, ChatType } from '../domain/chat';
import { parseChat, parseChatFeedItem } from '../domain/parseChat';
import { chatMessageFields } from '../domain/parseChatMessage';

const chatFields = 'id name chatType chatImage participantsCount unreadMessagesCount';
const messagesField = `messagesConnection { ${connectionFields(chatMessageFields)} }`;
const circleField = `circle { ${circleFields} }`;
const participantsField = `participantsConnection { ${connectionFields(personFields)} }`;

const getChatFailure = failureOf('GetChatFailure');

export const getChat = (chatId: Id) =>
  mapFailure(
    runGraphQLQuery(
      `query chat($chatId: ID!) { chat(id: $chatId) { ${chatFields} ${circleField} } }`,
      (data) => parseChat(readObject(data, 'chat')),
      { chatId },
    ),
    getChatFailure,
  );

/** The user's chats of these types, latest message first. */
export const getChats = (chatTypes: readonly ChatType[], searchQuery: string, cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query($searchQuery: String, $chatTypes: [ChatType!], $cursor: CursorInput!) {
        chatsConnection(searchQuery: $searchQuery, chatTypes: $chatTypes, cursor: $cursor) {
          ${connectionFields(`${chatFields} ${chatTypes.includes('CIRCLE') ? circleField : participantsField} ${messagesField}`)}
        }
      }`,
      (data) => parseConnection(readObject(data, 'chatsConnection'), parseChat),
      { searchQuery, chatTypes, cursor },
    ),
    getChatFailure,
  );

/** Chats in which a post can be shared, without their messages. */
export const getRecommendedChats = (postId: Id, search: string, cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query($kind: ChatRecommendationKind!, $search: String, $context: GetRecommendedChatsContext, $cursor: CursorInput) {
        getRecommendedChats(input: { kind: $kind, search: $search, context: $context, cursor: $cursor }) {
          ${connectionFields(`${chatFields} ${circleField} ${participantsField}`)}
        }
      }`,
      (data) => parseConnection(readObject(data, 'getRecommendedChats'), parseChat),
      { kind: 'SharingPost', search, context: { postId }, cursor },
    ),
    failureOf('GetRecommendedChatsFailure'),
  );

/** The chats of the user's circles with their latest messages. */
export const getChatFeed = (cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query($cursor: CursorInput) {
        chatFeedConnection(cursor: $cursor) {
          ${connectionFields(`id name imageUrl chatType participantsCount ${circleField} messages { ${chatMessageFields} }`)}
        }
      }`,
      (data) => parseConnection(readObject(data, 'chatFeedConnection'), parseChatFeedItem),
      { cursor },
    ),
    failureOf('GetChatFeedsFailure'),
  );

const parseMember = (json: JsonObject): ChatMember => ({
  userId: readText(json, 'userId'),
  role: readEnum(json, 'role', chatRoles, 'NONE'),
  user: parsePerson(readObject(json, 'user')),
});

export const getChatMembers = (chatId: Id, cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query chatMembers($chatId: ID!, $cursor: CursorInput!) {
        chat(id: $chatId) {
          membersConnection(cursor: $cursor) {
            ${connectionFields(`userId role user { ${personFields} }`)}
          }
        }
      }`,
      (data) => parseConnection(readObject(readObject(data, 'chat'), 'membersConnection'), parseMember),
      { chatId, cursor },
    ),
    failureOf('GetChatMembersFailure'),
  );

export const getChatSettings = (chatId: Id) =>
  mapFailure(
    runGraphQLQuery(
      `query chatSettings($chatId: ID!) { chatSettings(chatId: $chatId) { isMuted } }`,
      (data) => ({ isMuted: readBool(readObject(data, 'chatSettings'), 'isMuted') }),
      { chatId },
    ),
    failureOf('GetChatSettingsFailure'),
  );

/** `userIds` starts with the signed-in user. Idempotent: two users never have more than one direct chat. */
export const createSingleChat = (userIds: readonly Id[]) =>
  mapFailure(
    runGraphQLRequest(
      `mutation createSingleChat($chatConfiguration: SingleChatInput!) {
        createSingleChat(chatConfiguration: $chatConfiguration) { ${chatFields} ${participantsField} }
      }`,
      (data) => parseChat(readObject(data, 'createSingleChat')),
      { chatConfiguration: { userIds } },
    ),
    failureOf('CreateSingleChatFailure'),
  );

/** `userIds` starts with the signed-in user, who becomes the director. Retries must use the same `requestId`. */
export const createGroupChat = (name: string, userIds: readonly Id[], requestId: Id) =>
  mapFailure(
    runGraphQLRequest(
      `mutation createGroupChat($chatConfiguration: GroupChatInput!) {
        createGroupChat(chatConfiguration: $chatConfiguration) { ${chatFields} ${participantsField} }
      }`,
      (data) => parseChat(readObject(data, 'createGroupChat')),
      { chatConfiguration: { name, userIds } },
      { requestId },
    ),
    failureOf('CreateGroupChatFailure'),
  );

export const leaveChat = (chatId: Id) =>
  runVoidMutation(
    'LeaveChatFailure',
    `mutation leaveChat($chatId: ID!) { leaveChat(chatId: $chatId) { success } }`,
    { chatId },
  );

/** Idempotent: adding an existing member changes nothing. */
export const addUserToChat = (chatId: Id, userId: Id) =>
  runVoidMutation(
    'AddUserToChatFailure',
    `mutation addUserToChat($chatId: ID!, $userId: ID!) {
      addUserToChat(chatId: $chatId, userId: $userId) { success }
    }`,
    { chatId, userId },
  );

export const removeUserFromChat = (chatId: Id, userId: Id) =>
  runVoidMutation(
    'RemoveUserFromChatFailure',
    `mutation removeUserFromChat($chatId: ID!, $userId: ID!) {
      removeUserFromChat(chatId: $chatId, userId: $userId) { success }
    }`,
    { chatId, userId },
  );

/** Renames the chat for all members, or mutes it for the signed-in user. */
export const updateChatSettings = (chatId: Id, settings: { name: string } | { isMuted: boolean }) =>
  runVoidMutation(
    'UpdateChatSettingsFailure',
    `mutation updateChatSettings($chatId: ID!, $settings: ChatSettingsInput!) {
      updateChatSettings(chatId: $chatId, settings: $settings) { success }
    }`,
    { chatId, settings },
  );
