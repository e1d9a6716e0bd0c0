import { withFailureToast } from '../../../../core/overlays/withFailureMessage';
import type { Pod } from '../../domain/pod';
import { savePod } from '../../domain/savePod';
import { votePod } from '../../domain/votePod';

// Actions for every view that shows a pod. They continue if the page or sheet closes.

export const savePodWithFailureToast = ({ id }: Pod) => void withFailureToast(savePod(id));

export const toggleVoteWithFailureToast = ({ id, isUpvoted }: Pod) =>
  void withFailureToast(votePod(id, !isUpvoted));
