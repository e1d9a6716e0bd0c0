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
  /** The same in every try of one change: a back end that looks at it does it once. */
  requestId?: string;
  /** The code of a refusal that is an answer like others, and no error to log: "NotFound" of a newcomer. */
  expectedRefusal?: string;
  /** Told only where files are sent. */
  onProgress?: (percent: number) => void;
}

const resendAfter = 1000;
const agent = `ombrel/${currentDevicePlatform === 'ANDROID' ? 'android' : 'ios'}/${appInfo.version}`;

/** What a gateway answers while the back end behind it starts anew. */
const isAway = (status: number) => status >= 502 && status <= 504;

/** Answers nothing when it got lost on its way. */
type AskOnce = (request: EngineRequest) => Promise<EngineAnswer | undefined>;

/** A request of a session that is over gets no answer: the page that waits for it is gone. */
const never = () => new Promise<never>(() => {});

/**
 * The road of every request of a session. A query is sent until it is answered. A mutation waits for a network, is sent
 * once, and fails when its answer is lost, so nothing is ever done twice.
 */
export class GraphQLClientService {
  readonly #engine = locate(EngineConnection);
  /** Tokens of one back end are never sent to another, so it stays the same for a session. */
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
      // What was tapped before a sign-out still counts; only files don't go on.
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
      logError(error, `unreadable answer to ${operationName(document)}`);
      return failed(new GraphQLFailure(undefined, error));
    }
  }

  /** Tries again as long as nothing comes back, but not after the session. */
  async #untilAnswered<Answer>(attempt: (askOnce: AskOnce) => Promise<Answer | undefined>): Promise<Answer> {
    const session = this.#session;
    for (let isFirst = true; !session.aborted; isFirst = false) {
      // Ends this attempt early, whether it still runs or already waits for the next one.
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
    // Renewing the token waits for other tabs, and this try may have been given up meanwhile.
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
