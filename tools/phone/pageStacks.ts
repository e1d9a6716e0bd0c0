import type { Keyboard } from './keyboard.ts';
import type { Screen } from './screen/screen.ts';
import type { Platform, View } from './types.ts';

interface Options {
  screen: Screen;
  platform: Platform;
  keyboard: Keyboard;
}

// Simulates the native side of react-native-screens: finds the front page of each stack, and sends events when it
// changes.
export function createPageStacks({ screen, platform, keyboard }: Options) {
  const fronts = new Map<View, View | undefined>();
  const stacks = (view = screen.root): View[] =>
    view
      ? [
          ...(view.name === 'RNSScreenStack' ? [view] : []),
          ...view.children.flatMap((child) => stacks(child)),
        ]
      : [];
  const pagesOf = (stack: View) => stack.children.filter(({ name }) => name === 'RNSScreen');

  const isIn = (page: View, view?: View): boolean =>
    view !== undefined && (view === page || isIn(page, view.parent));

  // On iOS, a new page is not in the window until the app has rendered it. Until then, its fields ignore the command to
  // focus. Only `autoFocus` works.
  const arriving = new Set<View>();
  const { focus } = screen.commands;
  screen.commands.focus = (view: View) => {
    if (![...arriving].some((page) => isIn(page, view))) focus!(view);
  };
  const arrive = (page: View) => {
    arriving.add(page);
    setTimeout(() => arriving.delete(page), 50);
  };

  screen.listenToCommits(() => {
    for (const stack of stacks()) {
      const front = pagesOf(stack).at(-1);
      const before = fronts.get(stack);
      if (front === before) continue;
      fronts.set(stack, front);
      if (front && platform === 'ios') arrive(front);
      setTimeout(() => {
        if (before && !before.isGone) screen.send(before, 'topWillDisappear');
        if (front) screen.send(front, 'topWillAppear');
      }, 0);
      setTimeout(() => {
        if (before && !before.isGone) screen.send(before, 'topDisappear');
        // The page leaves the window, so its field loses the focus.
        if (before && isIn(before, keyboard.focused)) keyboard.blur();
        if (front) screen.send(front, 'topAppear');
        screen.send(stack, 'topFinishTransitioning');
      }, 300);
    }
  });

  return {
    /** Swipes from the left edge, which goes back on iOS. Has no effect if the touched view lies above the pages. */
    swipeBack(touched?: View) {
      for (let one = touched; one; one = one.parent) {
        const pages = one.name === 'RNSScreenStack' ? pagesOf(one) : [];
        const front = pages.at(-1);
        if (pages.length < 2 || front?.props.gestureEnabled === false) continue;
        const event = front?.props.preventNativeDismiss ? 'topNativeDismissCancelled' : 'topDismissed';
        screen.send(front, event, { dismissCount: 1 });
        return;
      }
    },
  };
}
