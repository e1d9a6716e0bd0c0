import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { findCharacterBoundary } from 'ombrel_ui_components/src/text/findCharacterBoundary';

/** One line of text in rainbow colors. Phones can't draw a gradient on text, so each letter has its own color. */
export function RainbowName({ name }: { name: string }) {
  const letters = lettersOf(name);
  return (
    <OmbrelText variant="medium16" numberOfLines={1} style={{ flexShrink: 1 }}>
      {letters.map((letter, i) => (
        <OmbrelText key={i} variant="medium16" color={colorAt(i / letters.length)}>
          {letter}
        </OmbrelText>
      ))}
    </OmbrelText>
  );
}

const colorPositions = [0.1, 0.3, 0.45, 0.6, 0.75, 1];
/** Dark enough to be readable on white: yellow, orange, pink, purple, light blue and aqua. */
const colors = ['#8A6D00', '#C2410C', '#D6245A', '#7A3DF0', '#1D74B8', '#0F7F74'];

/** Interpolates between two colors. Using the animation library for this would add all of it to the browser build. */
function colorAt(position: number): string {
  const next = Math.max(
    1,
    colorPositions.findIndex((each) => each >= position),
  );
  const [from, to] = [colorPositions[next - 1]!, colorPositions[next]!];
  const share = Math.max(0, (position - from) / (to - from));
  const parts = [1, 3, 5].map((start) => {
    const [before, after] = [colors[next - 1]!, colors[next]!].map((color) =>
      Number.parseInt(color.slice(start, start + 2), 16),
    ) as [number, number];
    return Math.round(before + (after - before) * share);
  });
  return `rgb(${parts.join()})`;
}

function lettersOf(text: string): string[] {
  const ends = Array.from({ length: text.length }, (_, i) => i + 1).filter(
    (end) => findCharacterBoundary(text, end) === end,
  );
  return ends.map((end, i) => text.slice(ends[i - 1] ?? 0, end));
}
