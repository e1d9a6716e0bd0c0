import { locate } from '../../dependency_injection/locator';

/** What is on its way, by its name. */
class OnTheirWay extends Map<string, Promise<unknown>> {}

/** For what would be there twice: whoever leaves meanwhile, comes back and taps again waits for the same answer. */
export function sendOnce<Answer>(name: string, send: () => Promise<Answer>): Promise<Answer> {
  const onTheirWay = locate(OnTheirWay);
  const sending = onItsWay<Answer>(name) ?? send().finally(() => onTheirWay.delete(name));
  onTheirWay.set(name, sending);
  return sending;
}

/** The answer that is still to come, for whoever only waits for it. */
export const onItsWay = <Answer>(name: string) => locate(OnTheirWay).get(name) as Promise<Answer> | undefined;
