import { askBefore } from '../../../../core/overlays/askBefore';
import { strings } from '../../../../localization/strings';

/** Asks before what was written, taken or chosen for a post is gone. */
export function askToDiscard() {
  const { yesDiscard, leavePostingFlowConfirm, discardChanges } = strings();
  return askBefore({ deed: yesDiscard, title: discardChanges, text: leavePostingFlowConfirm });
}
