import { StyleSheet, View } from 'react-native';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { ScrollInside } from 'ombrel_ui_components/src/layout/ScrollInside';
import { OmbrelInfoPanel } from 'ombrel_ui_components/src/notices/OmbrelInfoPanel';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import { maySeeSettings } from '../../domain/circleRights';
import { useCircle } from '../../domain/CircleStore';

export function CircleRulesTab({ circleId, onEdit }: { circleId: Id; onEdit: () => void }) {
  const { rulesTab, editRules, noRulesYet, noRulesHere } = useStrings();
  const circle = useCircle(circleId);
  const rules = circle?.rulesText ?? '';
  return (
    <ScrollInside contentContainerStyle={styles.content}>
      <View style={styles.head}>
        <OmbrelText variant="medium18" role="heading">
          {rulesTab}
        </OmbrelText>
        {maySeeSettings(circle) && (
          <OmbrelPressable reach={12} onTap={onEdit}>
            <OmbrelText variant="medium16" color={colors.blue[600]}>
              {editRules}
            </OmbrelText>
          </OmbrelPressable>
        )}
      </View>
      {rules === '' ? (
        <OmbrelInfoPanel image="😜" title={noRulesYet} description={noRulesHere} />
      ) : (
        <OmbrelText variant="regular16" selectable color={colors.blueGrey[800]} style={styles.rules}>
          {rules}
        </OmbrelText>
      )}
    </ScrollInside>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  content: { padding: 20, gap: 12 },
  rules: { lineHeight: 24 },
});
