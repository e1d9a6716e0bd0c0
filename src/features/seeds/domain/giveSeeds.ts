import { isEqual } from '../../../core/equality';
import type { OperationFailure } from '../../../core/failure';
import { KeptChanges } from '../../../core/files/KeptChanges';
import { isAnswerLost } from '../../../core/graphql/GraphQLFailure';
import { lookWhenLost } from '../../../core/graphql/lookWhenLost';
import { newRequestId } from '../../../core/graphql/newRequestId';
import { sendOnce } from '../../../core/graphql/sendOnce';
import { inTurn } from '../../../core/inTurn';
import type { Id } from '../../../core/paging';
import { success, type Result } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import { loadElection } from '../../elections/domain/ElectionStore';
import { transferSeeds } from '../data/seedsRepository';
import { holdingNow, MySeeds } from './MySeeds';
import type { SeedHolding } from './seedHolding';

/** The last one out of a circle's seeds. */
interface LastGift {
  readonly recipientId: Id;
  readonly seedsAmount: number;
  /** How many the person saw when they began, and how many there were right before it was sent. */
  readonly seen: number;
  readonly heldBefore: number;
  /** Only as long as nobody knows whether it has arrived. */
  readonly requestId?: Id;
}

/**
 * Gives seeds away, one gift after the other and none of them twice: not every back end knows the `requestId`, and people
 * try again, leave the page meanwhile or lose the answer. What is held right before and after tells whether they have gone.
 * `chosen` is what the person saw when they began.
 */
export const giveSeeds = (chosen: SeedHolding, seedsAmount: number, recipientId: Id) =>
  sendOnce(`${seedsAmount} seeds of ${chosen.circle.id} to ${recipientId}`, () =>
    inTurn('gifts of seeds', () => send(chosen, seedsAmount, recipientId)),
  );

/** Whether `chosen` shows already that this very gift has gone, although nobody may have been told. */
export function hasGone(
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

const lastGiftOf = (circleId: Id) => new KeptChanges<Partial<LastGift>>(`recent gift of ${circleId}`);

async function send(
  chosen: SeedHolding,
  seedsAmount: number,
  recipientId: Id,
): Promise<Result<OperationFailure, void>> {
  const circleId = chosen.circle.id;
  const seeds = locate(MySeeds);
  const kept = lastGiftOf(circleId);
  const gift = { recipientId, seedsAmount, seen: chosen.amountTotal };
  const last = kept.read();
  // Sent once more from the same page. Begun with another number of seeds in view, it is a second gift.
  const isAgain = isEqual({ ...last, ...gift }, last);

  const now = await loadElection(circleId);
  if ('failure' in now && (isAgain || isAnswerLost(now.failure))) return now;
  const held = 'value' in now ? now.value.mySeedsCount : holdingNow(seeds.state.value, chosen).amountTotal;
  const isGone = (before = held, left = held) => left === before - seedsAmount;
  if (isAgain && isGone(last.heldBefore)) {
    seeds.noteLeft(circleId, held);
    void seeds.refresh();
    return success(undefined);
  }

  const requestId = (isAgain && last.requestId) || newRequestId();
  kept.keep({ ...gift, heldBefore: held, requestId });
  const answer = await lookWhenLost(
    transferSeeds({ circleId, seedsAmount, recipientId }, requestId),
    async () => {
      const after = await loadElection(circleId);
      return 'value' in after && isGone(held, after.value.mySeedsCount) ? success(undefined) : undefined;
    },
  );
  if ('value' in answer) {
    kept.keep({ ...gift, heldBefore: held });
    // Whoever is told may give as much again right away.
    seeds.noteLeft(circleId, held - seedsAmount);
  } else if (!isAnswerLost(answer.failure)) kept.clear();
  void seeds.refresh();
  return answer;
}
