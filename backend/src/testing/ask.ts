import type { Answer } from '../graphql/execute.ts';
import type { Backend } from '../server.ts';

/** Sends an operation over HTTP, as the app does. A form brings uploads. */
export async function ask(
  backend: Backend,
  query: string | FormData,
  variables: Record<string, unknown> = {},
  token = '',
): Promise<Answer> {
  const isForm = typeof query !== 'string';
  const response = await fetch(`${backend.url}/query`, {
    method: 'POST',
    headers: {
      ...(token && { authorization: `Bearer ${token}` }),
      ...(!isForm && { 'content-type': 'application/json' }),
    },
    body: isForm ? query : JSON.stringify({ query, variables }),
  });
  if (response.status !== 200) throw new Error(`status ${response.status}`);
  return (await response.json()) as Answer;
}

export const codeOf = ({ errors }: Answer) => /code = (\w+) /.exec(errors?.[0]?.message ?? '')?.[1];

/** "done", or the code with which something was refused. */
export const outcome = (asked: Promise<unknown>): Promise<string> =>
  asked.then(
    () => 'done',
    (error: Error) => /code = (\w+) /.exec(error.message)?.[1] ?? error.message,
  );
