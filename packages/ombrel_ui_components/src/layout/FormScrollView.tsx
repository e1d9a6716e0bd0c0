import { useEffect, useRef, type ComponentRef } from 'react';
import { Keyboard, ScrollView, TextInput, type ScrollViewProps } from 'react-native';

/**
 * For fields within `AboveKeyboard`: scrolls to the one that is being written in. Browsers do so by themselves, iPhones
 * leave it where the keyboard has pushed it out of sight.
 */
export function FormScrollView(props: ScrollViewProps) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  const seen = useRef({ from: 0, height: 0 });
  const showField = () => {
    const content = scroller.current?.getInnerViewRef();
    if (!content) return;
    TextInput.State.currentlyFocusedInput()?.measureLayout(content, (_x, y, _width, height) => {
      const { from, height: room } = seen.current;
      // Where the keyboard leaves little room, the field stands in its middle.
      const end = y + height + Math.min(margin, (room - height) / 2);
      if (y < from || end > from + room) scroller.current?.scrollTo({ y: Math.max(0, end - room) });
    });
  };
  useEffect(() => Keyboard.addListener('keyboardDidShow', showField).remove, []);
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      {...props}
      ref={scroller}
      scrollEventThrottle={50}
      onScroll={({ nativeEvent }) => (seen.current.from = nativeEvent.contentOffset.y)}
      onLayout={({ nativeEvent }) => {
        seen.current.height = nativeEvent.layout.height;
        // Android's page makes room only when the keyboard is up, and shows the text of a field without its frame.
        if (Keyboard.isVisible()) showField();
      }}
    />
  );
}

const margin = 16;
