import { executeSync, GraphQLObjectType, GraphQLSchema, parse } from 'graphql';
import type { Services } from '../services.ts';
import { Context } from './Context.ts';
import { schema } from './schema.ts';

const schemas = new Map<string, GraphQLSchema>();

function schemaOf(typeName: string): GraphQLSchema {
  const type = schema.getType(typeName);
  if (!(type instanceof GraphQLObjectType)) throw new Error(`The schema has no type ${typeName}`);
  const { types } = schema.toConfig();
  const made = schemas.get(typeName) ?? new GraphQLSchema({ query: type, types, assumeValid: true });
  schemas.set(typeName, made);
  return made;
}

/**
 * Writes a record out for a live event, by the resolvers that answer requests too. It is as nobody in particular sees
 * it, since everybody gets the same text.
 */
export function describe(services: Services, typeName: string, record: object, selection: string) {
  const { data, errors } = executeSync({
    schema: schemaOf(typeName),
    document: parse(selection),
    rootValue: record,
    contextValue: new Context(services),
  });
  if (errors?.[0]) throw errors[0];
  return data!;
}
