import { locate } from '../../dependency_injection/locator';
import type { JsonObject } from '../json';
import { GraphQLClientService, type Operation } from './GraphQLClientService';
import type { Variables } from './prepareVariables';

/** Reads. Waits out a missing connection, so the answer is a refusal or the value. */
export const runGraphQLQuery = <Value>(
  document: string,
  parser: (data: JsonObject) => Value,
  variables?: Variables,
) => locate(GraphQLClientService).run({ kind: 'query', document, parser, variables });

/** What only reads is asked with `runGraphQLQuery`, also where the back end takes it as a mutation. */
export type Mutation = `mutation${string}`;

/** Changes something, at most once. */
export const runGraphQLRequest = <Value>(
  document: Mutation,
  parser: (data: JsonObject) => Value,
  variables?: Variables,
  options?: Pick<Operation<Value>, 'requestId' | 'expectedRefusal' | 'onProgress'>,
) => locate(GraphQLClientService).run({ kind: 'mutation', document, parser, variables, ...options });
