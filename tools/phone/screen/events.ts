// Sends the events of views to the app.
import type { Runtime } from '../runtime.ts';
import type { Props, View } from '../types.ts';

/** The target of an event: a view, or a part of a text. */
type Target = Pick<View, 'tag' | 'family' | 'isRemoved'>;
type Listener = (target: Target, name: string, event: Props) => void;

export type Events = ReturnType<typeof createEvents>;

export function createEvents(app: Runtime) {
  let dispatch: (...args: unknown[]) => void;
  let listener: Listener = () => {};
  let priority = 16;
  return {
    send(view: Target | undefined, name: string, event: Props = {}, eventPriority = 16) {
      if (!view?.family.handle || view.isRemoved) return;
      listener(view, name, event);
      const previousPriority = priority;
      priority = eventPriority;
      app.callSafely(dispatch, view.family.handle, name, app.copy({ target: view.tag, ...event }));
      priority = previousPriority;
    },
    /** Sets a listener that receives each event before the app. */
    setListener: (newListener: Listener) => void (listener = newListener),
    /** Sets the app's function that receives all events. */
    setDispatcher: (handler: typeof dispatch) => void (dispatch = handler),
    /** The priority of the event that the app is handling. */
    priority: () => priority,
  };
}
