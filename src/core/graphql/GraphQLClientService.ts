import { onBackOnline, untilOnline } from '../connectivity/backOnline';
import { appInfo } from '../device/appInfo';
import { currentDevicePlatform } from '../device/platform';
import { backendUrl } from '../environment/hosts';
import { asObject, type JsonObject } from '../json';
import { logError } from '../logging/logger';
import { failed, success, type Result } from '../result';
import { EngineConnection, type EngineAnswer } from './EngineConnection';
import { answerToFailure, GraphQLFailure, isUnauthenticated } from './GraphQLFailure';
import { prepareGraphQLVariables, type Variables } from './prepareVariables';
import type { EngineRequest } from './protocol';
import { TokenRefresh } from './TokenRefresh';

export interface Operation<Value> {
  kind: 'query' | 'mutation';
  document: string;
  parser: (data: JsonObject) => Value;
  variables?: Variables;
  onProgress?: (percent: number) => void;
}

const resendAfter = 1000;
const agent = `ombrel/${currentDevicePlatform === 'ANDROID' ? 'android' : 'ios'}/${appInfo.version}`;

/** A request of a session that is over gets no answer: the page that waits for it is gone. */
const never = () => new Promise<never>(() => {});

/**
 * The road of every request. A query is sent until it is answered. A mutation waits for a network, is sent once, and
 * fails when its answer is lost, so nothing is ever done twice.
 */
export class GraphQLClientService {
  static readonly outlivesSession = true;
  readonly #engine = new EngineConnection();
  #session = new AbortController();
  #refresh = this.#createRefresh();

  validAccessToken = (refused?: string) => this.#refresh.validAccessToken(refused);

  /** Forgets the requests of a session that has ended, a refresh of its tokens too: the next person would wait for it. */
  dropRequests() {
    this.#session.abort();
    this.#session = new AbortController();
    this.#refresh = this.#createRefresh();
  }

  async run<Value>(operation: Operation<Value>): Promise<Result<GraphQLFailure, Value>> {
    const prepared = prepareGraphQLVariables(operation.variables ?? {});
    if ('failure' in prepared) return prepared;
    const { signal } = this.#session;
    const answer = await this.#askWithToken(operation, { query: operation.document, ...prepared.value });
    if (signal.aborted) return never();
    if ('kind' in answer) {
      const failure = answerToFailure(answer);
      logError(failure, operationName(operation.document));
      return failed(failure);
    }
    try {
      return success(operation.parser(asObject(answer.data)));
    } catch (error) {
      logError(error, `unreadable answer to ${operationName(operation.document)}`);
      return failed(new GraphQLFailure(undefined, error));
    }
  }

  #createRefresh() {
    return new TokenRefresh((query, variables) =>
      this.#askUntilAnswered(requestOf({ query, variables: { ...variables } }, ''), {}),
    );
  }

  async #askWithToken(
    { kind, onProgress }: Operation<unknown>,
    body: Pick<EngineRequest, 'query' | 'variables' | 'files'>,
  ): Promise<EngineAnswer> {
    const { signal } = this.#session;
    const ask = async (token: string) => {
      if (signal.aborted) return never();
      const request = requestOf(body, token);
      if (kind === 'query') return this.#askUntilAnswered(request, { onProgress });
      await untilOnline();
      return signal.aborted ? never() : this.#engine.ask(request, { onProgress });
    };
    const token = await this.validAccessToken();
    const answer = await ask(token);
    if (!token || !('kind' in answer) || !isUnauthenticated(answer)) return answer;
    const renewed = await this.#refresh.refreshAccessToken(token);
    return renewed ? ask(renewed) : answer;
  }

  async #askUntilAnswered(request: EngineRequest, options: { onProgress?: (percent: number) => void }) {
    const session = this.#session.signal;
    for (let attempts = 1; ; attempts += 1) {
      // Ends this attempt early, whether it still runs or already waits for the next one.
      const attempt = new AbortController();
      const again = () => attempt.abort();
      const stopWatching = onBackOnline(again);
      session.addEventListener('abort', again);
      const answer = await this.#engine.ask(request, { ...options, signal: attempt.signal });
      const lost = 'kind' in answer && ['network', 'timeout', 'cancelled'].includes(answer.kind);
      if (lost && attempts === 1)
        logError(answerToFailure(answer), operationName(request.query), { report: false });
      if (lost) await pause(resendAfter, attempt.signal);
      stopWatching();
      session.removeEventListener('abort', again);
      if (session.aborted) return never();
      if (!lost) return answer;
    }
  }
}

function requestOf(body: Pick<EngineRequest, 'query' | 'variables' | 'files'>, token: string): EngineRequest {
  const headers: Record<string, string> = { accept: '*/*', 'app-agent': agent };
  if (token) headers.authorization = `Bearer ${token}`;
  return { url: `${backendUrl}/query`, headers, ...body };
}

/** The name that a document gives its operation, else its first field. */
const operationName = (document: string) =>
  /^\s*(?:query|mutation)\s+(\w+)/.exec(document)?.[1] ?? /{\s*(\w+)/.exec(document)?.[1] ?? '';

function pause(milliseconds: number, signal: AbortSignal): Promise<void> {
  return new Promise((resolve) => {
    if (signal.aborted) return resolve();
    const timer = setTimeout(resolve, milliseconds);
    signal.addEventListener('abort', () => (clearTimeout(timer), resolve()), { once: true });
  });
}
