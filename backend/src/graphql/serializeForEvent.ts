import { type DocumentNode, executeSync, GraphQLObjectType, GraphQLSchema, parse } from 'graphql';
import type { Services } from '../services.ts';
import { Context } from './Context.ts';
import { schema } from './schema.ts';

const schemas = new Map<string, GraphQLSchema>();
const documents = new Map<string, DocumentNode>();

/** Creates a schema with this type as its root. */
function createSchema(typeName: string): GraphQLSchema {
  const type = schema.getType(typeName);
  if (!(type instanceof GraphQLObjectType)) throw new Error(`The schema has no type ${typeName}`);
  return new GraphQLSchema({ query: type, types: schema.toConfig().types, assumeValid: true });
}

/** Returns the cached value of a key, or creates it. Live events use the same few types and selections. */
function getOrCreate<Value>(map: Map<string, Value>, key: string, create: (key: string) => Value): Value {
  const value = map.get(key) ?? create(key);
  map.set(key, value);
  return value;
}

/**
 * Serializes a record for a live event, with the same resolvers as a GraphQL response. They get no viewer, since all
 * subscribers receive the same event.
 */
export function serializeForEvent(services: Services, typeName: string, record: object, selection: string) {
  const { data, errors } = executeSync({
    schema: getOrCreate(schemas, typeName, createSchema),
    document: getOrCreate(documents, selection, (text) => parse(text)),
    rootValue: record,
    contextValue: new Context(services),
  });
  if (errors?.[0]) throw errors[0];
  return data!;
}
