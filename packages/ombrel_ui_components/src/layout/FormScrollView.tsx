import { useEffect, useRef, type ComponentRef } from 'react';
import { Keyboard, ScrollView, TextInput, type ScrollViewProps } from 'react-native';

/**
 * For text fields within `AboveKeyboard`: scrolls to the focused field when the keyboard opens. Browsers do that by
 * themselves, but iPhones leave the field out of view.
 */
export function FormScrollView(props: ScrollViewProps) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  const viewport = useRef({ top: 0, height: 0 });
  const scrollToFocusedField = () => {
    const content = scroller.current?.getInnerViewRef();
    if (!content) return;
    TextInput.State.currentlyFocusedInput()?.measureLayout(content, (_x, y, _width, height) => {
      const { top, height: viewportHeight } = viewport.current;
      // If the keyboard leaves little space, the field is centered in it.
      const fieldBottom = y + height + Math.min(margin, (viewportHeight - height) / 2);
      if (y < top || fieldBottom > top + viewportHeight)
        scroller.current?.scrollTo({ y: Math.max(0, fieldBottom - viewportHeight) });
    });
  };
  useEffect(() => Keyboard.addListener('keyboardDidShow', scrollToFocusedField).remove, []);
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      {...props}
      ref={scroller}
      scrollEventThrottle={50}
      onScroll={({ nativeEvent }) => (viewport.current.top = nativeEvent.contentOffset.y)}
      onLayout={({ nativeEvent }) => {
        viewport.current.height = nativeEvent.layout.height;
        // Android shrinks the page only after the keyboard has opened, and scrolls only the line of text into view, not
        // the whole field.
        if (Keyboard.isVisible()) scrollToFocusedField();
      }}
    />
  );
}

const margin = 16;
