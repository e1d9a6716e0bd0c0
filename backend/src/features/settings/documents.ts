import type { Answers } from '../../graphql/answers.ts';
import { found } from '../../refusal.ts';

const reasons = ['I spend too much time here', 'I have another account', 'something went wrong', 'other'];
const texts = new Map([['delete_reasons_en', JSON.stringify({ reasons })]]);

export const documents: Answers = {
  queries: { documentGet: ({ key }: { key: string }) => found(texts.get(key), 'document') },
};
