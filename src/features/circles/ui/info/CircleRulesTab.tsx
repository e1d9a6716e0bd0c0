import { StyleSheet } from 'react-native';
import { ScrollInside } from 'ombrel_ui_components/src/layout/ScrollInside';
import { OmbrelInfoPanel } from 'ombrel_ui_components/src/notices/OmbrelInfoPanel';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import { useCircle } from '../../domain/CircleStore';

export function CircleRulesTab({ circleId }: { circleId: Id }) {
  const { rulesTab, noRulesYet, noRulesHere } = useStrings();
  const rules = useCircle(circleId)?.rulesText ?? '';
  return (
    <ScrollInside contentContainerStyle={styles.content}>
      <OmbrelText variant="medium18" role="heading">
        {rulesTab}
      </OmbrelText>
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
  content: { padding: 20, gap: 12 },
  rules: { lineHeight: 24 },
});
