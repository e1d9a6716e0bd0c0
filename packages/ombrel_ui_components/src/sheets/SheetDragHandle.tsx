import { View } from 'react-native';
import { colors } from '../theme/colors';

/** The handle at the top of a sheet, which shows that it can be dragged down. */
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
