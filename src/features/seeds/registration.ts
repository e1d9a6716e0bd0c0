import { registerLinkTargets } from '../../core/navigation/linkTargets';
import { registerPages, type PageOf } from '../../core/navigation/pages';
import type { SeedHolding } from './domain/seedHolding';

declare module '../../core/navigation/pages' {
  interface Pages {
    /** Open with `openSeeds`. */
    SeedHoldings: PageOf;
    /** The first step of giving seeds away: choosing the circle whose seeds to give. */
    SellSeeds: PageOf;
    /** The second step: the recipient and the amount. Returns true if the first step should close too. */
    SendSeeds: PageOf<{ holding: SeedHolding }, true>;
  }
}

export function registerSeeds() {
  registerPages({
    SeedHoldings: { load: () => import('./ui/SeedHoldingsPage'), path: () => '/user_seeds' },
    SellSeeds: { load: () => import('./ui/sending/SellSeedsPage') },
    SendSeeds: { load: () => import('./ui/sending/SendSeedsPage'), requiresCaller: true },
  });
  registerLinkTargets({ user_seeds: () => ({ name: 'SeedHoldings' }) });
}
