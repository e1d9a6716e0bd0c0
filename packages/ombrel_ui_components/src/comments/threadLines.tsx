import { PlainView } from '../layout/PlainView';

/** A curve from the line of a thread to one of its replies. */
export function ReplyCurveConnector({ color }: { color: string }) {
  return <PlainView style={[curve, { borderColor: color }]} />;
}

const curve = {
  width: 20,
  height: 24,
  borderLeftWidth: 1,
  borderBottomWidth: 1,
  borderBottomLeftRadius: 20,
} as const;

/** The vertical line of a thread. Fills the available height. */
export function ThreadLine({ color, width = 1 }: { color: string; width?: number }) {
  return <PlainView style={{ flex: 1, width, backgroundColor: color }} />;
}
