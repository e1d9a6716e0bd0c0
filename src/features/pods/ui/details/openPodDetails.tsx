import { openPage } from '../../../../core/navigation/navigation';
import { openSheet } from '../../../../core/overlays/overlays';
import type { Id } from '../../../../core/paging';
import type { PreviewPodTab } from '../../domain/pod';
import { PodDetailsSheet } from './PodDetailsSheet';

/** Shows a pod. Ends when the sheet has closed for good: it is back after a circle was chosen for the pod. */
export async function openPodDetails(podId: Id) {
  const show = () => openSheet<PreviewPodTab>((close) => <PodDetailsSheet podId={podId} onClose={close} />);
  for (let tab = await show(); tab; tab = await show()) await openPage('PodCirclePicker', { podId, tab });
}
