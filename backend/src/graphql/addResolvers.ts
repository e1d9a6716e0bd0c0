/*
 * Attaches the features' resolvers to a schema, which it changes in place. Query and mutation
 * fields first get a resolver that refuses, then the features' own resolvers replace it. Mistakes
 * in the features' lists throw here, so they surface before any request is answered.
 */
import { type GraphQLFieldResolver, type GraphQLSchema, isObjectType } from 'graphql';
import { Refusal } from '../refusal.ts';
import type { Resolvers } from './resolvers.ts';
import type { Context } from './Context.ts';

type AnyResolver = (...args: unknown[]) => unknown;
type Resolve = GraphQLFieldResolver<unknown, Context>;

/**
 * Checks before calling the wrapped resolver, so a signed-out viewer gets Unauthenticated even for
 * a field without a resolver.
 */
const requireSignIn =
  (resolve: Resolve): Resolve =>
  (source, args, context, info) => {
    if (!context.viewerId) throw new Refusal('Unauthenticated', 'sign in first');
    return resolve(source, args, context, info);
  };

const refuseUnresolved: Resolve = (_source, _args, _context, { fieldName }) => {
  throw new Refusal('Internal', `${fieldName} has no resolver yet`);
};

/** Adds resolvers to a schema. Throws if a field doesn't exist or has two resolvers. */
export function addResolvers(schema: GraphQLSchema, featureResolvers: Resolvers[]): GraphQLSchema {
  const resolvedPaths = new Set<string>();
  // Looks up a field and claims its path. A second claim of Query.greeting throws, even if one
  // comes from `queries` and the other from `types.Query`.
  const getUnresolvedField = (typeName: string, name: string) => {
    const type = schema.getType(typeName);
    const field = isObjectType(type) ? type.getFields()[name] : undefined;
    const path = `${typeName}.${name}`;
    if (!field) throw new Error(`The schema has no ${path}`);
    if (resolvedPaths.has(path)) throw new Error(`${path} has two resolvers`);
    resolvedPaths.add(path);
    return field;
  };

  // Has to run before the features are added, because it would overwrite their resolvers.
  for (const root of [schema.getQueryType(), schema.getMutationType()])
    for (const field of Object.values(root?.getFields() ?? {}))
      field.resolve = requireSignIn(refuseUnresolved);

  for (const { queries = {}, mutations = {}, types = {}, openToAnyone = [] } of featureResolvers) {
    for (const name of openToAnyone)
      if (!queries[name] && !mutations[name])
        throw new Error(`${name} is in openToAnyone, but has no resolver in the same file`);
    for (const [typeName, resolvers] of Object.entries({ Query: queries, Mutation: mutations }))
      for (const [name, resolver] of Object.entries(resolvers)) {
        // Resolvers of queries and mutations take only the arguments and the context, so GraphQL's
        // source is dropped.
        const resolve: Resolve = (_, args, context) => (resolver as AnyResolver)(args, context);
        getUnresolvedField(typeName, name).resolve = openToAnyone.includes(name)
          ? resolve
          : requireSignIn(resolve);
      }
    // These resolvers receive GraphQL's arguments unchanged, starting with the source, and aren't
    // wrapped in a sign-in check.
    for (const [typeName, resolvers] of Object.entries(types))
      for (const [name, resolver] of Object.entries(resolvers))
        getUnresolvedField(typeName, name).resolve = resolver as AnyResolver;
  }
  return schema;
}
