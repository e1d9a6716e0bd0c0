import { debugSettings } from '../../../core/environment/debugSettings';
import { OperationFailure } from '../../../core/failure';
import { extractGraphQLErrorCode, GraphQLFailure } from '../../../core/graphql/GraphQLFailure';
import type { LogRecord } from '../../../core/logging/logger';

const maxStackFrames = 100;

/**
 * Formats an error so that it is safe to share: what failed, how, and the stack trace. Leaves out quotes and the back
 * end's messages, which may repeat what a user wrote.
 */
export const formatLogRecord = ({ text, error }: LogRecord): readonly string[] =>
  [text, ...describe(error)].filter((line) => line !== '');

function describe(error: unknown): string[] {
  if (error instanceof GraphQLFailure) {
    // The kind and status, such as "graphql 200", without the back end's message after the colon.
    const kindAndStatus = error.cause instanceof Error ? error.cause.message.split(':', 1) : [];
    return [
      ['GraphQLFailure', error.type, ...kindAndStatus, extractGraphQLErrorCode(error)].join(' ').trim(),
    ];
  }
  if (error instanceof OperationFailure) return [`${error.name} ${error.type}`, ...describe(error.cause)];
  if (error instanceof Error)
    return [`${error.name}: ${redactPrivateData(error.message)}`, ...framesOf(error)];
  return typeof error === 'string' ? [redactPrivateData(error)] : [];
}

function redactPrivateData(message: string): string {
  const { extraHeaders } = debugSettings.value;
  const withoutHeaderValues = Object.values(extraHeaders).reduce(
    (text, value) => (value ? text.replaceAll(value, '…') : text),
    message,
  );
  return withoutHeaderValues
    .replaceAll(/["'`“„].*["'`”“]/gs, '…')
    .replaceAll(/\+?\d[\d ()-]{5,}\d/g, '…')
    .replaceAll(/[\w-]{16,}(\.[\w-]+)+/g, '…');
}

/** Returns the lines of the stack that name a code position, without the error's message, which the stack repeats. */
const framesOf = ({ stack = '' }: Error) =>
  stack
    .split('\n')
    .filter((line) => /^\s+at .*:\d+\)?$|^[\w$./<>]*@\S+:\d+:\d+$/.test(line))
    .slice(0, maxStackFrames);
