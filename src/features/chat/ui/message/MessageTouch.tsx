import { createContext, useContext } from 'react';
import { OmbrelPressable, type OmbrelPressableProps } from 'ombrel_ui_components/src/buttons/OmbrelPressable';

/** What a double tap and a long press on a message do, wherever in it they happen. */
export const MessageTouchContext = createContext<Pick<OmbrelPressableProps, 'onDoubleTap' | 'onLongPress'>>(
  {},
);

/** An area in a message that has a tap of its own. */
export const TouchInMessage = (props: OmbrelPressableProps) => (
  <OmbrelPressable {...useContext(MessageTouchContext)} {...props} />
);
