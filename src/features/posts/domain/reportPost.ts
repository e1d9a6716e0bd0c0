import { logTap, trackAnalyticsEvent } from '../../../core/analytics/events';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import { openReport } from '../../reports/domain/openReport';
import type { Post } from './post';
import { homeFeedProperties, postLinkProperties } from './postEvents';

export const reportPost = ({ id, circleId, author }: Post) =>
  openReport({ entityType: 'POST', entityId: id, circleId, contentAuthorId: author.id });

export function reportPostFromShareSheet(post: Post) {
  const { user } = locate(UserStore).value;
  logTap('post_report_long_tap');
  trackAnalyticsEvent('Post Reported', {
    ...homeFeedProperties,
    ...postLinkProperties(post),
    reporter_id: user.id,
    reporter_name: user.username,
  });
  return reportPost(post);
}
