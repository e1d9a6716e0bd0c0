import type { IncomingHttpHeaders } from 'node:http';
import { execute as executeDocument, GraphQLError } from 'graphql';
import { Refusal } from '../refusal.ts';
import type { Services } from '../services.ts';
import { Context } from './Context.ts';
import { parseDocument } from './documents.ts';
import type { QueryRequest } from './parseQueryRequest.ts';
import { schema } from './schema.ts';

export interface GraphQLResponse {
  data?: Record<string, unknown> | null;
  errors?: { message: string; path?: readonly (string | number)[]; extensions: { code: string } }[];
}

export async function execute(
  services: Services,
  headers: IncomingHttpHeaders,
  { query, variables, operationName, extensions }: QueryRequest,
): Promise<GraphQLResponse> {
  const { data, errors } = await executeDocument({
    schema,
    document: parseDocument(query),
    operationName,
    variableValues: variables,
    contextValue: new Context(services, headers, extensions?.requestId),
  });
  return { data, errors: errors?.map(toClientError) };
}

/** Converts any error to the format that the app parses. */
export function toClientError(error: unknown) {
  const path = error instanceof GraphQLError ? error.path : undefined;
  const refusal = toRefusal(error);
  return { message: refusal.message, path, extensions: { code: refusal.code } };
}

function toRefusal(error: unknown): Refusal {
  // An error without a path occurred before execution: the document or its variables are invalid.
  if (error instanceof GraphQLError && !error.path) return new Refusal('InvalidArgument', error.message);
  const cause = error instanceof GraphQLError ? error.originalError : error;
  if (cause instanceof Refusal) return cause;
  // An error without a cause comes from GraphQL: a record doesn't match the schema, and the message says so.
  if (cause) console.error(cause);
  return new Refusal('Internal', (error as Error).message);
}
