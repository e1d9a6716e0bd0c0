import { logTap, setAnalyticsUserProperties } from '../../../../core/analytics/events';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import type { Interest } from '../../domain/interest';
import { getCirclesForTags, loadInterests } from '../../domain/loadInterests';
import { OnboardingCoordinator } from '../../domain/OnboardingCoordinator';
import { StepReport } from '../../domain/StepReport';

const usualRequiredCount = 3;

interface InterestsViewModel {
  /** Undefined until loaded. */
  readonly firstInterests?: readonly Interest[];
  /** Shown after a tap on "More". */
  readonly moreInterests: readonly Interest[];
  readonly selectedIds: ReadonlySet<Id>;
  readonly requiredCount: number;
  readonly isMoreOpen: boolean;
  readonly hasFailed: boolean;
  readonly isFindingCircles: boolean;
}

export class InterestsPresenter extends Presenter<InterestsViewModel> {
  readonly #coordinator = locate(OnboardingCoordinator);
  readonly #report = new StepReport('onboarding_interests');

  constructor() {
    super({
      moreInterests: [],
      selectedIds: new Set(locate(OnboardingCoordinator).form.interestIds),
      requiredCount: usualRequiredCount,
      isMoreOpen: false,
      hasFailed: false,
      isFindingCircles: false,
    });
  }

  override start() {
    void this.load();
  }

  load = async () => {
    this.emitIfNotClosed({ hasFailed: false });
    const result = await loadInterests(this.#coordinator.form.gender);
    if ('failure' in result) return this.emitIfNotClosed({ hasFailed: true });
    // After a change of gender, some chosen interests may not be offered.
    const offered = new Set(
      [...result.value.firstInterests, ...result.value.moreInterests].map(({ id }) => id),
    );
    const selectedIds = new Set([...this.viewModel.selectedIds].filter((id) => offered.has(id)));
    // A new community may offer fewer interests than usually required.
    this.emitIfNotClosed({
      ...result.value,
      selectedIds,
      requiredCount: Math.min(usualRequiredCount, offered.size),
    });
  };

  toggle = ({ id, name }: Interest) => {
    // Ignore taps while the circles for the current choice are loading.
    if (this.viewModel.isFindingCircles) return;
    this.#report.trackTap('select_interest', name);
    const selectedIds = new Set(this.viewModel.selectedIds);
    if (!selectedIds.delete(id)) selectedIds.add(id);
    this.#coordinator.saveInput({ interestIds: [...selectedIds] });
    this.emitIfNotClosed({ selectedIds });
  };

  toggleMore = () => {
    this.#report.trackTap('see_more_interest');
    this.emitIfNotClosed({ isMoreOpen: !this.viewModel.isMoreOpen });
  };

  goToNextStep = async () => {
    const { firstInterests = [], moreInterests, selectedIds, isFindingCircles } = this.viewModel;
    if (isFindingCircles) return;
    logTap('onboarding_circles_confirm_button');
    const interestIds = [...selectedIds];
    const interests = [...firstInterests, ...moreInterests]
      .filter(({ id }) => selectedIds.has(id))
      .map(({ name }) => name);
    this.#report.trackPageView();
    this.#report.trackCompletion('Interest Completed', { interests });
    setAnalyticsUserProperties({ interests });
    this.emitIfNotClosed({ isFindingCircles: true });
    const result = await withFailureSheet(getCirclesForTags(interestIds));
    this.emitIfNotClosed({ isFindingCircles: false });
    // If the user went back during the request, they may choose other interests, so these circles are discarded.
    if ('value' in result && !this.isClosed)
      await this.#coordinator.completeStep('interests', { interestIds, circleIds: result.value });
  };
}
