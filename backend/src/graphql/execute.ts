import type { IncomingHttpHeaders } from 'node:http';
import { execute as executeDocument, GraphQLError } from 'graphql';
import { Refusal } from '../refusal.ts';
import type { Services } from '../services.ts';
import { Context } from './Context.ts';
import { readDocument } from './documents.ts';
import type { Query } from './readQuery.ts';
import { schema } from './schema.ts';

export interface Answer {
  data?: Record<string, unknown> | null;
  errors?: { message: string; path?: readonly (string | number)[]; extensions: { code: string } }[];
}

export async function execute(
  services: Services,
  headers: IncomingHttpHeaders,
  { query, variables, operationName }: Query,
): Promise<Answer> {
  const { data, errors } = await executeDocument({
    schema,
    document: readDocument(query),
    operationName,
    variableValues: variables,
    contextValue: new Context(services, headers),
  });
  return { data, errors: errors?.map(readable) };
}

/** Puts any error into the form that the app reads. */
export function readable(error: unknown) {
  const { message, path, originalError } =
    error instanceof GraphQLError ? error : { message: '', path: undefined, originalError: error as Error };
  // Without a cause of its own the document, its variables or a record doesn't fit the schema.
  if (originalError && !(originalError instanceof Refusal)) console.error(originalError);
  const refusal =
    originalError instanceof Refusal
      ? originalError
      : new Refusal(
          originalError || path ? 'Internal' : 'InvalidArgument',
          originalError?.message ?? message,
        );
  return { message: refusal.message, path, extensions: { code: refusal.code } };
}
