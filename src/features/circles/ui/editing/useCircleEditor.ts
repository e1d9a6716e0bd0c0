import { useClosePage } from '../../../../core/navigation/navigation';
import { useAskBeforeLeaving } from '../../../../core/navigation/useAskBeforeLeaving';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import type { Circle } from '../../domain/circle';
import { isChanged, type CircleChanges } from '../../domain/circleChanges';
import { useCircle } from '../../domain/CircleStore';
import { CircleEditorPresenter } from './CircleEditorPresenter';

/** What the pages that change a circle have in common: they ask before something unsaved is lost. */
export function useCircleEditor(
  part: 'info' | 'rules' | 'options',
  circleId: Id,
  isValid: (circle: Circle, changes: CircleChanges) => boolean = () => true,
) {
  const [{ changes, isSaving }, presenter] = usePresenter(
    CircleEditorPresenter,
    part,
    circleId,
    useClosePage(),
  );
  const circle = useCircle(circleId);
  const hasChanges = circle !== undefined && isChanged(circle, changes);
  const maySave = hasChanges && isValid(circle, changes);
  useAskBeforeLeaving({
    // What is on its way goes on, and without a network it can take long.
    isNeeded: hasChanges && !isSaving,
    ask: () => presenter.askToLeave(maySave),
    onLeave: presenter.forget,
  });
  return { circle, changes, isSaving, maySave, presenter };
}
