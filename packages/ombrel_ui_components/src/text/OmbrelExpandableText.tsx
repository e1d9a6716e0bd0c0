import { useState } from 'react';
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { useOmbrelTheme, useUiTexts } from '../OmbrelUiProvider';
import { colors } from '../theme/colors';
import { cutText, foldText } from './foldText';
import { OmbrelLink } from './OmbrelLink';
import { LinkifiedParts } from './OmbrelLinkifiedText';
import { OmbrelText, type OmbrelTextProps } from './OmbrelText';
import { useLineBreaks, useTextLines } from './useTextLines';

type Props = Omit<OmbrelTextProps, 'children' | 'numberOfLines'> & {
  text: string;
  maxLines?: number;
  onLinkTap?: (link: string) => void;
  linkStyle?: StyleProp<TextStyle>;
  /** The look of "see more" and "see less". */
  toggleStyle?: StyleProp<TextStyle>;
  /** Takes the place of unfolding the text here. */
  onSeeMore?: () => void;
};

/** A text from a person: its links can be tapped, and when it is long it shows its first lines until asked for more. */
export function OmbrelExpandableText(props: Props) {
  // Another text, or other lines, is folded anew.
  return <ExpandableText key={`${useLineBreaks()} ${props.text}`} {...props} />;
}

function ExpandableText({
  text,
  maxLines = 3,
  onLinkTap,
  linkStyle,
  toggleStyle,
  onSeeMore,
  ...look
}: Props) {
  const { seeMoreLower, seeLess } = useUiTexts();
  const { textStyles } = useOmbrelTheme();
  const [isOpen, setOpen] = useState(false);
  const [cut, setCut] = useState<number>();

  const isFolded = cut !== undefined && !isOpen;
  const measuring = useTextLines(
    (lines) => {
      if (isOpen || lines.length <= maxLines) return;
      // Letters differ in width: when the words after the cut don't fit yet, it moves on.
      setCut(cut === undefined ? foldText(lines, maxLines, seeMoreLower) : cutText(text, cut - 4));
    },
    `${isOpen} ${cut}`,
    maxLines,
  );
  // Phones tell the lines only when the text has been on the screen.
  const { lineHeight } = { ...textStyles[look.variant], ...StyleSheet.flatten(look.style) };
  const room = cut === undefined && { maxHeight: maxLines * lineHeight!, overflow: 'hidden' as const };
  return (
    <OmbrelText {...look} {...measuring} style={[look.style, room]}>
      <LinkifiedParts
        text={isFolded ? text.slice(0, cut) : text}
        onLinkTap={onLinkTap}
        linkStyle={linkStyle}
      />
      {cut !== undefined && (isFolded ? '... ' : ' ')}
      {cut !== undefined && (
        <OmbrelLink
          role="button"
          title={isFolded ? seeMoreLower : seeLess}
          onTap={isFolded && onSeeMore ? onSeeMore : () => setOpen(isFolded)}
          style={[toggleLook, toggleStyle]}
        />
      )}
    </OmbrelText>
  );
}

const toggleLook = { color: colors.blue[600], fontWeight: '500' } as const;
