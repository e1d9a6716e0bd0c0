import { useEffect, useRef, type KeyboardEvent, type MouseEvent, type PointerEvent } from 'react';
import { swallowNextClick } from 'ombrel_ui_components/src/gestures/followPointer';
import { isTouchDevice } from 'ombrel_ui_components/src/gestures/isTouchDevice';
import { useStrings } from '../../../../localization/strings';
import { messagePreviewText } from '../message/messagePreviewText';
import { MessageTouchContext } from '../message/MessageTouch';
import type { TouchableMessage as OnPhones } from './TouchableMessage';

const longPressDuration = 500;
/** The maximum time between the two taps of a double tap. */
const maxDoubleTapInterval = 300;

/** Also opens the menu on a right click and on Enter. Uses no `Pressable`, as that would be slow for so many rows. */
export const TouchableMessage: typeof OnPhones = ({ item, taps, children }) => {
  const area = useRef<HTMLDivElement>(null);
  const press = useRef<{ timer: ReturnType<typeof setTimeout>; x: number; y: number }>(undefined);
  const lastTap = useRef(0);
  const cancelLongPress = () => clearTimeout(press.current?.timer);
  useEffect(() => cancelLongPress, []);

  const openMenu = () => {
    cancelLongPress();
    const { left, top, width, height } = area.current!.getBoundingClientRect();
    taps.onMenu(item, { left, top, width, height });
  };
  const openMenuOnLongPress = () => {
    // Lifting the finger over the open menu must not count as a tap on it.
    swallowNextClick();
    openMenu();
  };
  const like = () => {
    // On a double tap, the browser selects the word.
    getSelection()?.removeAllRanges();
    taps.onDoubleTap(item);
  };
  const touchHandlers = { onDoubleTap: like, onLongPress: openMenu };
  return (
    <div
      ref={area}
      role="article"
      // Screen readers can't tell the author from the side and color.
      aria-label={`@${item.message.author.username}`}
      aria-description={messagePreviewText(item.message, useStrings())}
      tabIndex={0}
      onClick={({ timeStamp }: MouseEvent) => {
        const isSecond = timeStamp - lastTap.current < maxDoubleTapInterval;
        lastTap.current = isSecond ? 0 : timeStamp;
        if (isSecond) like();
      }}
      onContextMenu={(event) => {
        event.preventDefault();
        openMenu();
      }}
      onKeyDown={({ key, target, currentTarget }: KeyboardEvent) => {
        // Ignore keys pressed on a link or button in the message.
        if (key === 'Enter' && target === currentTarget) openMenu();
      }}
      onPointerDown={({ pointerType, clientX: x, clientY: y }: PointerEvent) => {
        cancelLongPress();
        if (pointerType !== 'mouse')
          press.current = { timer: setTimeout(openMenuOnLongPress, longPressDuration), x, y };
      }}
      onPointerMove={({ clientX, clientY }: PointerEvent) => {
        const { x, y } = press.current ?? { x: clientX, y: clientY };
        if (Math.hypot(clientX - x, clientY - y) > 10) cancelLongPress();
      }}
      onPointerUp={cancelLongPress}
      onPointerCancel={cancelLongPress}
      style={styles}
    >
      <MessageTouchContext value={touchHandlers}>{children}</MessageTouchContext>
    </div>
  );
};

const styles = {
  maxWidth: '100%',
  cursor: 'default',
  // On touch screens, a long press opens the menu instead of selecting text.
  userSelect: isTouchDevice ? 'none' : 'text',
  WebkitTouchCallout: 'none',
} as const;
