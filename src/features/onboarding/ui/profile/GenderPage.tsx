import { StyleSheet } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { OmbrelOptionList } from 'ombrel_ui_components/src/inputs/OmbrelOptionList';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { SignInStep } from '../../../sign_in/ui/shared/SignInStep';
import { StepFooter } from '../StepFooter';
import { GenderPresenter } from './GenderPresenter';

export function GenderPage() {
  const [{ gender }, presenter] = usePresenter(GenderPresenter);
  const texts = useStrings();
  return (
    <SignInStep
      title={texts.aboutYouTitle}
      hint={texts.aboutYouSubtitle}
      action={
        <OmbrelTextButton
          title={texts.skip}
          onTap={presenter.skip}
          textStyle={{ color: colors.blueGrey[600] }}
        />
      }
      picture={
        <OmbrelImageAsset
          name="assets/images/profile_icon_placeholder.webp"
          width={40}
          color={colors.blueGrey[600]}
          style={styles.picture}
        />
      }
      bottomBar={
        <StepFooter
          title={texts.continueLabel}
          onTap={gender === 'unknown' ? undefined : presenter.goToNextStep}
        />
      }
    >
      <OmbrelText variant="regular16" color={colors.grey[600]} style={styles.question}>
        {texts.iAmLabel}
      </OmbrelText>
      <OmbrelOptionList
        name={texts.iAmLabel}
        options={[
          { id: 'female', label: texts.genderFemale },
          { id: 'male', label: texts.genderMale },
          { id: 'binary', label: texts.genderNonBinary },
          { id: 'prefer-not-to-say', label: texts.genderPreferNotToSay },
        ]}
        selectedId={gender === 'unknown' ? undefined : gender}
        onSelect={presenter.choose}
      />
    </SignInStep>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', marginBottom: 8 },
  question: { ...centeredText, marginBottom: 16 },
});
