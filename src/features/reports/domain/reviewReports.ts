import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import { firstPage } from '../../../core/paging';
import { success, successOrNull } from '../../../core/result';
import { ChangeSignal } from '../../../core/state/ChangeSignal';
import { locate } from '../../../dependency_injection/locator';
import { loadCircle } from '../../circles/domain/loadCircles';
import { toDeletedComment } from '../../comments/domain/comment';
import { CommentStore } from '../../comments/domain/CommentStore';
import { loadPost } from '../../posts/domain/loadPost';
import * as repository from '../data/circleReportsRepository';
import type { CircleReport } from './circleReport';

export { getCircleReports, getReportedComment } from '../data/circleReportsRepository';

/** Changes when the user has resolved a report. */
export const reportResolutions = new ChangeSignal();

/** Resolves a report. If `shouldRemove` is true, the back end removes the reported content. */
export async function resolveReport(
  { id, circleId, entityType, entityId }: CircleReport,
  shouldRemove: boolean,
) {
  const result = await checkAfterLostResponse(
    repository.resolveReport(circleId, id, shouldRemove),
    async () => {
      const resolvedReports = successOrNull(
        await repository.getCircleReports(circleId, 'RESOLVED', firstPage(50)),
      );
      return resolvedReports?.items.some((report) => report.id === id) ? success(undefined) : undefined;
    },
  );
  if ('value' in result) {
    reportResolutions.report();
    void loadCircle(circleId);
    // Once the post is loaded as deleted, lists remove it by themselves.
    if (shouldRemove && entityType === 'POST') void loadPost(entityId);
    if (shouldRemove && entityType === 'COMMENT')
      locate(CommentStore).confirm(entityId, 'deleted', toDeletedComment);
  }
  return result;
}
