import { askAboutChanges } from '../../../../core/overlays/askAboutChanges';
import { openSheet } from '../../../../core/overlays/overlays';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { FormPresenter } from '../../../../core/state/FormPresenter';
import { strings } from '../../../../localization/strings';
import { openEmojiPicker } from '../../../media/domain/openEmojiPicker';
import { saveRole } from '../../domain/changeRoles';
import {
  withoutUnchangedValues,
  withChanges,
  type CircleCustomRole,
  type CirclePermissions,
  type RoleChanges,
} from '../../domain/circleRoles';
import { displayableRoleFailure } from '../../domain/displayableRoleFailure';
import { RoleColorSheet } from './RoleColorSheet';

export class CircleRoleEditorPresenter extends FormPresenter<RoleChanges> {
  readonly #circleId: Id;
  readonly #initialRole: CircleCustomRole;
  readonly #closePage: () => void;

  constructor(circleId: Id, role: CircleCustomRole, closePage: () => void) {
    super(`role ${role.roleId} of the circle ${circleId}`);
    this.#circleId = circleId;
    this.#initialRole = role;
    this.#closePage = closePage;
  }

  readonly setPermission = (right: keyof CirclePermissions, isAllowed: boolean) =>
    this.change({ permissions: { ...this.viewModel.changes.permissions, [right]: isAllowed } });

  readonly pickEmoji = async () => {
    const emoji = await openEmojiPicker(this.#role.emoji);
    if (emoji) this.change({ emoji });
  };

  readonly pickColor = () => {
    const { color } = this.#role;
    void openSheet<void>((close) => (
      <RoleColorSheet color={color} onPick={(name) => this.change({ color: name })} onClose={() => close()} />
    ));
  };

  readonly save = async () => {
    const result = await this.saveOnce(() =>
      withFailureSheet(
        saveRole(this.#circleId, this.#initialRole, this.unsavedChanges(this.viewModel.changes)),
        displayableRoleFailure,
      ),
    );
    if (result && 'value' in result) this.#closePage();
  };

  /** Offers to save the changes. Returns true if the user discards them. */
  readonly askToLeave = async () => {
    const { unsavedRoleChanges, editedRoleSettings } = strings();
    const choice = await askAboutChanges({
      title: unsavedRoleChanges,
      text: editedRoleSettings,
      maySave: this.#role.name.trim() !== '',
    });
    if (choice === 'save') void this.save();
    return choice === 'discard';
  };

  protected override unsavedChanges(changes: RoleChanges) {
    return withoutUnchangedValues(this.#initialRole, changes);
  }

  /** The role with the unsaved changes. */
  get #role(): CircleCustomRole {
    return withChanges(this.#initialRole, this.viewModel.changes);
  }
}
