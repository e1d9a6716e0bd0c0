import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { EndAlignedActionButton } from 'ombrel_ui_components/src/buttons/EndAlignedActionButton';
import { OmbrelTextField } from 'ombrel_ui_components/src/inputs/OmbrelTextField';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { FormFields } from 'ombrel_ui_components/src/layout/FormFields';
import { FormScrollView } from 'ombrel_ui_components/src/layout/FormScrollView';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';

interface Props {
  title: string;
  rules: string;
  lines: number;
  onChange: (rules: string) => void;
  onSave: () => Promise<unknown>;
  isSaving: boolean;
}

/** The page to edit the rules of a circle or slice. */
export function RulesEditor({ title, rules, lines, onChange, onSave, isSaving }: Props) {
  const { editRulesHere, saveChanges } = useStrings();
  return (
    <AboveKeyboard style={styles.page}>
      <OmbrelAppBar titleText={title} />
      <FormScrollView contentContainerStyle={styles.content}>
        <FormFields isSaving={isSaving}>
          <OmbrelTextField
            hint={editRulesHere}
            value={rules}
            minLines={lines}
            maxLines={lines}
            fillColor={colors.grey[100]}
            onChanged={onChange}
          />
        </FormFields>
        <View>
          <EndAlignedActionButton title={saveChanges} onSubmit={onSave} />
        </View>
      </FormScrollView>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[200] },
  content: { ...readingColumn, padding: 16, gap: 16 },
});
