import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import type { ImageName } from '../assets/images';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { OmbrelLoader } from '../signs/OmbrelLoader';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';
import { iconShadow, softTextShadow } from '../theme/textShadows';
import { FrostedPill } from './FrostedPill';

type Props = {
  /** For screen readers: what the pill does. */
  label: string;
  count: string;
  icon: ImageName;
  highlighted?: boolean;
  loading?: boolean;
  onTap: () => void;
};

/** The button for comments, shares or saves on a full-screen post. */
export function PostActionPill({ label, count, icon, highlighted, loading = false, onTap }: Props) {
  return (
    <OmbrelPressable label={`${label}, ${count}`} busy={loading} onTap={onTap} hitSlop={2}>
      <FrostedPill color={highlighted ? colors.blue[800] : undefined}>
        {loading ? (
          <OmbrelLoader color="#FFFFFF" size={20} />
        ) : (
          <>
            <OmbrelImageAsset name={icon} width={20} color="#FFFFFF" style={iconShadow} />
            <OmbrelText variant="regular12" color="#FFFFFF" style={softTextShadow}>
              {count}
            </OmbrelText>
          </>
        )}
      </FrostedPill>
    </OmbrelPressable>
  );
}
