import type { IncomingHttpHeaders } from 'node:http';
import type { Person } from '../data/people.ts';
import { Refusal } from '../refusal.ts';
import type { Services } from '../services.ts';

/** What a resolver may know: the back end's services and who asks. */
export class Context {
  readonly services: Services;
  /** The same in every try of one change: see `once`. */
  readonly requestId: string | undefined;
  /** "" when nobody is signed in, and in live events, which are the same for everybody. */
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

  /** The signed-in person. Without one the request is refused. */
  get viewer(): Person {
    const person = this.data.people.get(this.viewerId);
    if (!person) throw new Refusal('Unauthenticated', 'sign in first');
    return person;
  }

  /** Pictures are stored by their path: where the back end can be reached is known only at run time. */
  address = (image: string) => (image.startsWith('/') ? this.services.url + image : image);
}
