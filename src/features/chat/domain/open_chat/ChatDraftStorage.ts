import { DraftFiles } from '../../../../core/files/DraftFiles';
import { asObject, parseJson, readObject, readText, readTexts, type JsonObject } from '../../../../core/json';
import { logError } from '../../../../core/logging/logger';
import type { Id } from '../../../../core/paging';
import { DraftTexts } from '../../../../core/session/DraftTexts';
import { ObservableStore } from '../../../../core/state/ObservableStore';
import { locate } from '../../../../dependency_injection/locator';
import { attachmentOf } from '../attachMedia';
import {
  emptyDraft,
  isDraftEmpty,
  type ChatMessage,
  type ChatMessageDraft,
  type PickedAttachment,
} from '../chatMessage';
import { parseChatMessage } from '../parseChatMessage';
import type { UnsentMessage } from './unsentMessage';

const unsentKey = (chatId: Id) => `unsent in ${chatId}`;

/** Includes messages in flight, as they may never arrive. */
export const hasUnsentMessages = (chatId: Id) => locate(DraftTexts).get(unsentKey(chatId)) !== '';

type SavedMessage = Pick<UnsentMessage, 'localId' | 'draft' | 'sendAttempt'>;

/**
 * Stores the draft and the unsent messages of one chat across app restarts. Texts are available at once, files a moment
 * later: until then only their names are known.
 */
export class ChatDraftStorage {
  // Located once, so that a message that fails after sign-out isn't stored for the next user.
  readonly #texts = locate(DraftTexts);
  readonly #files = locate(DraftFiles);
  readonly #draftKey: string;
  readonly #unsentKey: string;
  #savedDraftFiles: readonly PickedAttachment[] = [];

  constructor(chatId: Id) {
    this.#draftKey = `draft in ${chatId}`;
    this.#unsentKey = unsentKey(chatId);
  }

  /** Reads the draft without its files. */
  #readDraft = (): ChatMessageDraft => ({
    ...(this.#readMessages(this.#draftKey, parseDraft)[0] ?? emptyDraft),
    attachments: [],
  });

  /** Each change to the returned draft is stored. Its text is available at once, its files a moment later. */
  openDraft(): ObservableStore<ChatMessageDraft> {
    const draft = new ObservableStore(this.#readDraft());
    draft.subscribe(this.#saveDraft);
    void this.#readFiles(this.#draftKey).then((files) => {
      const { attachments, ...rest } = draft.value;
      if (files.length > 0) draft.publish({ ...rest, attachments: [...files, ...attachments] });
    });
    return draft;
  }

  #saveDraft = (draft: ChatMessageDraft) => {
    this.#saveMessages(this.#draftKey, isDraftEmpty(draft) ? [] : [draftToJson(draft)]);
    if (draft.attachments === this.#savedDraftFiles) return;
    this.#savedDraftFiles = draft.attachments;
    this.#saveFiles(this.#draftKey, draft);
  };

  /** Oldest first. */
  readUnsentMessages = (): readonly SavedMessage[] => this.#readMessages(this.#unsentKey, parseUnsent);

  saveUnsentMessages = (messages: readonly UnsentMessage[]) =>
    this.#saveMessages(this.#unsentKey, messages.map(unsentToJson));

  readUnsentFiles = (localId: Id) => this.#readFiles(`${this.#unsentKey} ${localId}`);

  /** To be called once per message, and with an empty draft when it is sent or discarded. */
  saveUnsentFiles = (localId: Id, draft: ChatMessageDraft) =>
    this.#saveFiles(`${this.#unsentKey} ${localId}`, draft);

  #saveMessages(storageKey: string, messages: readonly object[]) {
    this.#texts.save(storageKey, messages.length > 0 ? JSON.stringify(messages) : '');
  }

  #readMessages<Message>(storageKey: string, parse: (json: JsonObject) => Message): Message[] {
    try {
      const messages = parseJson(this.#texts.get(storageKey) || '[]');
      return Array.isArray(messages) ? messages.map((message) => parse(asObject(message))) : [];
    } catch (error) {
      logError(error, 'reading unsent messages');
      return [];
    }
  }

  #saveFiles(storageKey: string, { attachments }: ChatMessageDraft) {
    this.#files.save(
      storageKey,
      attachments.map(({ file, url }) => ({ ...file, uri: url })),
    );
  }

  #readFiles = async (storageKey: string) => (await this.#files.get(storageKey)).map(attachmentOf);
}

const draftToJson = ({ text, attachments, repliedTo, postId }: ChatMessageDraft) => ({
  text,
  postId,
  files: attachments.map(({ filename }) => filename),
  repliedTo: repliedTo && quoteToJson(repliedTo),
});

/** The parts of a message that are quoted above a reply. */
const quoteToJson = ({ id, author, content, createdAt, attachments }: ChatMessage) => ({
  id,
  author,
  content,
  createdAt,
  attachments,
});

const parseDraft = (json: JsonObject): ChatMessageDraft => ({
  text: readText(json, 'text'),
  postId: readText(json, 'postId') || undefined,
  attachments: readTexts(json, 'files').map((name) =>
    attachmentOf({ name, type: '', size: 0, source: '', uri: '' }),
  ),
  repliedTo: json.repliedTo ? parseChatMessage(readObject(json, 'repliedTo')).message : undefined,
});

/** Don't rename the stored keys: without `goneOut`, the next version of the app would send the message again. */
const unsentToJson = ({ localId, draft, sendAttempt }: UnsentMessage) => ({
  ...draftToJson(draft),
  localId,
  goneOut: sendAttempt,
});

function parseUnsent(json: JsonObject): SavedMessage {
  const sendAttempt = readObject(json, 'goneOut');
  return {
    localId: readText(json, 'localId'),
    draft: parseDraft(json),
    sendAttempt: json.goneOut
      ? {
          afterId: readText(sendAttempt, 'afterId'),
          afterTime: readText(sendAttempt, 'afterTime'),
          attachmentIds: readTexts(sendAttempt, 'attachmentIds'),
          otherIds: readTexts(sendAttempt, 'otherIds'),
        }
      : undefined,
  };
}
