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
import { viewedCircles } from './features/circles/viewingCircles.ts';
import { schema } from './graphql/schema.ts';
import { addSamplePerson, personId } from './sample/people.ts';
import { sendRequest } from './testing/sendRequest.ts';
import { backendStarter } from './testing/backendStarter.ts';

const start = backendStarter();

const makeNullable = (type: GraphQLOutputType): GraphQLOutputType => {
  const inner = getNullableType(type);
  return isListType(inner) ? new GraphQLList(makeNullable(inner.ofType)) : inner;
};

/** Makes all fields nullable. Otherwise a refused or unimplemented field would remove its parent from the response. */
beforeAll(() => {
  for (const type of Object.values(schema.getTypeMap()))
    if (isObjectType(type))
      for (const field of Object.values(type.getFields())) field.type = makeNullable(field.type);
});

/** The ids and texts to pass as arguments. */
interface ArgumentValues {
  ids: string[];
  texts: string[];
}
const quote = (text: string) => JSON.stringify(text);

/**
 * Ann and Ben are in a private circle. Cleo isn't, but she once commented and saved a post there, and Ann sent her
 * an invitation and a post. All ids are the same each time, so that the back end parses the long queries only once.
 */
async function startWithPrivateCircle() {
  const backend = await start();
  const { data } = backend;
  const [ann, ben] = [personId('ann'), personId('ben')];
  const cleo = addSamplePerson(data, 'cleo').id;
  const [circle] = data.circles.values();
  if (!circle) throw new Error('a circle is missing');
  circle.visibility = 'PRIVATE';
  const chat = data.chats.get(circle.chatId)!;
  const directChat = getOrCreateDirectChat(data, ann, ben);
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
  const deletedContent = { type: 'TEXT', text: 'secret slip', more: '', color: 'none' } as const;
  const deletedPost = addPost(data, {
    id: 'gone',
    circleId: circle.id,
    authorId: ben,
    content: deletedContent,
  });
  deletedPost.deletedAt = data.now();
  const commentFields = { postId: post.id, parentId: '' };
  const cleosComment = addComment(data, { ...commentFields, authorId: cleo, text: 'mine' });
  const comment = addComment(data, {
    ...commentFields,
    id: 'comment',
    parentId: cleosComment.id,
    authorId: ben,
    text: 'secret comment',
  });
  addComment(data, { ...commentFields, authorId: ben, text: 'secret regret', deletedAt: data.now() });
  const message = addMessage(data, chat, { id: 'message', authorId: ben, content: 'secret message' });
  addMessage(data, directChat, { authorId: ben, content: 'secret talk' });

  post.saves.set(cleo, data.now());
  viewedCircles(data).set(cleo, new Set([circle.id]));
  for (const id of [ann, ben]) data.follows.set(cleo, id, true);
  const chatWithCleo = getOrCreateDirectChat(data, ann, cleo);
  const invitation = { type: 'CIRCLE_INVITE', circleId: circle.id, userId: cleo } as const;
  for (const component of [invitation, { type: 'POST', postId: post.id } as const])
    addMessage(data, chatWithCleo, { authorId: ann, content: '', component });

  post.saves.set(ben, data.now());
  const collectionFields = { ownerId: ben, addedAt: new Map([[post.id, data.now()]]) };
  const publicCollection = addCollection(data, { ...collectionFields, id: 'shown', title: 'mine' });
  const privateCollection = addCollection(data, {
    ...collectionFields,
    id: 'hidden',
    title: 'secret collection',
    isPublic: false,
  });

  const records = [
    circle,
    chat,
    directChat,
    post,
    deletedPost,
    comment,
    message,
    publicCollection,
    privateCollection,
  ];
  const ids = [ann, ben, cleo, post.shortId, ...records.map(({ id }) => id)];
  const argumentValues: ArgumentValues = {
    ids: ids.map(quote),
    texts: ['', 'secret', circle.name].map(quote),
  };
  return { backend, circle, cleo, argumentValues };
}
type Setup = Awaited<ReturnType<typeof startWithPrivateCircle>>;

