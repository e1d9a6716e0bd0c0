import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { buildSchema, type GraphQLFieldResolver, type GraphQLObjectType, isObjectType } from 'graphql';
import { features } from '../features/features.ts';
import { Refusal } from '../refusal.ts';
import type { Context } from './Context.ts';
import type { Feature } from './feature.ts';

type AnyResolver = (...given: unknown[]) => unknown;

/** Fields that the schema calls "open to anyone". All others need a signed-in person. */
const openToAnyone = new Set([
  'refreshTokens',
  'getSignInCaptchaParams',
  'checkUsername',
  'signInWithFirebase',
  'signInWithDiscord',
  'signInWithUsername',
  'checkVerificationCode',
  'signUpWithFirebase',
  'getTags',
  'getCirclesForTags',
  'listLanguages',
  'createFile',
]);

/** Built once: it holds no state, that is in the context of each request. */
export const schema = buildSchema(readFileSync(join(import.meta.dirname, '../../schema.graphql'), 'utf8'));

const allOf = (kind: 'queries' | 'mutations') =>
  Object.assign({}, ...features.map((feature: Feature) => feature[kind])) as Record<string, AnyResolver>;

function answerRootFields(type: GraphQLObjectType, resolvers: Record<string, AnyResolver>) {
  for (const field of Object.values(type.getFields())) {
    const resolver = resolvers[field.name];
    const resolve: GraphQLFieldResolver<unknown, Context> = (_, args, context) => {
      if (!context.viewerId && !openToAnyone.has(field.name))
        throw new Refusal('Unauthenticated', 'sign in first');
      if (!resolver) throw new Refusal('Internal', `${field.name} has no answer in this back end yet`);
      return resolver(args, context);
    };
    field.resolve = resolve;
  }
  for (const name of Object.keys(resolvers))
    if (!type.getFields()[name]) throw new Error(`The schema has no ${type.name}.${name}`);
}

answerRootFields(schema.getQueryType()!, allOf('queries'));
answerRootFields(schema.getMutationType()!, allOf('mutations'));
for (const feature of features as Feature[])
  for (const [typeName, resolvers] of Object.entries(feature.types ?? {})) {
    const type = schema.getType(typeName);
    for (const [name, resolver] of Object.entries(resolvers)) {
      const field = isObjectType(type) ? type.getFields()[name] : undefined;
      if (!field) throw new Error(`The schema has no ${typeName}.${name}`);
      field.resolve = resolver as AnyResolver;
    }
  }
