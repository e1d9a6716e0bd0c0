import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { OmbrelTextInput } from './OmbrelTextInput';

export type HighlightingTextInputProps = Omit<ComponentProps<typeof OmbrelTextInput>, 'children'> & {
  value: string;
  /** The parts of `value`. Those with a color are highlighted. */
  pieces: readonly { text: string; color?: string }[];
};

/** A text field that can highlight words in color while the user types. */
export function HighlightingTextInput({ pieces, value, ...rest }: HighlightingTextInputProps) {
  if (!pieces.some(({ color }) => color)) return <OmbrelTextInput {...rest} value={value} />;
  return (
    <OmbrelTextInput {...rest}>
      {pieces.map(({ text, color }, i) => (
        <Text key={i} style={color !== undefined && { color }}>
          {text}
        </Text>
      ))}
    </OmbrelTextInput>
  );
}
