import { StyleSheet, View } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { SheetText } from 'ombrel_ui_components/src/sheets/SheetText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import type { CircleReport } from '../../domain/circleReport';

export type ReportAction = 'remove' | 'ban' | 'resolve';

interface Props {
  entityType: CircleReport['entityType'];
  isResolving?: boolean;
  /** Called without an action if the moderator only closes the sheet. */
  onChoose: (action?: ReportAction) => void;
}

export function ReportActionsSheet({ entityType, isResolving, onChoose }: Props) {
  const texts = useStrings();
  const titles = {
    POST: [texts.reportedPostLabel, texts.removePostAction],
    COMMENT: [texts.reportedCommentLabel, texts.removeCommentAction],
    MESSAGE: [texts.reportActions, texts.removeMessage],
  } as const;
  const [title, removeLabel] = titles[entityType];
  return (
    <View style={styles.sheet}>
      <SheetText title={title} />
      <OmbrelButton
        title={removeLabel}
        wide
        backgroundColor={colors.red[500]}
        busy={isResolving}
        onTap={() => onChoose('remove')}
      />
      <OmbrelButton
        {...outlinedButtonProps(colors.red[600])}
        title={texts.banUser}
        onTap={() => onChoose('ban')}
      />
      <OmbrelButton
        {...outlinedButtonProps(colors.purple[600])}
        title={texts.resolveWithNoAction}
        onTap={() => onChoose('resolve')}
      />
      <OmbrelTextButton title={texts.closeAction} onTap={() => onChoose()} />
    </View>
  );
}

const outlinedButtonProps = (color: string) =>
  ({ style: 'outlined', contentColor: color, wide: true }) as const;

const styles = StyleSheet.create({ sheet: { padding: 20, paddingBottom: 8, gap: 12 } });
