import { isAnswerLost } from '../../../core/graphql/GraphQLFailure';
import { lookWhenLost } from '../../../core/graphql/lookWhenLost';
import type { Id } from '../../../core/paging';
import { success } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import { loadElection } from '../../elections/domain/ElectionStore';
import * as repository from '../data/seedsRepository';
import { MySeeds } from './MySeeds';
import type { SeedHolding } from './seedHolding';

interface Try {
  readonly requestId: Id;
  /** What was held before the first one, when nobody knows whether that arrived. */
  readonly heldBefore?: number;
}

/**
 * Gives seeds of a circle to somebody. When the answer gets lost, what is held there right before and after tells whether
 * they have gone: the list of holdings may be old. `onBegin` hears what was held, which another try has to know.
 */
export async function transferSeeds(
  { circle: { id: circleId }, amountTotal }: SeedHolding,
  seedsAmount: number,
  recipientId: Id,
  { requestId, heldBefore }: Try,
  onBegin: (held: number) => void,
) {
  const now = await loadElection(circleId);
  // Nothing has been sent yet.
  if ('failure' in now && isAnswerLost(now.failure)) return now;
  const held = 'value' in now ? now.value.mySeedsCount : amountTotal;
  const before = heldBefore ?? held;
  const haveGone = (left: number) => left === before - seedsAmount;
  onBegin(before);
  const answer = haveGone(held)
    ? success(undefined)
    : await lookWhenLost(
        repository.transferSeeds({ circleId, seedsAmount, recipientId }, requestId),
        async () => {
          const after = await loadElection(circleId);
          return 'value' in after && haveGone(after.value.mySeedsCount) ? success(undefined) : undefined;
        },
      );
  void locate(MySeeds).refresh();
  return answer;
}
