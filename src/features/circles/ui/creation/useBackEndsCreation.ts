import { useAskBeforeLeaving } from '../../../../core/navigation/useAskBeforeLeaving';
import { finishCircleCreation, type MadeCircle } from '../../domain/openCircleCreation';

/** Once a circle stands, a way back leads to where the last button does: the form below could only fail. */
export const useBackEndsCreation = (circle: MadeCircle) =>
  useAskBeforeLeaving({
    isNeeded: true,
    ask: async () => {
      finishCircleCreation(circle);
      return false;
    },
  });
