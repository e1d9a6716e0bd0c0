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
  readonly isHeld: boolean;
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
    const answer = await withFailureSheet(getMemberRoles(this.#circleId, this.#userId));
    if ('value' in answer) {
      const { roles, unassigned } = answer.value;
      this.emitIfNotClosed({
        roles: listOf([
          ...unassigned.map((role) => ({ role, isHeld: false, isChanging: false })),
          ...roles.map((role) => ({ role, isHeld: true, isChanging: false })),
        ]),
      });
    } else this.emitIfNotClosed({ roles: withNeedsRetry(this.viewModel.roles, true) });
    return answer;
  };

  readonly toggle = async ({ role, isHeld }: AssignableRole) => {
    if (!role.meta.assignable) {
      const { actionRestricted, roleCannotBeAssigned, roleCannotBeUnassigned } = strings();
      const message = isHeld ? roleCannotBeUnassigned : roleCannotBeAssigned;
      return showRestriction({ title: actionRestricted, message });
    }
    const { roleId } = role;
    // A second tap can come before the checkbox has re-rendered.
    if (this.viewModel.roles.items.some((other) => other.role.roleId === roleId && other.isChanging)) return;
    this.#show({ role, isHeld, isChanging: true });
    const answer = await withFailureSheet(
      setMemberRole(this.#circleId, this.#userId, roleId, !isHeld),
      displayableRoleFailure,
    );
    this.#show({ role, isHeld: 'value' in answer ? !isHeld : isHeld, isChanging: false });
    if ('value' in answer) this.#onChanged();
  };

  #show(changed: AssignableRole) {
    const { roleId } = changed.role;
    this.emitIfNotClosed({
      roles: mapItems(this.viewModel.roles, (other) => (other.role.roleId === roleId ? changed : other)),
    });
  }
}
