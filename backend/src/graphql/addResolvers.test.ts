/*
 * Checks `addResolvers` on a tiny schema: first what a field answers to signed-in and signed-out
 * viewers, then which mistakes in the resolvers make it throw.
 */
import { buildSchema, graphql } from 'graphql';
import { expect, test } from 'vitest';
import { addResolvers } from './addResolvers.ts';
import type { Resolvers } from './resolvers.ts';

/**
 * No resolver set below covers `unresolved`, which shows what happens to a forgotten field.
 */
const definition = 'type Query { greeting: String, unresolved: String, open: String }';
const createSchema = (...resolvers: Resolvers[]) => addResolvers(buildSchema(definition), resolvers);
const greeting: Resolvers = { queries: { greeting: () => 'yes' } };
const openToAnyone: Resolvers = { queries: { open: () => 'yes' }, openToAnyone: ['open'] };

test.each([
  ['greeting', 'ann', 'yes'],
  ['greeting', '', 'Unauthenticated desc = sign in first'],
  ['open', '', 'yes'],
  ['unresolved', 'ann', 'Internal desc = unresolved has no resolver yet'],
  ['unresolved', '', 'Unauthenticated desc = sign in first'],
])('field "%s" requested by viewer "%s": %s', async (field, viewerId, expected) => {
  // A context with only `viewerId` suffices, since the sign-in check reads nothing else and these
  // resolvers ignore it.
  const { data, errors } = await graphql({
    schema: createSchema(greeting, openToAnyone),
    source: `{ ${field} }`,
    contextValue: { viewerId },
  });
  // Compares the error's message without its prefix, or the field's value if there was no error.
  expect(errors?.[0]?.message.replace('rpc error: code = ', '') ?? data?.[field]).toBe(expected);
});

test.each<[string, Resolvers[], string]>([
  [
    'resolved twice',
    [greeting, { types: { Query: { greeting: () => 'no' } } }],
    'Query.greeting has two resolvers',
  ],
  ['not in the schema', [{ mutations: { missing: () => 'x' } }], 'The schema has no Mutation.missing'],
  [
    'in openToAnyone, but resolved elsewhere',
    [greeting, { openToAnyone: ['greeting'] }],
    'greeting is in openToAnyone, but has no resolver',
  ],
])('throws for a field that is %s', (_, resolvers, expectedError) => {
  // The error must come from building the schema, before any request is made.
  expect(() => createSchema(...resolvers)).toThrow(expectedError);
});
