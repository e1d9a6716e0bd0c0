import { Platform, type AccessibilityActionEvent } from 'react-native';

const keys = {
  /** For a value that grows to the right and upwards. */
  bar: { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 },
  /** For options below each other. */
  list: { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 },
} as const;

/** Makes a control adjustable by arrow keys in browsers, and by swiping up or down with a phone's screen reader. */
export function adjustableProps(layout: keyof typeof keys, move: (direction: 1 | -1) => void): object {
  if (Platform.OS !== 'web') {
    return {
      accessible: true,
      // Not `role="slider"`: on iOS, that doesn't make the control adjustable.
      accessibilityRole: 'adjustable',
      accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
      onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
        move(nativeEvent.actionName === 'increment' ? 1 : -1),
    };
  }
  const onKeyDown = (event: KeyboardEvent) => {
    const direction = (keys[layout] as Record<string, 1 | -1>)[event.key];
    if (direction === undefined) return;
    event.preventDefault();
    move(direction);
  };
  return { role: 'slider', tabIndex: 0, onKeyDown };
}
