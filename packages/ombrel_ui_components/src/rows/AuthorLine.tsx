import type { ReactNode } from 'react';
import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { PlainView } from '../layout/PlainView';
import { MaybePressable } from '../buttons/MaybePressable';
import { ViewsCount } from '../signs/ViewsCount';
import { OmbrelText } from '../text/OmbrelText';
import { findCharacterBoundary } from '../text/findCharacterBoundary';
import { colors } from '../theme/colors';
import { iconShadow } from '../theme/textShadows';

type Props = {
  name: string;
  avatar?: ReactNode;
  /** Shown right after the name, such as the verified seal. */
  nameBadge?: ReactNode;
  nameColor?: string;
  /** Such as the time of the post. Followed by `viewsCount`. */
  subtitle?: string;
  subtitleColor?: string;
  viewsCount?: number;
  /** Puts everything on one line if it fits. */
  sideBySide?: boolean;
  /** For use on top of pictures. */
  textShadow?: Pick<TextStyle, 'textShadowColor' | 'textShadowOffset' | 'textShadowRadius'>;
  onTap?: () => void;
  style?: ViewStyle;
};

const LONGEST_NAME = 20;

/** The picture and name of a post's author, with details of the post. */
export function AuthorLine(props: Props) {
  const { name, avatar, nameBadge, nameColor = colors.grey[900], subtitle = '', sideBySide, style } = props;
  const { subtitleColor = colors.blueGrey[600], viewsCount, textShadow, onTap } = props;
  return (
    <PlainView style={[styles.row, style]}>
      {avatar !== undefined && (
        <MaybePressable pointerOnly onTap={onTap}>
          {avatar}
        </MaybePressable>
      )}
      <PlainView style={sideBySide ? [styles.texts, styles.line, styles.wraps] : styles.texts}>
        <MaybePressable onTap={onTap} hitSlop={8} style={styles.name}>
          <OmbrelText
            variant="regular15"
            color={nameColor}
            numberOfLines={1}
            style={[styles.shrinks, textShadow]}
          >
            {shorten(name)}
          </OmbrelText>
          {nameBadge}
        </MaybePressable>
        {subtitle !== '' && (
          <PlainView style={styles.line}>
            <OmbrelText
              variant="regular14"
              color={subtitleColor}
              numberOfLines={1}
              style={[styles.shrinks, textShadow]}
            >
              {viewsCount === undefined ? subtitle : `${subtitle} •`}
            </OmbrelText>
            {viewsCount !== undefined && (
              <ViewsCount
                count={viewsCount}
                color={subtitleColor}
                textStyle={textShadow}
                iconStyle={textShadow && iconShadow}
                style={styles.views}
              />
            )}
          </PlainView>
        )}
      </PlainView>
    </PlainView>
  );
}

function shorten(name: string): string {
  const letters = Array.from(name);
  if (letters.length <= LONGEST_NAME) return name;
  const start = letters.slice(0, LONGEST_NAME).join('');
  return `${name.slice(0, findCharacterBoundary(name, start.length))}...`;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  texts: { flexShrink: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', maxWidth: '100%', gap: 4 },
  // Makes up for the empty space to the left of the triangle in its icon.
  views: { marginLeft: -4 },
  shrinks: { flexShrink: 1 },
  wraps: { flexWrap: 'wrap', rowGap: 0 },
});
