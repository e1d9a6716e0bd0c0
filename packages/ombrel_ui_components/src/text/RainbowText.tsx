import { interpolateColor } from 'react-native-reanimated';
import { OmbrelText, type OmbrelTextProps } from './OmbrelText';
import { wholeLetters } from './wholeLetters';

type Props = Omit<OmbrelTextProps, 'children' | 'color' | 'numberOfLines'> & { children: string };

/** One line whose letters run through the rainbow. Phones lay no gradient on letters, so each has a colour of its own. */
export function RainbowText({ children, ...rest }: Props) {
  const letters = lettersOf(children);
  return (
    <OmbrelText {...rest} numberOfLines={1}>
      {letters.map((letter, i) => (
        <OmbrelText
          key={i}
          variant={rest.variant}
          style={rest.style}
          color={interpolateColor(i / letters.length, places, colors)}
        >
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
