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
    void withFailureToast(this.#loadProfileAndRoles());
  }

  async #loadStats() {
    const result = await getContentStats(this.#userId);
    this.emitIfNotClosed({ stats: 'value' in result ? result.value : null });
  }

  async #loadRoles() {
    const result = await getMemberRoles(this.#circleId, this.#userId);
    if ('value' in result)
      this.emitIfNotClosed({ roles: result.value.roles.filter(({ name }) => name !== 'default') });
    return result;
  }

  /** Loads the profile and the roles in this circle. If both fail, only one error is shown. */
  async #loadProfileAndRoles() {
    const [profileResult, rolesResult] = await Promise.all([loadUser(this.#userId), this.#loadRoles()]);
    return 'failure' in profileResult ? profileResult : rolesResult;
  }
}
