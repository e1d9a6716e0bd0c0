import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { findCharacterBoundary } from 'ombrel_ui_components/src/text/findCharacterBoundary';

/** One line of text in rainbow colors. Phones can't draw a gradient on text, so each letter has its own color. */
export function RainbowName({ name }: { name: string }) {
  const letters = splitLetters(name);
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
  const nextIndex = Math.max(
    1,
    colorPositions.findIndex((colorPosition) => colorPosition >= position),
  );
  const [previousPosition, nextPosition] = [colorPositions[nextIndex - 1]!, colorPositions[nextIndex]!];
  const fraction = Math.max(0, (position - previousPosition) / (nextPosition - previousPosition));
  const channels = [1, 3, 5].map((start) => {
    const [previousChannel, nextChannel] = [colors[nextIndex - 1]!, colors[nextIndex]!].map((color) =>
      Number.parseInt(color.slice(start, start + 2), 16),
    ) as [number, number];
    return Math.round(previousChannel + (nextChannel - previousChannel) * fraction);
  });
  return `rgb(${channels.join()})`;
}

function splitLetters(text: string): string[] {
  const letterEnds = Array.from({ length: text.length }, (_, i) => i + 1).filter(
    (end) => findCharacterBoundary(text, end) === end,
  );
  return letterEnds.map((end, i) => text.slice(letterEnds[i - 1] ?? 0, end));
}
