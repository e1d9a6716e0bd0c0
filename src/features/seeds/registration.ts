import { registerLinkTargets } from '../../core/navigation/linkTargets';
import { registerPages, type PageOf } from '../../core/navigation/pages';
import type { SeedHolding } from './domain/seedHolding';

declare module '../../core/navigation/pages' {
  interface Pages {
    /** `openSeeds` opens it. */
    SeedHoldings: PageOf;
    /** The first step of giving some away: of which circle. */
    SellSeeds: PageOf;
    /** The second: to whom and how many. Answers true when they are given. */
    SendSeeds: PageOf<{ holding: SeedHolding }, true>;
  }
}

export function registerSeeds() {
  // A reload leads back to the holdings from each of the steps.
  registerPages({
    SeedHoldings: { load: () => import('./ui/SeedHoldingsPage'), path: () => '/user_seeds' },
    SellSeeds: { load: () => import('./ui/sending/SellSeedsPage'), path: () => '/user_seeds?step=1' },
    SendSeeds: {
      load: () => import('./ui/sending/SendSeedsPage'),
      path: () => '/user_seeds?step=2',
      isAwaited: true,
    },
  });
  registerLinkTargets({ user_seeds: () => ({ name: 'SeedHoldings' }) });
}