const ban = ({ circle, cleo, backend }: Setup) =>
  void circle.banned.set(cleo, { formerRole: 'MEMBER', bannedAt: backend.data.now() });

const combineAll = (parts: string[][]): string[] =>
  parts.reduce(
    (combinations, options) =>
      combinations.flatMap((combination) => options.map((option) => `${combination} ${option}`)),
    [''],
  );

type Argument = Pick<GraphQLArgument, 'name' | 'type'>;

/** Returns the values to try for an argument, as far as they can make a difference to access rights. */
function valuesOf({ name, type }: Argument, argumentValues: ArgumentValues): string[] {
  if (isNonNullType(type)) return valuesOf({ name, type: type.ofType }, argumentValues);
  if (isListType(type)) {
    const inner = valuesOf({ name, type: type.ofType }, argumentValues);
    return isEnumType(getNamedType(type)) ? [`[${inner.join()}]`] : inner.map((value) => `[${value}]`);
  }
  if (isEnumType(type)) return type.getValues().map((value) => value.name);
  if (type.name === 'CursorInput') return ['{ id: "", limit: 50, dir: forward }'];
  if (isInputObjectType(type))
    return choicesOf(Object.values(type.getFields()), argumentValues).map((all) => `{${all}}`);
  const others: Record<string, string[]> = { Boolean: ['true', 'false'], Int: ['50'], Float: ['50'] };
  return others[type.name] ?? (/ids?$/i.test(name) ? argumentValues.ids : argumentValues.texts);
}

/** Returns all combinations of arguments for a field. */
const choicesOf = (fields: readonly Argument[], argumentValues: ArgumentValues) =>
  combineAll(
    fields.map((field) =>
      [...valuesOf(field, argumentValues), ...(isNonNullType(field.type) ? [] : ['null'])].map(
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
function* createQueries(argumentValues: ArgumentValues) {
  for (const { name, type, args } of Object.values(schema.getQueryType()!.getFields())) {
    const selection = selectionOf(type, 4);
    const choices = choicesOf(args, argumentValues).map(
      (choice, i) => `q${i}: ${name}${choice && `(${choice})`} ${selection && '{ ...all }'}`,
    );
    const fragment = selection && `fragment all on ${getNamedType(type).name} ${selection}`;
    while (choices.length > 0) yield `{ ${choices.splice(0, 50).join(' ')} } ${fragment}`;
  }
}

const memberSecrets = ['secret comment', 'secret message', 'secret post', 'secret role', 'secret talk'];

test.each<[who: string, username: string, found: string[], change?: (setup: Setup) => void]>([
  ['a member with a private collection', 'ben', ['secret collection', ...memberSecrets]],
  [
    'a director who handles reports',
    'ann',
    [...memberSecrets, 'secret regret', 'secret slip', 'secret word'].sort(),
  ],
  ['a non-member', 'cleo', []],
  ['a banned person', 'cleo', [], ban],
  ['a signed-out user', '', []],
  [
    'a person banned from a public circle',
    'cleo',
    ['secret comment', 'secret post', 'secret role'],
    (setup) => {
      ban(setup);
      setup.circle.visibility = 'OPENED';
    },
  ],
])('no query returns more to %s than they may see', async (_, username, expected, change) => {
  const setup = await startWithPrivateCircle();
  change?.(setup);
  const token = username && setup.backend.controls.signIn(username).accessToken;
  const foundSecrets = new Set<string>();
  for (const query of createQueries(setup.argumentValues)) {
    const { data, errors } = await sendRequest(setup.backend, query, {}, token);
    if (!data) throw new Error(errors?.[0]?.message);
    for (const [secret] of JSON.stringify(data).matchAll(/secret \w+/g)) foundSecrets.add(secret);
  }
  expect([...foundSecrets].sort()).toEqual(expected);
});
