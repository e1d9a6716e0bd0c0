import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { lazyPage } from '../../../core/navigation/lazyPage';
import { openSheet } from '../../../core/overlays/overlays';
import type { CountryDialCode } from '../domain/countryDialCodes';

const CountryPicker = lazyPage(() => import('./CountryPicker'));

/** Opens a sheet to choose a country. Returns undefined if the user closes it. */
export const pickCountry = () =>
  openSheet<CountryDialCode>((close) => (
    <PickerFrame>
      <CountryPicker onPick={close} />
    </PickerFrame>
  ));

function PickerFrame({ children }: { children: React.ReactNode }) {
  const { height } = useWindowDimensions();
  return <View style={[styles.frame, { height: height * 0.9 }]}>{children}</View>;
}

const styles = StyleSheet.create({ frame: { paddingTop: 16, flexShrink: 1 } });
