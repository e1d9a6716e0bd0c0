const shades = [100, 200, 300, 400, 500, 600, 700, 800, 900] as const;
type Shade = (typeof shades)[number];

/** The shades of a color from light to dark. 500 is the base color. */
type Swatch = Readonly<Record<Shade, string>>;

function swatch(...values: string[]): Swatch {
  return Object.fromEntries(shades.map((shade, i) => [shade, `#${values[i]}`])) as Swatch;
}

const blue = swatch('F0F7FF', 'CCE4FF', '99CAFF', '57A8FF', '007BFF', '0065D1', '004FA3', '002463', '030C19');

export const colors = {
  /** For everything that can be tapped or is selected: buttons, links, check marks. */
  accent: blue[500],
  blue,
  indigo: swatch('ECE8FF', 'C5BBFF', '9E8EFF', '7761FF', '5034FF', '2A14B3', '1E0F80', '12094C', '060319'),
  purple: swatch('EBECFE', 'BFBEFC', 'A996FF', '9875FF', '8B4DFF', '610BEF', '4700AB', '2E036A', '0D0519'),
  red: swatch('FFE7EB', 'FFC2CC', 'FF9CAE', 'FF5473', 'FF264F', 'DC143F', 'B9153D', '8F1235', '19090C'),
  pink: swatch('FFEBEE', 'FFC2CD', 'FF9AAC', 'FF718B', 'FF3459', 'B3243E', '801A2D', '4C101B', '190509'),
  yellow: swatch('FFFAEA', 'FFF1C0', 'FFE896', 'FFDF6C', 'E8C23E', 'B3921F', '806917', '4C3F0D', '191504'),
  green: swatch('EAF6E5', 'C8ECCB', 'A6E2B1', '83ED9A', '66E26B', '53B357', '3F8943', '2B6030', '0F160C'),
  teal: swatch('ECFDFA', 'C5F8EF', '9EF4E5', '77F0DA', '3ED9BD', '3AC5AE', '1E7565', '12463D', '061714'),
  cyan: swatch('ECFDFD', 'C5F8F8', '9EF4F4', '77F0F0', '3CE9E9', '2AA3A3', '1E7575', '124646', '061717'),
  lightBlue: swatch('F0FBFF', 'D2F2FF', 'B4E9FF', '95E0FF', '68D2FF', '4993B3', '346980', '1F3F4C', '0A1519'),
  blueGrey: swatch('FCFCFC', 'F7F8FC', 'EFF1F6', 'D9E0E9', 'A0AABD', '5D6C80', '4B5466', '232838', '141D2A'),
  grey: swatch('FFFFFF', 'F9F9F9', 'E6E6E6', 'CCCCCC', 'B3B3B3', '6B6B6B', '333333', '191919', '000000'),
};

export type OmbrelColors = typeof colors;
