import { isEqual } from '../../../core/equality';
import type { OperationFailure } from '../../../core/failure';
import { StoredFields } from '../../../core/files/StoredFields';
import { isOutcomeUnknown } from '../../../core/graphql/GraphQLFailure';
import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import { newRequestId } from '../../../core/graphql/newRequestId';
import { deduplicateInFlight } from '../../../core/graphql/deduplicateInFlight';
import { runSeriallyByName } from '../../../core/runSeriallyByName';
import type { Id } from '../../../core/paging';
import { success, type Result } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import { loadElection } from '../../elections/domain/ElectionStore';
import { transferSeeds } from '../data/seedsRepository';
import { getCurrentHolding, MySeeds } from './MySeeds';
import type { SeedHolding } from './seedHolding';

/** The user's last gift of a circle's seeds. */
interface LastGift {
  readonly recipientId: Id;
  readonly seedsAmount: number;
  /** The number of seeds on the page when the user started (`seen`), and right before the request (`heldBefore`). */
  readonly seen: number;
  readonly heldBefore: number;
  /** Set only while the outcome is unknown. */
  readonly requestId?: Id;
}

/**
 * Gives seeds away, one gift at a time. No gift is sent twice, even if the user tries again or leaves the page, or if
 * the response is lost. Not every back end supports the `requestId`, so the number of seeds before and after a gift
 * shows whether it was made. `shownHolding` are the seeds as the user saw them when they started.
 */
export const giveSeeds = (shownHolding: SeedHolding, seedsAmount: number, recipientId: Id) =>
  deduplicateInFlight(`${seedsAmount} seeds of ${shownHolding.circle.id} to ${recipientId}`, () =>
    runSeriallyByName('gifts of seeds', () => send(shownHolding, seedsAmount, recipientId)),
  );

/** Returns true if the holding shows that this gift has already been made, even if the response was lost. */
export function isGiftMade(
  { circle, amountTotal }: SeedHolding,
  seedsAmount: number,
  recipientId?: Id,
): boolean {
  const lastGift = getLastGiftStorage(circle.id).read();
  return (
    lastGift.recipientId === recipientId &&
    lastGift.seedsAmount === seedsAmount &&
    lastGift.heldBefore === amountTotal + seedsAmount
  );
}

const getLastGiftStorage = (circleId: Id) =>
  new StoredFields<Partial<LastGift>>(`recent gift of ${circleId}`);

async function send(
  shownHolding: SeedHolding,
  seedsAmount: number,
  recipientId: Id,
): Promise<Result<OperationFailure, void>> {
  const circleId = shownHolding.circle.id;
  const seeds = locate(MySeeds);
  const storage = getLastGiftStorage(circleId);
  const gift = { recipientId, seedsAmount, seen: shownHolding.amountTotal };
  const lastGift = storage.read();
  // A retry from the same page. If the user saw another number of seeds when they started, it is a new gift.
  const isRetry = isEqual({ ...lastGift, ...gift }, lastGift);

  const election = await loadElection(circleId);
  if ('failure' in election && (isRetry || isOutcomeUnknown(election.failure))) return election;
  const seedsBefore =
    'value' in election
      ? election.value.mySeedsCount
      : getCurrentHolding(seeds.state.value, shownHolding).amountTotal;
  const isTransferred = (before = seedsBefore, after = seedsBefore) => after === before - seedsAmount;
  if (isRetry && isTransferred(lastGift.heldBefore)) {
    seeds.setRemaining(circleId, seedsBefore);
    void seeds.refresh();
    return success(undefined);
  }

  const requestId = (isRetry && lastGift.requestId) || newRequestId();
  storage.save({ ...gift, heldBefore: seedsBefore, requestId });
  const result = await checkAfterLostResponse(
    transferSeeds({ circleId, seedsAmount, recipientId }, requestId),
    async () => {
      const electionAfter = await loadElection(circleId);
      return 'value' in electionAfter && isTransferred(seedsBefore, electionAfter.value.mySeedsCount)
        ? success(undefined)
        : undefined;
    },
  );
  if ('value' in result) {
    storage.save({ ...gift, heldBefore: seedsBefore });
    // Update the number at once, so that the user can give the same amount again.
    seeds.setRemaining(circleId, seedsBefore - seedsAmount);
  } else if (!isOutcomeUnknown(result.failure)) storage.clear();
  void seeds.refresh();
  return result;
}
