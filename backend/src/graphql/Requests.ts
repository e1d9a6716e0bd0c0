import type { IncomingHttpHeaders } from 'node:http';
import type { RefusalCode } from '../refusal.ts';
import { checkOperationName } from './documents.ts';

interface RecordedRequest {
  /** As returned by `getOperationNames`: "chat", "chat.messagesConnection". */
  names: string[];
  variables: Record<string, unknown>;
  headers: IncomingHttpHeaders;
  requestId: string | undefined;
  at: number;
}

/** How to respond to the next request of an operation. Without any of these options, it gets its usual response. */
export interface PlannedResponse {
  /** Milliseconds to wait before executing the operation. */
  delay?: number;
  /** Wait until `release` is called. */
  hold?: boolean;
  /** Refuse with this code instead of executing the operation. */
  refuse?: RefusalCode;
  /** Respond with this HTTP status instead of executing the operation. */
  status?: number;
  /** Execute the operation, then break the connection instead of responding. */
  loseResponse?: boolean;
  /** Execute the operation, then change the response's data. A returned promise delays the response. */
  change?: (data: Record<string, unknown>) => unknown;
  /** The number of requests that get this response; 1 by default. */
  times?: number;
}

interface PlannedRequest {
  /** Resolves when the first request with this planned response arrives. */
  arrived: Promise<void>;
  /** Continues requests that `hold` stopped. */
  release(): void;
  /** From now on, requests get their usual response. */
  cancel(): void;
}

interface Plan {
  name: string;
  wasUsed: boolean;
  remaining: number;
  response: PlannedResponse;
  markArrived(): void;
  untilReleased: Promise<void>;
  cancel(): void;
}

const maxRecorded = 10_000;

/** Records requests, and lets tests plan the response to the next request of an operation. */
export class Requests {
  #recorded: RecordedRequest[] = [];
  #plans: Plan[] = [];

  /** The requests of an operation, oldest first. */
  of(name: string) {
    checkOperationName(name);
    return this.#recorded.filter((request) => request.names.includes(name));
  }

  planResponse(name: string, response: PlannedResponse): PlannedRequest {
    checkOperationName(name);
    const arrived = Promise.withResolvers<void>();
    const released = Promise.withResolvers<void>();
    const plan: Plan = {
      name,
      wasUsed: false,
      remaining: response.times ?? 1,
      response,
      markArrived: arrived.resolve,
      untilReleased: response.hold ? released.promise : Promise.resolve(),
      cancel: () => {
        plan.remaining = 0;
        released.resolve();
      },
    };
    this.#plans.push(plan);
    return { arrived: arrived.promise, release: released.resolve, cancel: plan.cancel };
  }

  /** Called at the end of a test. Throws if a planned response was never requested, since the test then proved nothing. */
  cancelPlans() {
    const plans = this.#plans.splice(0);
    for (const plan of plans) plan.cancel();
    const unused = plans.filter(({ wasUsed }) => !wasUsed).map(({ name }) => name);
    if (unused.length > 0)
      throw new Error(`Planned responses that were never requested: ${unused.join(', ')}`);
  }

  /** Records a request, waits as planned, and returns the response planned for it. */
  async recordAndWait(request: RecordedRequest): Promise<PlannedResponse> {
    if (this.#recorded.push(request) > maxRecorded) this.#recorded.splice(0, maxRecorded / 2);
    const plan = this.#plans.find(({ name, remaining }) => remaining > 0 && request.names.includes(name));
    if (!plan) return {};
    plan.remaining--;
    plan.wasUsed = true;
    plan.markArrived();
    if (plan.response.delay) await new Promise((resolve) => setTimeout(resolve, plan.response.delay));
    await plan.untilReleased;
    return plan.response;
  }
}
