import { failureOf } from '../../../core/failure';
import { extractGraphQLErrorCode } from '../../../core/graphql/GraphQLFailure';
import type { Id } from '../../../core/paging';
import { failed, success, type Result } from '../../../core/result';
import { SerialTaskQueue } from '../../../core/SerialTaskQueue';
import { UserStore } from '../../../core/session/UserStore';
import { momentOfAsking } from '../../../core/state/OptimisticStore';
import { locate } from '../../../dependency_injection/locator';
import { sendChatMessage, uploadAttachment, type SendChatMessageFailure } from '../data/messagesRepository';
import type { ChatMessage, ChatMessageDraft } from './chatMessage';
import { keepMessage } from './keepMessages';
import { findStoredCopy, makeUnsentMessage, type UnsentMessage } from './unsentMessage';

const uploadFailure = failureOf('UploadAttachmentFailure');
export type SendFailure = SendChatMessageFailure | ReturnType<typeof uploadFailure>;
type Sent = Result<SendFailure, void>;

interface StoredSide {
  /** Answers when it is known what the back end has. */
  readonly ready: () => Promise<unknown>;
  readonly catchUp: () => Promise<unknown>;
  readonly messages: () => readonly ChatMessage[];
  readonly onSent: (message: ChatMessage) => void;
  /** The unsent messages look otherwise now. */
  readonly onChange: () => void;
}

let lastNumber = 0;

/**
 * The messages of one chat that were written here and aren't stored yet, on their way or not sent. They go out one after
 * the other in the order of writing; only texts don't wait for the files of those before them.
 */
export class ChatOutbox {
  readonly #chatId: Id;
  readonly #stored: StoredSide;
  readonly #unsent = new Map<Id, UnsentMessage>();
  /** The stored messages that were sent from here, with the local id that they had. */
  readonly #copies = new Map<Id, Id>();
  readonly #sending = new SerialTaskQueue();
  readonly #uploading = new SerialTaskQueue();

  constructor(chatId: Id, stored: StoredSide) {
    this.#chatId = chatId;
    this.#stored = stored;
  }

  /** Newest first. */
  get messages(): readonly ChatMessage[] {
    return [...this.#unsent.values()].map(({ message }) => message).reverse();
  }

  keyOf(message: ChatMessage): string {
    if (message.id) return this.#copies.get(message.id) ?? message.id;
    return [...this.#unsent.values()].find((unsent) => unsent.message === message)?.localId ?? '';
  }

  send(draft: ChatMessageDraft): Promise<Sent> {
    lastNumber += 1;
    return this.#send(`local-${lastNumber}`, draft);
  }

  async resend(localId: Id): Promise<Sent> {
    const known = this.#unsent.get(localId);
    if (known?.message.status !== 'notSent') return success(undefined);
    if (known.goneOut) {
      this.#change(known, { message: { ...known.message, status: 'created' } });
      await this.#stored.catchUp();
      // It had arrived after all.
      if (!this.#unsent.has(localId)) return success(undefined);
    }
    return this.#send(localId, known.draft);
  }

  /** Gives up a message that wasn't sent. */
  discard(localId: Id) {
    if (this.#unsent.get(localId)?.message.status !== 'notSent') return;
    this.#unsent.delete(localId);
    this.#stored.onChange();
  }

  /**
   * Lets stored messages take the place of those that they are copies of: live or on a page they often come before the
   * answer to the send, and they still do when that answer gets lost.
   */
  settle(stored: readonly ChatMessage[]) {
    const isNotSent = ({ message }: UnsentMessage) => Number(message.status === 'notSent');
    for (const unsent of [...this.#unsent.values()].sort((a, b) => isNotSent(a) - isNotSent(b))) {
      const copy = findStoredCopy(unsent, stored, (id) => this.#copies.has(id));
      if (!copy) continue;
      this.#copies.set(copy.id, unsent.localId);
      this.#unsent.delete(unsent.localId);
    }
  }

  async #send(localId: Id, draft: ChatMessageDraft): Promise<Sent> {
    const unsent = makeUnsentMessage(localId, draft, locate(UserStore).value.user);
    this.#unsent.delete(localId);
    this.#unsent.set(localId, unsent);
    this.#stored.onChange();
    if (draft.attachments.length === 0)
      return this.#sending.runSerially(() => this.#bringToBackEnd(unsent, []));
    return this.#uploading.runSerially(async () => {
      const uploads = await Promise.all(draft.attachments.map(({ file }) => uploadAttachment(file)));
      const failures = uploads.flatMap((upload) => ('failure' in upload ? [upload.failure] : []));
      if (failures.length > 0) {
        this.#change(unsent, { message: { ...unsent.message, status: 'notSent' } });
        return failed(uploadFailure(failures));
      }
      const ids = uploads.flatMap((upload) => ('value' in upload ? [upload.value.id] : []));
      return this.#sending.runSerially(() => this.#bringToBackEnd(unsent, ids));
    });
  }

  async #bringToBackEnd(unsent: UnsentMessage, attachmentIds: readonly Id[]): Promise<Sent> {
    const { localId, draft, message } = unsent;
    await this.#stored.ready();
    const goneOut = { after: this.#stored.messages()[0], attachmentIds };
    this.#unsent.set(localId, { ...unsent, goneOut });
    const askedAt = momentOfAsking();
    const answer = await sendChatMessage(this.#chatId, {
      text: draft.text,
      repliedToMessageId: draft.repliedTo?.id,
      attachmentIds,
    });
    if ('value' in answer) {
      const stored = keepMessage(answer.value, askedAt);
      this.#forgetCopyOf(localId);
      this.#copies.set(stored.id, localId);
      this.#unsent.delete(localId);
      this.#stored.onSent(stored);
      return success(undefined);
    }
    const wasRefused = extractGraphQLErrorCode(answer.failure) !== '';
    if (wasRefused) this.#forgetCopyOf(localId);
    // Only the answer got lost, and the message is there.
    else if (!this.#unsent.has(localId)) return success(undefined);
    this.#change(unsent, {
      message: { ...message, status: 'notSent' },
      goneOut: wasRefused ? undefined : goneOut,
    });
    if (!wasRefused) void this.#stored.catchUp();
    return answer;
  }

  /** What looked like the copy of this send was another's: sent with the same words from elsewhere. */
  #forgetCopyOf(localId: Id) {
    for (const [id, key] of this.#copies) if (key === localId) this.#copies.delete(id);
  }

  #change(unsent: UnsentMessage, changes: Partial<UnsentMessage>) {
    this.#unsent.set(unsent.localId, { ...unsent, ...changes });
    this.#stored.onChange();
  }
}
