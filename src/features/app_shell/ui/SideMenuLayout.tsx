import { useDeferredValue, useRef, useState, type ComponentRef, type ReactNode } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { inert } from 'ombrel_ui_components/src/focus/inert';
import { useFocusTrap } from 'ombrel_ui_components/src/focus/useFocusTrap';
import { useCloseOnBack } from 'ombrel_ui_components/src/focus/useCloseOnBack';
import { OmbrelSwipeDetector } from 'ombrel_ui_components/src/gestures/OmbrelSwipeDetector';
import { AnimatedView } from 'ombrel_ui_components/src/motion/AnimatedView';
import { transition } from 'ombrel_ui_components/src/motion/transition';
import { useStore } from '../../../core/state/useStore';
import { locate } from '../../../dependency_injection/locator';
import { useStrings } from '../../../localization/strings';
import { SideMenuStore } from '../domain/SideMenuStore';
import { SideMenu } from './SideMenu';

/** Slides the side menu in from the left and the main page aside. A tap or swipe on the main page closes the menu. */
export function SideMenuLayout({ children }: { children: ReactNode }) {
  const isOpen = useStore(locate(SideMenuStore));
  const { closeAction, menuLabel } = useStrings();
  const page = useWindowDimensions();
  const width = Math.min(page.width * 0.8, 400);
  // Many users never open the menu, so it isn't rendered before that.
  const [wasOpened, setWasOpened] = useState(isOpen);
  if (isOpen && !wasOpened) setWasOpened(true);
  // The panel starts to move at once, and its content renders during the animation.
  const isContentRendered = useDeferredValue(wasOpened);

  const panel = useRef<ComponentRef<typeof View>>(null);
  useFocusTrap(panel, isOpen);
  const close = () => locate(SideMenuStore).publish(false);
  useCloseOnBack(isOpen, close);

  return (
    <View style={styles.container}>
      <AnimatedView {...inert(isOpen)} style={[styles.fill, sliding, shiftedBy(isOpen ? width : 0)]}>
        {children}
      </AnimatedView>
      {isOpen && (
        <View style={[StyleSheet.absoluteFill, { left: width }]}>
          <OmbrelSwipeDetector onSwipeLeft={close}>
            <OmbrelPressable
              label={closeAction}
              onTap={close}
              pressedStyle={null}
              style={{ height: page.height }}
            />
          </OmbrelSwipeDetector>
        </View>
      )}
      <AnimatedView
        {...inert(!isOpen)}
        style={[styles.panel, sliding, { width }, shiftedBy(isOpen ? 0 : -width)]}
      >
        <View ref={panel} role="navigation" aria-label={menuLabel} tabIndex={-1} style={styles.fill}>
          {isContentRendered && <SideMenu isOpen={isOpen} />}
        </View>
      </AnimatedView>
    </View>
  );
}

const shiftedBy = (translateX: number) => ({ transform: [{ translateX }] });
const sliding = transition('transform', 250, 'ease-in-out');

// With `hidden`, browsers could scroll to a focused button in the closed menu, and stay there.
const clipped: object = { overflow: Platform.OS === 'web' ? 'clip' : 'hidden' };

const styles = StyleSheet.create({
  container: { flex: 1, ...clipped },
  fill: { flex: 1 },
  // Otherwise a double click on the menu button would select the panel's texts.
  panel: { position: 'absolute', top: 0, bottom: 0, left: 0, userSelect: 'none' },
});
