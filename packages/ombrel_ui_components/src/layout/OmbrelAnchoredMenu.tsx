import { useRef, useState, type ComponentRef, type ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { FullScreen } from '../full_screen/FullScreenLayer';
import { useUiTexts } from '../OmbrelUiProvider';
import { colors } from '../theme/colors';

type Props = {
  /** Describes the menu to screen readers. */
  label: string;
  /** Opens the menu when tapped. */
  anchor: ReactNode;
  children: (close: () => void) => ReactNode;
};

type Position = { left: number; top: number };

/** Opens a menu below its anchor. A tap outside of the menu, or Escape, closes it. */
export function OmbrelAnchoredMenu({ label, anchor, children }: Props) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const [position, setPosition] = useState<Position>();
  const close = () => setPosition(undefined);
  const open = () =>
    view.current!.measureInWindow((left, top, _, height) => setPosition({ left, top: top + height }));
  return (
    <View ref={view} style={styles.anchor}>
      <OmbrelPressable label={label} onTap={open} hitSlop={12}>
        {anchor}
      </OmbrelPressable>
      {position && (
        <FullScreen onLeave={close}>
          <Menu position={position} onClose={close}>
            {children(close)}
          </Menu>
        </FullScreen>
      )}
    </View>
  );
}

function Menu({
  position,
  onClose,
  children,
}: {
  position: Position;
  onClose: () => void;
  children: ReactNode;
}) {
  const { closeAction } = useUiTexts();
  const { width, height } = useWindowDimensions();
  const size = { width: Math.min(width - 64, 420), maxHeight: height * 0.4 };
  const left = Math.max(16, Math.min(position.left, width - size.width - 16));
  const top = Math.min(position.top, height - size.maxHeight - 16);
  return (
    <>
      <Pressable tabIndex={-1} aria-label={closeAction} onPress={onClose} style={StyleSheet.absoluteFill} />
      <View style={[styles.menu, size, { left, top }]}>
        <ScrollView keyboardShouldPersistTaps="handled">{children}</ScrollView>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  anchor: { alignSelf: 'flex-start' },
  menu: {
    position: 'absolute',
    borderRadius: 16,
    backgroundColor: colors.grey[100],
    boxShadow: '0px 10px 30px 0px #00000024',
  },
});
