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

  /** Updates how many seeds of a circle the user has left, without waiting for the list to reload. */
  setRemaining(circleId: Id, remaining: number) {
    const { list, ...state } = this.state.value;
    const withRemaining = (holding: SeedHolding) => ({
      ...holding,
      amountAvailable: holding.amountAvailable - holding.amountTotal + remaining,
      amountTotal: remaining,
    });
    const items = mapItems(list, (holding) =>
      holding.circle.id === circleId ? withRemaining(holding) : holding,
    );
    this.state.publish({ ...state, list: items });
  }
}

/**
 * Returns the user's current seeds of the same circle. Since `earlierHolding`, some may have been given away, also on
 * another device.
 */
export const getCurrentHolding = ({ list }: PagedState<SeedHolding>, earlierHolding: SeedHolding) =>
  list.items.find(({ circle }) => circle.id === earlierHolding.circle.id) ?? earlierHolding;
