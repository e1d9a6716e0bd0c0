import type { Id } from '../../../core/paging';

/** Somebody whom one can name with "@". */
export interface MentionUser {
  readonly id: Id;
  readonly avatar: string;
  readonly name: string;
  readonly phoneNumber: string;
  readonly userType: 'OMBREL' | 'CONTACT';
  readonly followersCount: number;
}

/** In a chat one names those who are in it, in a post those whom one follows. */
export type MentionPlace =
  | { readonly entityType: 'CHAT'; readonly chatID: Id }
  | { readonly entityType: 'POST' };

/** Where a mention is being written: "hi @an| there" begins at 3 and asks for "an". */
interface MentionQuery {
  readonly start: number;
  readonly end: number;
  readonly query: string;
}

/** Finds the mention that the cursor stands in; undefined when there is none, or nothing to search for yet. */
export function findMentionQuery(text: string, cursor: number): MentionQuery | undefined {
  const word = text.slice(0, cursor).split(/\s/).at(-1)!;
  if (!word.startsWith('@') || word.length < 2) return undefined;
  return { start: cursor - word.length, end: cursor, query: word.slice(1) };
}

/** Puts the chosen name in the place of the word that was being typed. Answers the text and where the cursor goes on. */
export function chooseMention(text: string, { start, end }: MentionQuery, username: string) {
  const before = `${text.slice(0, start)}@${username} `;
  const rest = text.slice(end).replace(/^\S+/, '').replace(/^ /, '');
  return { text: before + rest, cursor: before.length };
}

/** Whom Enter completes, of those who were found. Nobody where the whole name stands there, or nobody is called so. */
export function completionOf(typed: string, found: readonly Pick<MentionUser, 'name'>[]): string | undefined {
  const names = found.map(({ name }) => name);
  const start = typed.toLowerCase();
  if (!start || names.some((name) => name.toLowerCase() === start)) return undefined;
  return names.find((name) => name.toLowerCase().startsWith(start));
}

/** Cuts a text into what names one of these people and what doesn't. */
export function splitMentions(text: string, usernames: readonly string[]) {
  return text
    .split(/(@[\w.]+)/)
    .map((piece) => ({ text: piece, isMention: usernames.includes(piece.slice(1)) && piece[0] === '@' }));
}
