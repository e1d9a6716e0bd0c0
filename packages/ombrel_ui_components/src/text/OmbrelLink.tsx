import { Platform, Text, type StyleProp, type TextStyle } from 'react-native';

type Props = {
  title: string;
  onTap: () => void;
  /** `button` for an action on this page, `link` to open something else. */
  role?: 'link' | 'button';
  style?: StyleProp<TextStyle>;
};

/** Words inside a text that can be tapped. They look like the text unless `style` is set. */
export function OmbrelLink({ title, onTap, role = 'link', style }: Props) {
  return (
    <Text
      // On Android, screen readers only reach links within a text.
      role={Platform.OS === 'android' ? 'link' : role}
      allowFontScaling={false}
      onPress={onTap}
      {...(role === 'link' && keyboardProps(onTap))}
      style={style}
    >
      {title}
    </Text>
  );
}

/** Makes a link without a URL reachable by keyboard. Browsers only do that for buttons. */
function keyboardProps(onTap: () => void): object {
  if (Platform.OS !== 'web') return {};
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key !== 'Enter') return;
    // Without this, the card around the text would handle the key too.
    event.stopPropagation();
    onTap();
  };
  return { tabIndex: 0, onKeyDown };
}
