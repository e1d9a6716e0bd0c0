import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '../theme/colors';
import { OmbrelInfoPanel } from './OmbrelInfoPanel';

type Props = { title: string; description?: string; imageColor?: string; children?: ReactNode };

/** A message with a border that replaces missing content on a page. */
export function OutlinedNotice(props: Props) {
  return <OmbrelInfoPanel image="🙈" style={styles.outline} {...props} />;
}

const styles = StyleSheet.create({
  outline: { margin: 20, borderWidth: 1, borderRadius: 24, borderColor: colors.grey[300] },
});
