import { useState } from 'react';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { colors } from '../theme/colors';
import { ClearTextButton } from './ClearTextButton';
import { OmbrelTextField } from './OmbrelTextField';

type Props = {
  hint: string;
  value: string;
  onChanged: (text: string) => void;
  fillColor?: string;
  autoFocus?: boolean;
};

/** A field to search with; while one writes in it, a cross empties it. */
export function OmbrelSearchField({ fillColor = colors.blueGrey[200], ...field }: Props) {
  const [isFocused, setFocused] = useState(false);
  return (
    <OmbrelTextField
      {...field}
      fillColor={fillColor}
      returnKeyType="search"
      autoCorrect={false}
      onFocus={() => setFocused(true)}
      onBlur={() => setFocused(false)}
      prefix={
        <OmbrelImageAsset name="assets/images/search_glass.webp" width={20} style={{ marginLeft: 16 }} />
      }
      suffix={isFocused && field.value !== '' && <ClearTextButton onClear={() => field.onChanged('')} />}
    />
  );
}
