import { askAndDo } from '../../../../core/overlays/askBefore';
import type { Id } from '../../../../core/paging';
import { strings } from '../../../../localization/strings';
import { leaveCircle } from '../../domain/leaveCircle';

/** Answers whether the user has left. */
export async function askToLeaveCircle(circleId: Id): Promise<boolean> {
  const { leaveCircle: deed, leaveCircleConfirm } = strings();
  return (await askAndDo({ deed, text: leaveCircleConfirm, act: () => leaveCircle(circleId) })) === true;
}
