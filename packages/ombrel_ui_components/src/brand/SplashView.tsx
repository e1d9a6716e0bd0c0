import { StyleSheet, View } from 'react-native';
import { AppLogo } from './AppLogo';
import { colors } from '../theme/colors';

/** Shown at app start, until the first page is determined. */
export function SplashView({ background, animate }: { background: string; animate: boolean }) {
  return (
    <View style={[styles.page, { backgroundColor: background }]}>
      <AppLogo size={110} background={colors.grey[200]} animate={animate} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
