import { readInt, type JsonObject } from '../../../core/json';
import type { Person } from '../../../core/session/person';
import type { Circle } from '../../circles/domain/circle';

/** The seeds that somebody holds of one circle. */
interface SeedAmounts {
  readonly amountAvailable: number;
  /** Those can't be given away. */
  readonly amountLocked: number;
  readonly amountTotal: number;
}

/** The signed-in person's own, with all that their list tells of the circle. */
export interface SeedHolding extends SeedAmounts {
  readonly circle: Pick<Circle, 'id' | 'name' | 'image' | 'imageFile' | 'membersCount'>;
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
