import { StyleSheet, View } from 'react-native';
import { OmbrelCheckbox } from '../inputs/OmbrelCheckbox';
import { visuallyHidden } from '../focus/visuallyHidden';
import { FieldError } from '../notices/FieldError';
import { OmbrelLink } from '../text/OmbrelLink';
import { OmbrelText } from '../text/OmbrelText';
import { useUiTexts } from '../OmbrelUiProvider';
import { colors } from '../theme/colors';

type Props = {
  /** The text before the links. Must end with a space. */
  leadingText: string;
  leadingColor?: string;
  onTermsTap: () => void;
  onPrivacyTap: () => void;
  /** If this and `onAgreedChanged` are set, the line starts with a checkbox. */
  agreed?: boolean;
  onAgreedChanged?: (agreed: boolean) => void;
  /** Set when the user has tried to continue without checking the checkbox. */
  highlightCheckbox?: boolean;
};

export function TermsAgreementLine(props: Props) {
  const { leadingText, leadingColor = colors.grey[700], agreed, onAgreedChanged, highlightCheckbox } = props;
  const { termsOfService, ampersandJoiner, privacyPolicyLabel } = useUiTexts();
  const agreementText = `${leadingText}${termsOfService}${ampersandJoiner}${privacyPolicyLabel}`;
  return (
    <View style={styles.row}>
      {agreed !== undefined && onAgreedChanged && (
        <OmbrelCheckbox
          checked={agreed}
          label={agreementText}
          highlighted={highlightCheckbox}
          onChanged={onAgreedChanged}
        />
      )}
      {/* For screen readers. Other users see the highlighted checkbox. */}
      <FieldError text={highlightCheckbox ? agreementText : ''} boxStyle={visuallyHidden} />
      <OmbrelText variant="regular14" color={leadingColor} style={styles.text}>
        {leadingText}
        <OmbrelLink title={termsOfService} onTap={props.onTermsTap} style={styles.link} />
        {ampersandJoiner}
        <OmbrelLink title={privacyPolicyLabel} onTap={props.onPrivacyTap} style={styles.link} />
      </OmbrelText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flexShrink: 1 },
  link: { color: '#090E15' },
});
