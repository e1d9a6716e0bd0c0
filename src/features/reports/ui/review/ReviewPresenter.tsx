import { openPage, frontPageKey } from '../../../../core/navigation/navigation';
import { confirmAndRun } from '../../../../core/overlays/askToConfirm';
import { openSheet } from '../../../../core/overlays/overlays';
import { showRestriction } from '../../../../core/overlays/showRestriction';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import { DraftTexts } from '../../../../core/session/DraftTexts';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { strings } from '../../../../localization/strings';
import { mayManageMembers } from '../../../circles/domain/circleRights';
import { CircleStore } from '../../../circles/domain/CircleStore';
import { openBanUserSheet } from '../../../circles/ui/shared/openBanUserSheet';
import type { CircleReport } from '../../domain/circleReport';
import { resolveReport } from '../../domain/reviewReports';
import { ReportActionsSheet, type ReportAction } from './ReportActionsSheet';

/** Lets a moderator resolve one report. The page closes once the back end confirms. */
export class ReviewPresenter extends Presenter<{ readonly isResolving: boolean }> {
  readonly #report: CircleReport;
  readonly #reasonDraftKey: string;
  readonly #closePage: (isResolved?: true) => void;

  constructor(report: CircleReport, closePage: (isResolved?: true) => void) {
    super({ isResolving: false });
    this.#report = report;
    this.#reasonDraftKey = `reason to remove what the report ${report.id} is about`;
    this.#closePage = closePage;
  }

  readonly chooseAction = async () => {
    const { entityType } = this.#report;
    const action = await openSheet<ReportAction>((close) => (
      <ReportActionsSheet entityType={entityType} onChoose={close} />
    ));
    if (action) await this.runAction(action);
  };

  readonly runAction = async (action: ReportAction) => {
    if (this.viewModel.isResolving) return;
    if (action === 'resolve') return this.#resolveWithoutRemoval();
    if (action === 'remove') {
      // The reason isn't sent anywhere. It only makes the moderator think.
      const { entityType } = this.#report;
      if (!(await openPage('RemovalReason', { draftKey: this.#reasonDraftKey, entityType }))) return;
    } else if (!mayManageMembers(locate(CircleStore).get(this.#report.circleId))) {
      const { banUsersRestrictedTitle: title, banUsersRestrictedMessage: message } = strings();
      return showRestriction({ title, message });
    } else {
      const pageKey = frontPageKey();
      if (!(await openBanUserSheet(this.#report.circleId, this.#report.contentAuthor))) return;
      // The moderator may have dismissed the dialog since, and be entering a reason for a removal.
      if (frontPageKey() !== pageKey) return;
    }
    await withFailureSheet(this.#resolveReport(action === 'remove'));
  };

  async #resolveWithoutRemoval() {
    const { resolveReportQuestion, resolveReportConfirm, yesResolve, noOption } = strings();
    await confirmAndRun({
      confirmLabel: yesResolve,
      title: resolveReportQuestion,
      text: resolveReportConfirm,
      cancelLabel: noOption,
      act: () => this.#resolveReport(false),
    });
  }

  async #resolveReport(shouldRemove: boolean) {
    this.emitIfNotClosed({ isResolving: true });
    const result = await resolveReport(this.#report, shouldRemove);
    this.emitIfNotClosed({ isResolving: false });
    if ('value' in result) {
      locate(DraftTexts).save(this.#reasonDraftKey, '');
      this.#closePage(true);
    }
    return result;
  }
}
