import { ScrollView, type ScrollViewProps } from 'react-native';

export type SnapScrollViewProps = ScrollViewProps & {
  /** The two resting places, from the top. */
  anchors: readonly [number, number];
};

/** Scrolls freely, but never rests between its two anchors, as with a header that is shown whole or not at all. */
export function SnapScrollView({ anchors, ...rest }: SnapScrollViewProps) {
  return <ScrollView {...rest} snapToOffsets={[...anchors]} snapToStart={false} snapToEnd={false} />;
}
