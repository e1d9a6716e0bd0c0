import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { OmbrelTextInput } from './OmbrelTextInput';

export type HighlightingTextInputProps = Omit<ComponentProps<typeof OmbrelTextInput>, 'children'> & {
  value: string;
  /** The same text in pieces; those with a colour stand out. */
  pieces: readonly { text: string; color?: string }[];
};

/** A field whose words can have a colour of their own while one is writing. */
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
