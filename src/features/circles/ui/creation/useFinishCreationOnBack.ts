import { useAskBeforeLeaving } from '../../../../core/navigation/useAskBeforeLeaving';
import { finishCircleCreation, type CreatedCircle } from '../../domain/openCircleCreation';

/** Once the circle is created, going back finishes the creation: sending the earlier form again could only fail. */
export const useFinishCreationOnBack = (circle: CreatedCircle) =>
  useAskBeforeLeaving({
    isNeeded: true,
    ask: async () => {
      finishCircleCreation(circle);
      return false;
    },
  });
