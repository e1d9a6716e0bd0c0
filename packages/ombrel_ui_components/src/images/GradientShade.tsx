import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { PlainView } from '../layout/PlainView';

/** Gradient stops from top to bottom: the opacity of black and its position, both in percent. */
const looks = {
  /** For the title bar and the phone's status bar on top of a full-screen picture. */
  bar: [
    [45, 0],
    [40, 8],
    [0, 18],
  ],
  /** For the title bar on top of a page's cover picture. */
  cover: [
    [45, 0],
    [35, 35],
    [0, 70],
  ],
  /** For the header and the actions on the lower part of a picture. */
  bottom: [
    [5, 0],
    [0, 54.5],
    [10, 70],
    [30, 100],
  ],
  /** For a caption on top of a picture, which may be bright there. */
  caption: [
    [0, 65],
    [30, 85],
    [55, 100],
  ],
  /** For the author's name at the bottom of a tile. */
  tile: [
    [0, 34.5],
    [20, 79.6],
    [40, 100],
  ],
  /** For the title of a link on top of its picture. */
  title: [
    [0, 20],
    [65, 100],
  ],
  /** For a link's title that fills a short card. */
  lowTitle: [
    [45, 0],
    [70, 100],
  ],
  /** For text that fills a tile. */
  words: [
    [35, 0],
    [50, 60],
    [20, 100],
  ],
} as const;

type Props = { look: keyof typeof looks; style?: StyleProp<ViewStyle> };

/** Darkens the picture below it, so that white texts and icons can be read. Touches pass through. */
export function GradientShade({ look, style }: Props) {
  return <PlainView style={[StyleSheet.absoluteFill, styles[look], style]} />;
}

const styles = Object.fromEntries(
  Object.entries(looks).map(([look, stops]) => {
    const colors = stops.map(([black, offset]) => `rgba(0, 0, 0, ${black / 100}) ${offset}%`);
    const backgroundImage = `linear-gradient(to bottom, ${colors.join(', ')})`;
    return [look, { backgroundImage, pointerEvents: 'none' } as const];
  }),
) as Record<keyof typeof looks, ViewStyle>;
