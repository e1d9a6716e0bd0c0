import { locate } from '../../dependency_injection/locator';
import type { JsonObject } from '../json';
import { GraphQLClientService, type Operation } from './GraphQLClientService';
import type { Variables } from './prepareVariables';

/** Runs a query. Retries while there is no connection, so it never fails because of that. */
export const runGraphQLQuery = <Value>(
  document: string,
  parser: (data: JsonObject) => Value,
  variables?: Variables,
) => locate(GraphQLClientService).run({ kind: 'query', document, parser, variables });

/** For changes only. To read data, use `runGraphQLQuery`, even if the schema declares the operation as a mutation. */
export type Mutation = `mutation${string}`;

/** Runs a mutation, at most once. */
export const runGraphQLRequest = <Value>(
  document: Mutation,
  parser: (data: JsonObject) => Value,
  variables?: Variables,
  options?: Pick<Operation<Value>, 'requestId' | 'expectedRefusal' | 'onProgress'>,
) => locate(GraphQLClientService).run({ kind: 'mutation', document, parser, variables, ...options });
