import { openPage } from '../../../core/navigation/navigation';
import type { Reported } from './report';

/** Lets somebody say what is wrong with something; answers true once that is sent. Close a sheet before. */
export const openReport = (reported: Reported) => openPage('Report', reported);

/** The same about nothing in particular. */
export const openProblemReport = () => openReport({ entityType: 'ALL', entityId: '' });
