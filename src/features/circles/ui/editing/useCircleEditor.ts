import { useClosePage } from '../../../../core/navigation/navigation';
import { useAskBeforeLeaving } from '../../../../core/navigation/useAskBeforeLeaving';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import type { Circle } from '../../domain/circle';
import { isChanged, type CircleChanges } from '../../domain/circleChanges';
import { useCircle } from '../../domain/CircleStore';
import { CircleEditorPresenter } from './CircleEditorPresenter';

/** The shared logic of the pages that edit a circle. Asks before unsaved changes are discarded. */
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
    // A save in flight continues without the page, and can take long if the device is offline.
    isNeeded: hasChanges && !isSaving,
    ask: () => presenter.askToLeave(maySave),
    onLeave: presenter.forget,
  });
  return { circle, changes, isSaving, maySave, presenter };
}
