import { showLocalFileWhileLoading } from 'ombrel_ui_components/src/images/localFiles';
import { failureOf, type OperationFailure } from '../../../../core/failure';
import { isOutcomeUnknown } from '../../../../core/graphql/GraphQLFailure';
import type { Id } from '../../../../core/paging';
import { failed, mapSuccess, success, type Result } from '../../../../core/result';
import { SerialTaskQueue } from '../../../../core/SerialTaskQueue';
import { UserStore } from '../../../../core/session/UserStore';
import { loadIntoStore } from '../../../../core/state/loadIntoStore';
import { locate } from '../../../../dependency_injection/locator';
import { sendChatMessage, uploadAttachment } from '../../data/messagesRepository';
import { emptyDraft, type ChatMessage, type ChatMessageDraft } from '../chatMessage';
import { retainEntitiesOf, loadMissingEntities, putEntitiesOfMessage } from '../putMessages';
import type { ChatDraftStorage } from './ChatDraftStorage';
import { ownMessageChanges } from './ownMessageChanges';
import type { StoredMessages } from './StoredMessages';
import {
  findStoredCopy,
  makeUnsentMessage,
  excludeCopy,
  withStatus,
  type UnsentMessage,
} from './unsentMessage';

const uploadFailure = failureOf('UploadAttachmentFailure');
type SendResult = Result<OperationFailure, void>;

let lastNumber = 0;
/** Also unique among ids that were stored before an app restart. */
const newLocalId = (): Id => `local-${Date.now()}-${(lastNumber += 1)}`;

/**
 * The messages of one chat that were written here and aren't known to be stored: in flight or failed. They are sent one
 * at a time, in the order of writing. However, a message without files doesn't wait for the file uploads of earlier
 * ones.
 *
 * The stored copy of a message often arrives before the response to its send request, as a live event or in a loaded
 * page. If that response is lost, the copy is all that arrives. `matchCopies` finds it and replaces the unsent message.
 */
export class ChatOutbox {
  readonly #chatId: Id;
  readonly #storedMessages: StoredMessages;
  readonly #storage: ChatDraftStorage;
  readonly #onChange: () => void;
  readonly #unsentMessages = new Map<Id, UnsentMessage>();
  /** Maps the ids of stored messages that were sent from here to their former local ids. */
  readonly #localIdOfCopy = new Map<Id, Id>();
  /** The same for provisional matches, see `matchCopies`. */
  #likelyLocalIdOfCopy = new Map<Id, Id>();
  #idInFlight = '';
  readonly #sendQueue = new SerialTaskQueue();
  readonly #uploadQueue = new SerialTaskQueue();
  readonly #pendingFileReads: Promise<unknown>;
  /** Increases with each message that the user sends or resends. */
  sendCount = 0;

  constructor(chatId: Id, storedMessages: StoredMessages, storage: ChatDraftStorage, onChange: () => void) {
    this.#chatId = chatId;
    this.#storedMessages = storedMessages;
    this.#storage = storage;
    this.#onChange = onChange;
    const { user } = locate(UserStore).value;
    for (const { localId, draft, sendAttempt } of storage.readUnsentMessages())
      this.#unsentMessages.set(
        localId,
        withStatus({ ...makeUnsentMessage(localId, draft, user), sendAttempt }, 'notSent'),
      );
    // If a send got no response, its stored copy may be older than the newest page: load back to the earliest such
    // send.
    storedMessages.getOldestNeededTime = () =>
      [...this.#unsentMessages.values()].flatMap(({ sendAttempt }) => sendAttempt?.afterTime ?? []).sort()[0];
    this.#pendingFileReads = Promise.all(
      [...this.#unsentMessages.values()].map((unsentMessage) => this.#restoreFiles(unsentMessage)),
    );
    retainEntitiesOf(() => this.messages);
    // Only the ids of shared posts are kept, so load the posts.
    for (const message of this.messages) loadMissingEntities({ message, posts: [], circles: [] });
    this.matchCopies();
  }

