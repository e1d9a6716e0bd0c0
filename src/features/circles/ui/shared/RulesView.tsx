import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SheetAwareScrollView } from 'ombrel_ui_components/src/layout/SheetAwareScrollView';
import { OmbrelInfoPanel } from 'ombrel_ui_components/src/notices/OmbrelInfoPanel';
import { SectionHeader } from 'ombrel_ui_components/src/rows/SectionHeader';
import { useStrings } from '../../../../localization/strings';

interface Props {
  hasRules: boolean;
  /** Only for users who may edit the rules. */
  onEdit?: () => void;
  children: ReactNode;
}

/** The rules of a circle or slice. */
export function RulesView({ hasRules, onEdit, children }: Props) {
  const { rulesTab, editRules, noRulesYet, noRulesHere } = useStrings();
  return (
    <SheetAwareScrollView contentContainerStyle={styles.content}>
      <SectionHeader
        title={rulesTab}
        action={onEdit && { label: editRules, onTap: onEdit }}
        style={styles.header}
      />
      {hasRules ? children : <OmbrelInfoPanel image="😜" title={noRulesYet} description={noRulesHere} />}
    </SheetAwareScrollView>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: 0 },
  content: { padding: 20, gap: 12 },
});
