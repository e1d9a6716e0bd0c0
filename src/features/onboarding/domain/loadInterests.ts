import { success } from '../../../core/result';
import { getTags } from '../data/interestsRepository';
import type { Gender } from './OnboardingForm';

const otherGenders: Partial<Record<Gender, Gender>> = { male: 'female', female: 'male' };

/** Loads the interests to choose from: `first` fits the user's gender, `more` is the rest. */
export async function loadInterests(gender: Gender) {
  const other = otherGenders[gender];
  const [own, rest] = await Promise.all([getTags(gender), other ? getTags(other) : success([])]);
  if ('failure' in own) return own;
  if ('failure' in rest) return rest;
  const known = new Set(own.value.map(({ id }) => id));
  return success({ first: own.value, more: rest.value.filter(({ id }) => !known.has(id)) });
}

export { getCirclesForTags } from '../data/interestsRepository';
