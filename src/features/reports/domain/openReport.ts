import { openPage } from '../../../core/navigation/navigation';
import type { ReportTarget } from './report';

/** Opens the page for reporting something. Returns true if the report was sent. Close open sheets first. */
export const openReport = (target: ReportTarget) => openPage('Report', target);

/** Opens the page for reporting a problem with the app. */
export const openProblemReport = () => openReport({ entityType: 'ALL', entityId: '' });
