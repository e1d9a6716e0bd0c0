import { Text, type StyleProp, type TextStyle } from 'react-native';
import { colors } from '../theme/colors';
import { splitLinksUpTo } from './links';
import { OmbrelLink } from './OmbrelLink';
import { OmbrelText, type OmbrelTextProps } from './OmbrelText';

type LinkProps = {
  text: string;
  /** Without it, links are styled but can't be tapped. */
  onLinkTap?: (link: string) => void;
  linkStyle?: StyleProp<TextStyle>;
};

/** A text whose web and e-mail addresses can be tapped. */
export function OmbrelLinkifiedText({
  text,
  onLinkTap,
  linkStyle,
  ...look
}: LinkProps & Omit<OmbrelTextProps, 'children'>) {
  return (
    <OmbrelText {...look}>
      <LinkifiedParts text={text} onLinkTap={onLinkTap} linkStyle={linkStyle} />
    </OmbrelText>
  );
}

/** Like `OmbrelLinkifiedText`, for use inside another text. Omits everything after position `end`. */
export function LinkifiedParts(props: LinkProps & { end?: number }) {
  const { text, end = text.length, onLinkTap, linkStyle } = props;
  const style = [linkLook, linkStyle];
  return splitLinksUpTo(text, end).map((part, i) => {
    const { link } = part;
    if (link === undefined) return part.text;
    if (onLinkTap)
      return <OmbrelLink key={i} title={part.text} onTap={() => onLinkTap(link)} style={style} />;
    return (
      <Text key={i} allowFontScaling={false} style={style}>
        {part.text}
      </Text>
    );
  });
}

const linkLook = { color: colors.blue[600], textDecorationLine: 'underline' } as const;
