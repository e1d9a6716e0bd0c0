// Simulates React Native's C++ renderer, which turns React's elements into views and lays them out with Yoga. A view
// has a name, properties and a position.
import type { Runtime } from '../runtime.ts';
import type { Edges, ElementNode, Functions, Platform, Props, Size, Untyped, View } from '../types.ts';
import { createEvents } from './events.ts';
import { createFabric } from './fabric.ts';
import { createLayout } from './layout.ts';
import { boxOf } from './positions.ts';
import { createScrolling, scrollLimitsOf } from './scrolling.ts';
import { createTree } from './tree.ts';

export type Screen = ReturnType<typeof createScreen>;
interface Options {
  app: Runtime;
  platform: Platform;
  size: Size;
  insets: Edges;
  density: number;
  reportThrownError: (error: unknown) => void;
}

/**
 * Connects the parts of the renderer. They share the tree and `send`, so the events and the tree
 * have to exist before scrolling, layout and the Fabric functions.
 */
export function createScreen({ app, platform, size, insets, density, reportThrownError }: Options) {
  const events = createEvents(app);
  const { send } = events;
  const tree = createTree({ size, insets, density, send });
  // `screen` is declared further down, so this may be called only after `createScreen` has got
  // there. Layouts, which call it, start later.
  const scrolling = createScrolling({ platform, send, getFocusedField: () => screen.focusedField });
  const { scrollTo } = scrolling;
  const layOut = createLayout({
    platform,
    size,
    tree,
    send,
    keepScrollPosition: scrolling.keepScrollPosition,
  });
  const commitListeners: (() => void)[] = [];

  // Scroll views handle the two scroll commands here. Anything else goes to the handler registered
  // in `screen.commands`; a command without a handler, or for an element without a view, is
  // ignored.
  function dispatchCommand(node: ElementNode, command: string, args: Untyped[] = []) {
    const view = tree.viewOf(node);
    if (!view) return;
    if (view.isScrollView && command === 'scrollTo') scrollTo(view, args[0], args[1]);
    else if (view.isScrollView && command === 'scrollToEnd')
      scrollTo(view, scrollLimitsOf(view).x, scrollLimitsOf(view).y);
    else screen.commands[command]?.(view, ...args);
  }
  const onCommit = () => {
    for (const listener of commitListeners) listener();
  };

  // Lets all animated changes made before the next microtask share one layout.
  let isLayoutScheduled = false;
  const screen = {
    ...createFabric({ app, size, tree, events, layOut, dispatchCommand, onCommit, reportThrownError }),
    size,
    send,
    scrollTo,
    scrollToFocused: scrolling.scrollToFocused,
    layOut,
    dispatchCommand,
    // A getter, because each commit replaces `tree.root`. A copied value would stay what it was
    // when the screen was created.
    get root() {
      return tree.root;
    },
    newInputs: tree.newInputs,
    focusedField: undefined as View | undefined,
    /** The commands that the app can send to views, such as "focus". */
    commands: {} as Functions,
    listenToCommits: (listener: () => void) => void commitListeners.push(listener),
    setEventListener: events.setListener,
    // Kept apart from React's properties. `translationOf` and `isHidden` prefer the animated
    // values, so an animated opacity of 0 hides a view whose own opacity is 1.
    setAnimatedProps(node: ElementNode | undefined, props: Props) {
      const view = node?.family?.view;
      if (!view) return;
      Object.assign(view.animatedProps, props);
      tree.restyle(view);
      if (!isLayoutScheduled) {
        isLayoutScheduled = true;
        queueMicrotask(() => {
          // Reset before the layout, so that a change made by an event handler during it schedules
          // another one.
          isLayoutScheduled = false;
          layOut();
        });
      }
    },
    // `x` and `y` are relative to the parent, `pageX` and `pageY` to the window, including
    // transforms and scrolling.
    measureForWorklet(node: ElementNode) {
      const view = tree.viewOf(node);
      if (!view) return null;
      const { x, y, width, height } = boxOf(view);
      return { x: view.frame.x, y: view.frame.y, width, height, pageX: x, pageY: y };
    },
  };
  return screen;
}