  /** Newest first, without messages whose stored copy is loaded. */
  get messages(): readonly ChatMessage[] {
    return [...this.#unsentMessages.values()]
      .flatMap(({ localId, message }) => (this.#hasCopy(localId) ? [] : [message]))
      .reverse();
  }

  /** The list key, which stays the same when a sent message becomes a stored one. */
  keyOf(message: ChatMessage): string {
    const { id } = message;
    if (id) return this.#localIdOfCopy.get(id) ?? this.#likelyLocalIdOfCopy.get(id) ?? id;
    return [...this.#unsentMessages.values()].find((unsentMessage) => unsentMessage.message === message)!
      .localId;
  }

  send(draft: ChatMessageDraft): Promise<SendResult> {
    const localId = newLocalId();
    if (draft.attachments.length > 0) this.#storage.saveUnsentFiles(localId, draft);
    return this.#send(localId, draft);
  }

  /**
   * Shares a post in a chat that isn't open. The sharing page reports failures and offers a retry, so a refused message
   * isn't kept here. One with an unknown outcome is kept: a retry first checks whether it was stored.
   */
  async share(draft: ChatMessageDraft): Promise<SendResult> {
    const earlierAttempt = [...this.#unsentMessages.values()].find(
      ({ draft: { text, postId }, message }) =>
        message.status === 'notSent' && text === draft.text && postId === draft.postId,
    );
    const localId = earlierAttempt?.localId ?? newLocalId();
    const result = await (earlierAttempt ? this.resend(localId) : this.#send(localId, draft));
    if ('failure' in result && !this.#unsentMessages.get(localId)?.sendAttempt) this.discard(localId);
    return result;
  }

  async resend(localId: Id): Promise<SendResult> {
    await this.#pendingFileReads;
    const unsentMessage = this.#unsentMessages.get(localId);
    if (unsentMessage?.message.status !== 'notSent') return success(undefined);
    if (unsentMessage.sendAttempt) {
      this.#update(withStatus(unsentMessage, 'created'));
      const reload = await this.#sendQueue.runSerially(() => this.#storedMessages.catchUp());
      // It was stored after all.
      if (this.#hasCopy(localId)) return success(undefined);
      if ('failure' in reload) {
        this.#update(unsentMessage);
        return reload;
      }
    }
    return this.#send(localId, unsentMessage.draft);
  }

  discard(localId: Id) {
    if (this.#unsentMessages.get(localId)?.message.status !== 'notSent') return;
    this.#remove(localId);
    this.#onChange();
  }

  /**
   * Matches unsent messages with their stored copies. Call it when stored messages have arrived. Matches are
   * provisional while a send is in flight or newer messages may be missing, because the same text may have been sent
   * twice.
   */
  matchCopies() {
    const unsentMessages = [...this.#unsentMessages.values()];
    const messagesInFlight = unsentMessages.filter(({ localId }) => localId === this.#idInFlight);
    const copies = new Map<Id, ChatMessage>();
    this.#likelyLocalIdOfCopy = new Map();
    for (const unsentMessage of new Set([...messagesInFlight, ...unsentMessages])) {
      const copy = findStoredCopy(
        unsentMessage,
        this.#storedMessages.items,
        (id) => this.#localIdOfCopy.has(id) || this.#likelyLocalIdOfCopy.has(id),
      );
      if (!copy) continue;
      this.#likelyLocalIdOfCopy.set(copy.id, unsentMessage.localId);
      copies.set(unsentMessage.localId, copy);
    }
    if (messagesInFlight.length > 0 || !this.#storedMessages.isCurrent) return;
    for (const [localId, copy] of copies) this.#confirmCopy(localId, copy);
  }

  async #send(localId: Id, draft: ChatMessageDraft): Promise<SendResult> {
    const unsentMessage = makeUnsentMessage(localId, draft, locate(UserStore).value.user);
    this.#unsentMessages.delete(localId);
    this.sendCount += 1;
    this.#update(unsentMessage);
    const upload = await this.#upload(draft);
    if ('failure' in upload) {
      this.#update(withStatus(unsentMessage, 'notSent'));
      return upload;
    }
    const result = await this.#sendQueue.runSerially(() => this.#sendRequest(unsentMessage, upload.value));
    if ('value' in result) return result;
    // Perhaps only the response was lost.
    if (this.#unsentMessages.get(localId)?.sendAttempt) await this.#storedMessages.catchUp();
    const current = this.#unsentMessages.get(localId);
    if (current) this.#update(withStatus(current, 'notSent'));
    return this.#hasCopy(localId) ? success(undefined) : result;
  }

  async #upload({ attachments }: ChatMessageDraft): Promise<Result<OperationFailure, readonly Id[]>> {
    if (attachments.length === 0) return success([]);
    // Don't send the text without its files.
    if (attachments.some(({ file }) => file.source === '')) return failed(uploadFailure('the file is gone'));
    const uploads = await this.#uploadQueue.runSerially(() =>
      Promise.all(
        attachments.map(({ file, url }) =>
          mapSuccess(uploadAttachment(file), (stored) => {
            showLocalFileWhileLoading(stored.url, url);
            return stored.id;
          }),
        ),
      ),
    );
    const failures = uploads.flatMap((upload) => ('failure' in upload ? [upload.failure] : []));
    if (failures.length > 0) return failed(uploadFailure(failures));
    return success(uploads.flatMap((upload) => ('value' in upload ? [upload.value] : [])));
  }

  async #sendRequest(unsentMessage: UnsentMessage, attachmentIds: readonly Id[]): Promise<SendResult> {
    const { localId, draft } = unsentMessage;
    // Load earlier messages first, so that none of them is mistaken for the copy of this one.
    if (!this.#storedMessages.isCurrent) await this.#storedMessages.waitForFirstLoad();
    this.#idInFlight = localId;
    const { id: afterId = '', createdAt: afterTime = '' } = this.#storedMessages.items[0] ?? {};
    this.#save({ ...unsentMessage, sendAttempt: { afterId, afterTime, attachmentIds, otherIds: [] } });
    const { text, repliedTo, postId } = draft;
    const message = { text, repliedToMessageId: repliedTo?.id, attachmentIds, postId };
    const result = await loadIntoStore(() => sendChatMessage(this.#chatId, message), putEntitiesOfMessage);
    this.#idInFlight = '';
    if ('value' in result) {
      this.#confirmCopy(localId, result.value);
      this.#storedMessages.apply({ type: 'message.sent', message: result.value });
      return success(undefined);
    }
    if (!isOutcomeUnknown(result.failure)) this.#save(unsentMessage);
    // Matching other messages may have waited for this response.
    this.matchCopies();
    return result;
  }

  /** Restores a message's files after an app restart. Without them it can't be sent. */
  async #restoreFiles({ localId, draft: { attachments } }: UnsentMessage) {
    if (attachments.length === 0) return;
    const files = await this.#storage.readUnsentFiles(localId);
    const unsentMessage = this.#unsentMessages.get(localId);
    if (!unsentMessage || files.length === 0) return;
    this.#update({
      ...unsentMessage,
      draft: { ...unsentMessage.draft, attachments: files },
      message: { ...unsentMessage.message, attachments: files },
    });
  }

  /** Confirms that `copy` is the stored version of this message, and of no other. */
  #confirmCopy(localId: Id, copy: ChatMessage) {
    this.#localIdOfCopy.set(copy.id, localId);
    for (const other of this.#unsentMessages.values())
      this.#unsentMessages.set(other.localId, excludeCopy(other, copy));
    this.#remove(localId);
    ownMessageChanges.report();
  }

  #remove(localId: Id) {
    if (this.#unsentMessages.get(localId)?.draft.attachments.length)
      this.#storage.saveUnsentFiles(localId, emptyDraft);
    this.#unsentMessages.delete(localId);
    this.#storage.saveUnsentMessages([...this.#unsentMessages.values()]);
  }

  #hasCopy = (localId: Id) =>
    [...this.#localIdOfCopy.values(), ...this.#likelyLocalIdOfCopy.values()].includes(localId);

  #save(unsentMessage: UnsentMessage) {
    this.#unsentMessages.set(unsentMessage.localId, unsentMessage);
    this.#storage.saveUnsentMessages([...this.#unsentMessages.values()]);
  }

  #update(unsentMessage: UnsentMessage) {
    this.#save(unsentMessage);
    this.#onChange();
  }
}
