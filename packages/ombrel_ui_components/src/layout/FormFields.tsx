import { useEffect, type ReactNode } from 'react';
import { Keyboard, View, type StyleProp, type ViewStyle } from 'react-native';
import { inert } from '../focus/inert';

type Props = {
  isSaving: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * What people fill in and save. Until that has ended it takes nothing in: the page closes then, and what somebody added
 * meanwhile would be gone.
 */
export function FormFields({ isSaving, style, children }: Props) {
  useEffect(() => {
    if (isSaving) Keyboard.dismiss();
  }, [isSaving]);
  return (
    <View {...inert(isSaving)} style={[style, isSaving && { pointerEvents: 'none' }]}>
      {children}
    </View>
  );
}
