import { StyleSheet, View } from 'react-native';
import { OmbrelButton } from '../buttons/OmbrelButton';
import { OmbrelText } from '../text/OmbrelText';
import { useUiTexts } from '../OmbrelUiProvider';
import { TermsAgreementLine } from './TermsAgreementLine';
import { colors } from '../theme/colors';

type Props = { onTermsTap: () => void; onPrivacyTap: () => void; onOkay: () => void };

/** The content of the sheet for users who haven't agreed to the terms yet. It can only be closed with "okay". */
export function UserAgreementSheet({ onTermsTap, onPrivacyTap, onOkay }: Props) {
  const { userAgreement, usingAppAgreement, stopUsingIfDisagree, okay } = useUiTexts();
  return (
    <View style={styles.sheet}>
      <OmbrelText variant="medium19" role="heading">
        {userAgreement}
      </OmbrelText>
      <View style={styles.terms}>
        <TermsAgreementLine
          leadingText={usingAppAgreement}
          leadingColor={colors.grey[600]}
          onTermsTap={onTermsTap}
          onPrivacyTap={onPrivacyTap}
        />
      </View>
      <OmbrelText variant="regular14" color={colors.grey[600]} style={styles.warning}>
        {stopUsingIfDisagree}
      </OmbrelText>
      <OmbrelButton title={okay} wide onTap={onOkay} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { padding: 20, paddingBottom: 32 },
  terms: { marginTop: 12 },
  warning: { marginTop: 30, marginBottom: 16 },
});
