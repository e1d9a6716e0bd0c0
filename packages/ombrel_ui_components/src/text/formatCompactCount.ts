const units = [
  [1_000_000_000, 'B'],
  [1_000_000, 'M'],
  [1_000, 'K'],
] as const;

/** Formats a count to fit into a tile: 999, 1.5K, 12.3K, 2M. Always rounds down. */
export function formatCompactCount(count: number): string {
  const unit = units.find(([size]) => count >= size);
  if (!unit) return String(count);
  const [size, letter] = unit;
  const tenths = Math.floor((count * 10) / size);
  const isRound = count % size === 0;
  return `${isRound ? count / size : (tenths / 10).toFixed(1)}${letter}`;
}
