import { ConfirmationOverlay } from 'ombrel_ui_components/src/notices/ConfirmationOverlay';
import { openSheet, showFailureSheet } from '../../../core/overlays/overlays';
import { withFailureSheet } from '../../../core/overlays/withFailureMessage';
import { Presenter } from '../../../core/state/Presenter';
import { strings } from '../../../localization/strings';
import type { ReportTarget, ReportReason } from '../domain/report';
import { ReportDraft } from '../domain/ReportDraft';
import { loadReportReasons } from '../domain/reportReasons';
import { sendReport } from '../domain/sendReport';
import { ReportReasonSheet } from './ReportReasonSheet';

interface ReportPageViewModel {
  /** Empty while the reasons are loading, or if that failed. */
  readonly reasons: readonly ReportReason[];
  readonly isLoading: boolean;
  readonly selectedReason?: ReportReason;
  readonly description: string;
}

export class ReportPagePresenter extends Presenter<ReportPageViewModel> {
  readonly #target: ReportTarget;
  readonly #draft: ReportDraft;
  readonly #closePage: (isSent: true) => void;

  constructor(target: ReportTarget, closePage: (isSent: true) => void) {
    const draft = new ReportDraft(target.entityId);
    super({ reasons: [], isLoading: true, description: draft.value.description });
    this.#target = target;
    this.#draft = draft;
    this.#closePage = closePage;
  }

  override start() {
    void this.#loadReasons();
  }

  readonly chooseReason = async () => {
    // Try again if loading the reasons failed.
    if (this.viewModel.reasons.length === 0) await this.#loadReasons();
    const { reasons } = this.viewModel;
    if (reasons.length === 0 || this.isClosed) return;
    const selectedReason = await openSheet<ReportReason>((close) => (
      <ReportReasonSheet reasons={reasons} onChoose={close} />
    ));
    if (!selectedReason) return;
    this.#draft.change({ reason: selectedReason.value });
    this.emitIfNotClosed({ selectedReason });
  };

  readonly descriptionChanged = (description: string) => {
    this.#draft.change({ description });
    this.emitIfNotClosed({ description });
  };

  /** Resolves once the report is sent or has failed, so that the button shows its progress. */
  readonly submit = async () => {
    const result = await withFailureSheet(sendReport(this.#target, this.#draft.value));
    if ('failure' in result) return;
    this.#draft.clear();
    // If the user only dismisses the confirmation, this page stays open.
    this.emitIfNotClosed({ selectedReason: undefined, description: '' });
    if (!this.isClosed) void this.#showConfirmation();
  };

  async #showConfirmation() {
    const { thankYouTitle, reportSubmittedMessage, acknowledgeOkay } = strings();
    const isNoticeClosed = await openSheet<true>(
      (close) => (
        <ConfirmationOverlay
          title={thankYouTitle}
          description={reportSubmittedMessage}
          buttonTitle={acknowledgeOkay}
          onClose={() => close(true)}
        />
      ),
      { kind: 'dialog' },
    );
    if (isNoticeClosed) this.#closePage(true);
  }

  async #loadReasons() {
    this.emitIfNotClosed({ isLoading: true });
    const result = await loadReportReasons(this.#target);
    this.emitIfNotClosed({ isLoading: false });
    if (this.isClosed) return;
    if ('failure' in result) return void showFailureSheet();
    const draftReason = this.#draft.value.reason;
    this.emitIfNotClosed({
      reasons: result.value,
      selectedReason: result.value.find(({ value }) => value === draftReason),
    });
  }
}
