import { showRestriction } from '../../../../core/overlays/showRestriction';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import {
  emptyList,
  listOf,
  mapItems,
  withNeedsRetry,
  type Id,
  type PaginatedList,
} from '../../../../core/paging';
import { Presenter } from '../../../../core/state/Presenter';
import { strings } from '../../../../localization/strings';
import { setMemberRole } from '../../domain/changeRoles';
import type { CircleCustomRole } from '../../domain/circleRoles';
import { displayableRoleFailure } from '../../domain/displayableRoleFailure';
import { getMemberRoles } from '../../domain/loadMembers';

interface AssignableRole {
  readonly role: CircleCustomRole;
  readonly isAssigned: boolean;
  /** True while a request is in flight. */
  readonly isChanging: boolean;
}

interface AssignRolesViewModel {
  /** Roles that the member doesn't hold come first. A changed role keeps its place in the list. */
  readonly roles: PaginatedList<AssignableRole>;
}

export class AssignRolesPresenter extends Presenter<AssignRolesViewModel> {
  readonly #circleId: Id;
  readonly #userId: Id;
  readonly #onChanged: () => void;

  constructor(circleId: Id, userId: Id, onChanged: () => void) {
    super({ roles: emptyList });
    this.#circleId = circleId;
    this.#userId = userId;
    this.#onChanged = onChanged;
  }

  readonly load = async () => {
    const result = await withFailureSheet(getMemberRoles(this.#circleId, this.#userId));
    if ('value' in result) {
      const { roles, unassigned } = result.value;
      this.emitIfNotClosed({
        roles: listOf([
          ...unassigned.map((role) => ({ role, isAssigned: false, isChanging: false })),
          ...roles.map((role) => ({ role, isAssigned: true, isChanging: false })),
        ]),
      });
    } else this.emitIfNotClosed({ roles: withNeedsRetry(this.viewModel.roles, true) });
    return result;
  };

  readonly toggle = async ({ role, isAssigned }: AssignableRole) => {
    if (!role.meta.assignable) {
      const { actionRestricted, roleCannotBeAssigned, roleCannotBeUnassigned } = strings();
      const message = isAssigned ? roleCannotBeUnassigned : roleCannotBeAssigned;
      return showRestriction({ title: actionRestricted, message });
    }
    const { roleId } = role;
    // A second tap can come before the checkbox has re-rendered.
    if (this.viewModel.roles.items.some((other) => other.role.roleId === roleId && other.isChanging)) return;
    this.#replaceRole({ role, isAssigned, isChanging: true });
    const result = await withFailureSheet(
      setMemberRole(this.#circleId, this.#userId, roleId, !isAssigned),
      displayableRoleFailure,
    );
    this.#replaceRole({ role, isAssigned: 'value' in result ? !isAssigned : isAssigned, isChanging: false });
    if ('value' in result) this.#onChanged();
  };

  #replaceRole(changedRole: AssignableRole) {
    const { roleId } = changedRole.role;
    this.emitIfNotClosed({
      roles: mapItems(this.viewModel.roles, (other) => (other.role.roleId === roleId ? changedRole : other)),
    });
  }
}
