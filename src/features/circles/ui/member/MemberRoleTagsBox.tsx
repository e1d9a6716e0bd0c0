import { StyleSheet } from 'react-native';
import { SheetAwareScrollView } from 'ombrel_ui_components/src/layout/SheetAwareScrollView';
import { AnimatedView } from 'ombrel_ui_components/src/motion/AnimatedView';
import { OmbrelTag } from 'ombrel_ui_components/src/signs/OmbrelTag';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { CircleCustomRole } from '../../domain/circleRoles';
import { readableRoleColor } from '../../domain/roleColors';

/** A member's roles in one row, which scrolls if there are many. */
export function MemberRoleTagsBox({ roles }: { roles: readonly CircleCustomRole[] }) {
  return (
    <AnimatedView style={[styles.box, fadeIn]}>
      <SheetAwareScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.row}
      >
        {roles.map(({ roleId, name, color }) => (
          <OmbrelTag
            key={roleId}
            text={name}
            backgroundColor={readableRoleColor(color)}
            textStyle={styles.name}
          />
        ))}
      </SheetAwareScrollView>
    </AnimatedView>
  );
}

const fadeIn = {
  animationName: { from: { opacity: 0 } },
  animationDuration: 150,
  animationTimingFunction: 'ease-in-out',
} as const;

const styles = StyleSheet.create({
  box: { marginHorizontal: 24, borderRadius: 12, backgroundColor: colors.blueGrey[300], overflow: 'hidden' },
  row: { flexDirection: 'row', gap: 6, padding: 10 },
  name: { fontSize: 12, lineHeight: 16 },
});
