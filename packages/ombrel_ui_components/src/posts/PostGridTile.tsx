import type { ReactNode } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { PlainView } from '../layout/PlainView';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { PersonAvatar, type AvatarPerson } from '../avatars/PersonAvatar';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { GradientShade } from '../images/GradientShade';
import { useUiTexts } from '../OmbrelUiProvider';
import { AuthorLine } from '../rows/AuthorLine';
import { ViewsCount } from '../signs/ViewsCount';
import { colors } from '../theme/colors';
import { iconShadow, softTextShadow } from '../theme/textShadows';

type Props = {
  authorName: string;
  /** The post's text for screen readers, because other posts may have the same author or circle. */
  contentLabel?: string;
  author: AvatarPerson;
  viewsCount: number;
  /** Fills the tile, such as the post's picture. */
  content: ReactNode;
  /** Shown between the count and the author, such as the text of a text post. */
  text?: ReactNode;
  onTap: () => void;
  onAuthorTap?: () => void;
  /** Selects or deselects the tile. Called on a tap while `isSelecting`, otherwise on a long press or right click. */
  onSelect?: () => void;
  isSelecting?: boolean;
  isSelected?: boolean;
};

/** A post in a grid. Fills its cell. */
export function PostGridTile(props: Props) {
  const { authorName, contentLabel, author, viewsCount, content, text, onTap, onAuthorTap } = props;
  const { onSelect, isSelecting, isSelected } = props;
  const { postLabel, selectLabel } = useUiTexts();
  const name = [postLabel, authorName, contentLabel].filter(Boolean).join(', ');
  return (
    <PlainView style={styles.tile} {...(onSelect && !isSelecting && rightClickProps(onSelect))}>
      {content}
      <GradientShade look="tile" />
      <OmbrelPressable
        label={name}
        pointerOnly={isSelecting}
        onTap={onTap}
        onLongPress={onSelect}
        style={StyleSheet.absoluteFill}
        pressedStyle={styles.pressed}
      />
      <PlainView style={styles.overlay}>
        <ViewsCount
          count={viewsCount}
          color={colors.grey[100]}
          textStyle={softTextShadow}
          iconStyle={iconShadow}
          style={styles.count}
        />
        <PlainView style={styles.text}>{text}</PlainView>
        <AuthorLine
          name={authorName}
          nameColor={colors.grey[100]}
          textShadow={softTextShadow}
          avatar={<PersonAvatar person={author} size={32} backgroundColor="#FFFFFF" ringColor="#FFFFFF" />}
          onTap={isSelecting ? undefined : onAuthorTap}
        />
      </PlainView>
      {isSelecting && (
        <OmbrelPressable
          role="checkbox"
          label={`${selectLabel}: ${name}`}
          checked={isSelected}
          onTap={onSelect}
          style={[StyleSheet.absoluteFill, styles.selectionOverlay]}
        >
          <PlainView style={[styles.box, isSelected && styles.checked]}>
            {isSelected && (
              <OmbrelImageAsset name="assets/images/check.webp" width={24} color={colors.blueGrey[700]} />
            )}
          </PlainView>
        </OmbrelPressable>
      )}
    </PlainView>
  );
}

/** For the mouse and the menu key only. A long press by touch is handled by the `OmbrelPressable`. */
const rightClickProps = (onClick: () => void) =>
  Platform.OS === 'web' && {
    onContextMenu: (event: Event) => {
      event.preventDefault();
      onClick();
    },
  };

const styles = StyleSheet.create({
  tile: { flex: 1, borderRadius: 16, overflow: 'hidden' },
  pressed: { backgroundColor: '#FFFFFF33' },
  overlay: { flex: 1, padding: 16, justifyContent: 'space-between', gap: 8, pointerEvents: 'box-none' },
  count: { pointerEvents: 'none' },
  // The padding leaves room for the text's shadow, which would be cut off otherwise.
  text: { flex: 1, marginHorizontal: -8, paddingHorizontal: 8, overflow: 'hidden', pointerEvents: 'none' },
  selectionOverlay: { backgroundColor: '#4B546699' },
  box: {
    position: 'absolute',
    top: 24,
    left: 24,
    width: 40,
    height: 40,
    borderRadius: 10,
    borderWidth: 3,
    borderColor: '#FFFFFF',
    alignItems: 'center',
    justifyContent: 'center',
  },
  checked: { backgroundColor: '#FFFFFF' },
});
