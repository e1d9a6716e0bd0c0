/*
 * Turns one request into a status and a JSON body: it reads the query, looks for a planned
 * response, executes the query and writes the answer. Whatever is thrown on the way, by a
 * resolver's caller or by the plan, ends up as an error in the body.
 */
import type { IncomingHttpHeaders } from 'node:http';
import { Refusal } from '../refusal.ts';
import type { Services } from '../services.ts';
import { namesIn, readDocument } from './documents.ts';
import { type Answer, execute, toClientError } from './execute.ts';
import { readQuery } from './readQuery.ts';
import type { Requests } from './Requests.ts';

/** Answers one request, with a test's planned response if there is one. Returns undefined for a lost response. */
export async function answerQuery(
  services: Services,
  requests: Requests,
  headers: IncomingHttpHeaders,
  body: Buffer<ArrayBuffer>,
): Promise<{ status: number; body: string } | undefined> {
  try {
    const query = await readQuery(headers, body);
    const names = namesIn(readDocument(query.query), query.operationName);
    const planned = await requests.take({
      names,
      variables: query.variables ?? {},
      headers,
      requestId: query.extensions?.requestId,
      at: Date.now(),
    });
    // A planned status takes precedence over a planned refusal. Both end the request before
    // execution, so no data changes.
    if (planned.status) return { status: planned.status, body: 'refused' };
    if (planned.refuse) throw new Refusal(planned.refuse, 'refused for a test');
    const answer = await execute(services, headers, query);
    // Comes after the execution, so a mutation has taken effect although the client gets no
    // response.
    if (planned.loseResponse) return undefined;
    if (answer.data) await planned.change?.(answer.data);
    return written(answer);
  } catch (error) {
    return written({ errors: [toClientError(error)] });
  }
}

/** Errors have status 200 too, since the body describes them. */
const written = (answer: Answer) => ({ status: 200, body: JSON.stringify(answer) });
