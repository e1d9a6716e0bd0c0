import { openPage } from '../../../../core/navigation/navigation';
import { openSheet } from '../../../../core/overlays/overlays';
import type { Id } from '../../../../core/paging';
import { CircleInfoSheet } from './CircleInfoSheet';

/** Shows the rules and the members of a circle. Ends when the sheet has closed for good: it is back after the rules were edited. */
export async function openCircleInfo(circleId: Id) {
  const show = () =>
    openSheet<'editRules'>((close) => (
      <CircleInfoSheet circleId={circleId} onEditRules={() => close('editRules')} />
    ));
  while ((await show()) === 'editRules') await openPage('EditRules', { circleId }, { root: true });
}
