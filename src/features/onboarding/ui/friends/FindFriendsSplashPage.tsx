import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { AnimatedView } from 'ombrel_ui_components/src/motion/AnimatedView';
import { transition } from 'ombrel_ui_components/src/motion/transition';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { bookFontFamily, displayFontFamily } from 'ombrel_ui_components/src/theme/fonts';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import { OnboardingCoordinator } from '../../domain/OnboardingCoordinator';

/** The timeline of the animation, in milliseconds from the start. */
const times = {
  finding: 350,
  moreFriends: 1100,
  holdTight: 2100,
  hideTexts: 2850,
  pinkBubble: 3600,
  greenBubble: 4350,
  blueBubble: 4800,
  end: 5250,
};
type Moment = keyof typeof times;

const bubbles = [
  { at: 'pinkBubble', swatch: colors.pink, size: 100, position: { left: '30%', top: 20 } },
  { at: 'greenBubble', swatch: colors.green, size: 120, position: { left: '0%', top: 110 } },
  { at: 'blueBubble', swatch: colors.blue, size: 160, position: { left: '35%', top: 180 } },
] as const;

/** Plays an animation about finding friends, then continues by itself. */
export function FindFriendsSplashPage() {
  const texts = useStrings();
  const [reachedMoments, setReachedMoments] = useState<readonly Moment[]>([]);
  useEffect(() => {
    const timers = Object.entries(times).map(([moment, time]) =>
      setTimeout(() => {
        setReachedMoments((previous) => [...previous, moment as Moment]);
        if (moment === 'end') void locate(OnboardingCoordinator).completeStep('findFriendsSplash');
      }, time),
    );
    return () => timers.forEach(clearTimeout);
  }, []);
  const visibleFrom = (moment: Moment) => ({ opacity: reachedMoments.includes(moment) ? 1 : 0 });
  return (
    <View style={styles.page}>
      <AnimatedView style={[styles.texts, fading, { opacity: reachedMoments.includes('hideTexts') ? 0 : 1 }]}>
        <AnimatedView style={[fading, visibleFrom('finding')]}>
          <OmbrelText variant="regular16" style={styles.finding}>
            {texts.findingStatus}
          </OmbrelText>
        </AnimatedView>
        <AnimatedView style={[fading, visibleFrom('moreFriends')]}>
          <OmbrelText variant="regular16" style={styles.moreFriends}>
            {texts.moreFriendsLabel}
          </OmbrelText>
        </AnimatedView>
        <AnimatedView style={[fading, visibleFrom('holdTight')]}>
          <OmbrelText variant="regular12" style={styles.holdTight}>
            {texts.holdTight}
          </OmbrelText>
        </AnimatedView>
      </AnimatedView>
      <View aria-hidden style={styles.bubbles}>
        {bubbles.map(({ at, swatch, size, position }) => (
          <AnimatedView
            key={at}
            style={[
              styles.bubble,
              growing,
              position,
              { width: size, height: size, backgroundColor: swatch[300], borderColor: swatch[600] },
              { transform: [{ scale: reachedMoments.includes(at) ? 1 : 0 }] },
            ]}
          >
            <OmbrelImageAsset name="assets/avatars/avatar_one.webp" width={size - 18} height={size - 18} />
          </AnimatedView>
        ))}
      </View>
    </View>
  );
}

const fading = transition('opacity', 750);
const growing = transition('transform', 450);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#EAEAEA' },
  texts: { alignItems: 'center' },
  finding: { fontFamily: bookFontFamily, fontSize: 40, lineHeight: 50 },
  moreFriends: { fontFamily: displayFontFamily, fontSize: 32, lineHeight: 40 },
  holdTight: { marginTop: 10, fontSize: 10 },
  bubbles: { position: 'absolute', width: '80%', maxWidth: 360, height: 360 },
  bubble: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    borderWidth: 4,
  },
});
