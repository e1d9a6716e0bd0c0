import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { EndAlignedActionButton } from 'ombrel_ui_components/src/buttons/EndAlignedActionButton';
import { OmbrelTextField } from 'ombrel_ui_components/src/inputs/OmbrelTextField';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { FormScrollView } from 'ombrel_ui_components/src/layout/FormScrollView';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import { useCircleEditor } from './useCircleEditor';

export default function EditRulesPage({ circleId }: { circleId: Id }) {
  const { circle, changes, presenter } = useCircleEditor('rules', circleId);
  const { circleRules, editRulesHere, saveChanges } = useStrings();
  return (
    <AboveKeyboard style={styles.page}>
      <OmbrelAppBar titleText={circleRules} />
      <FormScrollView contentContainerStyle={styles.content}>
        <OmbrelTextField
          hint={editRulesHere}
          value={changes.rulesText ?? circle?.rulesText ?? ''}
          minLines={6}
          maxLines={6}
          fillColor={colors.grey[100]}
          onChanged={(rulesText) => presenter.change({ rulesText })}
        />
        <View>
          <EndAlignedActionButton title={saveChanges} onSubmit={presenter.save} />
        </View>
      </FormScrollView>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[200] },
  content: { ...readingColumn, padding: 16, gap: 16 },
});
