import { OmbrelExpandableText } from '../text/OmbrelExpandableText';
import { colors } from '../theme/colors';
import { strongTextShadow } from '../theme/textShadows';

type Props = {
  text: string;
  maxLines: number;
  onLinkTap?: (link: string) => void;
  /** For pictures, which may be bright. */
  hasShadow?: boolean;
};

/** The caption of a picture or video, on top of its lower part. */
export function ExpandableCaption({ text, maxLines, onLinkTap, hasShadow }: Props) {
  return (
    <OmbrelExpandableText
      variant="regular14"
      color={colors.grey[100]}
      text={text}
      maxLines={maxLines}
      onLinkTap={onLinkTap}
      linkStyle={{ color: colors.grey[100] }}
      toggleStyle={toggle}
      style={[{ paddingHorizontal: 16 }, hasShadow && strongTextShadow]}
    />
  );
}

const toggle = { color: colors.grey[100], fontWeight: '700' } as const;
