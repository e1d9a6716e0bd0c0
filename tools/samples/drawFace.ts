/*
 * Turns a hyphenated name into an SVG portrait on a 200 by 200 grid. The words choose colors and
 * paths from the tables, while a generator seeded with the whole name picks the background and the
 * shirt, so equal names give equal portraits. All paths share the same fixed coordinates, which is
 * why any hair style fits the one face. Unknown words fall back to defaults instead of failing.
 */
import { SeededRandom } from '../../backend/src/SeededRandom.ts';

/**
 * The first color fills the face, the second the neck, ears and nose line.
 */
const skinColors: Record<string, [string, string]> = {
  fair: ['#f6d3bd', '#eab89c'],
  olive: ['#e3b48c', '#cf9b70'],
  tan: ['#d29a6c', '#bb8153'],
  brown: ['#a76d45', '#8f5934'],
  deep: ['#6f452c', '#5a3521'],
};
/**
 * Also colors the eyebrows and the beard, so they match the hair.
 */
const hairColors: Record<string, string> = {
  black: '#26211f',
  brown: '#5b3a26',
  red: '#b4512b',
  blond: '#dcb263',
  grey: '#b9b6b2',
  teal: '#2c8c8a',
  blue: '#3a5fb0',
};
/**
 * Each pair is the start and the end of the gradient behind the head.
 */
const backgrounds = [
  ['#ffd9c7', '#ff9f8a'],
  ['#d8e6ff', '#93b4f5'],
  ['#d5f3e4', '#84d0b0'],
  ['#fff0c2', '#f7c566'],
  ['#eadcff', '#b696ee'],
  ['#cfeff5', '#7fc4d6'],
];
const shirts = ['#2f4858', '#e4572e', '#f4f1ea', '#5b8e7d', '#33658a', '#86476b'];

/** The hair styles, each with a path behind the head and a path in front of it. */
const hairStyles: Record<string, [string, string]> = {
  bald: ['', ''],
  crop: ['', 'M59 84Q57 46 100 45Q143 46 141 84Q134 62 100 62Q66 62 59 84Z'],
  short: ['', 'M57 94Q50 38 100 36Q152 38 143 94Q141 74 130 66Q104 74 78 62Q62 70 57 94Z'],
  waves: [
    'M54 84Q44 120 58 134L142 134Q156 118 146 84Z',
    'M56 98Q40 46 84 34Q128 22 144 58Q152 78 144 98Q140 76 122 62Q100 78 72 70Q60 78 56 98Z',
  ],
  bob: [
    'M50 86Q44 140 62 142L138 142Q156 140 150 86Q146 34 100 34Q54 34 50 86Z',
    'M56 100Q50 40 100 38Q150 40 144 100Q140 74 124 64Q92 78 68 70Q58 80 56 100Z',
  ],
  long: [
    'M48 88Q40 160 52 186L148 186Q160 160 152 88Q148 32 100 32Q52 32 48 88Z',
    'M56 102Q50 40 100 38Q150 40 144 102Q138 72 104 54Q72 66 56 102Z',
  ],
  bun: [
    'M78 34a22 20 0 1 0 44 0a22 20 0 1 0 -44 0Z',
    'M57 92Q54 42 100 41Q146 42 143 92Q136 62 100 58Q64 62 57 92Z',
  ],
  curls: [
    'M44 92a22 22 0 0 1 8 -38a26 26 0 0 1 30 -22a28 28 0 0 1 38 0a26 26 0 0 1 30 24a22 22 0 0 1 6 38a20 20 0 0 1 -10 30L54 124a20 20 0 0 1 -10 -32Z',
    'M58 88a16 16 0 0 1 14 -28a18 18 0 0 1 28 -6a18 18 0 0 1 28 6a16 16 0 0 1 14 28Q136 72 100 70Q64 72 58 88Z',
  ],
  cap: ['', 'M56 78Q56 38 100 37Q144 38 144 78ZM52 76Q100 66 162 80Q164 87 154 87Q100 76 54 84Z'],
  scarf: [
    'M46 92Q44 34 100 32Q156 34 154 92Q156 146 138 166L62 166Q44 146 46 92Z',
    'M52 104Q48 38 100 36Q152 38 148 104Q144 62 100 60Q56 62 52 104ZM62 146Q100 168 138 146L146 178L54 178Z',
  ],
};

