import { asObject, parseJson, type JsonObject } from '../json';
import { logError } from '../logging/logger';
import type { PushMessaging } from './pushMessaging';

/** Browsers receive no push messages. `/?push=` with the data as JSON simulates one that started the app. */
let initialPush = readPushFromUrl();

export const pushMessaging: PushMessaging = {
  readToken: async () => '',
  async deleteToken() {},
  subscribeToTokens: () => () => {},
  subscribeToTaps(onTap) {
    const data = initialPush;
    initialPush = undefined;
    if (data) onTap(data);
    return () => {};
  },
  handleInBackground() {},
  nameChannel() {},
};

function readPushFromUrl(): JsonObject | undefined {
  const text = new URLSearchParams(globalThis.location?.search).get('push');
  if (!text) return undefined;
  try {
    return asObject(parseJson(text));
  } catch (error) {
    logError(error, 'reading the push in the address');
    return undefined;
  }
}
