import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { ScrollInside } from 'ombrel_ui_components/src/layout/ScrollInside';
import { OmbrelInfoPanel } from 'ombrel_ui_components/src/notices/OmbrelInfoPanel';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';

interface Props {
  hasRules: boolean;
  /** For those who may change them. */
  onEdit?: () => void;
  /** The rules. */
  children: ReactNode;
}

/** What is allowed in a circle or a slice. */
export function RulesView({ hasRules, onEdit, children }: Props) {
  const { rulesTab, editRules, noRulesYet, noRulesHere } = useStrings();
  return (
    <ScrollInside contentContainerStyle={styles.content}>
      <View style={styles.head}>
        <OmbrelText variant="medium18" role="heading">
          {rulesTab}
        </OmbrelText>
        {onEdit && (
          <OmbrelPressable reach={12} onTap={onEdit}>
            <OmbrelText variant="medium16" color={colors.blue[600]}>
              {editRules}
            </OmbrelText>
          </OmbrelPressable>
        )}
      </View>
      {hasRules ? children : <OmbrelInfoPanel image="😜" title={noRulesYet} description={noRulesHere} />}
    </ScrollInside>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  content: { padding: 20, gap: 12 },
});
