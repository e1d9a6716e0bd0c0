import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';
import { growingField } from './growingField';
import { OmbrelTextField } from './OmbrelTextField';

/** Looks like a drop-down. `onTap` opens the list of reasons, and `value` is empty until one is selected. */
export function ReportReasonField({ value, onTap }: { value: string; onTap: () => void }) {
  const { reportReasonTitle, selectReason } = useUiTexts();
  return (
    <OmbrelTextField
      readOnly
      name={reportReasonTitle}
      hint={selectReason}
      value={value}
      onTap={onTap}
      fillColor={colors.blueGrey[200]}
      label={<OmbrelText variant="regular16">{reportReasonTitle}</OmbrelText>}
      suffix={
        <OmbrelImageAsset name="assets/images/arrow_down.webp" width={20} style={{ marginRight: 16 }} />
      }
    />
  );
}

/** The field for further details of a report. */
export function ReportDescriptionField(text: { value: string; onChanged: (text: string) => void }) {
  const { expressYourReportHint } = useUiTexts();
  return (
    <OmbrelTextField
      {...text}
      hint={expressYourReportHint}
      maxLines={6}
      minLines={3}
      textStyle={growingField}
      fillColor={colors.blueGrey[200]}
    />
  );
}
