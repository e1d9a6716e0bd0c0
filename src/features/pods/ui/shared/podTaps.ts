import { tellByToast } from '../../../../core/overlays/tellFailure';
import type { Pod } from '../../domain/pod';
import { savePod } from '../../domain/savePod';
import { votePod } from '../../domain/votePod';

/** What one can do with a pod wherever it shows. It goes on when the page or the sheet is gone. */
export const tapSave = ({ id }: Pod) => void tellByToast(savePod(id));

export const tapVote = ({ id, isUpvoted }: Pod) => void tellByToast(votePod(id, !isUpvoted));
