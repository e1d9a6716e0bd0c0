import { failureOf, type OperationFailure } from '../../../../core/failure';
import { extractGraphQLErrorCode } from '../../../../core/graphql/GraphQLFailure';
import type { Id } from '../../../../core/paging';
import { failed, success, type Result } from '../../../../core/result';
import { SerialTaskQueue } from '../../../../core/SerialTaskQueue';
import { UserStore } from '../../../../core/session/UserStore';
import { keepAnswer } from '../../../../core/state/keepAnswer';
import { locate } from '../../../../dependency_injection/locator';
import { sendChatMessage, uploadAttachment } from '../../data/messagesRepository';
import type { ChatMessage, ChatMessageDraft } from '../chatMessage';
import { keepMessage } from '../keepMessages';
import { KeptDrafts } from './KeptDrafts';
import type { StoredMessages } from './StoredMessages';
import { findStoredCopy, makeUnsentMessage, withStatus, type UnsentMessage } from './unsentMessage';

const uploadFailure = failureOf('UploadAttachmentFailure');
type Sent = Result<OperationFailure, void>;

let lastNumber = 0;
const newLocalId = (): Id => `local-${(lastNumber += 1)}`;

/**
 * The messages of one chat that were written here and aren't stored yet, on their way or not sent. They go out one after
 * the other in the order of writing; only texts don't wait for the files of those before them.
 */
export class ChatOutbox {
  readonly #chatId: Id;
  readonly #stored: StoredMessages;
  readonly #onChange: () => void;
  readonly #kept: KeptDrafts;
  readonly #unsent = new Map<Id, UnsentMessage>();
  /** The stored messages that were sent from here, with the local id that they had. */
  #sent = new Map<Id, Id>();
  /** These, and those that look as if they were. */
  #copies = this.#sent;
  #inFlight = '';
  readonly #sending = new SerialTaskQueue();
  readonly #uploading = new SerialTaskQueue();
  /** Grows with each message that the user sends, also anew. */
  sends = 0;

  constructor(chatId: Id, stored: StoredMessages, onChange: () => void) {
    this.#chatId = chatId;
    this.#stored = stored;
    this.#onChange = onChange;
    this.#kept = new KeptDrafts(chatId);
    const { user } = locate(UserStore).value;
    for (const { draft, goneOut } of this.#kept.readUnsent()) {
      const unsent = makeUnsentMessage(newLocalId(), draft, user);
      this.#unsent.set(unsent.localId, withStatus({ ...unsent, goneOut }, 'notSent'));
    }
  }

  /** Newest first, without those whose stored copy is there. */
  get messages(): readonly ChatMessage[] {
    return [...this.#unsent.values()]
      .flatMap(({ localId, message }) => (this.#isStored(localId) ? [] : [message]))
      .reverse();
  }

  /** Stays when a message on its way becomes a stored one. */
  keyOf(message: ChatMessage): string {
    if (message.id) return this.#copies.get(message.id) ?? message.id;
    return [...this.#unsent.values()].find((unsent) => unsent.message === message)!.localId;
  }

  send = (draft: ChatMessageDraft): Promise<Sent> => this.#send(newLocalId(), draft);

  async resend(localId: Id): Promise<Sent> {
    const known = this.#unsent.get(localId);
    if (known?.message.status !== 'notSent') return success(undefined);
    if (known.goneOut) {
      this.#change(withStatus(known, 'created'));
      const caughtUp = await this.#sending.runSerially(() => this.#stored.catchUp());
      // It had arrived after all.
      if (this.#isStored(localId)) return success(undefined);
      if ('failure' in caughtUp) {
        this.#change(known);
        return caughtUp;
      }
    }
    return this.#send(localId, known.draft);
  }

  /** Gives up a message that wasn't sent. */
  discard(localId: Id) {
    if (this.#unsent.get(localId)?.message.status !== 'notSent') return;
    this.#unsent.delete(localId);
    this.#onChange();
  }

  /**
   * Lets stored messages take the place of those that they are copies of: live or on a page they often come before the
   * answer to the send, and they still do when that answer gets lost. Which copy is whose is open as long as an answer or
   * other copies are to come: the same words may have been sent twice.
   */
  settle() {
    const unsent = [...this.#unsent.values()];
    const inFlight = unsent.filter(({ localId }) => localId === this.#inFlight);
    this.#copies = new Map(this.#sent);
    for (const one of new Set([...inFlight, ...unsent])) {
      const copy = findStoredCopy(one, this.#stored.items, (id) => this.#copies.has(id));
      if (copy) this.#copies.set(copy.id, one.localId);
    }
    if (inFlight.length === 0 && this.#stored.isCurrent) {
      this.#sent = this.#copies;
      for (const localId of this.#copies.values()) this.#unsent.delete(localId);
    }
    this.#keep();
  }

  async #send(localId: Id, draft: ChatMessageDraft): Promise<Sent> {
    const unsent = makeUnsentMessage(localId, draft, locate(UserStore).value.user);
    this.#unsent.delete(localId);
    this.sends += 1;
    this.#change(unsent);
    const uploaded = await this.#upload(draft);
    if ('failure' in uploaded) {
      this.#change(withStatus(unsent, 'notSent'));
      return uploaded;
    }
    const answer = await this.#sending.runSerially(() => this.#bringToBackEnd(unsent, uploaded.value));
    if ('value' in answer) return answer;
    // Perhaps only the answer got lost.
    if (this.#unsent.get(localId)?.goneOut) await this.#stored.catchUp();
    const known = this.#unsent.get(localId);
    if (known) this.#change(withStatus(known, 'notSent'));
    return this.#isStored(localId) ? success(undefined) : answer;
  }

  async #upload({ attachments }: ChatMessageDraft): Promise<Result<OperationFailure, readonly Id[]>> {
    if (attachments.length === 0) return success([]);
    const uploads = await this.#uploading.runSerially(() =>
      Promise.all(attachments.map(({ file }) => uploadAttachment(file))),
    );
    const failures = uploads.flatMap((upload) => ('failure' in upload ? [upload.failure] : []));
    if (failures.length > 0) return failed(uploadFailure(failures));
    return success(uploads.flatMap((upload) => ('value' in upload ? [upload.value.id] : [])));
  }

  async #bringToBackEnd(unsent: UnsentMessage, attachmentIds: readonly Id[]): Promise<Sent> {
    const { localId, draft } = unsent;
    // What was there before can't be its copy.
    await this.#stored.firstLoad();
    this.#inFlight = localId;
    const { id: afterId = '', createdAt: afterTime = '' } = this.#stored.items[0] ?? {};
    this.#unsent.set(localId, { ...unsent, goneOut: { afterId, afterTime, attachmentIds } });
    this.#keep();
    const { text, repliedTo } = draft;
    const message = { text, repliedToMessageId: repliedTo?.id, attachmentIds };
    const answer = await keepAnswer(() => sendChatMessage(this.#chatId, message), keepMessage);
    this.#inFlight = '';
    if ('value' in answer) {
      this.#sent.set(answer.value.id, localId);
      this.#unsent.delete(localId);
      this.#stored.apply({ type: 'message.sent', message: answer.value });
      return success(undefined);
    }
    const wasRefused = extractGraphQLErrorCode(answer.failure) !== '';
    if (wasRefused) this.#unsent.set(localId, unsent);
    return answer;
  }

  #keep = () => this.#kept.keepUnsent([...this.#unsent.values()]);

  #isStored = (localId: Id) => [...this.#copies.values()].includes(localId);

  #change(unsent: UnsentMessage) {
    this.#unsent.set(unsent.localId, unsent);
    this.#onChange();
  }
}
