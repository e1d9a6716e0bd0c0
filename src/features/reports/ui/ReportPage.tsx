import { StyleSheet } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { useBusy } from 'ombrel_ui_components/src/buttons/useBusy';
import { ReportDescriptionField, ReportReasonField } from 'ombrel_ui_components/src/inputs/ReportFields';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { FormFields } from 'ombrel_ui_components/src/layout/FormFields';
import { FormScrollView } from 'ombrel_ui_components/src/layout/FormScrollView';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { CenteredLoader } from 'ombrel_ui_components/src/notices/CenteredLoader';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useClosePage } from '../../../core/navigation/navigation';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStrings } from '../../../localization/strings';
import type { ReportTarget } from '../domain/report';
import { needsDescription } from '../domain/reportReasons';
import { ReportPagePresenter } from './ReportPagePresenter';

/** The page for reporting content, a user, or a problem with the app. */
export default function ReportPage(target: ReportTarget) {
  const close = useClosePage<true>();
  const [{ isLoading, selectedReason, description }, presenter] = usePresenter(
    ReportPagePresenter,
    target,
    close,
  );
  const { isBusy, run } = useBusy();
  const texts = useStrings();
  return (
    <AboveKeyboard style={styles.page}>
      <OmbrelAppBar titleText={texts.reportDetails} />
      {isLoading ? (
        <CenteredLoader />
      ) : (
        <FormScrollView contentContainerStyle={styles.form}>
          {target.circleId && (
            <OmbrelText variant="regular16" color={colors.blueGrey[600]}>
              {texts.reportToCircleOwners}
            </OmbrelText>
          )}
          <FormFields isSaving={isBusy} style={styles.fields}>
            <ReportReasonField
              value={selectedReason?.label ?? ''}
              onTap={() => void presenter.chooseReason()}
            />
            {selectedReason && needsDescription(selectedReason.value) && (
              <ReportDescriptionField value={description} onChanged={presenter.descriptionChanged} />
            )}
          </FormFields>
          <OmbrelButton
            title={texts.sendReasonButton}
            wide
            busy={isBusy}
            onTap={selectedReason && (() => void run(presenter.submit))}
          />
        </FormScrollView>
      )}
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  fields: { gap: 16 },
  page: { flex: 1, backgroundColor: colors.grey[100] },
  form: { ...readingColumn, gap: 16, paddingHorizontal: 24, paddingVertical: 8 },
});
