import { useAskBeforeLeaving } from '../../../../core/navigation/useAskBeforeLeaving';

/** Once a circle stands, a way back leads to where the last button does: the form below could only fail. */
export const useBackEndsCreation = (finish: () => void) =>
  useAskBeforeLeaving({
    isNeeded: true,
    ask: async () => {
      finish();
      return false;
    },
  });
