import type { Data } from './data/data.ts';
import type { LiveSockets } from './live/LiveSockets.ts';
import type { PhoneSignIn } from './phoneSignIn.ts';
import type { Sessions } from './sessions.ts';

/** The data, and the address of the browser app, for links in sample posts and messages. */
export type Site = Pick<Services, 'appUrl' | 'data'>;

/** The parts of one running back end. Resolvers access them through `context.services`. */
export interface Services {
  /** Where this back end can be reached: "http://127.0.0.1:4000". */
  url: string;
  /** Address of the browser app, used in shared links. */
  appUrl: string;
  data: Data;
  sessions: Sessions;
  phoneSignIn: PhoneSignIn;
  live: LiveSockets;
  /** Serializes a record like a GraphQL response, but without a viewer: live events are the same for everybody. */
  serializeForEvent(typeName: string, record: object, selection: string): Record<string, unknown>;
}
