import { useEffect, useRef, useState, type ComponentRef } from 'react';
import {
  Platform,
  Pressable,
  StyleSheet,
  View,
  type GestureResponderEvent,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useFocusTrap } from 'ombrel_ui_components/src/focus/useFocusTrap';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { OverlayErrorBoundary } from 'ombrel_ui_components/src/layout/OverlayErrorBoundary';
import { ScrollViewContext } from 'ombrel_ui_components/src/layout/SheetAwareScrollView';
import { registerKeyframes } from 'ombrel_ui_components/src/motion/registerKeyframes';
import { AnimatedView } from 'ombrel_ui_components/src/motion/AnimatedView';
import { useStrings } from '../../localization/strings';
import { splash } from '../device/splash';
import { logError } from '../logging/logger';
import { DragDown } from './DragDown';
import { showFailureSheet, type Sheet } from './overlays';
import { renderSheetScrollView } from './renderSheetScrollView';

const transitionDuration = 250;

/** A bottom sheet or a centered dialog, on a dimmed background. */
export function SheetView({ sheet, isInFront }: { sheet: Sheet; isInFront: boolean }) {
  const insets = useSafeAreaInsets();
  const { closeAction: closeLabel } = useStrings();
  const panel = useRef<ComponentRef<typeof View>>(null);
  const { isClosing, close, onRemoved } = sheet;
  const { dismissible = true, kind = 'sheet' } = sheet.options;
  const isSheet = kind === 'sheet';
  useFocusTrap(panel, isInFront && !isClosing);
  const [isOpening, setIsOpening] = useState(true);
  // Ignore the second click of a double click on the button that opened the sheet: it hits the background. On a slow
  // machine this event may arrive after the opening animation.
  const closeByTap = ({ nativeEvent }: GestureResponderEvent) => {
    const isSecondClick = 'detail' in nativeEvent && nativeEvent.detail === 2;
    if (!isSecondClick) close();
  };

  const handleRenderError = (error: unknown) => {
    logError(error, 'rendering a sheet');
    close();
    void showFailureSheet();
  };

  // A sheet may open before the first page is shown.
  useEffect(() => {
    splash.hide();
    const timer = setTimeout(() => setIsOpening(false), transitionDuration);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => {
    if (!isClosing) return undefined;
    const timer = setTimeout(onRemoved, transitionDuration);
    return () => clearTimeout(timer);
  }, [isClosing, onRemoved]);

  return (
    <AboveKeyboard
      aria-hidden={!isInFront}
      style={[
        StyleSheet.absoluteFill,
        isSheet ? [styles.bottom, { paddingTop: insets.top + 24 }] : styles.middle,
      ]}
    >
      <AnimatedView style={[StyleSheet.absoluteFill, styles.backdrop, transitionStyle(fade, isClosing)]}>
        <Pressable
          tabIndex={-1}
          // No label in browsers: there, screen reader users close the sheet with Escape.
          aria-label={dismissible && Platform.OS !== 'web' ? closeLabel : undefined}
          disabled={!dismissible}
          style={StyleSheet.absoluteFill}
          onPress={closeByTap}
        />
      </AnimatedView>
      <AnimatedView style={[styles.container, transitionStyle(isSheet ? slideUp : zoom, isClosing)]}>
        <DragDown enabled={isSheet && dismissible} onDismiss={close}>
          <View
            ref={panel}
            role="dialog"
            aria-modal
            tabIndex={-1}
            style={[styles.panel, isSheet ? [styles.sheet, { paddingBottom: insets.bottom }] : styles.dialog]}
          >
            <OverlayErrorBoundary onFail={handleRenderError}>
              <ScrollViewContext value={renderSheetScrollView}>{sheet.content}</ScrollViewContext>
            </OverlayErrorBoundary>
          </View>
        </DragDown>
      </AnimatedView>
      {/* Blocks taps during the animations: a double tap would also hit the sheet, or the page behind it. */}
      {(isOpening || isClosing) && <View style={StyleSheet.absoluteFill} />}
    </AboveKeyboard>
  );
}

/** Creates the animations from `hiddenStyle` when opening, and back to it when closing. */
const createTransition = (hiddenStyle: ViewStyle) => ({
  opening: registerKeyframes({ from: hiddenStyle }),
  closing: registerKeyframes({ to: hiddenStyle }),
});
const fade = createTransition({ opacity: 0 });
const slideUp = createTransition({ transform: [{ translateY: '100%' }] });
const zoom = createTransition({ opacity: 0, transform: [{ scale: 0.95 }] });

const transitionStyle = ({ opening, closing }: ReturnType<typeof createTransition>, isClosing: boolean) => ({
  animationName: isClosing ? closing : opening,
  animationDuration: transitionDuration,
  animationFillMode: 'forwards' as const,
});

const styles = StyleSheet.create({
  bottom: { justifyContent: 'flex-end', alignItems: 'center' },
  middle: { justifyContent: 'center', alignItems: 'center', padding: 20 },
  backdrop: { backgroundColor: '#00000080' },
  // If the content is too tall for the screen, every level shrinks, so that the scroll view inside scrolls.
  container: { width: '100%', maxWidth: 480, flexShrink: 1 },
  panel: { backgroundColor: '#FFFFFF', flexShrink: 1 },
  sheet: { borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  dialog: { borderRadius: 16 },
});
