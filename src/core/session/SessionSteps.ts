import { logError } from '../logging/logger';

type Step = () => unknown;

/** What features do when a person comes and goes; each adds its own at registration. */
export class SessionSteps {
  static readonly outlivesSession = true;
  /** When a person is signed in: after a sign-in, and at each start of the app. */
  readonly logIn: Step[] = [];
  /** When the session ends. A step must not count on a network. */
  readonly logOut: Step[] = [];
  /** The back end no longer accepts the session. */
  sessionRefused: Step = () => {};
}

/** Starts every step; one that fails stops none of the others. */
export async function runSteps(steps: readonly Step[]) {
  await Promise.all(
    steps.map(async (step) => {
      try {
        await step();
      } catch (error) {
        logError(error, 'a step of the session failed');
      }
    }),
  );
}
