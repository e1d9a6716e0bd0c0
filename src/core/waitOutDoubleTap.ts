import { doubleTapGuardTime } from 'ombrel_ui_components/src/gestures/doubleTapGuardTime';
import { delay } from './delay';

/**
 * Delays a quick response until a double tap is over. Use it if the button then changes its action or gives way to
 * another button, which the second tap would trigger.
 */
export async function waitOutDoubleTap<Value>(request: Promise<Value>): Promise<Value> {
  const [value] = await Promise.all([request, delay(doubleTapGuardTime)]);
  return value;
}
