import { sampleId } from '../../sample/sampleId.ts';

const aboutPeople = ['pretends to be somebody else', 'harassment or bullying', 'under 13 years old'];
const aboutWords = ['harassment or bullying', 'hate speech', 'sexual content', 'violence or threats'];
const aboutPlaces = ['hate speech', 'sexual content', 'violence or threats', 'illegal goods or services'];
const reasons: Record<string, string[]> = {
  USER: aboutPeople,
  CIRCLE: aboutPlaces,
  CHAT: aboutPlaces,
  SLICE: aboutPlaces,
  LINK: ['leads to a scam', 'leads to harmful software'],
};

/** The reasons to choose from when reporting something to the operators of Ombrel. */
export const reasonsFor = (entity: string) =>
  ['spam', ...(reasons[entity] ?? aboutWords), 'technical issue', 'other'].map((reason) => ({
    id: sampleId('reason', `${entity} ${reason}`),
    reason,
  }));
