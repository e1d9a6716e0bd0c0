import { askAboutChanges } from '../../../../core/overlays/askAboutChanges';
import { asObject, parseJson } from '../../../../core/json';
import { openSheet } from '../../../../core/overlays/overlays';
import { tellBySheet } from '../../../../core/overlays/tellFailure';
import type { Id } from '../../../../core/paging';
import { KeptTexts } from '../../../../core/session/KeptTexts';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { strings } from '../../../../localization/strings';
import { openEmojiPicker } from '../../../media/domain/openEmojiPicker';
import { saveRole } from '../../domain/changeRoles';
import type { CircleCustomRole, CirclePermissions } from '../../domain/circleRoles';
import { RoleColorSheet } from './RoleColorSheet';

interface RoleEditorViewModel {
  /** As it stands in the form. */
  readonly role: CircleCustomRole;
  readonly hasUnsavedChanges: boolean;
  readonly isSaving: boolean;
}

type Changes = Partial<Pick<CircleCustomRole, 'name' | 'emoji' | 'color' | 'permissions'>>;

export const isActionAvailable = ({ role, isSaving }: RoleEditorViewModel) => role.name !== '' && !isSaving;

export class CircleRoleEditorPresenter extends Presenter<RoleEditorViewModel> {
  readonly #circleId: Id;
  readonly #closePage: (isSaved?: true) => void;
  readonly #place: string;
  readonly #kept = locate(KeptTexts);

  constructor(circleId: Id, role: CircleCustomRole, closePage: (isSaved?: true) => void) {
    const place = `role ${role.roleId} of the circle ${circleId}`;
    const kept = asObject(parseJson(locate(KeptTexts).at(place) || '{}')) as Changes;
    super({ role: { ...role, ...kept }, hasUnsavedChanges: Object.keys(kept).length > 0, isSaving: false });
    this.#circleId = circleId;
    this.#closePage = closePage;
    this.#place = place;
  }

  readonly change = (changes: Changes) => {
    if (this.isClosed) return;
    const role = { ...this.viewModel.role, ...changes };
    const { name, emoji, color, permissions } = role;
    this.#kept.keep(this.#place, JSON.stringify({ name, emoji, color, permissions }));
    this.emitIfNotClosed({ role, hasUnsavedChanges: true });
  };

  readonly allow = (right: keyof CirclePermissions, isAllowed: boolean) =>
    this.change({ permissions: { ...this.viewModel.role.permissions, [right]: isAllowed } });

  readonly pickEmoji = async () => {
    const emoji = await openEmojiPicker(this.viewModel.role.emoji);
    if (emoji) this.change({ emoji });
  };

  readonly pickColor = () => {
    const { color } = this.viewModel.role;
    void openSheet<void>((close) => (
      <RoleColorSheet color={color} onPick={(name) => this.change({ color: name })} onClose={() => close()} />
    ));
  };

  readonly save = async () => {
    if (!isActionAvailable(this.viewModel)) return;
    this.emitIfNotClosed({ isSaving: true });
    const answer = await tellBySheet(saveRole(this.#circleId, this.viewModel.role));
    if ('value' in answer) {
      this.forget();
      this.#closePage(true);
    }
    this.emitIfNotClosed({ isSaving: false });
  };

  readonly forget = () => this.#kept.keep(this.#place, '');

  /** Answers whether the page may go without its changes. */
  readonly askToLeave = async () => {
    if (this.viewModel.isSaving) return false;
    const { unsavedRoleChanges, editedRoleSettings } = strings();
    const answer = await askAboutChanges({
      title: unsavedRoleChanges,
      text: editedRoleSettings,
      maySave: isActionAvailable(this.viewModel),
    });
    if (answer === 'save') void this.save();
    return answer === 'discard';
  };
}
