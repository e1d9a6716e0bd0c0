import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelBusyButton } from 'ombrel_ui_components/src/buttons/OmbrelBusyButton';
import { OmbrelTextField } from 'ombrel_ui_components/src/inputs/OmbrelTextField';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { FormScrollView } from 'ombrel_ui_components/src/layout/FormScrollView';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { DeleteAccountPresenter } from './DeleteAccountPresenter';

/** Deletes the account after the user has typed a word to confirm. */
export default function DeleteAccountPage() {
  const [{ confirmation }, presenter] = usePresenter(DeleteAccountPresenter);
  const { deleteAccountAction, typeDeleteToConfirm, deleteAction } = useStrings();
  return (
    <AboveKeyboard style={styles.page}>
      <OmbrelAppBar titleText={deleteAccountAction} />
      <FormScrollView contentContainerStyle={styles.content}>
        <OmbrelText variant="regular16">{typeDeleteToConfirm}</OmbrelText>
        <OmbrelTextField
          hint={deleteAction}
          value={confirmation}
          onChanged={presenter.setConfirmation}
          fillColor={colors.grey[200]}
          // Otherwise keyboards would type "Delete" or add a space, and the text must match exactly.
          autoCapitalize="none"
          autoCorrect={false}
        />
        <View style={styles.end}>
          <OmbrelBusyButton
            title={deleteAccountAction}
            style="outlined"
            minWidth={124}
            contentColor={colors.red[500]}
            onTap={confirmation === deleteAction ? presenter.deleteAccount : undefined}
          />
        </View>
      </FormScrollView>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  content: { ...readingColumn, gap: 12, paddingHorizontal: 24, paddingVertical: 12 },
  end: { flexDirection: 'row', justifyContent: 'flex-end' },
});
