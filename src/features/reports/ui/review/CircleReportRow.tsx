import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { PersonAvatar } from 'ombrel_ui_components/src/avatars/PersonAvatar';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import { useCircle } from '../../../circles/domain/CircleStore';
import type { CircleReport } from '../../domain/circleReport';

interface Props {
  report: CircleReport;
  isOpening: boolean;
  onTap: () => void;
}

export function CircleReportRow({ report, isOpening, onTap }: Props) {
  const { circleId, entityType, contentAuthor, reporter, resolved } = report;
  const circle = useCircle(circleId);
  const texts = useStrings();
  const entityNames = { POST: texts.aPost, COMMENT: texts.aComment, MESSAGE: texts.aMessage };
  return (
    <OmbrelListTile
      title={entityType === 'POST' ? (circle?.name ?? '') : `@${contentAuthor.username}`}
      subtitle={`${texts.userReported(`@${reporter.username}`)}${entityNames[entityType]}`}
      subtitleStyle={styles.subtitle}
      subtitleMaxLines={2}
      height={72}
      onTap={onTap}
      leading={
        <View>
          <PersonAvatar
            person={{ ...contentAuthor, profileImage: contentAuthor.profileImage || (circle?.image ?? '') }}
            size={44}
            backgroundColor={colors.lightBlue[100]}
          />
          {!resolved && <View style={styles.openBadge} />}
        </View>
      }
      trailing={
        isOpening ? (
          <OmbrelLoader size={20} />
        ) : (
          <OmbrelImageAsset
            name={resolved ? 'assets/images/info_outlined.webp' : 'assets/images/arrow_down.webp'}
            width={20}
            color={colors.blueGrey[600]}
          />
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  subtitle: { fontSize: 14, lineHeight: 18, color: colors.blueGrey[700] },
  openBadge: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 2,
    borderColor: colors.grey[100],
    backgroundColor: colors.red[500],
  },
});
