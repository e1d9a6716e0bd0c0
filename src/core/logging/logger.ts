import { crashReporting } from '../device/crashReporting';

export interface LogRecord {
  readonly text: string;
  readonly error: unknown;
}

const maxRecords = 100;
const records: LogRecord[] = [];

/** The latest errors, for the log page of the developer menu. */
export const recentErrors = (): readonly LogRecord[] => [...records];
export const clearErrors = () => void records.splice(0);

/** A deleted image (404), or one that this user may not see (403), isn't the app's fault. */
const isMissingPicture = (error: unknown) => /status ?code:? ?40[34]\b/i.test(String(error));

interface ErrorOptions {
  /** False for operations that are expected to fail sometimes, such as a token refresh. */
  report?: boolean;
}

/**
 * Logs and reports an error. Logs may leave the device, so `text` holds ids, types and counts; never names, user
 * content, phone numbers or tokens.
 */
export function logError(error: unknown, text = '', { report = true }: ErrorOptions = {}) {
  if (report && !isMissingPicture(error)) crashReporting.record(error);
  records.push({ text, error });
  if (records.length > maxRecords) records.shift();
  console.error(...(text ? [text, error] : [error]));
}

/** Logs in development builds only. */
export function logDebug(text: string) {
  if (__DEV__) console.debug(text);
}
