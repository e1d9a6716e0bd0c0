import type { IncomingHttpHeaders } from 'node:http';
import type { RefusalCode } from '../refusal.ts';
import { checkName } from './documents.ts';

interface SeenRequest {
  /** As returned by `namesIn`: "chat", "chat.messagesConnection". */
  names: string[];
  variables: Record<string, unknown>;
  headers: IncomingHttpHeaders;
  requestId: string | undefined;
  at: number;
}

/** How to respond to the next request of an operation. Without any of these options it is answered as usual. */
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
  /** The number of requests to answer this way; 1 by default. */
  times?: number;
}

interface Upcoming {
  /** Resolves when the first request with this planned response arrives. */
  arrived: Promise<void>;
  /** Continues requests that `hold` stopped. */
  release(): void;
  /** Answers as usual from now on. */
  cancel(): void;
}

interface Plan {
  name: string;
  wasUsed: boolean;
  left: number;
  answer: PlannedResponse;
  arrive(): void;
  released: Promise<void>;
  cancel(): void;
}

const kept = 10_000;

/** Records requests, and lets tests plan the response to the next request of an operation. */
export class Requests {
  #seen: SeenRequest[] = [];
  #planned: Plan[] = [];

  /** The requests of an operation, oldest first. */
  of(name: string) {
    checkName(name);
    return this.#seen.filter((request) => request.names.includes(name));
  }

  planResponse(name: string, answer: PlannedResponse): Upcoming {
    checkName(name);
    const arrived = Promise.withResolvers<void>();
    const released = Promise.withResolvers<void>();
    const plan: Plan = {
      name,
      wasUsed: false,
      left: answer.times ?? 1,
      answer,
      arrive: arrived.resolve,
      released: answer.hold ? released.promise : Promise.resolve(),
      cancel: () => {
        plan.left = 0;
        released.resolve();
      },
    };
    this.#planned.push(plan);
    return { arrived: arrived.promise, release: released.resolve, cancel: plan.cancel };
  }

  /** Cancels all plans at the end of a test. Throws if a planned response was never used: the test proved nothing. */
  endPlans() {
    const plans = this.#planned.splice(0);
    for (const plan of plans) plan.cancel();
    const idle = plans.filter(({ wasUsed }) => !wasUsed).map(({ name }) => name);
    if (idle.length > 0) throw new Error(`Planned responses that were never requested: ${idle.join(', ')}`);
  }

  /** Records a request, waits as planned, and returns the response planned for it. */
  async take(request: SeenRequest): Promise<PlannedResponse> {
    if (this.#seen.push(request) > kept) this.#seen.splice(0, kept / 2);
    const plan = this.#planned.find(({ name, left }) => left > 0 && request.names.includes(name));
    if (!plan) return {};
    plan.left--;
    plan.wasUsed = true;
    plan.arrive();
    if (plan.answer.delay) await new Promise((resolve) => setTimeout(resolve, plan.answer.delay));
    await plan.released;
    return plan.answer;
  }
}
