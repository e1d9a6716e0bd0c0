import { debugSettings } from '../../../core/environment/debugSettings';
import { OperationFailure } from '../../../core/failure';
import { extractGraphQLErrorCode, GraphQLFailure } from '../../../core/graphql/GraphQLFailure';
import type { LogRecord } from '../../../core/logging/logger';

const mostFrames = 100;

/**
 * An error as lines that may leave the phone: what failed, of which kind, and where in the code. Whatever somebody wrote
 * or typed stands in quotes where a message repeats it, or in the words of the back end, and both are left out.
 */
export const linesOf = ({ text, error }: LogRecord): readonly string[] =>
  [text, ...describe(error)].filter((line) => line !== '');

function describe(error: unknown): string[] {
  if (error instanceof GraphQLFailure) {
    // "graphql 200", and after it what the back end said.
    const answered = error.cause instanceof Error ? error.cause.message.split(':', 1) : [];
    return [['GraphQLFailure', error.type, ...answered, extractGraphQLErrorCode(error)].join(' ').trim()];
  }
  if (error instanceof OperationFailure) return [`${error.name} ${error.type}`, ...describe(error.cause)];
  if (error instanceof Error) return [`${error.name}: ${withoutPrivate(error.message)}`, ...framesOf(error)];
  return typeof error === 'string' ? [withoutPrivate(error)] : [];
}

function withoutPrivate(message: string): string {
  const { extraHeaders } = debugSettings.value;
  const open = Object.values(extraHeaders).reduce(
    (text, value) => (value ? text.replaceAll(value, '…') : text),
    message,
  );
  return open
    .replaceAll(/["'`“„].*["'`”“]/gs, '…')
    .replaceAll(/\+?\d[\d ()-]{5,}\d/g, '…')
    .replaceAll(/[\w-]{16,}(\.[\w-]+)+/g, '…');
}

/** Places in the code. An error's stack repeats its message before them. */
const framesOf = ({ stack = '' }: Error) =>
  stack
    .split('\n')
    .filter((line) => /^\s+at .*:\d+\)?$|^[\w$./<>]*@\S+:\d+:\d+$/.test(line))
    .slice(0, mostFrames);
