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
import { currentHolding, MySeeds } from './MySeeds';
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
 * shows whether it was made. `chosen` are the seeds as the user saw them when they started.
 */
export const giveSeeds = (chosen: SeedHolding, seedsAmount: number, recipientId: Id) =>
  deduplicateInFlight(`${seedsAmount} seeds of ${chosen.circle.id} to ${recipientId}`, () =>
    runSeriallyByName('gifts of seeds', () => send(chosen, seedsAmount, recipientId)),
  );

/** Returns true if the holding shows that this gift has already been made, even if the response was lost. */
export function isGiftMade(
  { circle, amountTotal }: SeedHolding,
  seedsAmount: number,
  recipientId?: Id,
): boolean {
  const last = lastGiftOf(circle.id).read();
  return (
    last.recipientId === recipientId &&
    last.seedsAmount === seedsAmount &&
    last.heldBefore === amountTotal + seedsAmount
  );
}

const lastGiftOf = (circleId: Id) => new StoredFields<Partial<LastGift>>(`recent gift of ${circleId}`);

async function send(
  chosen: SeedHolding,
  seedsAmount: number,
  recipientId: Id,
): Promise<Result<OperationFailure, void>> {
  const circleId = chosen.circle.id;
  const seeds = locate(MySeeds);
  const storage = lastGiftOf(circleId);
  const gift = { recipientId, seedsAmount, seen: chosen.amountTotal };
  const last = storage.read();
  // A retry from the same page. If the user saw another number of seeds when they started, it is a new gift.
  const isAgain = isEqual({ ...last, ...gift }, last);

  const now = await loadElection(circleId);
  if ('failure' in now && (isAgain || isOutcomeUnknown(now.failure))) return now;
  const held =
    'value' in now ? now.value.mySeedsCount : currentHolding(seeds.state.value, chosen).amountTotal;
  const isGone = (before = held, left = held) => left === before - seedsAmount;
  if (isAgain && isGone(last.heldBefore)) {
    seeds.setRemaining(circleId, held);
    void seeds.refresh();
    return success(undefined);
  }

  const requestId = (isAgain && last.requestId) || newRequestId();
  storage.save({ ...gift, heldBefore: held, requestId });
  const answer = await checkAfterLostResponse(
    transferSeeds({ circleId, seedsAmount, recipientId }, requestId),
    async () => {
      const after = await loadElection(circleId);
      return 'value' in after && isGone(held, after.value.mySeedsCount) ? success(undefined) : undefined;
    },
  );
  if ('value' in answer) {
    storage.save({ ...gift, heldBefore: held });
    // Update the number at once, so that the user can give the same amount again.
    seeds.setRemaining(circleId, held - seedsAmount);
  } else if (!isOutcomeUnknown(answer.failure)) storage.clear();
  void seeds.refresh();
  return answer;
}
