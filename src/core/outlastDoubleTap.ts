import { doubleTap } from 'ombrel_ui_components/src/gestures/doubleTap';
import { passed } from './passed';

/**
 * Delays a quick response until a double tap is over. Use it if the button then changes its action or gives way to
 * another button, which the second tap would trigger.
 */
export async function outlastDoubleTap<Answer>(request: Promise<Answer>): Promise<Answer> {
  const [answer] = await Promise.all([request, passed(doubleTap)]);
  return answer;
}
