'use no memo';

import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from '../src/assets/OmbrelImageAsset';
import { SplashView } from '../src/brand/SplashView';
import { CirclesIllustration } from '../src/onboarding/CirclesIllustration';
import { OnboardingBackButton } from '../src/unused/OnboardingBackButton';
import { OnboardingBottomBar } from '../src/onboarding/OnboardingBottomBar';
import { OnboardingTextInput } from '../src/onboarding/OnboardingTextInput';
import { SignInMethodList } from '../src/onboarding/SignInMethodList';
import { TermsAgreementLine } from '../src/onboarding/TermsAgreementLine';
import { colors } from '../src/theme/colors';
import { UserAgreementSheet } from '../src/onboarding/UserAgreementSheet';
import { WelcomeCarousel } from '../src/welcome/WelcomeCarousel';
import { WelcomeSlideOne } from '../src/welcome/WelcomeSlideOne';
import { Stage } from './Stage';

const nothing = () => {};

export function OnboardingParts() {
  return (
    <ScrollView style={styles.page}>
      <Stage title="While the app starts">
        <View style={styles.splash}>
          <SplashView background={colors.grey[100]} animate />
        </View>
      </Stage>
      <Stage title="Ways to sign in">
        <SignInMethodList
          flow="signIn"
          methods={['apple', 'google', 'discord', 'phone']}
          onMethodTap={nothing}
        />
        <SignInMethodList flow="signUp" methods={['google', 'phone']} pending onMethodTap={nothing} />
      </Stage>
      <Stage title="Terms">
        <Terms highlighted={false} />
        <Terms highlighted />
        <View style={styles.sheet}>
          <UserAgreementSheet onTermsTap={nothing} onPrivacyTap={nothing} onOkay={nothing} />
        </View>
      </Stage>
      <Stage title="Fields of a step">
        <Field label="Display Name" />
        <Field label="Username" hasAtSign errorText="this username already exists" />
        <Field label="Mobile number" phone />
      </Stage>
      <Stage title="Back and next">
        <OnboardingBackButton canGoBack onBack={nothing} />
        <OnboardingBottomBar enabled loading={false} onNext={nothing} />
        <OnboardingBottomBar enabled={false} loading={false} onNext={nothing} />
        <OnboardingBottomBar enabled loading onNext={nothing} />
      </Stage>
      <Stage title="What a circle is">
        <CirclesIllustration />
      </Stage>
      <Stage title="Welcome slides">
        <WelcomeSlideOne />
        <View style={styles.slide}>
          <WelcomeCarousel />
        </View>
      </Stage>
    </ScrollView>
  );
}

function Terms({ highlighted }: { highlighted: boolean }) {
  const [agreed, setAgreed] = useState(false);
  return (
    <TermsAgreementLine
      leadingText="Agree to "
      onTermsTap={nothing}
      onPrivacyTap={nothing}
      agreed={agreed}
      onAgreedChanged={setAgreed}
      highlightCheckbox={highlighted && !agreed}
    />
  );
}

function Field(props: { label: string; errorText?: string; phone?: boolean; hasAtSign?: boolean }) {
  const { phone, hasAtSign, ...rest } = props;
  const [value, setValue] = useState('');
  const field = { ...rest, value, onChanged: setValue };
  if (phone) return <OnboardingTextInput {...field} inputType="phoneInput" onCountryTap={nothing} />;
  const icon = hasAtSign && <OmbrelImageAsset name="assets/images/at_bold.webp" width={30} />;
  return <OnboardingTextInput {...field} inputType="textInput" prefixIcon={icon} labelStyle={styles.name} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[200] },
  splash: { height: 180, borderRadius: 16, overflow: 'hidden' },
  sheet: { backgroundColor: colors.grey[100], borderRadius: 20 },
  name: { fontSize: 30, lineHeight: 36 },
  slide: { aspectRatio: 1 },
});
