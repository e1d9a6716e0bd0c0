import { logTap } from '../../../core/analytics/events';
import { backendUrl } from '../../../core/environment/backendUrl';
import { failureOf } from '../../../core/failure';
import type { Id } from '../../../core/paging';
import { failed, mapSuccess } from '../../../core/result';
import { generateUserScopedPodToken } from '../data/podsRepository';
import type { Pod } from './pod';

/** Returns the address that opens a pod in a circle. It contains a secret token of the user. */
export async function launchPod({ id, name, url }: Pod, circleId: Id) {
  const address = readPodAddress(url);
  if (!address) return failed(failureOf('GetUserScopedPodTokenFailure')('the pod has no HTTPS address'));
  const result = await mapSuccess(generateUserScopedPodToken(id), (token) => {
    // Pods expect the token to be URL-encoded twice.
    const params = new URLSearchParams({ token: encodeURIComponent(`Bearer ${token}`), circleId });
    address.search = params.toString();
    return address.href;
  });
  if ('value' in result) logTap('circle_pod_web_view', name);
  return result;
}

/**
 * Accepts only HTTPS, because the address will contain the user's token. Exception: pods that the back end itself
 * serves during development.
 */
function readPodAddress(url: string): URL | undefined {
  try {
    const address = new URL(url);
    return address.protocol === 'https:' || address.origin === new URL(backendUrl()).origin
      ? address
      : undefined;
  } catch {
    return undefined;
  }
}
