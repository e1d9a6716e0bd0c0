export interface Figure {
  what: string;
  value: number;
  unit: string;
  /** The aim. A figure without one is only told. */
  atMost?: number;
  /** Where the aim comes from, as "1.5 × yardstick". */
  basis?: string;
}

/** The middle one of several measurements: one disturbed run doesn't count. */
export function median(values: readonly number[]): number {
  const sorted = values.toSorted((a, b) => a - b);
  const middle = sorted.length >> 1;
  return sorted.length % 2 ? sorted[middle]! : (sorted[middle - 1]! + sorted[middle]!) / 2;
}

export function printFigures(part: string, figures: readonly Figure[]) {
  console.log(`\n${part}`);
  for (const { what, value, unit, atMost, basis } of figures) {
    const told = `  ${what.padEnd(48)}${show(value, unit).padStart(12)}`;
    if (atMost === undefined) {
      console.log(told);
      continue;
    }
    const isMet = value <= atMost;
    const aim = `  at most ${show(atMost, unit)}${basis ? ` (${basis})` : ''}`;
    console.log(`${told}${aim.padEnd(40)}${isMet ? 'pass' : 'FAIL'}`);
    if (!isMet) process.exitCode = 1;
  }
}

const show = (value: number, unit: string) => `${value.toFixed(value < 10 ? 1 : 0)} ${unit}`;
