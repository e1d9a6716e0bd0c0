import { StyleSheet, View } from 'react-native';
import { OmbrelCheckbox } from '../inputs/OmbrelCheckbox';
import { visuallyHidden } from '../focus/visuallyHidden';
import { FieldError } from '../notices/FieldError';
import { OmbrelLink } from '../text/OmbrelLink';
import { OmbrelText } from '../text/OmbrelText';
import { useUiTexts } from '../OmbrelUiProvider';
import { colors } from '../theme/colors';

type Props = {
  /** The sentence before the links; it ends with a space. */
  leadingText: string;
  leadingColor?: string;
  onTermsTap: () => void;
  onPrivacyTap: () => void;
  /** With both of these a checkbox comes first. */
  agreed?: boolean;
  onAgreedChanged?: (agreed: boolean) => void;
  /** The person went on without ticking the box. */
  highlightCheckbox?: boolean;
};

export function TermsAgreementLine(props: Props) {
  const { leadingText, leadingColor = colors.grey[700], agreed, onAgreedChanged, highlightCheckbox } = props;
  const { termsOfService, ampersandJoiner, privacyPolicyLabel } = useUiTexts();
  const wanted = `${leadingText}${termsOfService}${ampersandJoiner}${privacyPolicyLabel}`;
  return (
    <View style={styles.row}>
      {agreed !== undefined && onAgreedChanged && (
        <OmbrelCheckbox
          checked={agreed}
          label={wanted}
          highlighted={highlightCheckbox}
          onChanged={onAgreedChanged}
        />
      )}
      {/* Others see the box light up. */}
      <FieldError text={highlightCheckbox ? wanted : ''} boxStyle={visuallyHidden} />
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
