import { failureOf, type OperationFailure } from '../../../../core/failure';
import { isOutcomeUnknown } from '../../../../core/graphql/GraphQLFailure';
import type { Id } from '../../../../core/paging';
import { failed, success, type Result } from '../../../../core/result';
import { SerialTaskQueue } from '../../../../core/SerialTaskQueue';
import { UserStore } from '../../../../core/session/UserStore';
import { loadIntoStore } from '../../../../core/state/loadIntoStore';
import { locate } from '../../../../dependency_injection/locator';
import { sendChatMessage, uploadAttachment } from '../../data/messagesRepository';
import { emptyDraft, type ChatMessage, type ChatMessageDraft } from '../chatMessage';
import { retainEntitiesOf, loadMissingEntities, putEntitiesOfMessage } from '../putMessages';
import type { ChatDraftStorage } from './ChatDraftStorage';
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
  readonly #stored: StoredMessages;
  readonly #storage: ChatDraftStorage;
  readonly #onChange: () => void;
  readonly #unsent = new Map<Id, UnsentMessage>();
  /** Maps the ids of stored messages that were sent from here to their former local ids. */
  readonly #localIdOfCopy = new Map<Id, Id>();
  /** The same for provisional matches, see `matchCopies`. */
  #likelyLocalIdOfCopy = new Map<Id, Id>();
  #inFlight = '';
  readonly #sending = new SerialTaskQueue();
  readonly #uploading = new SerialTaskQueue();
  readonly #filesRead: Promise<unknown>;
  /** Increases with each message that the user sends or resends. */
  sendCount = 0;

  constructor(chatId: Id, stored: StoredMessages, storage: ChatDraftStorage, onChange: () => void) {
    this.#chatId = chatId;
    this.#stored = stored;
    this.#storage = storage;
    this.#onChange = onChange;
    const { user } = locate(UserStore).value;
    for (const { localId, draft, sendAttempt } of storage.readUnsent())
      this.#unsent.set(
        localId,
        withStatus({ ...makeUnsentMessage(localId, draft, user), sendAttempt }, 'notSent'),
      );
    // If a send got no response, its stored copy may be older than the newest page: load back to the earliest such
    // send.
    stored.loadBackTo = () =>
      [...this.#unsent.values()].flatMap(({ sendAttempt }) => sendAttempt?.afterTime ?? []).sort()[0];
    this.#filesRead = Promise.all([...this.#unsent.values()].map((unsent) => this.#readFiles(unsent)));
    retainEntitiesOf(() => this.messages);
    // Only the ids of shared posts are kept, so load the posts.
    for (const message of this.messages) loadMissingEntities({ message, posts: [], circles: [] });
    this.matchCopies();
  }

  /** Newest first, without messages whose stored copy is loaded. */
  get messages(): readonly ChatMessage[] {
    return [...this.#unsent.values()]
      .flatMap(({ localId, message }) => (this.#isStored(localId) ? [] : [message]))
      .reverse();
  }

  /** The list key, which stays the same when a sent message becomes a stored one. */
  keyOf(message: ChatMessage): string {
    const { id } = message;
    if (id) return this.#localIdOfCopy.get(id) ?? this.#likelyLocalIdOfCopy.get(id) ?? id;
    return [...this.#unsent.values()].find((unsent) => unsent.message === message)!.localId;
  }

  send(draft: ChatMessageDraft): Promise<SendResult> {
    const localId = newLocalId();
    if (draft.attachments.length > 0) this.#storage.keepUnsentFiles(localId, draft);
    return this.#send(localId, draft);
  }

  /**
   * Shares a post in a chat that isn't open. The sharing page reports failures and offers a retry, so a refused message
   * isn't kept here. One with an unknown outcome is kept: a retry first checks whether it was stored.
   */
  async share(draft: ChatMessageDraft): Promise<SendResult> {
    const tried = [...this.#unsent.values()].find(
      ({ draft: { text, postId }, message }) =>
        message.status === 'notSent' && text === draft.text && postId === draft.postId,
    );
    const localId = tried?.localId ?? newLocalId();
    const answer = await (tried ? this.resend(localId) : this.#send(localId, draft));
    if ('failure' in answer && !this.#unsent.get(localId)?.sendAttempt) this.discard(localId);
    return answer;
  }

  async resend(localId: Id): Promise<SendResult> {
    await this.#filesRead;
    const known = this.#unsent.get(localId);
    if (known?.message.status !== 'notSent') return success(undefined);
    if (known.sendAttempt) {
      this.#change(withStatus(known, 'created'));
      const caughtUp = await this.#sending.runSerially(() => this.#stored.catchUp());
      // It was stored after all.
      if (this.#isStored(localId)) return success(undefined);
      if ('failure' in caughtUp) {
        this.#change(known);
        return caughtUp;
      }
    }
    return this.#send(localId, known.draft);
  }

  discard(localId: Id) {
    if (this.#unsent.get(localId)?.message.status !== 'notSent') return;
    this.#drop(localId);
    this.#onChange();
  }

  /**
   * Matches unsent messages with their stored copies. Call it when stored messages have arrived. Matches are
   * provisional while a send is in flight or newer messages may be missing, because the same text may have been sent
   * twice.
   */
  matchCopies() {
    const unsent = [...this.#unsent.values()];
    const inFlight = unsent.filter(({ localId }) => localId === this.#inFlight);
    const found = new Map<Id, ChatMessage>();
    this.#likelyLocalIdOfCopy = new Map();
    for (const one of new Set([...inFlight, ...unsent])) {
      const copy = findStoredCopy(
        one,
        this.#stored.items,
        (id) => this.#localIdOfCopy.has(id) || this.#likelyLocalIdOfCopy.has(id),
      );
      if (!copy) continue;
      this.#likelyLocalIdOfCopy.set(copy.id, one.localId);
      found.set(one.localId, copy);
    }
    if (inFlight.length > 0 || !this.#stored.isCurrent) return;
    for (const [localId, copy] of found) this.#settle(localId, copy);
  }

  async #send(localId: Id, draft: ChatMessageDraft): Promise<SendResult> {
    const unsent = makeUnsentMessage(localId, draft, locate(UserStore).value.user);
    this.#unsent.delete(localId);
    this.sendCount += 1;
    this.#change(unsent);
    const uploaded = await this.#upload(draft);
    if ('failure' in uploaded) {
      this.#change(withStatus(unsent, 'notSent'));
      return uploaded;
    }
    const answer = await this.#sending.runSerially(() => this.#sendRequest(unsent, uploaded.value));
    if ('value' in answer) return answer;
    // Perhaps only the response was lost.
    if (this.#unsent.get(localId)?.sendAttempt) await this.#stored.catchUp();
    const known = this.#unsent.get(localId);
    if (known) this.#change(withStatus(known, 'notSent'));
    return this.#isStored(localId) ? success(undefined) : answer;
  }

  async #upload({ attachments }: ChatMessageDraft): Promise<Result<OperationFailure, readonly Id[]>> {
    if (attachments.length === 0) return success([]);
    // Don't send the text without its files.
    if (attachments.some(({ file }) => file.source === '')) return failed(uploadFailure('the file is gone'));
    const uploads = await this.#uploading.runSerially(() =>
      Promise.all(attachments.map(({ file }) => uploadAttachment(file))),
    );
    const failures = uploads.flatMap((upload) => ('failure' in upload ? [upload.failure] : []));
    if (failures.length > 0) return failed(uploadFailure(failures));
    return success(uploads.flatMap((upload) => ('value' in upload ? [upload.value.id] : [])));
  }

  async #sendRequest(unsent: UnsentMessage, attachmentIds: readonly Id[]): Promise<SendResult> {
    const { localId, draft } = unsent;
    // Load earlier messages first, so that none of them is mistaken for the copy of this one.
    if (!this.#stored.isCurrent) await this.#stored.firstLoad();
    this.#inFlight = localId;
    const { id: afterId = '', createdAt: afterTime = '' } = this.#stored.items[0] ?? {};
    this.#keep({ ...unsent, sendAttempt: { afterId, afterTime, attachmentIds, otherIds: [] } });
    const { text, repliedTo, postId } = draft;
    const message = { text, repliedToMessageId: repliedTo?.id, attachmentIds, postId };
    const answer = await loadIntoStore(() => sendChatMessage(this.#chatId, message), putEntitiesOfMessage);
    this.#inFlight = '';
    if ('value' in answer) {
      this.#settle(localId, answer.value);
      this.#stored.apply({ type: 'message.sent', message: answer.value });
      return success(undefined);
    }
    if (!isOutcomeUnknown(answer.failure)) this.#keep(unsent);
    // Matching other messages may have waited for this response.
    this.matchCopies();
    return answer;
  }

  /** Restores a message's files after an app restart. Without them it can't be sent. */
  async #readFiles({ localId, draft: { attachments } }: UnsentMessage) {
    if (attachments.length === 0) return;
    const files = await this.#storage.readUnsentFiles(localId);
    const known = this.#unsent.get(localId);
    if (!known || files.length === 0) return;
    this.#change({
      ...known,
      draft: { ...known.draft, attachments: files },
      message: { ...known.message, attachments: files },
    });
  }

  /** Confirms that `copy` is the stored version of this message, and of no other. */
  #settle(localId: Id, copy: ChatMessage) {
    this.#localIdOfCopy.set(copy.id, localId);
    for (const other of this.#unsent.values()) this.#unsent.set(other.localId, excludeCopy(other, copy));
    this.#drop(localId);
  }

  #drop(localId: Id) {
    if (this.#unsent.get(localId)?.draft.attachments.length)
      this.#storage.keepUnsentFiles(localId, emptyDraft);
    this.#unsent.delete(localId);
    this.#storage.keepUnsent([...this.#unsent.values()]);
  }

  #isStored = (localId: Id) =>
    [...this.#localIdOfCopy.values(), ...this.#likelyLocalIdOfCopy.values()].includes(localId);

  #keep(unsent: UnsentMessage) {
    this.#unsent.set(unsent.localId, unsent);
    this.#storage.keepUnsent([...this.#unsent.values()]);
  }

  #change(unsent: UnsentMessage) {
    this.#keep(unsent);
    this.#onChange();
  }
}
