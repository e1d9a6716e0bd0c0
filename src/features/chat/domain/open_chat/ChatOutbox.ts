import { failureOf, type OperationFailure } from '../../../../core/failure';
import { isAnswerLost } from '../../../../core/graphql/GraphQLFailure';
import type { Id } from '../../../../core/paging';
import { failed, success, type Result } from '../../../../core/result';
import { SerialTaskQueue } from '../../../../core/SerialTaskQueue';
import { UserStore } from '../../../../core/session/UserStore';
import { putAnswer } from '../../../../core/state/putAnswer';
import { locate } from '../../../../dependency_injection/locator';
import { sendChatMessage, uploadAttachment } from '../../data/messagesRepository';
import { emptyDraft, type ChatMessage, type ChatMessageDraft } from '../chatMessage';
import { keepForMessages, putLiveMessage, putMessage } from '../putMessages';
import type { KeptDrafts } from './KeptDrafts';
import type { StoredMessages } from './StoredMessages';
import {
  findStoredCopy,
  makeUnsentMessage,
  notCopiedTo,
  withStatus,
  type UnsentMessage,
} from './unsentMessage';

const uploadFailure = failureOf('UploadAttachmentFailure');
type Sent = Result<OperationFailure, void>;

let lastNumber = 0;
/** Told apart also from those that were kept before a new start. */
const newLocalId = (): Id => `local-${Date.now()}-${(lastNumber += 1)}`;

/**
 * The messages of one chat that were written here and aren't stored yet, on their way or not sent. They go out one after
 * the other in the order of writing; only texts don't wait for the files of those before them.
 *
 * Stored messages take the place of those that they are copies of: live or on a page they often come before the answer to
 * the send, and they still do when that answer gets lost. `matchCopies` finds them whenever something has arrived.
 */
export class ChatOutbox {
  readonly #chatId: Id;
  readonly #stored: StoredMessages;
  readonly #kept: KeptDrafts;
  readonly #onChange: () => void;
  readonly #unsent = new Map<Id, UnsentMessage>();
  /** The stored messages that were sent from here, with the local id that they had. */
  readonly #sent = new Map<Id, Id>();
  /** Those that look as if they were, as long as that isn't sure. */
  #likely = new Map<Id, Id>();
  #inFlight = '';
  readonly #sending = new SerialTaskQueue();
  readonly #uploading = new SerialTaskQueue();
  readonly #filesRead: Promise<unknown>;
  /** Grows with each message that the user sends, also anew. */
  sends = 0;

  constructor(chatId: Id, stored: StoredMessages, kept: KeptDrafts, onChange: () => void) {
    this.#chatId = chatId;
    this.#stored = stored;
    this.#kept = kept;
    this.#onChange = onChange;
    const { user } = locate(UserStore).value;
    for (const { localId, draft, goneOut } of kept.readUnsent())
      this.#unsent.set(
        localId,
        withStatus({ ...makeUnsentMessage(localId, draft, user), goneOut }, 'notSent'),
      );
    // The copies of those that may have arrived can lie far back by now.
    stored.neededSince = () =>
      [...this.#unsent.values()].flatMap(({ goneOut }) => goneOut?.afterTime ?? []).sort()[0];
    this.#filesRead = Promise.all([...this.#unsent.values()].map((unsent) => this.#readFiles(unsent)));
    keepForMessages(() => this.messages);
    // The posts that were to be shared aren't kept with them.
    for (const message of this.messages) putLiveMessage({ message, posts: [], circles: [] });
    this.matchCopies();
  }

