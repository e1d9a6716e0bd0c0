import { useEffect, useRef, type ComponentRef } from 'react';
import { Keyboard, ScrollView, TextInput, type ScrollViewProps } from 'react-native';

/**
 * For text fields within `AboveKeyboard`: scrolls to the focused field when the keyboard opens. Browsers do that by
 * themselves, but iPhones leave the field out of view.
 */
export function FormScrollView(props: ScrollViewProps) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  const seen = useRef({ from: 0, height: 0 });
  const showField = () => {
    const content = scroller.current?.getInnerViewRef();
    if (!content) return;
    TextInput.State.currentlyFocusedInput()?.measureLayout(content, (_x, y, _width, height) => {
      const { from, height: room } = seen.current;
      // If the keyboard leaves little room, the field is centered in it.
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
        // Android shrinks the page only after the keyboard has opened, and scrolls only the line of text into view, not
        // the whole field.
        if (Keyboard.isVisible()) showField();
      }}
    />
  );
}

const margin = 16;
