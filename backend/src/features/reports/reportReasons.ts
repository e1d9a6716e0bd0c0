/*
 * Builds the list of reasons for reporting a kind of entity: a common first reason, those special
 * to the kind, and two common last ones.
 */
import { sampleId } from '../../sample/sampleId.ts';

const personReasons = ['pretends to be somebody else', 'harassment or bullying', 'under 13 years old'];
const textReasons = ['harassment or bullying', 'hate speech', 'sexual content', 'violence or threats'];
const communityReasons = [
  'hate speech',
  'sexual content',
  'violence or threats',
  'illegal goods or services',
];
const reasonsByEntity: Record<string, string[]> = {
  USER: personReasons,
  CIRCLE: communityReasons,
  CHAT: communityReasons,
  SLICE: communityReasons,
  LINK: ['leads to a scam', 'leads to harmful software'],
};

/** The reasons to choose from when reporting something to the operators of Ombrel. */
export const reasonsFor = (entity: string) =>
  ['spam', ...(reasonsByEntity[entity] ?? textReasons), 'technical issue', 'other'].map((reason) => ({
    id: sampleId('reason', `${entity} ${reason}`),
    reason,
  }));
