import type { Strings } from '../../../localization/textTable';
import type { AppOrder } from '../domain/loadPods';

export const podsSortOrderLabels = (texts: Strings): Record<AppOrder, string> => ({
  ByScore: texts.podsByScore,
  ByCreatedAt: texts.podsByCreatedAt,
});
