import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { EndAlignedActionButton } from 'ombrel_ui_components/src/buttons/EndAlignedActionButton';
import { OmbrelTextField } from 'ombrel_ui_components/src/inputs/OmbrelTextField';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { FormScrollView } from 'ombrel_ui_components/src/layout/FormScrollView';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useClosePage } from '../../../../core/navigation/navigation';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { useSlice } from '../../domain/SliceStore';
import { SliceRulesEditorPresenter } from './SliceRulesEditorPresenter';

export default function SliceRulesEditorPage({ sliceId }: { sliceId: Id }) {
  const [{ changes }, presenter] = usePresenter(SliceRulesEditorPresenter, sliceId, useClosePage());
  const { editRules, editRulesHere, saveChanges } = useStrings();
  const slice = useSlice(sliceId);
  return (
    <AboveKeyboard style={styles.page}>
      <OmbrelAppBar titleText={editRules} />
      <FormScrollView contentContainerStyle={styles.content}>
        <OmbrelTextField
          hint={editRulesHere}
          value={changes.rules ?? slice?.rules ?? ''}
          minLines={12}
          maxLines={12}
          fillColor={colors.blueGrey[200]}
          onChanged={(rules) => presenter.change({ rules })}
        />
        <View>
          <EndAlignedActionButton title={saveChanges} onSubmit={presenter.save} />
        </View>
      </FormScrollView>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  content: { ...readingColumn, paddingHorizontal: 24, paddingVertical: 8, gap: 8 },
});
