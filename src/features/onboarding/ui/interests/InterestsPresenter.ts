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
  readonly first?: readonly Interest[];
  /** Shown after a tap on "More". */
  readonly more: readonly Interest[];
  readonly chosen: ReadonlySet<Id>;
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
      more: [],
      chosen: new Set(locate(OnboardingCoordinator).form.interestIds),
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
    const loaded = await loadInterests(this.#coordinator.form.gender);
    if ('failure' in loaded) return this.emitIfNotClosed({ hasFailed: true });
    // After a change of gender, some chosen interests may not be offered.
    const offered = new Set([...loaded.value.first, ...loaded.value.more].map(({ id }) => id));
    const chosen = new Set([...this.viewModel.chosen].filter((id) => offered.has(id)));
    // A new community may offer fewer interests than usually required.
    this.emitIfNotClosed({
      ...loaded.value,
      chosen,
      requiredCount: Math.min(usualRequiredCount, offered.size),
    });
  };

  toggle = ({ id, name }: Interest) => {
    // The circles are being loaded for the current choice.
    if (this.viewModel.isFindingCircles) return;
    this.#report.tap('select_interest', name);
    const chosen = new Set(this.viewModel.chosen);
    if (!chosen.delete(id)) chosen.add(id);
    this.#coordinator.note({ interestIds: [...chosen] });
    this.emitIfNotClosed({ chosen });
  };

  toggleMore = () => {
    this.#report.tap('see_more_interest');
    this.emitIfNotClosed({ isMoreOpen: !this.viewModel.isMoreOpen });
  };

  goOn = async () => {
    const { first = [], more, chosen, isFindingCircles } = this.viewModel;
    if (isFindingCircles) return;
    logTap('onboarding_circles_confirm_button');
    const interestIds = [...chosen];
    const interests = [...first, ...more].filter(({ id }) => chosen.has(id)).map(({ name }) => name);
    this.#report.pageView();
    this.#report.completed('Interest Completed', { interests });
    setAnalyticsUserProperties({ interests });
    this.emitIfNotClosed({ isFindingCircles: true });
    const circles = await withFailureSheet(getCirclesForTags(interestIds));
    this.emitIfNotClosed({ isFindingCircles: false });
    // If the user went back during the request, they may choose other interests, so these circles are discarded.
    if ('value' in circles && !this.isClosed)
      await this.#coordinator.answer('interests', { interestIds, circleIds: circles.value });
  };
}
