import { openPage } from '../../../../core/navigation/navigation';
import { confirmAndRun } from '../../../../core/overlays/askToConfirm';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import { emptyList, listOf, withNeedsRetry, type Id, type PaginatedList } from '../../../../core/paging';
import { Presenter } from '../../../../core/state/Presenter';
import { strings } from '../../../../localization/strings';
import { deleteRole, getCircleCustomRoles, savedRoles } from '../../domain/changeRoles';
import type { CircleCustomRole } from '../../domain/circleRoles';

export class CircleRolesPresenter extends Presenter<{ readonly roles: PaginatedList<CircleCustomRole> }> {
  readonly #circleId: Id;

  constructor(circleId: Id) {
    super({ roles: emptyList });
    this.#circleId = circleId;
  }

  override start() {
    this.onClose(savedRoles.subscribe(() => void this.load()));
  }

  /** Loads all roles at once. */
  readonly load = async () => {
    const result = await withFailureSheet(getCircleCustomRoles(this.#circleId));
    const { roles } = this.viewModel;
    this.emitIfNotClosed({ roles: 'value' in result ? listOf(result.value) : withNeedsRetry(roles, true) });
    return result;
  };

  readonly edit = (role: CircleCustomRole) =>
    void openPage('CircleRoleEditor', { circleId: this.#circleId, role });

  readonly delete = async ({ roleId, name }: CircleCustomRole) => {
    const { deleteAction, deleteRoleConfirm } = strings();
    const isDeleted = await confirmAndRun({
      confirmLabel: deleteAction,
      title: `${deleteAction} ${name}`,
      text: deleteRoleConfirm,
      act: () => deleteRole(this.#circleId, roleId),
    });
    if (isDeleted)
      this.emitIfNotClosed({
        roles: listOf(this.viewModel.roles.items.filter((role) => role.roleId !== roleId)),
      });
  };
}
