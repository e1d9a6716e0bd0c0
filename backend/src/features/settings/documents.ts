import type { Resolvers } from '../../graphql/resolvers.ts';
import { requireFound } from '../../refusal.ts';

const reasons = ['I spend too much time here', 'I have another account', 'something went wrong', 'other'];
const texts = new Map([['delete_reasons_en', JSON.stringify({ reasons })]]);

export const documents: Resolvers = {
  queries: { documentGet: ({ key }: { key: string }) => requireFound(texts.get(key), 'document') },
};
