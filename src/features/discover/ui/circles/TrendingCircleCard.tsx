import { StyleSheet } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelImageOrEmojiAvatar } from 'ombrel_ui_components/src/avatars/OmbrelImageOrEmojiAvatar';
import { JoinButton } from 'ombrel_ui_components/src/buttons/JoinButton';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { Picture } from 'ombrel_ui_components/src/images/Picture';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { circleAvatarProps } from 'ombrel_ui_components/src/posts/postShapes';
import { formatCompactCount } from 'ombrel_ui_components/src/text/formatCompactCount';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import type { Circle } from '../../../circles/domain/circle';
import { useCircle } from '../../../circles/domain/CircleStore';
import { useCircleCover } from '../../../circles/ui/shared/useCircleCover';

export interface CircleCardActions {
  openCircle: (circleId: Id) => void;
  openCircleChat: (circle: Circle) => void;
  shareCircle: (circle: Circle) => void;
}

export const [cardWidth, cardHeight] = [280, 240];

export function TrendingCircleCard({ circleId, actions }: { circleId: Id; actions: CircleCardActions }) {
  const circle = useCircle(circleId);
  const { source, onError } = useCircleCover(circle?.coverImageFile ?? '');
  const { chatLabel, share } = useStrings();
  if (!circle) return null;
  const { name, membersCount, description, iJoined } = circle;
  const open = () => actions.openCircle(circleId);
  return (
    <OmbrelPressable role="none" onTap={open} style={styles.card}>
      {source === undefined ? (
        <PlainView style={styles.cover} />
      ) : (
        <Picture source={source} onError={onError} style={styles.cover} />
      )}
      <OmbrelPressable onTap={open} style={styles.row}>
        <OmbrelImageOrEmojiAvatar {...circleAvatarProps(circle)} size={40} isVerified={circle.isVerified} />
        <PlainView style={styles.names}>
          <OmbrelText variant="medium16" numberOfLines={1}>
            {name}
          </OmbrelText>
          <PlainView style={styles.members}>
            <OmbrelImageAsset name="assets/images/community.webp" width={16} color={colors.blueGrey[600]} />
            <OmbrelText variant="regular14" color={colors.blueGrey[600]}>
              {formatCompactCount(membersCount)}
            </OmbrelText>
          </PlainView>
        </PlainView>
      </OmbrelPressable>
      <OmbrelText variant="regular14" color={colors.grey[600]} numberOfLines={1} style={styles.description}>
        {description}
      </OmbrelText>
      <PlainView style={styles.row}>
        <PlainView style={styles.names}>
          <JoinButton iJoined={iJoined} wide onTap={open} />
        </PlainView>
        <OmbrelIconButton
          label={`${chatLabel}: ${name}`}
          asset="assets/images/chat_outlined.webp"
          {...roundButton}
          onTap={() => actions.openCircleChat(circle)}
        />
        <OmbrelIconButton
          label={`${share}: ${name}`}
          asset="assets/images/upload_outlined.webp"
          {...roundButton}
          onTap={() => actions.shareCircle(circle)}
        />
      </PlainView>
    </OmbrelPressable>
  );
}

const roundButton = {
  size: 38,
  iconSize: 18,
  iconColor: colors.blueGrey[800],
  backgroundColor: colors.blueGrey[200],
};

const styles = StyleSheet.create({
  card: {
    width: cardWidth,
    height: cardHeight,
    borderWidth: 0.5,
    borderColor: colors.grey[400],
    borderRadius: 16,
    backgroundColor: colors.grey[100],
    overflow: 'hidden',
  },
  cover: { height: 104, marginBottom: 10, backgroundColor: colors.blueGrey[600] },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  names: { flex: 1 },
  members: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  description: { marginVertical: 8, paddingHorizontal: 12 },
});
