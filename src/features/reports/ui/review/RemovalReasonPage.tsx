import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { EndAlignedActionButton } from 'ombrel_ui_components/src/buttons/EndAlignedActionButton';
import { OmbrelTextField } from 'ombrel_ui_components/src/inputs/OmbrelTextField';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { FormScrollView } from 'ombrel_ui_components/src/layout/FormScrollView';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useClosePage } from '../../../../core/navigation/navigation';
import { DraftTexts } from '../../../../core/session/DraftTexts';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import type { CircleReport } from '../../domain/circleReport';

interface Props {
  draftKey: string;
  entityType: CircleReport['entityType'];
}

/** Asks a moderator for a reason before content is removed. Returns true if one was entered. */
export default function RemovalReasonPage({ draftKey, entityType }: Props) {
  const [reason, setReason] = useState(() => locate(DraftTexts).get(draftKey));
  const closePage = useClosePage<true>();
  const { removingReasonTitle, postRemovalReasonHint, removalReasonHint, confirm } = useStrings();
  return (
    <AboveKeyboard style={styles.page}>
      <OmbrelAppBar titleText={removingReasonTitle} backIcon="assets/images/close.webp" />
      <FormScrollView contentContainerStyle={styles.content}>
        <OmbrelTextField
          hint={entityType === 'POST' ? postRemovalReasonHint : removalReasonHint}
          value={reason}
          minLines={5}
          maxLines={5}
          fillColor={colors.blueGrey[200]}
          onChanged={(text) => {
            locate(DraftTexts).save(draftKey, text);
            setReason(text);
          }}
        />
        <EndAlignedActionButton
          title={confirm}
          onSubmit={reason === '' ? undefined : async () => closePage(true)}
        />
      </FormScrollView>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  content: { ...readingColumn, padding: 16, gap: 16 },
});
