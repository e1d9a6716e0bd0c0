import { hasDefinedValue } from '../../../../core/equality';
import { askAboutChanges } from '../../../../core/overlays/askAboutChanges';
import type { Id } from '../../../../core/paging';
import { locate } from '../../../../dependency_injection/locator';
import { strings } from '../../../../localization/strings';
import { changeCircle } from '../../domain/changeCircle';
import { withoutUnchanged, type CircleChanges } from '../../domain/circleChanges';
import { CircleStore } from '../../domain/CircleStore';
import { CircleFormPresenter } from './CircleFormPresenter';

/** The presenter of all pages that edit a circle. Each page edits one `part` of it. */
export class CircleEditorPresenter extends CircleFormPresenter {
  readonly #circleId: Id;
  readonly #closePage: () => void;

  constructor(part: 'info' | 'rules' | 'options', circleId: Id, closePage: () => void) {
    super(`${part} of the circle ${circleId}`);
    this.#circleId = circleId;
    this.#closePage = closePage;
  }

  readonly save = async () => {
    const getChanges = () => this.unsavedChanges(this.viewModel.changes);
    if (!hasDefinedValue(getChanges())) {
      this.forget();
      return this.#closePage();
    }
    const result = await this.saveCircle(() => changeCircle(this.#circleId, getChanges()));
    if (!result) return;
    if ('value' in result) this.#closePage();
    // The user now knows about the other user's text: saving again may overwrite it, but not an even newer one.
    else if (result.failure.type === 'changedMeanwhile') this.applyChange({ seen: this.#currentTexts });
  };

  /** Offers to save the changes. Returns true if the user discards them. */
  readonly askToLeave = async (maySave: boolean) => {
    const { editCircleInfo, editedCircleInfo } = strings();
    const choice = await askAboutChanges({ title: editCircleInfo, text: editedCircleInfo, maySave });
    if (choice === 'save') void this.save();
    return choice === 'discard';
  };

  protected override unsavedChanges(changes: CircleChanges): CircleChanges {
    const circle = locate(CircleStore).get(this.#circleId);
    const changedValues = circle ? withoutUnchanged(circle, changes) : changes;
    return hasDefinedValue(changedValues) ? { ...changedValues, seen: changes.seen } : {};
  }

  protected override applyChange(newChanges: CircleChanges) {
    const { seen = this.#currentTexts } = this.unsavedChanges(this.viewModel.changes);
    super.applyChange({ seen, ...newChanges });
  }

  get #currentTexts() {
    const { description = '', rulesText = '' } = locate(CircleStore).get(this.#circleId) ?? {};
    return { description, rulesText };
  }
}
