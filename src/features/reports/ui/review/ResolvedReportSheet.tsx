import { StyleSheet, View } from 'react-native';
import { PersonAvatar } from 'ombrel_ui_components/src/avatars/PersonAvatar';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { SheetText } from 'ombrel_ui_components/src/sheets/SheetText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Person } from '../../../../core/session/person';
import { useStrings } from '../../../../localization/strings';

interface Props {
  moderator: Person;
  at: string;
  onClose: () => void;
}

export function ResolvedReportSheet({ moderator, at, onClose }: Props) {
  const { language, reportDetails, responsibleMod, reportResolvedOn, closeAction } = useStrings();
  const time = Date.parse(at);
  return (
    <View style={styles.sheet}>
      <SheetText title={reportDetails} />
      <OmbrelListTile
        title={moderator.username}
        subtitle={responsibleMod}
        subtitleStyle={styles.subtitle}
        height={75}
        style={styles.person}
        leading={<PersonAvatar person={moderator} size={45} />}
      />
      {!Number.isNaN(time) && (
        <View style={styles.date}>
          <OmbrelText variant="regular16">
            {`${reportResolvedOn} ${new Intl.DateTimeFormat(language, { month: 'long', day: 'numeric' }).format(time)}`}
          </OmbrelText>
        </View>
      )}
      <OmbrelTextButton title={closeAction} onTap={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { padding: 20, paddingBottom: 8, gap: 8 },
  person: { paddingHorizontal: 0 },
  subtitle: { fontSize: 14, lineHeight: 18, color: colors.blueGrey[700] },
  date: { paddingHorizontal: 20, paddingVertical: 16, borderRadius: 16, backgroundColor: colors.grey[200] },
});
