import { asObject, parseJson, readObject, readText, readTexts, type JsonObject } from '../../../../core/json';
import { logError } from '../../../../core/logging/logger';
import type { Id } from '../../../../core/paging';
import { KeptTexts } from '../../../../core/session/KeptTexts';
import { locate } from '../../../../dependency_injection/locator';
import { emptyDraft, type ChatMessage, type ChatMessageDraft } from '../chatMessage';
import { parseChatMessage } from '../parseChatMessage';
import type { UnsentMessage } from './unsentMessage';

type KeptMessage = Pick<UnsentMessage, 'draft' | 'goneOut'>;

/** What is being written in one chat, and what wasn't sent, as it outlives the app. Files can't be kept. */
export class KeptDrafts {
  // Of whoever writes: what fails only after they signed out is nothing for the next person.
  readonly #texts = locate(KeptTexts);
  readonly #draft: string;
  readonly #unsent: string;

  constructor(chatId: Id) {
    this.#draft = `draft in ${chatId}`;
    this.#unsent = `unsent in ${chatId}`;
  }

  readDraft = (): ChatMessageDraft => this.#read(this.#draft, parseDraft)[0] ?? emptyDraft;

  keepDraft = (draft: ChatMessageDraft) => this.#keep(this.#draft, draft.text ? [draftToJson(draft)] : []);

  /** Oldest first. */
  readUnsent = (): readonly KeptMessage[] => this.#read(this.#unsent, parseUnsent);

  keepUnsent(messages: readonly UnsentMessage[]) {
    const written = messages.filter(({ draft }) => draft.text.trim() !== '');
    this.#keep(this.#unsent, written.map(unsentToJson));
  }

  #keep(place: string, messages: readonly object[]) {
    this.#texts.keep(place, messages.length > 0 ? JSON.stringify(messages) : '');
  }

  #read<Message>(place: string, parse: (json: JsonObject) => Message): Message[] {
    try {
      const messages = parseJson(this.#texts.at(place) || '[]');
      return Array.isArray(messages) ? messages.map((message) => parse(asObject(message))) : [];
    } catch (error) {
      logError(error, 'reading unsent messages');
      return [];
    }
  }
}

const draftToJson = ({ text, repliedTo }: ChatMessageDraft) => ({
  text,
  repliedTo: repliedTo && quoteToJson(repliedTo),
});

/** As much of a message as is shown above an answer to it. */
const quoteToJson = ({ id, author, content, createdAt, attachments }: ChatMessage) => ({
  id,
  author,
  content,
  createdAt,
  attachments,
});

const parseDraft = (json: JsonObject): ChatMessageDraft => ({
  text: readText(json, 'text'),
  attachments: [],
  repliedTo: json.repliedTo ? parseChatMessage(readObject(json, 'repliedTo')).message : undefined,
});

const unsentToJson = ({ draft, goneOut }: UnsentMessage) => ({ ...draftToJson(draft), goneOut });

function parseUnsent(json: JsonObject): KeptMessage {
  const goneOut = readObject(json, 'goneOut');
  return {
    draft: parseDraft(json),
    goneOut: json.goneOut
      ? {
          afterId: readText(goneOut, 'afterId'),
          afterTime: readText(goneOut, 'afterTime'),
          attachmentIds: readTexts(goneOut, 'attachmentIds'),
        }
      : undefined,
  };
}
