import { interpolateColor } from 'react-native-reanimated';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { wholeLetters } from 'ombrel_ui_components/src/text/wholeLetters';

/** One line whose letters run through the rainbow. Phones lay no gradient on letters, so each has a colour of its own. */
export function RainbowName({ name }: { name: string }) {
  const letters = lettersOf(name);
  return (
    <OmbrelText variant="medium16" numberOfLines={1} style={{ flexShrink: 1 }}>
      {letters.map((letter, i) => (
        <OmbrelText key={i} variant="medium16" color={interpolateColor(i / letters.length, places, colors)}>
          {letter}
        </OmbrelText>
      ))}
    </OmbrelText>
  );
}

const places = [0.1, 0.3, 0.45, 0.6, 0.75, 1];
/** Deep enough to be read on white: yellow, orange, pink, purple, light blue and aqua. */
const colors = ['#8A6D00', '#C2410C', '#D6245A', '#7A3DF0', '#1D74B8', '#0F7F74'];

function lettersOf(text: string): string[] {
  const ends = Array.from({ length: text.length }, (_, i) => i + 1).filter(
    (end) => wholeLetters(text, end) === end,
  );
  return ends.map((end, i) => text.slice(ends[i - 1] ?? 0, end));
}
