import type { IncomingHttpHeaders } from 'node:http';
import type { RefusalCode } from '../refusal.ts';
import { checkName } from './documents.ts';

interface SeenRequest {
  /** What it goes by: "chat", "chat.messagesConnection". */
  names: string[];
  variables: Record<string, unknown>;
  headers: IncomingHttpHeaders;
  requestId: string | undefined;
  at: number;
}

/** How to answer an operation for once. Without any of these it is answered as usual. */
export interface NextAnswer {
  /** Milliseconds to wait before the work begins. */
  delay?: number;
  /** Wait until `release` is called. */
  hold?: boolean;
  /** Do nothing and refuse with this code. */
  refuse?: RefusalCode;
  /** Do nothing and answer with this HTTP status, and no GraphQL. */
  status?: number;
  /** Do the work, then break the connection instead of answering. */
  loseAnswer?: boolean;
  /** Do the work, then change the answer's data, or let it wait while something else happens. */
  change?: (data: Record<string, unknown>) => unknown;
  /** For how many requests this holds; 1 when left out. */
  times?: number;
}

interface Upcoming {
  /** Ends when the first request that this is for has come in. */
  arrived: Promise<void>;
  /** Lets held requests go on. */
  release(): void;
  /** Answers as usual from now on. */
  cancel(): void;
}

interface Plan {
  name: string;
  hasStruck: boolean;
  left: number;
  answer: NextAnswer;
  arrive(): void;
  released: Promise<void>;
  cancel(): void;
}

const kept = 10_000;

/** Remembers what was asked for, and lets tests decide how the next request of an operation is answered. */
export class Requests {
  #seen: SeenRequest[] = [];
  #planned: Plan[] = [];

  /** The requests of an operation, oldest first. */
  of(name: string) {
    checkName(name);
    return this.#seen.filter((request) => request.names.includes(name));
  }

  next(name: string, answer: NextAnswer): Upcoming {
    checkName(name);
    const arrived = Promise.withResolvers<void>();
    const released = Promise.withResolvers<void>();
    const plan: Plan = {
      name,
      hasStruck: false,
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

  /** What a test has planned ends with it. One that planned what never happened has proved nothing, and fails. */
  endPlans() {
    const plans = this.#planned.splice(0);
    for (const plan of plans) plan.cancel();
    const idle = plans.filter(({ hasStruck }) => !hasStruck).map(({ name }) => name);
    if (idle.length > 0) throw new Error(`Planned an answer, but nobody asked: ${idle.join(', ')}`);
  }

  /** Notes a request and answers what is planned for it, after the wait that belongs to it. */
  async take(request: SeenRequest): Promise<NextAnswer> {
    if (this.#seen.push(request) > kept) this.#seen.splice(0, kept / 2);
    const plan = this.#planned.find(({ name, left }) => left > 0 && request.names.includes(name));
    if (!plan) return {};
    plan.left--;
    plan.hasStruck = true;
    plan.arrive();
    if (plan.answer.delay) await new Promise((resolve) => setTimeout(resolve, plan.answer.delay));
    await plan.released;
    return plan.answer;
  }
}
