import { registerPages, type PageOf } from '../../core/navigation/pages';
import type { Id } from '../../core/paging';
import type { ChatMessage } from '../chat/domain/chatMessage';
import type { Comment } from '../comments/domain/comment';
import type { CircleReport } from './domain/circleReport';
import type { ReportTarget } from './domain/report';

declare module '../../core/navigation/pages' {
  interface Pages {
    /** Open it with `openReport`. Returns true once the report is sent. */
    Report: PageOf<ReportTarget, true>;
    CircleReports: PageOf<{ circleId: Id }>;
    /** Both review pages return true once the report is resolved. */
    ReviewPost: PageOf<{ report: CircleReport; postId: Id; comment?: Comment }, true>;
    ReviewMessage: PageOf<{ report: CircleReport; messages: readonly ChatMessage[] }, true>;
    /** Returns true if a reason was entered. It is stored under `draftKey` in `DraftTexts`. */
    RemovalReason: PageOf<{ draftKey: string; entityType: CircleReport['entityType'] }, true>;
  }
}

export function registerReports() {
  registerPages({
    Report: { load: () => import('./ui/ReportPage') },
    CircleReports: { load: () => import('./ui/review/CircleReportsPage') },
    ReviewPost: { load: () => import('./ui/review/ReviewPostPage'), requiresCaller: true },
    ReviewMessage: { load: () => import('./ui/review/ReviewMessagePage'), requiresCaller: true },
    RemovalReason: { load: () => import('./ui/review/RemovalReasonPage'), requiresCaller: true },
  });
}
