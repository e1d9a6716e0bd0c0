import { focusRing } from './focusRing';

/**
 * A local font that is shown until Figtree has loaded. It is adjusted to the metrics of Figtree, so that no text moves
 * then. Bold and regular weights need different adjustments, because bold Arial is wider than bold Figtree.
 */
const standIn = 'Figtree stand-in';

/** Listed before the system's fonts, many of which contain some emojis without colors. */
const emojis = '"Apple Color Emoji", "Segoe UI Emoji", "Noto Color Emoji"';

export const fontFamily = `Figtree, "${standIn}", Arimo, ${emojis}, system-ui, sans-serif`;
export const serifFontFamily = 'Fenix, Georgia, serif';
export const bookFontFamily = 'Faustina, Georgia, serif';
export const displayFontFamily = 'Federo, sans-serif';

const latin =
  'U+0000-00FF,U+0131,U+0152-0153,U+02BB-02BC,U+02C6,U+02DA,U+02DC,U+0304,U+0308,U+0329,U+2000-206F,U+20AC,U+2122,U+2191,U+2193,U+2212,U+2215,U+FEFF,U+FFFD';
const latinExt =
  'U+0100-02BA,U+02BD-02C5,U+02C7-02CC,U+02CE-02D7,U+02DD-02FF,U+0304,U+0308,U+0329,U+1D00-1DBF,U+1E00-1E9F,U+1EF2-1EFF,U+2020,U+20A0-20AB,U+20AD-20C0,U+2113,U+2C60-2C7F,U+A720-A7FF';
const vietnamese =
  'U+0102-0103,U+0110-0111,U+0128-0129,U+0168-0169,U+01A0-01A1,U+01AF-01B0,U+0300-0301,U+0303-0304,U+0308-0309,U+0323,U+0329,U+1EA0-1EF9,U+20AB';

/** The browser only downloads the alphabets that a page contains. */
const files = [
  ['Figtree', 'figtree-latin', latin],
  ['Figtree', 'figtree-latin-ext', latinExt],
  ['Arimo', 'arimo-vietnamese', vietnamese],
  ['Arimo', 'arimo-cyrillic', 'U+0301,U+0400-045F,U+0490-0491,U+04B0-04B1,U+2116'],
  ['Arimo', 'arimo-cyrillic-ext', 'U+0460-052F,U+1C80-1C8A,U+20B4,U+2DE0-2DFF,U+A640-A69F,U+FE2E-FE2F'],
  ['Arimo', 'arimo-greek', 'U+0370-0377,U+037A-037F,U+0384-038A,U+038C,U+038E-03A1,U+03A3-03FF'],
  ['Arimo', 'arimo-greek-ext', 'U+1F00-1FFF'],
  ['Arimo', 'arimo-hebrew', 'U+0307-0308,U+0590-05FF,U+200C-2010,U+20AA,U+25CC,U+FB1D-FB4F'],
  ['Fenix', 'fenix-latin', latin],
  ['Faustina', 'faustina-latin', latin],
  ['Faustina', 'faustina-italic-latin', latin, 'italic'],
  ['Federo', 'federo-latin', latin],
].map(
  ([family, file, letters, style = 'normal']) =>
    `@font-face{font-family:${family};font-style:${style};font-weight:300 900;font-display:swap;src:url(/fonts/${file}.woff2) format("woff2");unicode-range:${letters}}`,
);

/** `relativeWidth` is the width of Figtree divided by that of the local font. */
function standInFace(weights: string, local: string, relativeWidth: number) {
  const percent = (value: number) => `${(value * 100).toFixed(1)}%`;
  return `@font-face{font-family:"${standIn}";font-weight:${weights};src:${local};size-adjust:${percent(relativeWidth)};ascent-override:${percent(0.95 / relativeWidth)};descent-override:${percent(0.25 / relativeWidth)};line-gap-override:0%}`;
}

const standIns = [
  standInFace('300 500', 'local("Arial"),local("Liberation Sans"),local("Roboto")', 1.005),
  standInFace('600 900', 'local("Arial Bold"),local("Liberation Sans Bold"),local("Roboto Bold")', 0.955),
];

/** In forced-colors mode, browsers render no shadows, so dialogs and focused text fields get an outline. */
const forcedColorsOutlines =
  '@media (forced-colors:active){[role=dialog][aria-modal]{outline:1px solid}' +
  'input:focus,textarea:focus{outline:2px solid}}';

const style = document.createElement('style');
style.textContent = [...files, ...standIns, focusRing, forcedColorsOutlines].join('\n');
document.head.append(style);
