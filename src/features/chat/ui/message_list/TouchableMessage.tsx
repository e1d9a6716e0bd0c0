import { useRef, type ComponentRef, type ReactNode } from 'react';
import { View } from 'react-native';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { mediumHaptic } from '../../../../core/device/haptics';
import type { ChatMessageListItem } from '../../domain/open_chat/messageRows';
import { MessageTouchContext } from '../message/MessageTouch';

/** The position and size of a message on the screen, in points. */
export interface MessagePosition {
  readonly left: number;
  readonly top: number;
  readonly width: number;
  readonly height: number;
}

export interface MessageTaps {
  readonly onDoubleTap: (item: ChatMessageListItem) => void;
  readonly onMenu: (item: ChatMessageListItem, position: MessagePosition) => void;
}

interface Props {
  item: ChatMessageListItem;
  taps: MessageTaps;
  children: ReactNode;
}

/** A double tap likes the message, a long press opens its menu. */
export function TouchableMessage({ item, taps, children }: Props) {
  const area = useRef<ComponentRef<typeof View>>(null);
  const openMenu = () => {
    mediumHaptic();
    area.current?.measureInWindow((left, top, width, height) =>
      taps.onMenu(item, { left, top, width, height }),
    );
  };
  const touchHandlers = { onDoubleTap: () => taps.onDoubleTap(item), onLongPress: openMenu };
  return (
    <View ref={area} style={fullWidth}>
      <MessageTouchContext value={touchHandlers}>
        <OmbrelPressable role="none" {...touchHandlers} pressedStyle={null} style={fullWidth}>
          {children}
        </OmbrelPressable>
      </MessageTouchContext>
    </View>
  );
}

const fullWidth = { maxWidth: '100%' } as const;
