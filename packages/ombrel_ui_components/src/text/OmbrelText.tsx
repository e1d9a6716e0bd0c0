import type { ComponentRef, ReactNode, Ref } from 'react';
import { Text, type ColorValue, type StyleProp, type TextProps, type TextStyle } from 'react-native';
import { useOmbrelTheme } from '../OmbrelUiProvider';
import type { TextVariant } from '../theme/textStyles';

export type OmbrelTextProps = Pick<
  TextProps,
  'numberOfLines' | 'selectable' | 'onTextLayout' | 'role' | 'aria-label' | 'testID'
> & {
  ref?: Ref<ComponentRef<typeof Text>>;
  variant: TextVariant;
  color?: ColorValue;
  style?: StyleProp<TextStyle>;
  children: ReactNode;
};

/** The component for every text of the app. Ignores the phone's text scaling. */
export function OmbrelText({ variant, color, style, children, ...rest }: OmbrelTextProps) {
  const { textStyles } = useOmbrelTheme();
  return (
    <Text
      {...rest}
      allowFontScaling={false}
      style={[textStyles[variant], color !== undefined && { color }, style]}
    >
      {children}
    </Text>
  );
}
