import { crashReporting } from '../device/crashReporting';

export interface LogRecord {
  readonly text: string;
  readonly error: unknown;
}

const kept = 100;
const records: LogRecord[] = [];

/** The last errors, for the developers' log view. */
export const recentErrors = (): readonly LogRecord[] => [...records];
export const forgetErrors = () => void records.splice(0);

/** A picture that is gone, or not for this person, is no fault of the app. */
const isMissingPicture = (error: unknown) => /status ?code:? ?40[34]\b/i.test(String(error));

interface ErrorOptions {
  /** False for what is expected to fail now and then, such as a token refresh. */
  report?: boolean;
}

/**
 * Logs and reports an error. A log may leave the phone, so `text` holds ids, kinds and counts; never names, texts, phone
 * numbers or tokens.
 */
export function logError(error: unknown, text = '', { report = true }: ErrorOptions = {}) {
  if (report && !isMissingPicture(error)) crashReporting.record(error);
  records.push({ text, error });
  if (records.length > kept) records.shift();
  console.error(...(text ? [text, error] : [error]));
}

/** For following a feature while developing it; silent in a released app. */
export function logDebug(text: string) {
  if (__DEV__) console.debug(text);
}
