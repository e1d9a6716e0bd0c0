import { readInt, type JsonObject } from '../../../core/json';
import type { Id } from '../../../core/paging';
import type { Person } from '../../../core/session/person';

/** The seeds that somebody holds of one circle. */
interface SeedAmounts {
  readonly amountAvailable: number;
  /** Those can't be given away. */
  readonly amountLocked: number;
  readonly amountTotal: number;
}

/** The signed-in person's own. The circle itself is in the `CircleStore`. */
export interface SeedHolding extends SeedAmounts {
  readonly circleId: Id;
}

/** Anybody who holds seeds of a circle. */
export interface Seedholder extends SeedAmounts {
  readonly owner: Person;
}

export const seedAmountFields = 'amountAvailable amountLocked amountTotal';

export const parseSeedAmounts = (json: JsonObject): SeedAmounts => ({
  amountAvailable: readInt(json, 'amountAvailable'),
  amountLocked: readInt(json, 'amountLocked'),
  amountTotal: readInt(json, 'amountTotal'),
});
