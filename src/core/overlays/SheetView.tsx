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

const duration = 250;

/** A bottom sheet or a centered dialog, on a dimmed background. */
export function SheetView({ sheet, isInFront }: { sheet: Sheet; isInFront: boolean }) {
  const insets = useSafeAreaInsets();
  const { closeAction: closeLabel } = useStrings();
  const panel = useRef<ComponentRef<typeof View>>(null);
  const { isClosing, close, removed } = sheet;
  const { dismissible = true, kind = 'sheet' } = sheet.options;
  const isSheet = kind === 'sheet';
  useFocusTrap(panel, isInFront && !isClosing);
  const [isComing, setIsComing] = useState(true);
  // Ignore the second click of a double click on the button that opened the sheet: it hits the background. On a slow
  // machine this event may arrive after the opening animation.
  const closeByTap = ({ nativeEvent }: GestureResponderEvent) => {
    const isSecondClick = 'detail' in nativeEvent && nativeEvent.detail === 2;
    if (!isSecondClick) close();
  };

  const fail = (error: unknown) => {
    logError(error, 'a sheet could not be drawn');
    close();
    void showFailureSheet();
  };

  // A sheet may open before the first page is shown.
  useEffect(() => {
    splash.hide();
    const arrival = setTimeout(() => setIsComing(false), duration);
    return () => clearTimeout(arrival);
  }, []);
  useEffect(() => {
    if (!isClosing) return undefined;
    const end = setTimeout(removed, duration);
    return () => clearTimeout(end);
  }, [isClosing, removed]);

  return (
    <AboveKeyboard
      aria-hidden={!isInFront}
      style={[
        StyleSheet.absoluteFill,
        isSheet ? [styles.below, { paddingTop: insets.top + 24 }] : styles.middle,
      ]}
    >
      <AnimatedView style={[StyleSheet.absoluteFill, styles.shade, moving(faded, isClosing)]}>
        <Pressable
          tabIndex={-1}
          // No label in browsers: there, screen reader users close the sheet with Escape.
          aria-label={dismissible && Platform.OS !== 'web' ? closeLabel : undefined}
          disabled={!dismissible}
          style={StyleSheet.absoluteFill}
          onPress={closeByTap}
        />
      </AnimatedView>
      <AnimatedView style={[styles.room, moving(isSheet ? below : small, isClosing)]}>
        <DragDown enabled={isSheet && dismissible} onDismiss={close}>
          <View
            ref={panel}
            role="dialog"
            aria-modal
            tabIndex={-1}
            style={[styles.panel, isSheet ? [styles.sheet, { paddingBottom: insets.bottom }] : styles.dialog]}
          >
            <OverlayErrorBoundary onFail={fail}>
              <ScrollViewContext value={renderSheetScrollView}>{sheet.content}</ScrollViewContext>
            </OverlayErrorBoundary>
          </View>
        </DragDown>
      </AnimatedView>
      {/* Blocks taps during the animations: a double tap would also hit the sheet, or the page behind it. */}
      {(isComing || isClosing) && <View style={StyleSheet.absoluteFill} />}
    </AboveKeyboard>
  );
}

/** Animations from `hiddenStyle` when opening, and back to it when closing. */
const away = (hiddenStyle: ViewStyle) => ({
  coming: registerKeyframes({ from: hiddenStyle }),
  going: registerKeyframes({ to: hiddenStyle }),
});
const faded = away({ opacity: 0 });
const below = away({ transform: [{ translateY: '100%' }] });
const small = away({ opacity: 0, transform: [{ scale: 0.95 }] });

const moving = ({ coming, going }: ReturnType<typeof away>, isClosing: boolean) => ({
  animationName: isClosing ? going : coming,
  animationDuration: duration,
  animationFillMode: 'forwards' as const,
});

const styles = StyleSheet.create({
  below: { justifyContent: 'flex-end', alignItems: 'center' },
  middle: { justifyContent: 'center', alignItems: 'center', padding: 20 },
  shade: { backgroundColor: '#00000080' },
  // If the content is too tall for the screen, every level shrinks, so that the scroll view inside scrolls.
  room: { width: '100%', maxWidth: 480, flexShrink: 1 },
  panel: { backgroundColor: '#FFFFFF', flexShrink: 1 },
  sheet: { borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  dialog: { borderRadius: 16 },
});
