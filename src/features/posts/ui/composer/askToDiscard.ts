import { askToConfirm } from '../../../../core/overlays/askToConfirm';
import { strings } from '../../../../localization/strings';

/** Asks for confirmation before a draft is discarded. */
export function askToDiscard() {
  const { yesDiscard, leavePostingFlowConfirm, discardChanges } = strings();
  return askToConfirm({ confirmLabel: yesDiscard, title: discardChanges, text: leavePostingFlowConfirm });
}
