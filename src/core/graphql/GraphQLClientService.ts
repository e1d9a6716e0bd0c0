import { locate } from '../../dependency_injection/locator';
import { onBackOnline, waitUntilOnline } from '../connectivity/backOnline';
import { appInfo } from '../device/appInfo';
import { currentDevicePlatform } from '../device/platform';
import { backendUrl } from '../environment/backendUrl';
import { debugSettings } from '../environment/debugSettings';
import { asObject, type JsonObject } from '../json';
import { logError } from '../logging/logger';
import { failed, success, type Result } from '../result';
import { Session } from '../session/Session';
import { EngineConnection, type EngineResponse } from './EngineConnection';
import { toGraphQLFailure, extractGraphQLErrorCode, GraphQLFailure } from './GraphQLFailure';
import { prepareGraphQLVariables, type Variables } from './prepareVariables';
import type { EngineRequest } from './protocol';
import { TokenRefresh } from './TokenRefresh';

export interface Operation<Value> {
  kind: 'query' | 'mutation';
  document: string;
  parser: (data: JsonObject) => Value;
  variables?: Variables;
  /** Idempotency key: the same for every attempt, so that the back end can execute the change only once. */
  requestId?: string;
  /** An error code that is a normal outcome and not logged, such as "NotFound" when a new user signs in. */
  expectedRefusal?: string;
  /** Called only if files are uploaded. */
  onProgress?: (percent: number) => void;
}

const retryDelay = 1000;
const appAgent = `ombrel/${currentDevicePlatform === 'ANDROID' ? 'android' : 'ios'}/${appInfo.version}`;

/** Statuses that a gateway returns while the back end restarts. */
const isBackendRestarting = (status: number) => status >= 502 && status <= 504;

/** Resolves with undefined if the request or its response got lost. */
type SendOnce = (request: EngineRequest) => Promise<EngineResponse | undefined>;

/** Requests of an ended session never settle, because the pages that wait for them are closed. */
const waitForever = () => new Promise<never>(() => {});

/**
 * Sends all requests of a session. Queries are retried until the back end responds. Mutations wait until the device is
 * online and are sent only once: if the response is lost, they fail, so that no change is made twice.
 */
export class GraphQLClientService {
  readonly #engine = locate(EngineConnection);
  /** Fixed for the whole session, so that tokens of one back end are never sent to another. */
  readonly #url = `${backendUrl()}/query`;
  readonly #session = locate(Session).signal;
  readonly #tokens = new TokenRefresh((attempt) =>
    this.#retryUntilResponse((sendOnce) =>
      attempt((query, variables) =>
        sendOnce(this.#createRequest({ query, variables: { ...variables } }, '')),
      ),
    ),
  );

  getValidAccessToken = (refusedToken?: string) => this.#tokens.getValidAccessToken(refusedToken);

  async run<Value>(operation: Operation<Value>): Promise<Result<GraphQLFailure, Value>> {
    const { kind, document, parser, variables = {}, requestId, expectedRefusal, onProgress } = operation;
    const session = this.#session;
    const prepared = prepareGraphQLVariables(variables);
    if ('failure' in prepared) return prepared;
    const response = await this.#tokens.sendWithToken(async (token) => {
      const request = this.#createRequest({ query: document, ...prepared.value }, token);
      if (kind === 'query') return this.#retryUntilResponse((sendOnce) => sendOnce(request));
      if (requestId) request.extensions = { requestId };
      await waitUntilOnline();
      // A sign-out aborts uploads, but lets other mutations in flight finish.
      const signal = request.files && session;
      return session.aborted ? waitForever() : this.#engine.send(request, { onProgress, signal });
    });
    if (session.aborted) return waitForever();
    if ('kind' in response) {
      const failure = toGraphQLFailure(response);
      if (!expectedRefusal || extractGraphQLErrorCode(failure) !== expectedRefusal)
        logError(failure, operationName(document));
      return failed(failure);
    }
    try {
      return success(parser(asObject(response.data)));
    } catch (error) {
      logError(error, `unreadable response to ${operationName(document)}`);
      return failed(new GraphQLFailure(undefined, error));
    }
  }

  /** Retries until there is a response or the session ends. */
  async #retryUntilResponse<Value>(
    attempt: (sendOnce: SendOnce) => Promise<Value | undefined>,
  ): Promise<Value> {
    const session = this.#session;
    for (let isFirst = true; !session.aborted; isFirst = false) {
      // Ends this attempt early, during the request or during the pause after it.
      const attemptEnd = new AbortController();
      const endAttempt = () => attemptEnd.abort();
      const unsubscribe = onBackOnline(endAttempt);
      session.addEventListener('abort', endAttempt);
      const response = await attempt((request) => this.#sendOnce(request, attemptEnd.signal, isFirst));
      if (response === undefined) await pause(retryDelay, attemptEnd.signal);
      unsubscribe();
      session.removeEventListener('abort', endAttempt);
      if (response !== undefined && !session.aborted) return response;
    }
    return waitForever();
  }

  async #sendOnce(request: EngineRequest, signal: AbortSignal, isFirst: boolean) {
    // This attempt may have been aborted while a token refresh waited for other tabs.
    if (signal.aborted) return undefined;
    const response = await this.#engine.send(request, { signal });
    const isLost =
      'kind' in response &&
      (['network', 'cancelled'].includes(response.kind) || isBackendRestarting(response.status));
    if (isLost && isFirst)
      logError(toGraphQLFailure(response), operationName(request.query), { report: false });
    return isLost ? undefined : response;
  }

  #createRequest(body: Pick<EngineRequest, 'query' | 'variables' | 'files'>, token: string): EngineRequest {
    const { extraHeaders } = debugSettings.value;
    const headers: Record<string, string> = { ...extraHeaders, accept: '*/*', 'app-agent': appAgent };
    if (token) headers.authorization = `Bearer ${token}`;
    return { url: this.#url, headers, ...body };
  }
}

/** The document's operation name, or its first field if it has none. */
const operationName = (document: string) =>
  /^\s*(?:query|mutation)\s+(\w+)/.exec(document)?.[1] ?? /{\s*(\w+)/.exec(document)?.[1] ?? '';

function pause(milliseconds: number, signal: AbortSignal): Promise<void> {
  return new Promise((resolve) => {
    if (signal.aborted) return resolve();
    const timer = setTimeout(resolve, milliseconds);
    signal.addEventListener('abort', () => (clearTimeout(timer), resolve()), { once: true });
  });
}
