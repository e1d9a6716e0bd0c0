import { ScrollView, type ScrollViewProps } from 'react-native';

export type SnapScrollViewProps = ScrollViewProps & {
  /** The two snap positions, as scroll offsets. */
  anchors: readonly [number, number];
};

/** Scrolls freely, but never stops between its two anchors, for a header that is either fully visible or hidden. */
export function SnapScrollView({ anchors, ...rest }: SnapScrollViewProps) {
  return <ScrollView {...rest} snapToOffsets={[...anchors]} snapToStart={false} snapToEnd={false} />;
}
