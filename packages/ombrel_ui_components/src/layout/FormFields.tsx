import { useEffect, type ReactNode } from 'react';
import { Keyboard, View, type StyleProp, type ViewStyle } from 'react-native';
import { inert } from '../focus/inert';

type Props = {
  isSaving: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * The fields of a form. They are disabled while a save is in flight: the page closes afterwards, and changes made
 * during the save would be lost.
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
