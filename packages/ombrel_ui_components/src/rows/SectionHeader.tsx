import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { OmbrelTextButton } from '../buttons/OmbrelTextButton';
import { PlainView } from '../layout/PlainView';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

type Props = {
  title: string;
  /** Stands before the title. */
  icon?: ReactNode;
  /** Stands after the title, such as a small "new". */
  badge?: ReactNode;
  action?: { label: string; onTap: () => void };
  style?: StyleProp<ViewStyle>;
};

/** The heading of a part of a page, and what one can do with all of it. */
export function SectionHeader({ title, icon, badge, action, style }: Props) {
  return (
    <PlainView style={[styles.row, style]}>
      {icon}
      <PlainView style={styles.title}>
        <OmbrelText variant="medium19" role="heading" numberOfLines={2} style={styles.text}>
          {title}
        </OmbrelText>
        {badge}
      </PlainView>
      {action && (
        <OmbrelTextButton
          title={action.label}
          onTap={action.onTap}
          textStyle={styles.action}
          style={styles.button}
        />
      )}
    </PlainView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 40, paddingHorizontal: 24 },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flexShrink: 1 },
  action: { fontSize: 16, lineHeight: 20, fontWeight: '500', color: colors.blue[600] },
  // Its words end where the page does, and leave narrow phones the room for a title in one line.
  button: { marginHorizontal: -12 },
});
