import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import { firstPage, type Id } from '../../../core/paging';
import { success, successOrNull } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import type { Circle } from '../../circles/domain/circle';
import { loadCirclesForPod } from '../../circles/domain/loadCircles';
import { enablePod } from '../data/podsRepository';
import { PodStore } from './PodStore';

/** Adds a pod to a circle, so that all members can launch it there. */
export async function enablePodInCircle(podId: Id, { id, name }: Pick<Circle, 'id' | 'name'>) {
  const result = await checkAfterLostResponse(enablePod(podId, id), async () => {
    const circlesWithPod = successOrNull(await loadCirclesForPod('LaunchingPod', podId, name, firstPage(50)));
    return circlesWithPod?.items.includes(id) ? success(undefined) : undefined;
  });
  // Update the number of circles on the pod's cards.
  if ('value' in result) void locate(PodStore).load(podId);
  return result;
}
