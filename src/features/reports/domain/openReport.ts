import { openPage } from '../../../core/navigation/navigation';
import type { ReportTarget } from './report';

/** Opens the page to report `target`. Returns true if the report was sent. Close all sheets first: they cover it. */
export const openReport = (target: ReportTarget) => openPage('Report', target);

/** Opens the page to report a problem with the app. */
export const openProblemReport = () => openReport({ entityType: 'ALL', entityId: '' });
