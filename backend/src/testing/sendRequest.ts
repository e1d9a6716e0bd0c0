import type { GraphQLResponse } from '../graphql/execute.ts';
import type { Backend } from '../server.ts';

/** Sends an operation over HTTP, as the app does. Uploads are sent as a form. */
export async function sendRequest(
  backend: Backend,
  query: string | FormData,
  variables: Record<string, unknown> = {},
  token = '',
  requestId?: string,
): Promise<GraphQLResponse> {
  const isForm = typeof query !== 'string';
  const response = await fetch(`${backend.url}/query`, {
    method: 'POST',
    headers: {
      ...(token && { authorization: `Bearer ${token}` }),
      ...(!isForm && { 'content-type': 'application/json' }),
    },
    body: isForm ? query : JSON.stringify({ query, variables, extensions: { requestId } }),
  });
  if (response.status !== 200) throw new Error(`status ${response.status}`);
  return (await response.json()) as GraphQLResponse;
}

/**
 * Converts an input to text for use in the query itself. Needed for input types whose names start with "Local": the
 * back end refuses variables of these types (see `refuseLocalTypes`).
 */
export const toGraphQLLiteral = (input: object) => JSON.stringify(input).replace(/"(\w+)":/g, '$1:');

const codeIn = (message = '') => /code = (\w+) /.exec(message)?.[1];

export const errorCodeOf = ({ errors }: GraphQLResponse) => codeIn(errors?.[0]?.message);

/** Resolves to "done", or to the code of the refusal. */
export const outcomeOf = (request: Promise<unknown>): Promise<string> =>
  request.then(
    () => 'done',
    (error: Error) => codeIn(error.message) ?? error.message,
  );
