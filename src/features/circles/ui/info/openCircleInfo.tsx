import { openPage } from '../../../../core/navigation/navigation';
import { openSheet } from '../../../../core/overlays/overlays';
import type { Id } from '../../../../core/paging';
import { openInviteOptions } from '../shared/openInviteOptions';
import type { CircleInfoTab } from './CircleInfoPresenter';
import { CircleInfoSheet } from './CircleInfoSheet';

/**
 * Opens a sheet with the rules and members of a circle. The sheet closes while the user edits the rules or invites
 * others, and then opens again. Resolves when the user closes it.
 */
export async function openCircleInfo(circleId: Id) {
  let nextTab: CircleInfoTab = 'rules';
  for (;;) {
    const initialTab = nextTab;
    const lastTab = await openSheet<CircleInfoTab>((close) => (
      <CircleInfoSheet
        circleId={circleId}
        initialTab={initialTab}
        onEditRules={() => close('rules')}
        onInvite={() => close('members')}
      />
    ));
    if (!lastTab) return;
    if (lastTab === 'rules') await openPage('EditRules', { circleId });
    else await openInviteOptions(circleId);
    nextTab = lastTab;
  }
}
