import { tellByToast } from '../../../../core/overlays/tellFailure';
import type { Id } from '../../../../core/paging';
import { Presenter } from '../../../../core/state/Presenter';
import type { ContentStats } from '../../../profiles/domain/contentStats';
import { loadContentStats, loadUser } from '../../../profiles/domain/loadUser';
import type { CircleCustomRole } from '../../domain/circleRoles';
import { loadMemberRoles } from '../../domain/loadMembers';

interface CircleMemberViewModel {
  /** Without those that every member holds. */
  readonly roles: readonly CircleCustomRole[];
  /** Undefined while they load; null when they can't be had. */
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
    void tellByToast(loadUser(this.#userId));
    void this.#loadStats();
    void this.#loadRoles();
  }

  async #loadStats() {
    const answer = await loadContentStats(this.#userId);
    this.emitIfNotClosed({ stats: 'value' in answer ? answer.value : null });
  }

  async #loadRoles() {
    const answer = await tellByToast(loadMemberRoles(this.#circleId, this.#userId));
    if ('value' in answer)
      this.emitIfNotClosed({ roles: answer.value.roles.filter(({ name }) => name !== 'default') });
  }
}
