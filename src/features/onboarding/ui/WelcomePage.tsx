import { lazy, Suspense, useRef, useState, type ComponentRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { inert } from 'ombrel_ui_components/src/focus/inert';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { WelcomeCarousel } from 'ombrel_ui_components/src/welcome/WelcomeCarousel';
import { WelcomeSlideOne } from 'ombrel_ui_components/src/welcome/WelcomeSlideOne';
import { useClosePage } from '../../../core/navigation/navigation';
import { preferences } from '../../../core/storage/preferences';
import { useStrings } from '../../../localization/strings';

/** The page is complete without the video, so a failed load isn't shown. */
const WelcomeVideo = lazy(() =>
  import('ombrel_ui_components/src/onboarding/WelcomeVideo').catch(() => ({ default: () => <></> })),
);
const maxWidth = 480;
/** The space before an emoji. It is replaced by a non-breaking one, or the emoji could wrap to its own line. */
const beforeEmoji = / (?=\p{Extended_Pictographic})/u;

/** Introduces the app. Shown once after the installation. */
export function WelcomePage() {
  const texts = useStrings();
  const close = useClosePage();
  const width = Math.min(useWindowDimensions().width, maxWidth);
  const pager = useRef<ComponentRef<typeof ScrollView>>(null);
  const [page, setPage] = useState(0);

  const showNext = () => pager.current?.scrollTo({ x: (page + 1) * width, animated: true });
  const nextButtonProps = { width, buttonLabel: texts.next, onButtonTap: showNext };
  const start = () => {
    preferences.set('welcomeScreenShown');
    close();
  };
  return (
    <View style={styles.page}>
      <OmbrelImageAsset
        name="assets/images/welcome_background.webp"
        fit="cover"
        style={[StyleSheet.absoluteFill, styles.background]}
      />
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / width))}
        style={styles.pager}
        contentContainerStyle={styles.slides}
      >
        <Slide
          {...nextButtonProps}
          isShown={page === 0}
          title={texts.welcomeCirclesTitle}
          text={texts.welcomeCirclesBody}
        >
          <WelcomeSlideOne />
        </Slide>
        <Slide
          {...nextButtonProps}
          isShown={page === 1}
          title={texts.welcomePostTitle}
          text={texts.welcomePostBody}
        >
          <View style={styles.square}>
            <WelcomeCarousel />
          </View>
        </Slide>
        <Slide
          width={width}
          isShown={page === 2}
          title={texts.welcomeConversationTitle}
          text={texts.welcomeConversationBody}
          buttonLabel={texts.letsStart}
          onButtonTap={start}
        >
          <View style={styles.square}>
            <Suspense fallback={null}>
              <WelcomeVideo isShown={page === 2} />
            </Suspense>
          </View>
        </Slide>
      </ScrollView>
    </View>
  );
}

type SlideProps = {
  width: number;
  isShown: boolean;
  title: string;
  text: string;
  buttonLabel: string;
  onButtonTap: () => void;
  /** The picture above the text. */
  children: ReactNode;
};

function Slide({ width, isShown, title, text, buttonLabel, onButtonTap, children }: SlideProps) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View {...inert(!isShown)} style={[styles.slide, { width }]}>
      <View style={[styles.picture, { paddingTop: top + 20 }]}>{children}</View>
      <View style={[styles.panel, { paddingBottom: bottom + 16 }]}>
        <OmbrelText variant="bold26" role="heading" style={centeredText}>
          {title.replace(beforeEmoji, '\u00A0')}
        </OmbrelText>
        <OmbrelText variant="regular16" color={colors.blueGrey[700]} style={centeredText}>
          {text}
        </OmbrelText>
        <View style={styles.action}>
          <OmbrelButton title={buttonLabel} wide onTap={onButtonTap} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center' },
  background: { width: '100%', height: '100%' },
  pager: { flex: 1, width: '100%', maxWidth },
  slides: { height: '100%' },
  slide: { height: '100%' },
  picture: { flex: 1 },
  // The largest square that fits.
  square: { flex: 1, aspectRatio: 1, maxWidth: '90%', alignSelf: 'center' },
  // The picture shrinks before the text does.
  panel: { minHeight: '45%', paddingHorizontal: 24, paddingTop: 24, gap: 12 },
  action: { flexGrow: 1, justifyContent: 'flex-end' },
});
