import { openPage } from '../../../../core/navigation/navigation';
import { openSheet } from '../../../../core/overlays/overlays';
import type { Id } from '../../../../core/paging';
import { openInviteOptions } from '../shared/openInviteOptions';
import type { CircleInfoTab } from './CircleInfoPresenter';
import { CircleInfoSheet } from './CircleInfoSheet';

/**
 * Shows the rules and the members of a circle. Ends when the sheet has closed for good: it makes room for the page on which
 * rules are edited or people invited, and is back after it.
 */
export async function openCircleInfo(circleId: Id) {
  let tab: CircleInfoTab = 'rules';
  for (;;) {
    const firstTab = tab;
    const left = await openSheet<CircleInfoTab>((close) => (
      <CircleInfoSheet
        circleId={circleId}
        firstTab={firstTab}
        onEditRules={() => close('rules')}
        onInvite={() => close('members')}
      />
    ));
    if (!left) return;
    if (left === 'rules') await openPage('EditRules', { circleId });
    else await openInviteOptions(circleId);
    tab = left;
  }
}
