import { doubleTap } from 'ombrel_ui_components/src/gestures/doubleTap';
import { passed } from './passed';

/**
 * For a button that does something else afterwards, or makes room for the next one: it stays as it is until nobody can tap
 * it a second time by mistake.
 */
export async function outlastDoubleTap<Answer>(request: Promise<Answer>): Promise<Answer> {
  const [answer] = await Promise.all([request, passed(doubleTap)]);
  return answer;
}
