import { openAuthSessionAsync } from 'expo-web-browser';
import { currentDevicePlatform } from './platform';

export interface Authentication {
  /** The page of a service that asks whether we may know somebody. */
  address: string;
  /** Where it leads afterwards. */
  redirectUri: string;
  /** Sent along, and to come back: an answer with another one is not to this question. */
  state: string;
}

/** The page at the return address knows by it that an app waits, not another window of the browser. */
export const statePrefix = 'phone-';

/** Shows that page above the app. Answers the address that it led back to, or nothing when it was closed. */
export async function authenticateInBrowser({ address, redirectUri }: Authentication) {
  // Older iPhones hand no https address to an app that waits, so the page there leads on to our own scheme.
  const answer = await openAuthSessionAsync(
    address,
    currentDevicePlatform === 'IOS' ? 'ombrel://login' : redirectUri,
    {
      // In a task of its own the old page would stand there the next time.
      createTask: false,
    },
  );
  return answer.type === 'success' ? answer.url : undefined;
}
