import type { Data } from './data/data.ts';
import type { LiveSockets } from './live/LiveSockets.ts';
import type { PhoneSignIn } from './phoneSignIn.ts';
import type { Sessions } from './sessions.ts';

/** What links of this site lead to. */
export type Site = Pick<Services, 'appUrl' | 'data'>;

/** What one running back end consists of. Features reach all of it through their context. */
export interface Services {
  /** Where this back end can be reached: "http://127.0.0.1:4000". */
  url: string;
  /** Where the app runs in a browser; shared links lead there. */
  appUrl: string;
  data: Data;
  sessions: Sessions;
  phoneSignIn: PhoneSignIn;
  live: LiveSockets;
  /** Writes a record out as GraphQL answers it, but for nobody in particular: live events are the same for everybody. */
  describe(typeName: string, record: object, selection: string): Record<string, unknown>;
}
