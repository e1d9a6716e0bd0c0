import type { Keyboard } from './keyboard.ts';
import type { Screen } from './screen/screen.ts';
import type { Platform, View } from './types.ts';

interface Options {
  screen: Screen;
  platform: Platform;
  keyboard: Keyboard;
}

/**
 * Simulates the native side of react-native-screens: finds the front page of each stack, and sends events when the
 * front page changes.
 */
export function createPageStacks({ screen, platform, keyboard }: Options) {
  const frontPages = new Map<View, View | undefined>();
  const findStacks = (view = screen.root): View[] =>
    view
      ? [
          ...(view.name === 'RNSScreenStack' ? [view] : []),
          ...view.children.flatMap((child) => findStacks(child)),
        ]
      : [];
  const pagesOf = (stack: View) => stack.children.filter(({ name }) => name === 'RNSScreen');

  const isInPage = (page: View, view?: View): boolean =>
    view !== undefined && (view === page || isInPage(page, view.parent));

  // On iOS, a new page isn't in the window until the app has rendered it. Until then, its fields ignore the "focus"
  // command. Only `autoFocus` works.
  const enteringPages = new Set<View>();
  const { focus } = screen.commands;
  screen.commands.focus = (view: View) => {
    if (![...enteringPages].some((page) => isInPage(page, view))) focus!(view);
  };
  const blockFocus = (page: View) => {
    enteringPages.add(page);
    setTimeout(() => enteringPages.delete(page), 50);
  };

  screen.listenToCommits(() => {
    for (const stack of findStacks()) {
      const front = pagesOf(stack).at(-1);
      const previousFront = frontPages.get(stack);
      if (front === previousFront) continue;
      frontPages.set(stack, front);
      if (front && platform === 'ios') blockFocus(front);
      setTimeout(() => {
        if (previousFront && !previousFront.isRemoved) screen.send(previousFront, 'topWillDisappear');
        if (front) screen.send(front, 'topWillAppear');
      }, 0);
      setTimeout(() => {
        if (previousFront && !previousFront.isRemoved) screen.send(previousFront, 'topDisappear');
        // The page leaves the window, so its field loses the focus.
        if (previousFront && isInPage(previousFront, keyboard.focusedField)) keyboard.blur();
        if (front) screen.send(front, 'topAppear');
        screen.send(stack, 'topFinishTransitioning');
      }, 300);
    }
  });

  return {
    /** Swipes from the left edge, which goes back on iOS. Has no effect if the touched view is above all pages, such as a sheet. */
    swipeBack(touched?: View) {
      for (let view = touched; view; view = view.parent) {
        const pages = view.name === 'RNSScreenStack' ? pagesOf(view) : [];
        const front = pages.at(-1);
        if (pages.length < 2 || front?.props.gestureEnabled === false) continue;
        const event = front?.props.preventNativeDismiss ? 'topNativeDismissCancelled' : 'topDismissed';
        screen.send(front, event, { dismissCount: 1 });
        return;
      }
    },
  };
}
