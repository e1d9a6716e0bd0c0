import type { Id } from '../../../core/paging';

/** A user or contact who can be mentioned with "@". */
export interface MentionUser {
  readonly id: Id;
  readonly avatar: string;
  readonly name: string;
  readonly phoneNumber: string;
  readonly userType: 'OMBREL' | 'CONTACT';
  readonly followersCount: number;
}

/** In a chat, its members can be mentioned; in a post, the users whom the author follows. */
export type MentionScope =
  | { readonly entityType: 'CHAT'; readonly chatID: Id }
  | { readonly entityType: 'POST' };

/** A mention being typed: "hi @an| there" starts at 3 and searches for "an". */
interface MentionQuery {
  readonly start: number;
  readonly end: number;
  readonly query: string;
}

/** Finds the mention before the cursor; undefined if there is none or nothing follows the "@" yet. */
export function findMentionQuery(text: string, cursor: number): MentionQuery | undefined {
  const word = text.slice(0, cursor).split(/\s/).at(-1)!;
  if (!word.startsWith('@') || word.length < 2) return undefined;
  return { start: cursor - word.length, end: cursor, query: word.slice(1) };
}

/** Replaces the typed mention with the chosen name. Returns the new text and cursor position. */
export function insertMention(text: string, { start, end }: MentionQuery, username: string) {
  const textBefore = `${text.slice(0, start)}@${username} `;
  const textAfter = text.slice(end).replace(/^\S+/, '').replace(/^ /, '');
  return { text: textBefore + textAfter, cursor: textBefore.length };
}

/** Returns the suggested name that Enter inserts; undefined if the typed name is complete or matches no suggestion. */
export function findCompletion(
  typedName: string,
  suggestions: readonly Pick<MentionUser, 'name'>[],
): string | undefined {
  const names = suggestions.map(({ name }) => name);
  const typedStart = typedName.toLowerCase();
  if (!typedStart || names.some((name) => name.toLowerCase() === typedStart)) return undefined;
  return names.find((name) => name.toLowerCase().startsWith(typedStart));
}

/** Splits a text into mentions of these users and the text between them. */
export function splitMentions(text: string, usernames: readonly string[]) {
  return text
    .split(/(@[\w.]+)/)
    .map((part) => ({ text: part, isMention: usernames.includes(part.slice(1)) && part[0] === '@' }));
}
