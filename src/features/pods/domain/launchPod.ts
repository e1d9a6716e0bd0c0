import { logTap } from '../../../core/analytics/events';
import { backendUrl } from '../../../core/environment/backendUrl';
import { failureOf } from '../../../core/failure';
import type { Id } from '../../../core/paging';
import { failed, mapSuccess } from '../../../core/result';
import { generateUserScopedPodToken } from '../data/podsRepository';
import type { Pod } from './pod';

/** Gets a pod ready to run in a circle: answers the address that it starts from, which holds a secret of the user. */
export async function launchPod({ id, name, url }: Pod, circleId: Id) {
  const address = readPodAddress(url);
  if (!address) return failed(failureOf('GetUserScopedPodTokenFailure')('not the address of a web page'));
  const answer = await mapSuccess(generateUserScopedPodToken(id), (token) => {
    // Pods expect the token encoded once more than other parameters.
    const params = new URLSearchParams({ token: encodeURIComponent(`Bearer ${token}`), circleId });
    address.search = params.toString();
    return address.href;
  });
  if ('value' in answer) logTap('circle_pod_web_view', name);
  return answer;
}

/** The token isn't sent in the clear, but for the pods that the back end itself serves while developing. */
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
