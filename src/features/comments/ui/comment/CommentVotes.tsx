import { StyleSheet } from 'react-native';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import type { ImageName } from 'ombrel_ui_components/src/assets/images';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { scoreOf } from 'ombrel_ui_components/src/posts/postShapes';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import type { Reactions } from '../../../posts/domain/reactions';

interface Props {
  reactions: Reactions;
  onLike: () => void;
  onDislike: () => void;
}

export function CommentVotes({ reactions, onLike, onDislike }: Props) {
  const { like, dislikeLabel } = useStrings();
  const score = scoreOf(reactions);
  const isLiked = reactions.mine === 'like';
  const isDisliked = reactions.mine === 'dislike';
  return (
    <PlainView style={styles.votes}>
      <Arrow
        label={`${like}, ${score}`}
        icon={isLiked ? 'assets/images/arrowCircleUpBlue.webp' : 'assets/images/arrowCircleUp.webp'}
        isOn={isLiked}
        onTap={onLike}
      />
      <OmbrelText variant="regular12" color={colors.blueGrey[600]} style={styles.score}>
        {score}
      </OmbrelText>
      <Arrow
        label={dislikeLabel}
        icon={isDisliked ? 'assets/images/arrowCircleDownRed.webp' : 'assets/images/arrowCircleDown.webp'}
        isOn={isDisliked}
        onTap={onDislike}
      />
    </PlainView>
  );
}

function Arrow({
  label,
  icon,
  isOn,
  onTap,
}: {
  label: string;
  icon: ImageName;
  isOn: boolean;
  onTap: () => void;
}) {
  return (
    <OmbrelPressable role="switch" label={label} checked={isOn} onTap={onTap} style={enlargedTouchArea}>
      <OmbrelImageAsset name={icon} width={18} color={isOn ? undefined : colors.blueGrey[600]} />
    </OmbrelPressable>
  );
}

/** Enlarges the touch area like `hitSlop`, but without an extra view: a thread has many of these buttons. */
export const enlargedTouchArea = { padding: 13, margin: -13 };

const styles = StyleSheet.create({
  votes: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  score: { minWidth: 14, textAlign: 'center' },
});
