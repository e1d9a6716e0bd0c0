import { tellByToast } from '../../../../core/overlays/tellFailure';
import type { Pod } from '../../domain/pod';
import { savePod } from '../../domain/savePod';
import { votePod } from '../../domain/votePod';

/** Actions for every view that shows a pod. They continue if the page or sheet closes. */
export const tapSave = ({ id }: Pod) => void tellByToast(savePod(id));

export const tapVote = ({ id, isUpvoted }: Pod) => void tellByToast(votePod(id, !isUpvoted));
