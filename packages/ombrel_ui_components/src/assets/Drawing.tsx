import type { ReactNode } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';
import { PlainView } from '../layout/PlainView';
import { Svg } from './svg';

type Props = { viewBox: string; style: StyleProp<ImageStyle>; children: ReactNode };

/** The SVG element of an icon. Without the view around it, phones would apply an opacity twice. */
export function Drawing({ viewBox, style, children }: Props) {
  return (
    <PlainView style={style}>
      <Svg width="100%" height="100%" viewBox={viewBox}>
        {children}
      </Svg>
    </PlainView>
  );
}
