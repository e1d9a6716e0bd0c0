import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelAppBar } from '../bars/OmbrelAppBar';
import { colors } from '../theme/colors';
import { readingColumn } from './readingColumn';

interface Props {
  title: string;
  /** Stays free below the last thing. */
  endRoom?: number;
  style?: ViewStyle;
  children: ReactNode;
}

/** A page that scrolls as a whole below its title. */
export function ScrolledPage({ title, endRoom = 24, style, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.page}>
      <OmbrelAppBar titleText={title} />
      <ScrollView contentContainerStyle={[readingColumn, style, { paddingBottom: bottom + endRoom }]}>
        {children}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.grey[100] } });
