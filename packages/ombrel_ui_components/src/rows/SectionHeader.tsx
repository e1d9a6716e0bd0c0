import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { OmbrelTextButton } from '../buttons/OmbrelTextButton';
import { PlainView } from '../layout/PlainView';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

type Props = {
  title: string;
  /** Shown before the title. */
  icon?: ReactNode;
  /** Shown after the title, such as a "new" label. */
  badge?: ReactNode;
  action?: { label: string; onTap: () => void };
  style?: StyleProp<ViewStyle>;
};

/** The heading of a section, with an optional action for the whole section. */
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
  // Removes the button's padding: its text is aligned with the page, and the title has more space on narrow phones.
  button: { marginHorizontal: -12 },
});
