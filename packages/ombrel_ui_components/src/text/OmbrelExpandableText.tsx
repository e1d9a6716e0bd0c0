import { useState } from 'react';
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { clipping } from '../layout/clipping';
import { PlainView } from '../layout/PlainView';
import { useOmbrelTheme, useUiTexts } from '../OmbrelUiProvider';
import { colors } from '../theme/colors';
import { findCutPosition, findFoldPosition } from './findFoldPosition';
import { OmbrelLink } from './OmbrelLink';
import { LinkifiedParts } from './OmbrelLinkifiedText';
import { OmbrelText, type OmbrelTextProps } from './OmbrelText';
import { useLineBreakKey, useTextLines } from './useTextLines';

type Props = Omit<OmbrelTextProps, 'children' | 'numberOfLines'> & {
  text: string;
  maxLines?: number;
  onLinkTap?: (link: string) => void;
  linkStyle?: StyleProp<TextStyle>;
  /** The look of "see more" and "see less". */
  toggleStyle?: StyleProp<TextStyle>;
  /** Called by "see more", instead of expanding the text in place. */
  onSeeMore?: () => void;
};

/** Where a text is cut in this layout, and by how many characters the cut moves next. */
type Fold = { layout: string; cut: number | undefined; step: number };

/** A text from a user. Its links can be tapped, and a long text is cut after `maxLines` until the user expands it. */
export function OmbrelExpandableText(props: Props) {
  const { text, maxLines = 3, onLinkTap, linkStyle, toggleStyle, onSeeMore, ...look } = props;
  const { seeMoreLower, seeLess } = useUiTexts();
  const { textStyles } = useOmbrelTheme();
  // Both states apply to one text only, because a recycled list row may get another text.
  const [openText, setOpenText] = useState<string>();
  const [fold, setFold] = useState<Fold>();
  const layout = `${useLineBreakKey()} ${text}`;
  const cut = fold?.layout === layout ? fold.cut : undefined;
  const isOpen = openText === text;

  const isFolded = cut !== undefined && !isOpen;
  const measureProps = useTextLines(
    (lines) => {
      if (lines.length <= maxLines || (cut !== undefined && isOpen)) return;
      if (cut === undefined)
        return setFold({ layout, cut: findFoldPosition(lines, maxLines, seeMoreLower), step: 4 });
      // If "see more" doesn't fit yet, cut earlier. The step doubles, as thousands of characters may have no width.
      const { step } = fold!;
      return setFold({ layout, cut: findCutPosition(text, cut - step), step: 2 * step });
    },
    `${layout} ${isOpen} ${cut}`,
    maxLines,
  );
  // Phones report the lines only after the text has rendered, so its height is limited until it is cut. With
  // `clipping`, iPhones report all lines, and not only those that fit.
  const { lineHeight } = { ...textStyles[look.variant], ...StyleSheet.flatten(look.style) };
  const heightLimit = cut === undefined && { maxHeight: maxLines * lineHeight!, ...clipping };
  return (
    <PlainView style={heightLimit}>
      <OmbrelText {...look} {...measureProps}>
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
