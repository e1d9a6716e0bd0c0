import { readInt, type JsonObject } from '../../../core/json';
import type { Person } from '../../../core/session/person';
import type { Circle } from '../../circles/domain/circle';

/** How many seeds of one circle a user holds. */
interface SeedAmounts {
  readonly amountAvailable: number;
  /** These seeds can't be given away. */
  readonly amountLocked: number;
  readonly amountTotal: number;
}

/** The signed-in user's seeds of one circle, with the circle's fields that the list shows. */
export interface SeedHolding extends SeedAmounts {
  readonly circle: Pick<Circle, 'id' | 'name' | 'image' | 'imageFile' | 'membersCount'>;
}

/** A user who holds seeds of a circle. */
export interface Seedholder extends SeedAmounts {
  readonly owner: Person;
}

export const seedAmountFields = 'amountAvailable amountLocked amountTotal';

export const parseSeedAmounts = (json: JsonObject): SeedAmounts => ({
  amountAvailable: readInt(json, 'amountAvailable'),
  amountLocked: readInt(json, 'amountLocked'),
  amountTotal: readInt(json, 'amountTotal'),
});
