import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';
import { growingField } from './growingField';
import { OmbrelTextField } from './OmbrelTextField';

/** Looks like a drop-down and opens the reasons to choose from. `value` is empty until one is chosen. */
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

/** What else there is to say about it. */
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
