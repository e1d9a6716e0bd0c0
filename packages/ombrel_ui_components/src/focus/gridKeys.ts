import { Platform } from 'react-native';

/**
 * Keyboard navigation for a grid of buttons, such as emojis: the arrow keys move within the grid, and Tab leaves it.
 * Otherwise Tab would stop at each of hundreds of buttons.
 */
export const gridKeys: object = Platform.OS === 'web' ? { onKeyDown } : {};

function onKeyDown(event: KeyboardEvent) {
  const current = event.target as HTMLElement;
  const cells = [...(event.currentTarget as Element).querySelectorAll('button')];
  if (event.key === 'Tab') {
    const others = cells.filter((cell) => cell !== current);
    for (const cell of others) cell.tabIndex = -1;
    // The browser looks for the next tab stop right after this event.
    setTimeout(() => {
      for (const cell of others) cell.tabIndex = 0;
    });
    return;
  }
  const index = cells.findIndex((cell) => cell === current);
  const isInColumn = (cell: HTMLElement) => cell.offsetLeft === current.offsetLeft;
  const targets: Record<string, HTMLElement | undefined> = {
    ArrowRight: cells[index + 1],
    ArrowLeft: cells[index - 1],
    ArrowDown: cells.slice(index + 1).find(isInColumn),
    ArrowUp: cells.slice(0, Math.max(0, index)).findLast(isInColumn),
  };
  if (!(event.key in targets)) return;
  event.preventDefault();
  targets[event.key]?.focus();
}
