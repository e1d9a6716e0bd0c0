import { success } from '../../../core/result';
import { getTags } from '../data/interestsRepository';
import type { Gender } from './OnboardingForm';

const otherGenders: Partial<Record<Gender, Gender>> = { male: 'female', female: 'male' };

/** Loads the interests to choose from: `firstInterests` fits the user's gender, `moreInterests` is the rest. */
export async function loadInterests(gender: Gender) {
  const other = otherGenders[gender];
  const [interests, otherInterests] = await Promise.all([
    getTags(gender),
    other ? getTags(other) : success([]),
  ]);
  if ('failure' in interests) return interests;
  if ('failure' in otherInterests) return otherInterests;
  const knownIds = new Set(interests.value.map(({ id }) => id));
  return success({
    firstInterests: interests.value,
    moreInterests: otherInterests.value.filter(({ id }) => !knownIds.has(id)),
  });
}

export { getCirclesForTags } from '../data/interestsRepository';
