import type { Strings } from '../../../../localization/textTable';
import type { CircleReportsFilterBy } from '../../domain/circleReport';

export const reportFilterLabel = (filter: CircleReportsFilterBy, texts: Strings) =>
  ({
    ALL: `📃 ${texts.reportsFilterAll}`,
    UNRESOLVED: `⏳ ${texts.reportsFilterUnresolved}`,
    RESOLVED: `✅ ${texts.reportsFilterResolved}`,
  })[filter];
