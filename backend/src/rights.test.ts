import {
  getNamedType,
  getNullableType,
  type GraphQLArgument,
  GraphQLList,
  type GraphQLOutputType,
  isEnumType,
  isInputObjectType,
  isLeafType,
  isListType,
  isNonNullType,
  isObjectType,
  isUnionType,
} from 'graphql';
import { beforeAll, expect, test } from 'vitest';
import { getOrCreateDirectChat } from './data/chats.ts';
import { rightsIn } from './data/circles.ts';
import { addComment } from './data/comments.ts';
import { addMessage } from './data/messages.ts';
import { addPost } from './data/posts.ts';
import { addCollection } from './features/collections/collections.ts';
import { viewedCircles } from './features/circles/viewing.ts';
import { schema } from './graphql/schema.ts';
import { addSamplePerson, personId } from './sample/people.ts';
import { ask } from './testing/ask.ts';
import { backendStarter } from './testing/backendStarter.ts';

const start = backendStarter();

const nullable = (type: GraphQLOutputType): GraphQLOutputType => {
  const inner = getNullableType(type);
  return isListType(inner) ? new GraphQLList(nullable(inner.ofType)) : inner;
};

/** Makes all fields nullable. Otherwise a refused or unimplemented field would remove its parent from the response. */
beforeAll(() => {
  for (const type of Object.values(schema.getTypeMap()))
    if (isObjectType(type))
      for (const field of Object.values(type.getFields())) field.type = nullable(field.type);
});

/** The ids and texts to pass as arguments. */
interface Names {
  ids: string[];
  texts: string[];
}
const quoted = (text: string) => JSON.stringify(text);

/**
 * Ann and Ben are in a private circle. Cleo isn't, but she once commented and saved a post there, and Ann sent her
 * an invitation and a post. All ids are the same each time, so that the back end parses the long queries only once.
 */
async function privateTown() {
  const backend = await start();
  const { data } = backend;
  const [ann, ben] = [personId('ann'), personId('ben')];
  const cleo = addSamplePerson(data, 'cleo').id;
  const [circle] = data.circles.values();
  if (!circle) throw new Error('a circle is missing');
  circle.visibility = 'PRIVATE';
  const chat = data.chats.get(circle.chatId)!;
  const direct = getOrCreateDirectChat(data, ann, ben);
  const noRights = { ...rightsIn(circle, ''), circleId: circle.id, emoji: '', color: '' };
  circle.customRoles.push({ ...noRights, roleId: 'role', name: 'secret role' });
  circle.blacklistedWords.add('secret word');

  const content = { type: 'TEXT', text: 'secret post', more: '', color: 'none' } as const;
  const post = addPost(data, {
    id: 'post',
    shortId: 'shortpost1',
    circleId: circle.id,
    authorId: ben,
    content,
  });
  const deleted = { type: 'TEXT', text: 'secret slip', more: '', color: 'none' } as const;
  const gone = addPost(data, { id: 'gone', circleId: circle.id, authorId: ben, content: deleted });
  gone.deletedAt = data.now();
  const about = { postId: post.id, parentId: '' };
  const hers = addComment(data, { ...about, authorId: cleo, text: 'mine' });
  const comment = addComment(data, {
    ...about,
    id: 'comment',
    parentId: hers.id,
    authorId: ben,
    text: 'secret comment',
  });
  addComment(data, { ...about, authorId: ben, text: 'secret regret', deletedAt: data.now() });
  const message = addMessage(data, chat, { id: 'message', authorId: ben, content: 'secret message' });
  addMessage(data, direct, { authorId: ben, content: 'secret talk' });

  post.saves.set(cleo, data.now());
  viewedCircles(data).set(cleo, new Set([circle.id]));
  for (const id of [ann, ben]) data.follows.set(cleo, id, true);
  const withCleo = getOrCreateDirectChat(data, ann, cleo);
  const invitation = { type: 'CIRCLE_INVITE', circleId: circle.id, userId: cleo } as const;
  for (const component of [invitation, { type: 'POST', postId: post.id } as const])
    addMessage(data, withCleo, { authorId: ann, content: '', component });

  post.saves.set(ben, data.now());
  const collected = { ownerId: ben, addedAt: new Map([[post.id, data.now()]]) };
  const shown = addCollection(data, { ...collected, id: 'shown', title: 'mine' });
  const hidden = addCollection(data, {
    ...collected,
    id: 'hidden',
    title: 'secret collection',
    isPublic: false,
  });

  const records = [circle, chat, direct, post, gone, comment, message, shown, hidden];
  const ids = [ann, ben, cleo, post.shortId, ...records.map(({ id }) => id)];
  const names: Names = { ids: ids.map(quoted), texts: ['', 'secret', circle.name].map(quoted) };
  return { backend, circle, cleo, names };
}
type Town = Awaited<ReturnType<typeof privateTown>>;

