/*
 * Turns the raw body of a GraphQL request into an HTTP status and a JSON body. The request is
 * parsed and reported to `requests` before it is executed, and the plan that comes back can cut in
 * at four points: two before execution, two after it.
 */
import type { IncomingHttpHeaders } from 'node:http';
import { Refusal } from '../refusal.ts';
import type { Services } from '../services.ts';
import { getOperationNames, parseDocument } from './documents.ts';
import { type GraphQLResponse, execute, toClientError } from './execute.ts';
import { parseQueryRequest } from './parseQueryRequest.ts';
import type { Requests } from './Requests.ts';

/** Executes one request, or responds as a test has planned. Returns undefined for a lost response. */
export async function handleQuery(
  services: Services,
  requests: Requests,
  headers: IncomingHttpHeaders,
  body: Buffer<ArrayBuffer>,
): Promise<{ status: number; body: string } | undefined> {
  try {
    const query = await parseQueryRequest(headers, body);
    const names = getOperationNames(parseDocument(query.query), query.operationName);
    const plannedResponse = await requests.recordAndWait({
      names,
      variables: query.variables ?? {},
      headers,
      requestId: query.extensions?.requestId,
      at: Date.now(),
    });
    // Both refusals come before `execute`, so no resolver runs. A lost response is dropped only
    // after the work was done.
    if (plannedResponse.status) return { status: plannedResponse.status, body: 'refused' };
    if (plannedResponse.refuse) throw new Refusal(plannedResponse.refuse, 'refused for a test');
    const response = await execute(services, headers, query);
    if (plannedResponse.loseResponse) return undefined;
    // The return value is ignored, so a change has to edit `data` in place.
    if (response.data) await plannedResponse.change?.(response.data);
    return toHttpResponse(response);
  } catch (error) {
    // Unreadable bodies and planned refusals end up here too, with status 200.
    return toHttpResponse({ errors: [toClientError(error)] });
  }
}

/** Errors have status 200 too, since the body describes them. */
const toHttpResponse = (response: GraphQLResponse) => ({ status: 200, body: JSON.stringify(response) });
