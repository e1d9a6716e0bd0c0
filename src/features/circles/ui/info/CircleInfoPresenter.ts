import { notLoadedYet, PagedLoader, type PagedState } from '../../../../core/PagedLoader';
import { tellBySheet, tellByToast } from '../../../../core/overlays/tellFailure';
import type { CursorInput, Id } from '../../../../core/paging';
import { success } from '../../../../core/result';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { followUser } from '../../../profiles/domain/followUser';
import { PeopleStore } from '../../../profiles/domain/PeopleStore';
import { loadMembers, type CircleMember } from '../../domain/loadMembers';

/** In the order in which they stand. */
export const circleInfoTabs = ['rules', 'members'] as const;

interface CircleInfoViewModel {
  readonly selectedTab: (typeof circleInfoTabs)[number];
  readonly members: PagedState<CircleMember>;
}

export class CircleInfoPresenter extends Presenter<CircleInfoViewModel> {
  readonly #circleId: Id;
  readonly #members = new PagedLoader({
    read: () => this.viewModel.members,
    write: (members) => this.emitIfNotClosed({ members }),
    fetch: (cursor) => this.#fetch(cursor),
  });

  constructor(circleId: Id) {
    super({ selectedTab: 'rules', members: notLoadedYet });
    this.#circleId = circleId;
  }

  override start() {
    this.untilClosed(locate(PeopleStore).keepFor(() => this.#items.map(({ userId }) => userId)));
  }

  readonly turnTo = (place: number) => this.emitIfNotClosed({ selectedTab: circleInfoTabs[place] });

  readonly loadMoreMembers = () => tellBySheet(this.#members.loadNextPage());

  readonly follow = (userId: Id, shouldFollow: boolean) => void tellByToast(followUser(userId, shouldFollow));

  get #items() {
    return this.viewModel.members.list.items;
  }

  /** Somebody whose role or name has changed meanwhile may come twice. */
  async #fetch(cursor: CursorInput): ReturnType<typeof loadMembers> {
    const page = await loadMembers(this.#circleId, cursor);
    if ('failure' in page) return page;
    const known = new Set(this.#items.map(({ userId }) => userId));
    const items = page.value.items.filter(({ userId }) => !known.has(userId));
    const { hasNextPage, lastId } = page.value.pageInfo;
    if (items.length === 0 && hasNextPage) return this.#fetch({ ...cursor, id: lastId });
    return success({ ...page.value, items });
  }
}
