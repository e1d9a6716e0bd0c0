import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

export interface Measurement {
  what: string;
  value: number;
  unit: string;
  /** The aim. Without one, the value is only reported. */
  atMost?: number;
  /** How the aim is calculated, such as "1.5 × yardstick". */
  basis?: string;
}

const page = join(import.meta.dirname, '../../docs/performance.md');

/** The median of several measurements, so that a single disturbed run has no effect. */
export function median(values: readonly number[]): number {
  const sorted = values.toSorted((a, b) => a - b);
  const middle = sorted.length >> 1;
  return sorted.length % 2 ? sorted[middle]! : (sorted[middle - 1]! + sorted[middle]!) / 2;
}

/** Replaces the table of this benchmark in `docs/performance.md`, or adds it at the end. Also prints it. */
export function writeFigures(benchmark: string, figures: readonly Measurement[]) {
  const today = new Date().toLocaleDateString('en-GB', { dateStyle: 'long' });
  const table = drawTable([benchmark, 'aim', today], figures.map(formatRow));
  console.log(table);
  const text = readFileSync(page, 'utf8');
  const oldTable = new RegExp(`^\\| ${benchmark} .*\n(\\|.*\n)*`, 'm');
  writeFileSync(page, oldTable.test(text) ? text.replace(oldTable, table) : `${text}\n${table}`);
}

function formatRow({ what, value, unit, atMost, basis }: Measurement): string[] {
  const figure = formatValue(value, unit);
  if (atMost === undefined) return [what, '', figure];
  const aim = formatValue(atMost, unit) + (basis ? ` (${basis})` : '');
  if (value <= atMost) return [what, aim, figure];
  process.exitCode = 1;
  return [what, aim, `**${figure}**`];
}

const formatValue = (value: number, unit: string) =>
  `${value.toLocaleString('en', { maximumFractionDigits: value < 10 ? 1 : 0 })} ${unit}`.trimEnd();

/** Aligns the columns like the code formatter. */
function drawTable(head: string[], rows: string[][]): string {
  const widths = head.map((_, column) => Math.max(...[head, ...rows].map((row) => row[column]!.length)));
  const line = widths.map((width) => '-'.repeat(width));
  return [head, line, ...rows]
    .map((row) => `| ${row.map((cell, column) => cell.padEnd(widths[column]!)).join(' | ')} |\n`)
    .join('');
}
