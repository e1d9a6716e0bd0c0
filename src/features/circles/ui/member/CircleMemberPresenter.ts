import { withFailureToast } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { Presenter } from '../../../../core/state/Presenter';
import type { ContentStats } from '../../../profiles/domain/contentStats';
import { getContentStats, loadUser } from '../../../profiles/domain/loadUser';
import type { CircleCustomRole } from '../../domain/circleRoles';
import { getMemberRoles } from '../../domain/loadMembers';

interface CircleMemberViewModel {
  /** Without the default role, which every member holds. */
  readonly roles: readonly CircleCustomRole[];
  /** Undefined while loading; null if loading failed. */
  readonly stats: ContentStats | null | undefined;
}

export class CircleMemberPresenter extends Presenter<CircleMemberViewModel> {
  readonly #circleId: Id;
  readonly #userId: Id;

  constructor(circleId: Id, userId: Id) {
    super({ roles: [], stats: undefined });
    this.#circleId = circleId;
    this.#userId = userId;
  }

  override start() {
    void this.#loadStats();
    void withFailureToast(this.#loadPerson());
  }

  async #loadStats() {
    const answer = await getContentStats(this.#userId);
    this.emitIfNotClosed({ stats: 'value' in answer ? answer.value : null });
  }

  async #loadRoles() {
    const roles = await getMemberRoles(this.#circleId, this.#userId);
    if ('value' in roles)
      this.emitIfNotClosed({ roles: roles.value.roles.filter(({ name }) => name !== 'default') });
    return roles;
  }

  /** Loads the profile and the roles in this circle. If both fail, only one error is shown. */
  async #loadPerson() {
    const [person, roles] = await Promise.all([loadUser(this.#userId), this.#loadRoles()]);
    return 'failure' in person ? person : roles;
  }
}
