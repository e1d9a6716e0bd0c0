import { useState } from 'react';
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { clipping } from '../layout/clipping';
import { PlainView } from '../layout/PlainView';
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

/** Where a text is cut in this layout, and how far the cut moves on next. */
type Fold = { layout: string; cut: number | undefined; step: number };

/** A text from a person: its links can be tapped, and when it is long it shows its first lines until asked for more. */
export function OmbrelExpandableText(props: Props) {
  const { text, maxLines = 3, onLinkTap, linkStyle, toggleStyle, onSeeMore, ...look } = props;
  const { seeMoreLower, seeLess } = useUiTexts();
  const { textStyles } = useOmbrelTheme();
  // Both hold for one text only: a row of a list may be given another.
  const [openText, setOpenText] = useState<string>();
  const [fold, setFold] = useState<Fold>();
  const layout = `${useLineBreaks()} ${text}`;
  const cut = fold?.layout === layout ? fold.cut : undefined;
  const isOpen = openText === text;

  const isFolded = cut !== undefined && !isOpen;
  const measuring = useTextLines(
    (lines) => {
      if (lines.length <= maxLines || (cut !== undefined && isOpen)) return;
      if (cut === undefined)
        return setFold({ layout, cut: foldText(lines, maxLines, seeMoreLower), step: 4 });
      // Letters differ in width: when the words after the cut don't fit yet, it moves on. Thousands may have no width at all.
      const { step } = fold!;
      return setFold({ layout, cut: cutText(text, cut - step), step: 2 * step });
    },
    `${layout} ${isOpen} ${cut}`,
    maxLines,
  );
  // Phones tell the lines only when the text has been on the screen, and iPhones only those that it has room for.
  const { lineHeight } = { ...textStyles[look.variant], ...StyleSheet.flatten(look.style) };
  const room = cut === undefined && { maxHeight: maxLines * lineHeight!, ...clipping };
  return (
    <PlainView style={room}>
      <OmbrelText {...look} {...measuring}>
        <LinkifiedParts
          text={text}
          end={isFolded ? cut : undefined}
          onLinkTap={onLinkTap}
          linkStyle={linkStyle}
        />
        {cut !== undefined && (isFolded ? '... ' : ' ')}
        {cut !== undefined && (
          <OmbrelLink
            role="button"
            title={isFolded ? seeMoreLower : seeLess}
            onTap={isFolded && onSeeMore ? onSeeMore : () => setOpenText(isFolded ? text : undefined)}
            style={[toggleLook, toggleStyle]}
          />
        )}
      </OmbrelText>
    </PlainView>
  );
}

const toggleLook = { color: colors.blue[600], fontWeight: '500' } as const;
