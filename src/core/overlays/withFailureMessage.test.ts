// @vitest-environment jsdom
import { backend } from '../../../tools/testBackend';
import { expect, test, vi } from 'vitest';
import { locate } from '../../dependency_injection/locator';
import { runVoidMutation } from '../graphql/runVoidMutation';
import { AuthTokenStore } from '../session/AuthTokenStore';
import { overlays } from './overlays';
import { withFailureSheet } from './withFailureMessage';

const { controls } = backend;

test.each([
  ['PermissionDenied', 'You do not have permission to do this'],
  ['NotFound', 'Sorry, this is no longer available'],
  ['Internal', 'Something went wrong, please try again'],
] as const)('after %s, the message suggests a retry only if that can help', async (refuse, message) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await locate(AuthTokenStore).saveAuthTokens(controls.signIn('ann'));
  controls.planResponse('viewPost', { refuse });
  await withFailureSheet(runVoidMutation('ViewFailure', 'mutation { viewPost(id: "1") { success } }', {}));
  expect(overlays.sheets.value).toMatchObject([{ content: { props: { failure: { message } } } }]);
  overlays.sheets.value[0]!.onRemoved();
});
