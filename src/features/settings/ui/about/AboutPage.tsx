import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { AppLogo } from 'ombrel_ui_components/src/brand/AppLogo';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { MarkdownText } from 'ombrel_ui_components/src/text/MarkdownText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { MovingBackground } from '../../../sign_in/ui/shared/MovingBackground';
import { AboutPresenter } from './AboutPresenter';

const links = ['guidelines', 'feedback'];

export default function AboutPage() {
  const [{ feedbackForm }, presenter] = usePresenter(AboutPresenter);
  const texts = useStrings();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.page}>
      <MovingBackground />
      <OmbrelAppBar />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={[styles.card, { paddingBottom: bottom + 24 }]}>
          <View style={styles.logo}>
            <AppLogo size={110} background="#FFFFFF" />
          </View>
          <OmbrelText variant="bold26" role="heading" style={styles.title}>
            {texts.aboutTitle}
          </OmbrelText>
          <OmbrelText variant="regular16">{texts.aboutIntro}</OmbrelText>
          <MarkdownText text={texts.aboutGuidelines} ownLinks={links} onLinkTap={presenter.openAboutLink} />
          <OmbrelText variant="regular16">{texts.aboutElections}</OmbrelText>
          <OmbrelText variant="regular16">{texts.aboutTeam}</OmbrelText>
          {feedbackForm !== '' && (
            <>
              <MarkdownText text={texts.aboutFeedback} ownLinks={links} onLinkTap={presenter.openAboutLink} />
              <OmbrelButton title={texts.giveFeedback} onTap={presenter.openFeedbackForm} />
            </>
          )}
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  content: { flexGrow: 1, paddingTop: 136 },
  card: {
    ...readingColumn,
    flexGrow: 1,
    gap: 20,
    padding: 24,
    borderWidth: 1,
    borderBottomWidth: 0,
    borderColor: colors.grey[300],
    borderTopLeftRadius: 40,
    borderTopRightRadius: 40,
    backgroundColor: '#FFFFFF',
  },
  logo: {
    position: 'absolute',
    top: -55,
    right: 24,
    borderRadius: 55,
    boxShadow: '0px 8px 24px 0px #2F80ED40',
  },
  // Room for the logo, which overlaps the card.
  title: { marginTop: 24 },
});
