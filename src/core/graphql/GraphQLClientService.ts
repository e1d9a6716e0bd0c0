import { locate } from '../../dependency_injection/locator';
import { onBackOnline, untilOnline } from '../connectivity/backOnline';
import { appInfo } from '../device/appInfo';
import { currentDevicePlatform } from '../device/platform';
import { backendUrl } from '../environment/backendUrl';
import { debugSettings } from '../environment/debugSettings';
import { asObject, type JsonObject } from '../json';
import { logError } from '../logging/logger';
import { failed, success, type Result } from '../result';
import { Session } from '../session/Session';
import { EngineConnection, type EngineAnswer } from './EngineConnection';
import { answerToFailure, extractGraphQLErrorCode, GraphQLFailure } from './GraphQLFailure';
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

const resendAfter = 1000;
const agent = `ombrel/${currentDevicePlatform === 'ANDROID' ? 'android' : 'ios'}/${appInfo.version}`;

/** Statuses that a gateway returns while the back end restarts. */
const isAway = (status: number) => status >= 502 && status <= 504;

/** Resolves with undefined if the request or its response got lost. */
type AskOnce = (request: EngineRequest) => Promise<EngineAnswer | undefined>;

/** Requests of an ended session never settle, because the pages that wait for them are closed. */
const never = () => new Promise<never>(() => {});

/**
 * Sends all requests of a session. Queries are retried until the back end responds. Mutations wait until the device is
 * online and are sent only once: if the response is lost, they fail, so that no change is made twice.
 */
export class GraphQLClientService {
  readonly #engine = locate(EngineConnection);
  /** Fixed for the whole session, so that tokens of one back end are never sent to another. */
  readonly #url = `${backendUrl()}/query`;
  readonly #session = locate(Session).signal;
  readonly #tokens = new TokenRefresh((renew) =>
    this.#untilAnswered((askOnce) =>
      renew((query, variables) => askOnce(this.#requestOf({ query, variables: { ...variables } }, ''))),
    ),
  );

  validAccessToken = (refused?: string) => this.#tokens.validAccessToken(refused);

  async run<Value>(operation: Operation<Value>): Promise<Result<GraphQLFailure, Value>> {
    const { kind, document, parser, variables = {}, requestId, expectedRefusal, onProgress } = operation;
    const session = this.#session;
    const prepared = prepareGraphQLVariables(variables);
    if ('failure' in prepared) return prepared;
    const answer = await this.#tokens.askWithToken(async (token) => {
      const request = this.#requestOf({ query: document, ...prepared.value }, token);
      if (kind === 'query') return this.#untilAnswered((askOnce) => askOnce(request));
      if (requestId) request.extensions = { requestId };
      await untilOnline();
      // A sign-out aborts uploads, but lets other mutations in flight finish.
      const signal = request.files && session;
      return session.aborted ? never() : this.#engine.ask(request, { onProgress, signal });
    });
    if (session.aborted) return never();
    if ('kind' in answer) {
      const failure = answerToFailure(answer);
      if (!expectedRefusal || extractGraphQLErrorCode(failure) !== expectedRefusal)
        logError(failure, operationName(document));
      return failed(failure);
    }
    try {
      return success(parser(asObject(answer.data)));
    } catch (error) {
      logError(error, `unreadable response to ${operationName(document)}`);
      return failed(new GraphQLFailure(undefined, error));
    }
  }

  /** Retries until there is a response or the session ends. */
  async #untilAnswered<Answer>(attempt: (askOnce: AskOnce) => Promise<Answer | undefined>): Promise<Answer> {
    const session = this.#session;
    for (let isFirst = true; !session.aborted; isFirst = false) {
      // Ends this attempt early, during the request or during the pause after it.
      const end = new AbortController();
      const again = () => end.abort();
      const stopWatching = onBackOnline(again);
      session.addEventListener('abort', again);
      const answer = await attempt((request) => this.#askOnce(request, end.signal, isFirst));
      if (answer === undefined) await pause(resendAfter, end.signal);
      stopWatching();
      session.removeEventListener('abort', again);
      if (answer !== undefined && !session.aborted) return answer;
    }
    return never();
  }

  async #askOnce(request: EngineRequest, signal: AbortSignal, isFirst: boolean) {
    // This attempt may have been aborted while a token refresh waited for other tabs.
    if (signal.aborted) return undefined;
    const answer = await this.#engine.ask(request, { signal });
    const isLost =
      'kind' in answer && (['network', 'cancelled'].includes(answer.kind) || isAway(answer.status));
    if (isLost && isFirst) logError(answerToFailure(answer), operationName(request.query), { report: false });
    return isLost ? undefined : answer;
  }

  #requestOf(body: Pick<EngineRequest, 'query' | 'variables' | 'files'>, token: string): EngineRequest {
    const { extraHeaders } = debugSettings.value;
    const headers: Record<string, string> = { ...extraHeaders, accept: '*/*', 'app-agent': agent };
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