const ban = ({ circle, cleo, backend }: Town) =>
  void circle.banned.set(cleo, { formerRole: 'MEMBER', bannedAt: backend.data.now() });

const combine = (parts: string[][]): string[] =>
  parts.reduce((done, part) => done.flatMap((begun) => part.map((more) => `${begun} ${more}`)), ['']);

type Argument = Pick<GraphQLArgument, 'name' | 'type'>;

/** Returns the values to try for an argument, as far as they can make a difference to access rights. */
function valuesOf({ name, type }: Argument, names: Names): string[] {
  if (isNonNullType(type)) return valuesOf({ name, type: type.ofType }, names);
  if (isListType(type)) {
    const inner = valuesOf({ name, type: type.ofType }, names);
    return isEnumType(getNamedType(type)) ? [`[${inner.join()}]`] : inner.map((value) => `[${value}]`);
  }
  if (isEnumType(type)) return type.getValues().map((value) => value.name);
  if (type.name === 'CursorInput') return ['{ id: "", limit: 50, dir: forward }'];
  if (isInputObjectType(type))
    return choicesOf(Object.values(type.getFields()), names).map((all) => `{${all}}`);
  const others: Record<string, string[]> = { Boolean: ['true', 'false'], Int: ['50'], Float: ['50'] };
  return others[type.name] ?? (/ids?$/i.test(name) ? names.ids : names.texts);
}

/** Returns all combinations of arguments for a field. */
const choicesOf = (fields: readonly Argument[], names: Names) =>
  combine(
    fields.map((field) =>
      [...valuesOf(field, names), ...(isNonNullType(field.type) ? [] : ['null'])].map(
        (value) => `${field.name}: ${value}`,
      ),
    ),
  );

/** Selects all fields of a type, `depth` records deep. Returns "" for a scalar, undefined if `depth` is exceeded. */
function selectionOf(output: GraphQLOutputType, depth: number): string | undefined {
  const type = getNamedType(output);
  if (isLeafType(type)) return '';
  if (isUnionType(type)) {
    const members = type.getTypes().map((member) => [member.name, selectionOf(member, depth)] as const);
    return `{ __typename ${members.map(([name, selection]) => (selection ? `... on ${name} ${selection}` : '')).join(' ')} }`;
  }
  if (!isObjectType(type)) throw new Error(`this test can't ask for a ${type.name} yet`);
  // Pagination types don't count as records.
  const below = /(Connection|Edge|PageInfo)$/.test(type.name) ? depth : depth - 1;
  if (below < 0) return undefined;
  const fields = Object.values(type.getFields()).map(({ name, type: inner, args }) => {
    const selection = selectionOf(inner, below);
    const [choice] = choicesOf(args, { ids: ['""'], texts: ['""'] });
    // The alias is needed because union members can have fields with the same name and different types.
    return selection === undefined
      ? ''
      : `${type.name}_${name}: ${name}${choice && `(${choice})`} ${selection}`;
  });
  return `{ __typename ${fields.join(' ')} }`;
}

/** Yields documents that cover each query of the schema with all combinations of arguments. */
function* everything(names: Names) {
  for (const { name, type, args } of Object.values(schema.getQueryType()!.getFields())) {
    const selection = selectionOf(type, 4);
    const choices = choicesOf(args, names).map(
      (choice, i) => `q${i}: ${name}${choice && `(${choice})`} ${selection && '{ ...all }'}`,
    );
    const fragment = selection && `fragment all on ${getNamedType(type).name} ${selection}`;
    while (choices.length > 0) yield `{ ${choices.splice(0, 50).join(' ')} } ${fragment}`;
  }
}

const all = ['secret comment', 'secret message', 'secret post', 'secret role', 'secret talk'];

test.each<[who: string, username: string, found: string[], change?: (town: Town) => void]>([
  ['a member with a private collection', 'ben', ['secret collection', ...all]],
  ['a director who handles reports', 'ann', [...all, 'secret regret', 'secret slip', 'secret word'].sort()],
  ['a non-member', 'cleo', []],
  ['a banned person', 'cleo', [], ban],
  ['a signed-out user', '', []],
  [
    'a person banned from a public circle',
    'cleo',
    ['secret comment', 'secret post', 'secret role'],
    (town) => {
      ban(town);
      town.circle.visibility = 'OPENED';
    },
  ],
])('no query returns more to %s than they may see', async (_, username, found, change) => {
  const town = await privateTown();
  change?.(town);
  const token = username && town.backend.controls.signIn(username).accessToken;
  const words = new Set<string>();
  for (const questions of everything(town.names)) {
    const { data, errors } = await ask(town.backend, questions, {}, token);
    if (!data) throw new Error(errors?.[0]?.message);
    for (const [word] of JSON.stringify(data).matchAll(/secret \w+/g)) words.add(word);
  }
  expect([...words].sort()).toEqual(found);
});
