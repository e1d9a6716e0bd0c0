import { lookWhenLost } from '../../../core/graphql/lookWhenLost';
import type { Id } from '../../../core/paging';
import { success } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import { loadElection } from '../../elections/domain/ElectionStore';
import * as repository from '../data/seedsRepository';
import { MySeeds } from './MySeeds';
import type { SeedHolding } from './seedHolding';

/**
 * Gives seeds of a circle to somebody. When the answer gets lost, what is left there tells whether they have gone; where
 * that is uncertain another try under the same `requestId` moves nothing twice.
 */
export async function transferSeeds(
  { circleId, amountTotal }: SeedHolding,
  seedsAmount: number,
  recipientId: Id,
  requestId: Id,
) {
  const answer = await lookWhenLost(
    repository.transferSeeds({ circleId, seedsAmount, recipientId }, requestId),
    async () => {
      const election = await loadElection(circleId);
      const areGone = 'value' in election && election.value.mySeedsCount === amountTotal - seedsAmount;
      return areGone ? success(undefined) : undefined;
    },
  );
  void locate(MySeeds).refresh();
  return answer;
}
