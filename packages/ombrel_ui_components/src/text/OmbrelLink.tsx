import { Platform, Text, type StyleProp, type TextStyle } from 'react-native';

type Props = {
  title: string;
  onTap: () => void;
  /** A button does something here, a link leads elsewhere. */
  role?: 'link' | 'button';
  style?: StyleProp<TextStyle>;
};

/** A few words inside a text that can be tapped; they look like the text unless `style` says more. */
export function OmbrelLink({ title, onTap, role = 'link', style }: Props) {
  return (
    <Text
      // On Android only a link can be reached within a text.
      role={Platform.OS === 'android' ? 'link' : role}
      allowFontScaling={false}
      onPress={onTap}
      {...(role === 'link' && reachedByKey(onTap))}
      style={style}
    >
      {title}
    </Text>
  );
}

/** Browsers let the keyboard reach buttons by themselves, but no link without an address. */
function reachedByKey(onTap: () => void): object {
  if (Platform.OS !== 'web') return {};
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key !== 'Enter') return;
    // The card around the text has an answer of its own to this key.
    event.stopPropagation();
    onTap();
  };
  return { tabIndex: 0, onKeyDown };
}
