import { showRestriction } from '../../../../core/overlays/showRestriction';
import { tellBySheet } from '../../../../core/overlays/tellFailure';
import { emptyList, listOf, mapItems, type Id, type PaginatedList } from '../../../../core/paging';
import { Presenter } from '../../../../core/state/Presenter';
import { strings } from '../../../../localization/strings';
import { chargeWithRole } from '../../domain/changeRoles';
import type { CircleCustomRole } from '../../domain/circleRoles';
import { loadMemberRoles } from '../../domain/loadMembers';

export interface AssignableRole {
  readonly role: CircleCustomRole;
  readonly isHeld: boolean;
}

interface AssignRolesViewModel {
  /** Those that the member doesn't hold come first. They keep their places when that changes. */
  readonly roles: PaginatedList<AssignableRole>;
}

export class AssignRolesPresenter extends Presenter<AssignRolesViewModel> {
  readonly #circleId: Id;
  readonly #userId: Id;
  readonly #changing = new Set<Id>();

  constructor(circleId: Id, userId: Id) {
    super({ roles: emptyList });
    this.#circleId = circleId;
    this.#userId = userId;
  }

  readonly load = async () => {
    const answer = await tellBySheet(loadMemberRoles(this.#circleId, this.#userId));
    if ('value' in answer) {
      const { roles, unassigned } = answer.value;
      this.emitIfNotClosed({
        roles: listOf([
          ...unassigned.map((role) => ({ role, isHeld: false })),
          ...roles.map((role) => ({ role, isHeld: true })),
        ]),
      });
    }
    return answer;
  };

  readonly toggle = async ({ role: { roleId, meta }, isHeld }: AssignableRole) => {
    if (!meta.assignable) {
      const { actionRestricted, roleCannotBeAssigned, roleCannotBeUnassigned } = strings();
      const message = isHeld ? roleCannotBeUnassigned : roleCannotBeAssigned;
      return showRestriction({ title: actionRestricted, message });
    }
    if (this.#changing.has(roleId)) return;
    this.#changing.add(roleId);
    const answer = await tellBySheet(chargeWithRole(this.#circleId, this.#userId, roleId, !isHeld));
    this.#changing.delete(roleId);
    if ('failure' in answer) return;
    const changed = ({ role, ...rest }: AssignableRole) =>
      role.roleId === roleId ? { role, isHeld: !isHeld } : { role, ...rest };
    this.emitIfNotClosed({ roles: mapItems(this.viewModel.roles, changed) });
  };
}