/** Draws a small portrait from words for the skin, hair style, hair color and more: "tan-bun-black-glasses". */
export function drawFace(name: string): string {
  // The first three words count by position, the rest in any order. "fair-crop-red-glasses" gives
  // skin "fair", style "crop", hair "red" and the features ["glasses"].
  const [skinName = '', hairStyle = '', hairName = '', ...features] = name.split('-');
  // Since the seed is the whole name, adding a word such as "glasses" can also change the
  // background and the shirt.
  const random = new SeededRandom(name);
  // The background is picked before the shirt. Another pick in between, or a different order,
  // would change the look of existing names.
  const [backgroundTop, backgroundBottom] = random.pick(backgrounds);
  const [skin, skinShadow] = skinColors[skinName] ?? skinColors.tan!;
  const hair = hairColors[hairName] ?? hairColors.brown!;
  // An unknown style gets the paths of `short`. An empty path, as in `bald`, draws nothing.
  const [backHair, frontHair] = hairStyles[hairStyle] ?? hairStyles.short!;
  const hasBeard = features.includes('beard');
  // Lies over the lower face but is painted before the mouth, which turns white so that it shows
  // up against the beard.
  const beard = `<path d="M58 98Q60 148 100 150Q140 148 142 98Q136 116 118 113Q100 107 82 113Q64 116 58 98Z" fill="${hair}"/>`;
  // The lenses share their centers with the eyes, 81 95 and 119 95, so moving the eyes means
  // moving these too.
  const glasses =
    '<g fill="#fff" fill-opacity=".22" stroke="#33302e" stroke-width="3"><circle cx="81" cy="95" r="13"/><circle cx="119" cy="95" r="13"/><path d="M94 94q6-4 12 0" fill="none"/></g>';
  // Later shapes cover earlier ones: back hair, shirt, neck and ears, face, features, then front
  // hair and glasses. A scarf replaces the ears. drawGif.ts searches for the exact text
  // `width="400" height="400"` to resize the portrait, so change both together.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" width="400" height="400">
<linearGradient id="b" x1="0" y1="0" x2=".4" y2="1"><stop stop-color="${backgroundTop}"/><stop offset="1" stop-color="${backgroundBottom}"/></linearGradient>
<rect width="200" height="200" fill="url(#b)"/>
<path d="${backHair}" fill="${hair}"/>
<path d="M22 206Q26 164 76 156L124 156Q174 164 178 206Z" fill="${random.pick(shirts)}"/>
<path d="M82 130L82 158Q100 176 118 158L118 130Z" fill="${skinShadow}"/>
${hairStyle === 'scarf' ? '' : `<g fill="${skinShadow}"><circle cx="57" cy="98" r="9"/><circle cx="143" cy="98" r="9"/></g>`}
<path d="M58 88Q58 46 100 46Q142 46 142 88Q142 146 100 147Q58 146 58 88Z" fill="${skin}"/>
<g fill="#e8776a" fill-opacity=".28"><circle cx="72" cy="112" r="9"/><circle cx="128" cy="112" r="9"/></g>
${hasBeard ? beard : ''}
<g fill="#2b2523"><circle cx="81" cy="95" r="4.4"/><circle cx="119" cy="95" r="4.4"/></g>
<path d="M72 82q9-6 17-1M111 81q8-5 17 1" stroke="${hair}" stroke-width="3.4" stroke-linecap="round" fill="none"/>
<path d="M98 101q-4 9 3 10" stroke="${skinShadow}" stroke-width="3.4" stroke-linecap="round" fill="none"/>
<path d="M88 122Q100 133 112 122" stroke="${hasBeard ? '#fff' : '#8c3b33'}" stroke-width="4" stroke-linecap="round" fill="none"/>
<path d="${frontHair}" fill="${hair}"/>
${features.includes('glasses') ? glasses : ''}
</svg>`;
}
