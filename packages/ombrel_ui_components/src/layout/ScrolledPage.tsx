import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelAppBar } from '../bars/OmbrelAppBar';
import { colors } from '../theme/colors';
import { readingColumn } from './readingColumn';

interface Props {
  title: string;
  /** Space below the content. */
  bottomSpace?: number;
  style?: ViewStyle;
  children: ReactNode;
}

/** A page whose whole content scrolls below its title. */
export function ScrolledPage({ title, bottomSpace = 24, style, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.page}>
      <OmbrelAppBar titleText={title} />
      <ScrollView contentContainerStyle={[readingColumn, style, { paddingBottom: bottom + bottomSpace }]}>
        {children}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.grey[100] } });
