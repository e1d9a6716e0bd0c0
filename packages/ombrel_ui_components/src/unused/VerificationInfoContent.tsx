import { ScrollView, StyleSheet } from 'react-native';
import { VerifiedLogoAvatar } from './VerifiedLogoAvatar';
import { OmbrelButton } from '../buttons/OmbrelButton';
import { OmbrelLink } from '../text/OmbrelLink';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

/** The app's text table has these keys. */
export type VerificationTexts = Record<
  | 'getVerifiedTitle'
  | 'verificationRequirementsTitle'
  | 'verificationIntroPrefix'
  | 'termsOfUseLink'
  | 'andConnector'
  | 'communityGuidelinesLink'
  | 'verificationFactorsIntro'
  | 'verificationCriteria'
  | 'verificationInfluencersHeading'
  | 'verificationInfluencerRule'
  | 'applyForVerificationButton'
  | 'verificationFalseInfoWarning'
  | 'applyForVerification',
  string
>;

type Props = {
  texts: VerificationTexts;
  onGuidelinesTap: () => void;
  /** Should open the application form, which is outside of the app. */
  onApply: () => void;
};

/** Explains how to get verified. */
export function VerificationInfoContent({ texts, onGuidelinesTap, onApply }: Props) {
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <VerifiedLogoAvatar />
      <OmbrelText variant="bold19" role="heading">
        {texts.getVerifiedTitle}
      </OmbrelText>
      <OmbrelText variant="medium19" role="heading">
        {texts.verificationRequirementsTitle}
      </OmbrelText>
      <OmbrelText variant="regular16">
        {texts.verificationIntroPrefix}
        <OmbrelLink title={texts.termsOfUseLink} onTap={onGuidelinesTap} style={styles.link} />
        {texts.andConnector}
        <OmbrelLink title={texts.communityGuidelinesLink} onTap={onGuidelinesTap} style={styles.link} />
        {texts.verificationFactorsIntro}
      </OmbrelText>
      <OmbrelText variant="regular16">{texts.verificationCriteria}</OmbrelText>
      <OmbrelText variant="regular16">
        {`${texts.verificationInfluencersHeading}\n${texts.verificationInfluencerRule}`}
      </OmbrelText>
      <OmbrelText variant="regular16">
        <OmbrelLink title={texts.applyForVerificationButton} onTap={onApply} style={styles.link} />
        {texts.verificationFalseInfoWarning}
      </OmbrelText>
      <OmbrelButton title={texts.applyForVerification} onTap={onApply} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 20, gap: 24 },
  link: { color: colors.blue[600] },
});
