import { useEffect, useRef, type ComponentRef } from 'react';
import { Keyboard, ScrollView, TextInput, type ScrollViewProps } from 'react-native';

/**
 * For fields within `AboveKeyboard`: scrolls to the one that is being written in. Android and browsers do so by
 * themselves, iPhones leave it where the keyboard has pushed it out of sight.
 */
export function FormScrollView(props: ScrollViewProps) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  const seen = useRef({ from: 0, height: 0 });
  useEffect(() => {
    const showField = () => {
      const content = scroller.current?.getInnerViewRef();
      if (!content) return;
      TextInput.State.currentlyFocusedInput()?.measureLayout(content, (_x, y, _width, height) => {
        const { from, height: room } = seen.current;
        const end = y + height + margin;
        if (y < from || end > from + room) scroller.current?.scrollTo({ y: Math.max(0, end - room) });
      });
    };
    return Keyboard.addListener('keyboardDidShow', showField).remove;
  }, []);
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      {...props}
      ref={scroller}
      scrollEventThrottle={50}
      onScroll={({ nativeEvent }) => (seen.current.from = nativeEvent.contentOffset.y)}
      onLayout={({ nativeEvent }) => (seen.current.height = nativeEvent.layout.height)}
    />
  );
}

const margin = 16;
