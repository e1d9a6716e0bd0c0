import { askAboutChanges } from '../../../../core/overlays/askAboutChanges';
import type { Id } from '../../../../core/paging';
import { locate } from '../../../../dependency_injection/locator';
import { strings } from '../../../../localization/strings';
import { changeCircle } from '../../domain/changeCircle';
import { isChanged, realChanges, type CircleChanges } from '../../domain/circleChanges';
import { CircleStore } from '../../domain/CircleStore';
import { CircleFormPresenter } from './CircleFormPresenter';

/** For the pages that change a circle, each a part of it. */
export class CircleEditorPresenter extends CircleFormPresenter {
  readonly #circleId: Id;
  readonly #closePage: () => void;

  constructor(part: 'info' | 'rules' | 'options', circleId: Id, closePage: () => void) {
    super(`${part} of the circle ${circleId}`);
    this.#circleId = circleId;
    this.#closePage = closePage;
  }

  readonly save = async () => {
    const changes = this.#realChanges();
    if (Object.keys(changes).length === 0) {
      this.forget();
      return this.#closePage();
    }
    const { seen } = this.viewModel.changes;
    const answer = await this.saveBy(() => changeCircle(this.#circleId, changes, seen));
    if (!answer) return;
    if ('value' in answer) this.#closePage();
    // They have been told that others changed the text: saving again is meant to replace it.
    else if (answer.failure.type === 'changedMeanwhile') this.note({ seen: undefined });
  };

  /** Answers whether the page may go without its changes. */
  readonly askToLeave = async (maySave: boolean) => {
    const { editCircleInfo, editedCircleInfo } = strings();
    const answer = await askAboutChanges({ title: editCircleInfo, text: editedCircleInfo, maySave });
    if (answer === 'save') void this.save();
    return answer === 'discard';
  };

  protected override get isBegun() {
    const circle = locate(CircleStore).get(this.#circleId);
    return circle === undefined || isChanged(circle, this.viewModel.changes);
  }

  protected override note(changed: CircleChanges) {
    const { description = '', rulesText = '' } = locate(CircleStore).get(this.#circleId) ?? {};
    const seen = (this.isBegun && this.viewModel.changes.seen) || { description, rulesText };
    super.note({ seen, ...changed });
  }

  #realChanges() {
    const circle = locate(CircleStore).get(this.#circleId);
    return circle ? realChanges(circle, this.viewModel.changes) : {};
  }
}
