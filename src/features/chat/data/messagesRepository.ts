import type { PickedFile } from '../../../core/files/PickedFile';
import { failureOf } from '../../../core/failure';
import { failureOrDenialOf } from '../../../core/graphql/GraphQLFailure';
import { Upload } from '../../../core/graphql/prepareVariables';
import { runGraphQLQuery, runGraphQLRequest } from '../../../core/graphql/runGraphQL';
import { runVoidMutation } from '../../../core/graphql/runVoidMutation';
import { readObject, readObjects } from '../../../core/json';
import {
  connectionFields,
  parseConnection,
  parseItems,
  type CursorInput,
  type Id,
} from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import {
  chatMessageFields,
  parseAttachment,
  parseChatMessage,
  parseReaction,
} from '../domain/parseChatMessage';

export const getChatMessages = (chatId: Id, cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query chatMessages($chatId: ID!, $cursor: CursorInput!) {
        chat(id: $chatId) { messagesConnection(cursor: $cursor) { ${connectionFields(chatMessageFields)} } }
      }`,
      (data) => parseConnection(readObject(readObject(data, 'chat'), 'messagesConnection'), parseChatMessage),
      { chatId, cursor },
    ),
    failureOf('GetChatMessagesFailure'),
  );

/** A reported message and the messages around it, newest first. */
export const getRelatedMessages = (messageId: Id) =>
  mapFailure(
    runGraphQLQuery(
      `query($messageId: ID!, $marginSize: Int!) {
        getRelatedMessages(messageId: $messageId, marginSize: $marginSize) { ${chatMessageFields} }
      }`,
      (data) => parseItems(readObjects(data, 'getRelatedMessages'), parseChatMessage),
      { messageId, marginSize: 20 },
    ),
    failureOf('GetRelatedMessagesFailure'),
  );

interface MessageInput {
  readonly text: string;
  readonly repliedToMessageId?: Id;
  readonly attachmentIds?: readonly Id[];
  /** The post to share, if any. */
  readonly postId?: Id;
}

export const sendChatMessage = (
  chatId: Id,
  { text, repliedToMessageId, attachmentIds, postId }: MessageInput,
) =>
  mapFailure(
    runGraphQLRequest(
      `mutation sendChatMessage($chatId: ID!, $message: ChatMessageInput!) {
        sendChatMessage(chatId: $chatId, message: $message) { ${chatMessageFields} }
      }`,
      (data) => parseChatMessage(readObject(data, 'sendChatMessage')),
      {
        chatId,
        message: {
          content: text,
          type: postId ? 'COMPONENT' : 'TEXT',
          repliedToMessageId: repliedToMessageId || null,
          ...(attachmentIds?.length && { attachmentIds }),
          ...(postId && { component: { type: 'POST', entity: { entityId: postId } } }),
        },
      },
    ),
    failureOrDenialOf('SendChatMessageFailure'),
  );

export const uploadAttachment = (file: PickedFile) =>
  mapFailure(
    runGraphQLRequest(
      `mutation uploadAttachment($file: AttachmentInput!) {
        uploadAttachment(file: $file) { id filename url size fileType createdAt }
      }`,
      (data) => parseAttachment(readObject(data, 'uploadAttachment')),
      { file: { payload: new Upload(file) } },
    ),
    failureOf('UploadAttachmentFailure'),
  );

export const deleteChatMessage = (messageId: Id) =>
  runVoidMutation(
    'DeleteChatMessageFailure',
    `mutation deleteMessage($messageId: ID!) { deleteMessage(messageId: $messageId) { success } }`,
    { messageId },
  );

/** Also marks all older messages of the chat. */
export const markMessageAsRead = (messageId: Id) =>
  runVoidMutation(
    'MarkMessageAsReadFailure',
    `mutation markMessageAsRead($messageId: ID!) { markMessageAsRead(messageId: $messageId) { success } }`,
    { messageId },
  );

/** Adds the reaction, or removes it if `isAdded` is false. */
export function reactToMessage(messageId: Id, reaction: string, isAdded: boolean) {
  const field = isAdded ? 'reactToMessage' : 'unreactToMessage';
  return mapFailure(
    runGraphQLRequest(
      `mutation ${field}($messageId: ID!, $reaction: String!) {
        ${field}(messageId: $messageId, reaction: $reaction) { reaction hasReacted count }
      }`,
      (data) => parseReaction(readObject(data, field)),
      { messageId, reaction },
    ),
    failureOf('ReactOnChatMessageFailure'),
  );
}
