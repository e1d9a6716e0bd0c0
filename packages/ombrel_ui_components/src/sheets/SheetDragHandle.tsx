import { View } from 'react-native';
import { colors } from '../theme/colors';

/** Shows at the top of a sheet that it can be pulled down. */
export function SheetDragHandle() {
  return <View style={handle} />;
}

const handle = {
  width: 40,
  height: 6,
  borderRadius: 3,
  alignSelf: 'center',
  backgroundColor: colors.blueGrey[400],
} as const;