  /** Newest first, without those whose stored copy is there. */
  get messages(): readonly ChatMessage[] {
    return [...this.#unsent.values()]
      .flatMap(({ localId, message }) => (this.#isStored(localId) ? [] : [message]))
      .reverse();
  }

  /** Stays when a message on its way becomes a stored one. */
  keyOf(message: ChatMessage): string {
    const { id } = message;
    if (id) return this.#sent.get(id) ?? this.#likely.get(id) ?? id;
    return [...this.#unsent.values()].find((unsent) => unsent.message === message)!.localId;
  }

  send(draft: ChatMessageDraft): Promise<Sent> {
    const localId = newLocalId();
    if (draft.attachments.length > 0) this.#kept.keepUnsentFiles(localId, draft);
    return this.#send(localId, draft);
  }

  /**
   * Sends a post to a chat that isn't open. Whoever shares it sees there what became of it and can try again, so nothing
   * that was refused stays here. What may have arrived does, and is looked up when it is shared again.
   */
  async share(draft: ChatMessageDraft): Promise<Sent> {
    const tried = [...this.#unsent.values()].find(
      ({ draft: { text, postId }, message }) =>
        message.status === 'notSent' && text === draft.text && postId === draft.postId,
    );
    const localId = tried?.localId ?? newLocalId();
    const answer = await (tried ? this.resend(localId) : this.#send(localId, draft));
    if ('failure' in answer && !this.#unsent.get(localId)?.goneOut) this.discard(localId);
    return answer;
  }

  async resend(localId: Id): Promise<Sent> {
    await this.#filesRead;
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
    this.#drop(localId);
    this.#onChange();
  }

  /**
   * To be called when stored messages have come in. Which copy is whose is open as long as an answer or other copies are
   * to come: the same words may have been sent twice.
   */
  matchCopies() {
    const unsent = [...this.#unsent.values()];
    const inFlight = unsent.filter(({ localId }) => localId === this.#inFlight);
    const found = new Map<Id, ChatMessage>();
    this.#likely = new Map();
    for (const one of new Set([...inFlight, ...unsent])) {
      const copy = findStoredCopy(
        one,
        this.#stored.items,
        (id) => this.#sent.has(id) || this.#likely.has(id),
      );
      if (!copy) continue;
      this.#likely.set(copy.id, one.localId);
      found.set(one.localId, copy);
    }
    if (inFlight.length > 0 || !this.#stored.isCurrent) return;
    for (const [localId, copy] of found) this.#settle(localId, copy);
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
    // The words alone aren't what was meant.
    if (attachments.some(({ file }) => file.source === '')) return failed(uploadFailure('the file is gone'));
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
    if (!this.#stored.isCurrent) await this.#stored.firstLoad();
    this.#inFlight = localId;
    const { id: afterId = '', createdAt: afterTime = '' } = this.#stored.items[0] ?? {};
    this.#keep({ ...unsent, goneOut: { afterId, afterTime, attachmentIds, otherIds: [] } });
    const { text, repliedTo, postId } = draft;
    const message = { text, repliedToMessageId: repliedTo?.id, attachmentIds, postId };
    const answer = await putAnswer(() => sendChatMessage(this.#chatId, message), putMessage);
    this.#inFlight = '';
    if ('value' in answer) {
      this.#settle(localId, answer.value);
      this.#stored.apply({ type: 'message.sent', message: answer.value });
      return success(undefined);
    }
    if (!isAnswerLost(answer.failure)) this.#keep(unsent);
    // Others may have waited for this answer.
    this.matchCopies();
    return answer;
  }

  /** After a new start. Without its files a message can't be sent any more. */
  async #readFiles({ localId, draft: { attachments } }: UnsentMessage) {
    if (attachments.length === 0) return;
    const files = await this.#kept.readUnsentFiles(localId);
    const known = this.#unsent.get(localId);
    if (!known || files.length === 0) return;
    this.#change({
      ...known,
      draft: { ...known.draft, attachments: files },
      message: { ...known.message, attachments: files },
    });
  }

  /** This stored message is the one that was sent, and not the copy of any other. */
  #settle(localId: Id, copy: ChatMessage) {
    this.#sent.set(copy.id, localId);
    for (const other of this.#unsent.values()) this.#unsent.set(other.localId, notCopiedTo(other, copy));
    this.#drop(localId);
  }

  #drop(localId: Id) {
    if (this.#unsent.get(localId)?.draft.attachments.length) this.#kept.keepUnsentFiles(localId, emptyDraft);
    this.#unsent.delete(localId);
    this.#kept.keepUnsent([...this.#unsent.values()]);
  }

  #isStored = (localId: Id) => [...this.#sent.values(), ...this.#likely.values()].includes(localId);

  #keep(unsent: UnsentMessage) {
    this.#unsent.set(unsent.localId, unsent);
    this.#kept.keepUnsent([...this.#unsent.values()]);
  }

  #change(unsent: UnsentMessage) {
    this.#keep(unsent);
    this.#onChange();
  }
}
