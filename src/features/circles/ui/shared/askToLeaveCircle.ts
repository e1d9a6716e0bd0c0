import { confirmAndRun } from '../../../../core/overlays/askToConfirm';
import type { Id } from '../../../../core/paging';
import { strings } from '../../../../localization/strings';
import { leaveCircle } from '../../domain/leaveCircle';

/** Leaves a circle after a confirmation. Returns true if the user has left. */
export async function askToLeaveCircle(circleId: Id): Promise<boolean> {
  const { leaveCircle: confirmLabel, leaveCircleConfirm } = strings();
  return Boolean(
    await confirmAndRun({ confirmLabel, text: leaveCircleConfirm, act: () => leaveCircle(circleId) }),
  );
}
