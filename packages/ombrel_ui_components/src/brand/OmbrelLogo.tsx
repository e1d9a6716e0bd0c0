import { Path, Svg } from '../assets/svg';

/** The product's logo. An inline SVG that needs no download, because it is the first thing that users see. */
export function OmbrelLogo({ size }: { size: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 256 256">
      <Path
        d="M128 34v12M128 134v54a19 19 0 0 0 38 0"
        fill="none"
        stroke="#232838"
        strokeWidth={13}
        strokeLinecap="round"
      />
      <Path d="M128 46C76 46 36 84 34 134q0 4 4 2 28-18 57 0C95 96 108 62 128 46z" fill="#007BFF" />
      <Path d="M128 46C108 62 95 96 95 136q33-20 66 0C161 96 148 62 128 46z" fill="#8B4DFF" />
      <Path d="M128 46C180 46 220 84 222 134q0 4-4 2-28-18-57 0C161 96 148 62 128 46z" fill="#FF3459" />
    </Svg>
  );
}
