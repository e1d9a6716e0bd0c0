import { notLoadedYet, PagedLoader, type PagedState } from '../../../core/lists/PagedLoader';
import { listOf, type Id } from '../../../core/paging';
import { ObservableStore } from '../../../core/state/ObservableStore';
import { loadIntoStore } from '../../../core/state/loadIntoStore';
import { locate } from '../../../dependency_injection/locator';
import { CircleStore, putCircle } from '../../circles/domain/CircleStore';
import { getFeedGroups } from '../data/discoverRepository';

export interface GroupOfCircles {
  readonly name: string;
  readonly circleIds: readonly Id[];
}

const loadGroups = () =>
  loadIntoStore(getFeedGroups, (groups, requestedAt) =>
    listOf(
      groups.map(({ name, topCircles }): GroupOfCircles => ({
        name,
        circleIds: topCircles.map((circle) => putCircle(circle, requestedAt)),
      })),
    ),
  );

/** Circles to discover, grouped by topic. All groups load at once, and all pages that show them share this list. */
export class CircleGroups {
  readonly state = new ObservableStore<PagedState<GroupOfCircles>>(notLoadedYet);
  readonly #loader = new PagedLoader({
    read: () => this.state.value,
    write: (state) => this.state.publish(state),
    fetch: loadGroups,
  });

  constructor() {
    locate(CircleStore).retain(() => getAllCircleIds(this.state.value.list.items));
  }

  readonly load = () => this.#loader.loadNextPage();
  readonly refresh = () => this.#loader.refresh();
}

/** Returns each circle once, in the order of the groups. */
export const getAllCircleIds = (groups: readonly GroupOfCircles[]) => [
  ...new Set(groups.flatMap(({ circleIds }) => circleIds)),
];
