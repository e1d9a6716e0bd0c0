import { useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { FadeIn, FadeOut, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';

/** A layer for sheets that can be swiped away. It stays empty, as in an app that has just started. */
export function OverlayHost() {
  const [sheets, setSheets] = useState<readonly string[]>([]);
  return (
    <View style={[StyleSheet.absoluteFill, { pointerEvents: 'box-none' }]}>
      {sheets.map((text) => (
        <Sheet key={text} close={() => setSheets(sheets.filter((other) => other !== text))} />
      ))}
    </View>
  );
}

function Sheet({ close }: { close: () => void }) {
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const offset = useSharedValue(0);
  const pan = Gesture.Pan()
    .onChange((event) => offset.set(Math.max(0, event.translationY)))
    .onEnd((event) => {
      if (event.translationY > height / 4) scheduleOnRN(close);
    });
  const style = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }), [offset]);
  return (
    <GestureDetector gesture={pan}>
      <Animated.View entering={FadeIn} exiting={FadeOut} style={[{ paddingBottom: bottom }, style]}>
        <Pressable onPress={close} />
      </Animated.View>
    </GestureDetector>
  );
}
