import type { IncomingHttpHeaders } from 'node:http';
import type { Person } from '../data/people.ts';
import { Refusal } from '../refusal.ts';
import type { Services } from '../services.ts';

/** Passed to every resolver: the back end's services and the signed-in person. */
export class Context {
  readonly services: Services;
  /** The same for all retries of a mutation; see `runIdempotently`. */
  readonly requestId: string | undefined;
  /** "" if no user is signed in, and for live events, which are the same for everybody. */
  readonly viewerId: string;

  constructor(services: Services, headers: IncomingHttpHeaders = {}, requestId?: string) {
    this.services = services;
    this.requestId = requestId;
    const token = headers.authorization?.replace(/^Bearer /, '');
    const session = token ? services.sessions.read(token) : undefined;
    this.viewerId = session && !session.hasExpired ? session.personId : '';
  }

  get data() {
    return this.services.data;
  }

  /** The signed-in person. Refuses the request if there is none. */
  get viewer(): Person {
    const person = this.data.people.get(this.viewerId);
    if (!person) throw new Refusal('Unauthenticated', 'sign in first');
    return person;
  }

  /** Completes a picture's path. Only paths are stored, because the back end's address is known only at run time. */
  absoluteUrl = (image: string) => (image.startsWith('/') ? this.services.url + image : image);
}
