import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { SheetAwareScrollView } from 'ombrel_ui_components/src/layout/SheetAwareScrollView';
import { FlashList } from 'ombrel_ui_components/src/lists/FlashList';
import { hideKeyboardOnDrag } from 'ombrel_ui_components/src/lists/hideKeyboardOnDrag';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { OmbrelSearchField } from 'ombrel_ui_components/src/inputs/OmbrelSearchField';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { ResultCountAnnouncement } from '../../../core/lists/ResultCountAnnouncement';
import { useStrings } from '../../../localization/strings';
import { searchCountries, type CountryDialCode } from '../domain/countryDialCodes';

export default function CountryPicker({ onPick }: { onPick: (country: CountryDialCode) => void }) {
  const [search, setSearch] = useState('');
  const { searchCountries: hint, nothingToShow } = useStrings();
  const { bottom } = useSafeAreaInsets();
  const countries = searchCountries(search);
  return (
    <>
      <View style={styles.search}>
        <OmbrelSearchField hint={hint} value={search} onChanged={setSearch} />
        <ResultCountAnnouncement count={search === '' ? undefined : countries.length} />
      </View>
      <FlashList
        data={countries}
        ListEmptyComponent={<CenteredMessage text={nothingToShow} />}
        keyExtractor={({ name, dialCode }) => name + dialCode}
        renderScrollComponent={SheetAwareScrollView}
        keyboardShouldPersistTaps="handled"
        {...hideKeyboardOnDrag}
        contentContainerStyle={{ paddingBottom: bottom + 16 }}
        renderItem={({ item }) => <CountryRow country={item} onTap={() => onPick(item)} />}
      />
    </>
  );
}

function CountryRow({ country, onTap }: { country: CountryDialCode; onTap: () => void }) {
  return (
    <OmbrelPressable onTap={onTap} style={styles.row}>
      <OmbrelText variant="regular18">{country.flag}</OmbrelText>
      <OmbrelText variant="regular16" numberOfLines={1} style={styles.name}>
        {country.name}
      </OmbrelText>
      <OmbrelText variant="regular16" color={colors.blueGrey[600]}>
        {country.dialCode}
      </OmbrelText>
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  search: { paddingHorizontal: 24, paddingBottom: 8 },
  // The gap between two rows is part of them, so that it can be tapped too.
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 44,
    paddingVertical: 8,
    paddingHorizontal: 24,
  },
  name: { flex: 1 },
});
