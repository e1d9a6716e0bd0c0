import { askBefore } from '../../../../core/overlays/askBefore';
import { strings } from '../../../../localization/strings';

/** Asks for confirmation before a draft is discarded. */
export function askToDiscard() {
  const { yesDiscard, leavePostingFlowConfirm, discardChanges } = strings();
  return askBefore({ deed: yesDiscard, title: discardChanges, text: leavePostingFlowConfirm });
}
