import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { OmbrelTextField } from 'ombrel_ui_components/src/inputs/OmbrelTextField';
import { AboveKeyboard, useIsKeyboardOpen } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { FormScrollView } from 'ombrel_ui_components/src/layout/FormScrollView';
import { RobloxConnectCard } from 'ombrel_ui_components/src/onboarding/RobloxConnectCard';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { StepFooter } from '../StepFooter';
import { RobloxUsernamePresenter } from './RobloxUsernamePresenter';

export function RobloxUsernamePage() {
  const [{ username, isLinking }, presenter] = usePresenter(RobloxUsernamePresenter);
  const texts = useStrings();
  const isKeyboardOpen = useIsKeyboardOpen();
  const link = username.trim() === '' ? undefined : () => void presenter.link();
  return (
    <View style={styles.background}>
      <AboveKeyboard style={styles.page}>
        <OmbrelAppBar
          actions={[
            <OmbrelTextButton
              key="skip"
              title={texts.skip}
              style={isKeyboardOpen && styles.outlined}
              onTap={presenter.finish}
            />,
          ]}
        />
        <FormScrollView>
          <RobloxConnectCard onSkip={presenter.finish}>
            <OmbrelTextField
              hint={texts.enterRobloxUsername}
              value={username}
              onChanged={presenter.changeUsername}
              onSubmitEditing={link}
              autoCapitalize="none"
              autoCorrect={false}
              fillColor={colors.grey[100]}
            />
            <View style={styles.hint}>
              <OmbrelImageAsset name="assets/images/info_outlined.webp" width={14} />
              <OmbrelText variant="regular14" color={colors.grey[600]} style={styles.hintText}>
                {texts.correctUsernameHint}
              </OmbrelText>
            </View>
          </RobloxConnectCard>
        </FormScrollView>
        <StepFooter
          title={texts.continueCapitalized}
          backgroundColor="#F82667"
          busy={isLinking}
          onTap={link}
        />
      </AboveKeyboard>
    </View>
  );
}

const styles = StyleSheet.create({
  background: { flex: 1, backgroundColor: '#F7F7FC' },
  page: { flex: 1, width: '100%', maxWidth: 480, alignSelf: 'center' },
  outlined: { borderWidth: 1, borderRadius: 16, borderColor: colors.grey[400] },
  hint: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 8 },
  hintText: { flexShrink: 1 },
});
