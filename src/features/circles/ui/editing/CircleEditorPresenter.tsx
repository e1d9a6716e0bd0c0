import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { TwoOptionSheet } from 'ombrel_ui_components/src/sheets/TwoOptionSheet';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { openSheet } from '../../../../core/overlays/overlays';
import type { Id } from '../../../../core/paging';
import { locate } from '../../../../dependency_injection/locator';
import { strings } from '../../../../localization/strings';
import { changeCircle } from '../../domain/changeCircle';
import { realChanges } from '../../domain/circleChanges';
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
    const answer = await this.saveBy(() => changeCircle(this.#circleId, changes));
    if (answer && 'value' in answer) this.#closePage();
  };

  /** Answers whether the page may go without its changes. */
  readonly askToLeave = async (maySave: boolean) => {
    if (this.viewModel.isSaving) return false;
    const { editCircleInfo, editedCircleInfo, saveChanges, discardChanges } = strings();
    const answer = await openSheet<'save' | 'discard'>((close) => (
      <TwoOptionSheet title={editCircleInfo} text={editedCircleInfo} onCancel={() => close()}>
        <OmbrelButton
          {...outlined(colors.blue[600])}
          title={saveChanges}
          onTap={maySave ? () => close('save') : undefined}
        />
        <OmbrelButton {...outlined(colors.red[600])} title={discardChanges} onTap={() => close('discard')} />
      </TwoOptionSheet>
    ));
    if (answer === 'save') void this.save();
    return answer === 'discard';
  };

  #realChanges() {
    const circle = locate(CircleStore).get(this.#circleId);
    return circle ? realChanges(circle, this.viewModel.changes) : {};
  }
}

const outlined = (color: string) =>
  ({
    style: 'outlined',
    contentColor: color,
    borderColor: color,
    borderWidth: 1,
    minWidth: Infinity,
  }) as const;
