import { useEffect, useRef, type ComponentRef } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { useStrings } from '../../localization/strings';
import type { Sheet } from './overlays';
import { useFocusInside } from 'ombrel_ui_components/src/focus/useFocusInside';

const duration = 250;

/** A sheet from below, or a dialog in the middle, over a shade. */
export function SheetView({ sheet, isInFront }: { sheet: Sheet; isInFront: boolean }) {
  const { height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const { closeAction: closeLabel } = useStrings();
  const panelRef = useRef<ComponentRef<typeof View>>(null);
  const offset = useSharedValue(1);
  const { isClosing, close, removed } = sheet;
  const { dismissible = true, kind = 'sheet' } = sheet.options;
  const isSheet = kind === 'sheet';
  useFocusInside(panelRef, isInFront && !isClosing);

  useEffect(() => {
    offset.set(withTiming(isClosing ? 1 : 0, { duration }));
    if (!isClosing) return undefined;
    const end = setTimeout(removed, duration);
    return () => clearTimeout(end);
  }, [isClosing, removed, offset]);

  const pan = Gesture.Pan()
    .enabled(isSheet && dismissible)
    .activeOffsetY(10)
    .onChange((event) => offset.set(Math.max(0, event.translationY / height)))
    .onEnd((event) => {
      if (event.translationY > 100 || event.velocityY > 800) scheduleOnRN(close);
      else offset.set(withTiming(0, { duration }));
    });
  const panel = useAnimatedStyle(
    () =>
      isSheet
        ? { transform: [{ translateY: offset.get() * height }] }
        : { opacity: 1 - offset.get(), transform: [{ scale: 1 - offset.get() * 0.05 }] },
    [offset, height, isSheet],
  );
  const shade = useAnimatedStyle(() => ({ opacity: 1 - Math.min(1, offset.get()) }), [offset]);

  return (
    <View
      aria-hidden={!isInFront}
      style={[StyleSheet.absoluteFill, isSheet ? styles.below : styles.middle, isClosing && styles.through]}
    >
      <Animated.View style={[StyleSheet.absoluteFill, styles.shade, shade]}>
        <Pressable
          tabIndex={-1}
          aria-label={dismissible ? closeLabel : undefined}
          disabled={!dismissible}
          style={StyleSheet.absoluteFill}
          onPress={close}
        />
      </Animated.View>
      <GestureDetector gesture={pan}>
        <Animated.View
          ref={panelRef}
          role="dialog"
          aria-modal
          tabIndex={-1}
          style={[
            styles.panel,
            isSheet ? [styles.sheet, { paddingBottom: insets.bottom }] : styles.dialog,
            { maxHeight: height - insets.top - 24 },
            panel,
          ]}
        >
          {sheet.content}
        </Animated.View>
      </GestureDetector>
    </View>
  );
}

const styles = StyleSheet.create({
  through: { pointerEvents: 'none' },
  below: { justifyContent: 'flex-end', alignItems: 'center' },
  middle: { justifyContent: 'center', alignItems: 'center', padding: 20 },
  shade: { backgroundColor: '#00000080' },
  panel: { width: '100%', maxWidth: 480, backgroundColor: '#FFFFFF', outlineWidth: 0 },
  sheet: { borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  dialog: { borderRadius: 16 },
});
