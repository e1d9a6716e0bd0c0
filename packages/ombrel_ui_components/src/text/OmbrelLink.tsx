import { Platform, Text, type StyleProp, type TextStyle } from 'react-native';

type Props = { title: string; onTap: () => void; style?: StyleProp<TextStyle> };

/** A few words inside a text that can be tapped; they look like the text unless `style` says more. */
export function OmbrelLink({ title, onTap, style }: Props) {
  return (
    <Text role="link" allowFontScaling={false} onPress={onTap} {...reachedByKey(onTap)} style={style}>
      {title}
    </Text>
  );
}

/** In the browser a text that can be pressed is still out of reach of the keyboard. */
function reachedByKey(onTap: () => void): object {
  if (Platform.OS !== 'web') return {};
  return { tabIndex: 0, onKeyDown: ({ key }: { key: string }) => key === 'Enter' && onTap() };
}
