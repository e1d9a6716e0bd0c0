import { notLoadedYet, PagedLoader, type PagedState } from '../../../core/lists/PagedLoader';
import { mapItems, type Id } from '../../../core/paging';
import { ObservableStore } from '../../../core/state/ObservableStore';
import { getMySeedHoldings } from '../data/seedsRepository';
import type { SeedHolding } from './seedHolding';

/** The signed-in user's seeds, by circle. Reloaded after each gift. */
export class MySeeds {
  readonly state = new ObservableStore<PagedState<SeedHolding>>(notLoadedYet);
  readonly #loader = new PagedLoader<SeedHolding, unknown>({
    read: () => this.state.value,
    write: (state) => this.state.publish(state),
    fetch: getMySeedHoldings,
    idOf: ({ circle }) => circle.id,
  });

  readonly loadMore = () => this.#loader.loadNextPage();

  /** Reloads all loaded rows without a loading state. */
  readonly refresh = () => this.#loader.refresh();

  /** Shows how many seeds of a circle are left before the list has reloaded. */
  setRemaining(circleId: Id, left: number) {
    const { list, ...state } = this.state.value;
    const after = (holding: SeedHolding) => ({
      ...holding,
      amountAvailable: holding.amountAvailable - holding.amountTotal + left,
      amountTotal: left,
    });
    const items = mapItems(list, (holding) => (holding.circle.id === circleId ? after(holding) : holding));
    this.state.publish({ ...state, list: items });
  }
}

/** The current numbers for seeds that were chosen earlier: some may have been given away, also on another device. */
export const currentHolding = ({ list }: PagedState<SeedHolding>, chosen: SeedHolding) =>
  list.items.find(({ circle }) => circle.id === chosen.circle.id) ?? chosen;
