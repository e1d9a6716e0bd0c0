import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import type { ImageName } from '../assets/images';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';
import { iconShadow, softTextShadow } from '../theme/textShadows';
import { FrostedPill } from './FrostedPill';

type Props = {
  upvoted: boolean;
  downvoted: boolean;
  count: string;
  onUpvote: () => void;
  onDownvote: () => void;
};

/** The voting buttons on a full-screen post. */
export function VotePill({ upvoted, downvoted, count, onUpvote, onDownvote }: Props) {
  const { like, dislikeLabel } = useUiTexts();
  return (
    <FrostedPill>
      <Arrow label={like} asset="assets/images/arrowCircleUpBlue.webp" isOn={upvoted} onTap={onUpvote} />
      <OmbrelText variant="regular12" color="#FFFFFF" style={softTextShadow}>
        {count}
      </OmbrelText>
      <Arrow
        label={dislikeLabel}
        asset="assets/images/arrowCircleDown.webp"
        isOn={downvoted}
        onTap={onDownvote}
      />
    </FrostedPill>
  );
}

type ArrowProps = { label: string; asset: ImageName; isOn: boolean; onTap: () => void };

function Arrow({ label, asset, isOn, onTap }: ArrowProps) {
  return (
    <OmbrelPressable role="switch" checked={isOn} label={label} onTap={onTap} hitSlop={10}>
      <OmbrelImageAsset
        name={asset}
        width={20}
        color={isOn ? colors.blueGrey[600] : '#FFFFFF'}
        style={!isOn && iconShadow}
      />
    </OmbrelPressable>
  );
}
