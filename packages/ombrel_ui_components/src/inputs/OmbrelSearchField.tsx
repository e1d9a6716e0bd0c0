import { useRef, type ComponentRef } from 'react';
import type { TextInput } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { colors } from '../theme/colors';
import { ClearTextButton } from './ClearTextButton';
import { OmbrelTextField } from './OmbrelTextField';

type Props = {
  hint: string;
  value: string;
  onChanged: (text: string) => void;
  fillColor?: string;
  cornerRadius?: number;
  autoFocus?: boolean;
};

/** A field to search with. A cross empties it to begin anew. */
export function OmbrelSearchField({ fillColor = colors.blueGrey[200], ...field }: Props) {
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  const clear = () => {
    field.onChanged('');
    input.current?.focus();
  };
  return (
    <OmbrelTextField
      {...field}
      ref={input}
      fillColor={fillColor}
      returnKeyType="search"
      autoCorrect={false}
      prefix={
        <OmbrelImageAsset name="assets/images/search_glass.webp" width={20} style={{ marginLeft: 16 }} />
      }
      suffix={field.value !== '' && <ClearTextButton onClear={clear} />}
    />
  );
}
