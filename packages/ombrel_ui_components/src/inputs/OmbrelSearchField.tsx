import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { colors } from '../theme/colors';
import { ClearTextButton } from './ClearTextButton';
import { OmbrelTextField } from './OmbrelTextField';
import { useWritingIn } from './useWritingIn';

type Props = {
  hint: string;
  value: string;
  onChanged: (text: string) => void;
  fillColor?: string;
  autoFocus?: boolean;
};

/** A field to search with; while one writes in it, a cross empties it. */
export function OmbrelSearchField({ fillColor = colors.blueGrey[200], ...field }: Props) {
  const { isWriting, watching } = useWritingIn();
  return (
    <OmbrelTextField
      {...field}
      fillColor={fillColor}
      returnKeyType="search"
      autoCorrect={false}
      {...watching}
      prefix={
        <OmbrelImageAsset name="assets/images/search_glass.webp" width={20} style={{ marginLeft: 16 }} />
      }
      suffix={isWriting && field.value !== '' && <ClearTextButton onClear={() => field.onChanged('')} />}
    />
  );
}
