import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { OmbrelText } from '../text/OmbrelText';
import { useUiTexts } from '../OmbrelUiProvider';
import { colors } from '../theme/colors';

/** The rows of the app's country table have these fields. */
export type DialledCountry = { dialCode: string; name: string; flag: string };

const defaultCountry: DialledCountry = { dialCode: '+1', name: 'US', flag: '🇺🇸' };

type Props = { country?: DialledCountry; onTap: () => void };

/** Shows the country code before a phone number. A tap lets the user select another country. */
export function CountryCodeChip({ country = defaultCountry, onTap }: Props) {
  const { countryCodeLabel } = useUiTexts();
  return (
    <OmbrelPressable
      label={`${countryCodeLabel}, ${country.name}, ${country.dialCode}`}
      onTap={onTap}
      style={styles.chip}
    >
      <OmbrelText variant="regular18">{country.flag}</OmbrelText>
      <OmbrelText variant="bold16">{country.dialCode}</OmbrelText>
      <OmbrelImageAsset name="assets/images/arrow_down.webp" width={12} />
      <View style={styles.line} />
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  chip: { flexDirection: 'row', alignItems: 'center', gap: 6, height: 52, paddingLeft: 14 },
  line: { width: 1, height: 24, marginLeft: 6, backgroundColor: colors.blueGrey[400] },
});
