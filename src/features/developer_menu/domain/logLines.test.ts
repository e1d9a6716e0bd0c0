// @vitest-environment jsdom
import { expect, test } from 'vitest';
import { failureOf } from '../../../core/failure';
import { toGraphQLFailure } from '../../../core/graphql/GraphQLFailure';
import { formatLogRecord } from './logLines';

const catchError = (work: () => unknown): unknown => {
  try {
    return work();
  } catch (error) {
    return error;
  }
};
const refusal = toGraphQLFailure({
  kind: 'graphql',
  status: 200,
  messages: ['rpc error: code = PermissionDenied desc = ben may not say see you at nine'],
});

test.each([
  ['a refusal', refusal, 'GraphQLFailure unknown graphql 200 PermissionDenied'],
  ['a failed operation', failureOf('SendMessageFailure')(refusal), 'SendMessageFailure unknown'],
  ['invalid JSON', catchError(() => JSON.parse('see you at nine, ben')), 'SyntaxError: Unexpected token …'],
  ['a quoted message', new Error('can not send "see you at nine" to \'ben\''), 'Error: can not send …'],
  ['a phone number', new Error('no code for +1 202 555 0143'), 'Error: no code for …'],
  ['a token', 'refused eyJhbGciOiJIUzI1NiJ9.eyJzdWIiOiJiZW4ifQ.x-_9', 'refused …'],
])('the log describes %s without private texts', (_, error, description) => {
  const text = formatLogRecord({ text: 'sendChatMessage', error }).join('\n');
  expect(text).toContain(`sendChatMessage\n${description}`);
  expect(text).not.toMatch(/see you|\bben\b|555|eyJ/);
});

test('the log contains the stack trace of an error', () => {
  expect(formatLogRecord({ text: '', error: new Error('lost') })[1]).toMatch(/logLines\.test\.ts:\d+:\d+/);
});
