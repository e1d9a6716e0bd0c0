import { useRef, type ComponentRef } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelLoader } from '../signs/OmbrelLoader';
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
  /** The results for the current text are still loading. */
  isSearching?: boolean;
};

/** A search field with a button that clears it. */
export function OmbrelSearchField(props: Props) {
  const { fillColor = colors.blueGrey[200], isSearching = false, ...field } = props;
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
        <View style={styles.icon}>
          {isSearching ? (
            <OmbrelLoader size={20} />
          ) : (
            <OmbrelImageAsset name="assets/images/search_glass.webp" width={20} />
          )}
        </View>
      }
      suffix={field.value !== '' && <ClearTextButton onClear={clear} />}
    />
  );
}

const styles = StyleSheet.create({ icon: { marginLeft: 16 } });
