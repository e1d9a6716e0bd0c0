import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '../theme/colors';
import { OnboardingNextButton } from './OnboardingNextButton';

type Props = {
  /** Shown above the button, such as the terms or the option to get another code. */
  children?: ReactNode;
  enabled: boolean;
  loading: boolean;
  onNext: () => void;
};

/** The white sheet at the bottom of an onboarding step. */
export function OnboardingBottomBar({ children, ...button }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.sheet, { paddingBottom: bottom + 16 }]}>
      {children}
      <OnboardingNextButton {...button} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    gap: 16,
    paddingTop: 16,
    paddingHorizontal: 24,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colors.grey[100],
  },
});
