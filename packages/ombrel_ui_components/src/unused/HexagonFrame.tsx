import { useId, type ReactNode } from 'react';
import { View } from 'react-native';
import { ClipPath, Defs, ForeignObject, LinearGradient, Path, Stop, Svg } from '../assets/svg';
import { rainbow } from './rainbow';
import { hexagonPath } from './hexagonPath';

const BORDER = 6;

/** Clips its content to a hexagon with a rainbow border. */
export function HexagonFrame({ size, children }: { size: number; children: ReactNode }) {
  const id = useId();
  const path = hexagonPath(size, size, 4);
  // Half of the border is outside of the hexagon.
  const outerSize = size + BORDER;
  return (
    <View style={{ width: size, height: size }}>
      <Svg
        width={outerSize}
        height={outerSize}
        viewBox={`${-BORDER / 2} ${-BORDER / 2} ${outerSize} ${outerSize}`}
        style={{ margin: -BORDER / 2 }}
      >
        <Defs>
          <ClipPath id={`${id}cut`}>
            <Path d={path} />
          </ClipPath>
          <LinearGradient id={`${id}line`} gradientUnits="userSpaceOnUse" x1={0} y1={0} x2={size} y2={size}>
            {rainbow(0.07, 0.25, 0.4, 0.6, 0.8, 1).map(({ color, offset }) => (
              <Stop key={color} offset={offset} stopColor={color} />
            ))}
          </LinearGradient>
        </Defs>
        <ForeignObject width={size} height={size} clipPath={`url(#${id}cut)`}>
          <View style={{ width: size, height: size }}>{children}</View>
        </ForeignObject>
        <Path d={path} fill="none" stroke={`url(#${id}line)`} strokeWidth={BORDER} />
      </Svg>
    </View>
  );
}
