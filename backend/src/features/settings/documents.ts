/*
 * Serves fixed documents by key, each as a JSON string prepared once at load time; an unknown key
 * is refused as not found.
 */
import type { Resolvers } from '../../graphql/resolvers.ts';
import { requireFound } from '../../refusal.ts';

const deletionReasons = [
  'I spend too much time here',
  'I have another account',
  'something went wrong',
  'other',
];
const documentsByKey = new Map([['delete_reasons_en', JSON.stringify({ reasons: deletionReasons })]]);

export const documents: Resolvers = {
  queries: { documentGet: ({ key }: { key: string }) => requireFound(documentsByKey.get(key), 'document') },
};
