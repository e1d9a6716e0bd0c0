import { notLoadedYet, PagedLoader, type PagedState } from '../../../core/lists/PagedLoader';
import { mapItems, type Id } from '../../../core/paging';
import { ObservableStore } from '../../../core/state/ObservableStore';
import { getMySeedHoldings } from '../data/seedsRepository';
import type { SeedHolding } from './seedHolding';

/** What the signed-in person holds, circle by circle. It is read anew whenever they have given some away. */
export class MySeeds {
  readonly state = new ObservableStore<PagedState<SeedHolding>>(notLoadedYet());
  readonly #loader = new PagedLoader<SeedHolding, unknown>({
    read: () => this.state.value,
    write: (state) => this.state.publish(state),
    fetch: getMySeedHoldings,
    idOf: ({ circle }) => circle.id,
  });

  readonly loadMore = () => this.#loader.loadNextPage();

  /** Reads again what is there, without a sign of it. */
  readonly refresh = () => this.#loader.refresh();

  /** Shows what is left of a circle's seeds before the list tells so. */
  noteLeft(circleId: Id, left: number) {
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

/** What is left of seeds that were chosen before: another device may have given some of them meanwhile. */
export const holdingNow = ({ list }: PagedState<SeedHolding>, chosen: SeedHolding) =>
  list.items.find(({ circle }) => circle.id === chosen.circle.id) ?? chosen;
