import { View } from 'react-native';
import { Path, Svg } from '../assets/svg';

/** Leads from the line of a thread to one of its replies. */
export function ReplyCurveConnector({ color }: { color: string }) {
  return (
    <Svg width={20} height={24} viewBox="0 0 20 24">
      <Path d="M0.5 0 Q0.5 23.5 20 23.5" stroke={color} fill="none" />
    </Svg>
  );
}

/** The line itself, as high as the room it is given. */
export function ThreadLine({ color, width = 1 }: { color: string; width?: number }) {
  return <View style={{ flex: 1, width, backgroundColor: color }} />;
}
