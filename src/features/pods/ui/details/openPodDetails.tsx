import { openPage } from '../../../../core/navigation/navigation';
import { openSheet } from '../../../../core/overlays/overlays';
import type { Id } from '../../../../core/paging';
import type { PreviewPodTab } from '../../domain/pod';
import { PodDetailsSheet } from './PodDetailsSheet';

/**
 * Opens a sheet with a pod's details. The sheet closes while the user chooses a circle for the pod, and then opens
 * again. Resolves when the user closes it.
 */
export async function openPodDetails(podId: Id) {
  const openDetailsSheet = () =>
    openSheet<PreviewPodTab>((close) => <PodDetailsSheet podId={podId} onClose={close} />);
  for (let tab = await openDetailsSheet(); tab; tab = await openDetailsSheet())
    await openPage('PodCirclePicker', { podId, tab });
}
