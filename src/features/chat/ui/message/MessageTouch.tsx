import { createContext, useContext } from 'react';
import { OmbrelPressable, type OmbrelPressableProps } from 'ombrel_ui_components/src/buttons/OmbrelPressable';

/** The handlers for a double tap and a long press anywhere in a message. */
export const MessageTouchContext = createContext<Pick<OmbrelPressableProps, 'onDoubleTap' | 'onLongPress'>>(
  {},
);

/** An area in a message with its own tap handler. */
export const PressableInMessage = (props: OmbrelPressableProps) => (
  <OmbrelPressable {...useContext(MessageTouchContext)} {...props} />
);
