import { passed } from './passed';

/** The second of two quick taps comes sooner. */
const doubleTap = 500;

/**
 * For a button that does something else afterwards, or makes room for the next one: it stays as it is until nobody can tap
 * it a second time by mistake.
 */
export async function outlastDoubleTap<Answer>(request: Promise<Answer>): Promise<Answer> {
  const [answer] = await Promise.all([request, passed(doubleTap)]);
  return answer;
}
