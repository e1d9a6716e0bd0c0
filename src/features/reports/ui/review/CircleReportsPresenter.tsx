import { OptionListSheet } from 'ombrel_ui_components/src/sheets/OptionListSheet';
import { openPage, frontPageKey } from '../../../../core/navigation/navigation';
import { openSheet } from '../../../../core/overlays/overlays';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import { notLoadedYet, PagedLoader, type PagedState } from '../../../../core/lists/PagedLoader';
import type { Id } from '../../../../core/paging';
import { Presenter } from '../../../../core/state/Presenter';
import { strings } from '../../../../localization/strings';
import { loadRelatedMessages } from '../../../chat/domain/loadRelatedMessages';
import { loadPost } from '../../../posts/domain/loadPost';
import {
  circleReportFilters,
  type CircleReport,
  type CircleReportsFilterBy,
} from '../../domain/circleReport';
import { getCircleReports, getReportedComment, reportResolutions } from '../../domain/reviewReports';
import { reportFilterLabel } from './reportFilterLabel';
import { ResolvedReportSheet } from './ResolvedReportSheet';

interface CircleReportsViewModel {
  readonly filter: CircleReportsFilterBy;
  readonly reports: PagedState<CircleReport>;
  /** The report whose content is being loaded, or "". */
  readonly openingId: Id;
}

export class CircleReportsPresenter extends Presenter<CircleReportsViewModel> {
  readonly #circleId: Id;
  readonly #loader = new PagedLoader({
    read: () => this.viewModel.reports,
    write: (reports) => this.emitIfNotClosed({ reports }),
    fetch: (cursor) => getCircleReports(this.#circleId, this.viewModel.filter, cursor),
    pageSize: 20,
  });

  constructor(circleId: Id) {
    super({ filter: 'UNRESOLVED', reports: notLoadedYet, openingId: '' });
    this.#circleId = circleId;
  }

  override start() {
    this.onClose(reportResolutions.subscribe(() => void this.#loader.refresh()));
  }

  readonly loadMore = () => this.#loader.loadNextPage();

  readonly chooseFilter = async () => {
    const texts = strings();
    const filter = await openSheet<CircleReportsFilterBy>((close) => (
      <OptionListSheet
        title={texts.reports}
        options={circleReportFilters.map((id) => ({ id, label: reportFilterLabel(id, texts) }))}
        selectedId={this.viewModel.filter}
        onSelect={close}
        onCancel={() => close()}
      />
    ));
    if (!filter || filter === this.viewModel.filter) return;
    this.emitIfNotClosed({ filter, reports: notLoadedYet });
    await this.#loader.reload();
  };

  readonly open = async (report: CircleReport) => {
    const { resolved } = report;
    if (resolved)
      return void openSheet<void>((close) => <ResolvedReportSheet {...resolved} onClose={() => close()} />);
    if (this.viewModel.openingId !== '') return;
    this.emitIfNotClosed({ openingId: report.id });
    const pageKey = frontPageKey();
    const openReview = await this.#loadContent(report);
    this.emitIfNotClosed({ openingId: '' });
    if (!openReview || this.isClosed || frontPageKey() !== pageKey) return;
    await openReview();
  };

  /** Loads the reported content. Returns a function that opens its page, or undefined if loading failed. */
  async #loadContent(report: CircleReport) {
    const { entityType, entityId } = report;
    if (entityType === 'MESSAGE') {
      const messagesResult = await withFailureSheet(loadRelatedMessages(entityId));
      if ('failure' in messagesResult) return undefined;
      return () => openPage('ReviewMessage', { report, messages: messagesResult.value });
    }
    const commentResult =
      entityType === 'COMMENT' ? await withFailureSheet(getReportedComment(entityId)) : undefined;
    if (commentResult && 'failure' in commentResult) return undefined;
    const postResult = await withFailureSheet(loadPost(commentResult?.value.postId ?? entityId));
    if ('failure' in postResult) return undefined;
    return () =>
      openPage('ReviewPost', { report, postId: postResult.value, comment: commentResult?.value.comment });
  }
}
