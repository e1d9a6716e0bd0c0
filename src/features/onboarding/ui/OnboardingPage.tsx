import { useEffect } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelLogo } from 'ombrel_ui_components/src/brand/OmbrelLogo';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { CirclesIllustration } from 'ombrel_ui_components/src/onboarding/CirclesIllustration';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { DeepLinkHandler } from '../../../core/navigation/DeepLinkHandler';
import { preloadPages } from '../../../core/navigation/pages';
import { locate } from '../../../dependency_injection/locator';
import { useStrings } from '../../../localization/strings';
import { openDeveloperMenu } from '../../developer_menu/domain/openDeveloperMenu';
import { OnboardingCoordinator } from '../domain/OnboardingCoordinator';

/** The landing page for users who aren't signed in. */
export function OnboardingPage() {
  const texts = useStrings();
  const { top, bottom } = useSafeAreaInsets();
  // A phone in landscape.
  const isLandscapePhone = useWindowDimensions().height < 500;
  useEffect(() => {
    locate(DeepLinkHandler).onLandingPageOpened();
  }, []);
  const getStarted = () => {
    preloadPages('Permissions');
    void locate(OnboardingCoordinator).getStarted();
  };
  const logIn = () => {
    preloadPages('Permissions');
    void locate(OnboardingCoordinator).logIn();
  };
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingTop: top + 16, paddingBottom: bottom + 16 }]}>
      <View style={styles.brand}>
        <OmbrelLogo size={32} />
        <OmbrelText variant="bold22">{texts.productNameLower}</OmbrelText>
      </View>
      <View style={isLandscapePhone ? styles.sideBySide : styles.content}>
        <OmbrelPressable role="none" pressedStyle={undefined} onLongPress={openDeveloperMenu}>
          <CirclesIllustration />
        </OmbrelPressable>
        <View style={styles.content}>
          <View style={styles.pitch}>
            <OmbrelText variant="bold34" role="heading">
              {texts.welcomeToOmbrel}
            </OmbrelText>
            <OmbrelText variant="regular16" color={colors.blueGrey[700]} style={styles.subline}>
              {texts.diveIntoCommunities}
            </OmbrelText>
          </View>
          <View style={styles.buttons}>
            <OmbrelButton title={texts.letsGetStarted} wide onTap={getStarted} />
            <View style={styles.member}>
              <OmbrelText variant="regular14" color={colors.grey[700]}>
                {texts.alreadyHaveAnAccount}
              </OmbrelText>
              <OmbrelTextButton title={texts.logIn} onTap={logIn} textStyle={styles.link} />
            </View>
          </View>
        </View>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 16, width: '100%', maxWidth: 480, alignSelf: 'center' },
  content: { flexGrow: 1, flexShrink: 1, gap: 16 },
  sideBySide: { flexGrow: 1, flexDirection: 'row', alignItems: 'center' },
  brand: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 24 },
  pitch: { gap: 6, paddingHorizontal: 24 },
  // Wraps in the middle, instead of leaving one word on the second line.
  subline: { maxWidth: 260 },
  buttons: { flexGrow: 1, justifyContent: 'flex-end', alignItems: 'stretch', paddingHorizontal: 24 },
  member: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  link: { color: colors.blue[600] },
});
