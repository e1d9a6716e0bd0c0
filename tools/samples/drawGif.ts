/*
 * Maps each GIF name to a function that draws one frame as SVG for a given time. Faces and the cat
 * move along a sine wave over the time from 0 to 1, so the last moment meets the first and the
 * loop has no jump. The other GIFs pass the time on to `drawPicture`.
 */
import type { GifName } from '../../backend/src/media/gifNames.ts';
import type { Subject } from '../../backend/src/media/subjects.ts';
import { drawFace } from './drawFace.ts';
import { drawPicture } from './drawPicture.ts';

/**
 * Built while the module loads, before `wrapInSvg` and `caption` below have values. That works
 * because the animate functions are hoisted and use those two only inside the frame functions they
 * return.
 */
export const gifDrawings: Record<GifName, DrawFrame> = {
  cat: drawCat,
  yes: animateFace('tan-bun-black', 'YES', (wave) => `translate(0 ${14 * wave})`),
  no: animateFace('fair-crop-red-glasses', 'NOPE', (wave) => `translate(${14 * wave} 0)`),
  hello: animateFace('deep-curls-black', 'HELLO', (wave) => `rotate(${10 * wave} 100 190)`),
  wow: animateFace(
    'olive-long-brown',
    'WOW',
    (wave) => `translate(100 100) scale(${1.2 + 0.15 * wave}) translate(-100 -100)`,
  ),
  party: animatePicture('balloons'),
  music: animatePicture('record'),
  travel: animatePicture('night_train'),
  summer: animatePicture('harbour'),
};

type DrawFrame = (time: number) => string;

const wrapInSvg = (drawing: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" width="240" height="240">${drawing}</svg>`;

const caption = (text: string) =>
  `<text x="100" y="186" text-anchor="middle" font-family="sans-serif" font-weight="900" font-size="34" fill="#fff" stroke="#000" stroke-width="7" stroke-linejoin="round" paint-order="stroke">${text}</text>`;

/** Animates a face above a caption. */
function animateFace(faceName: string, text: string, createTransform: (wave: number) => string): DrawFrame {
  // Drawn once and reused for every frame. The size must equal the 200 units of the outer picture,
  // or the head would appear twice as large. Scaled by 1.2 and moved by -20, it spans -20 to 220,
  // so a shift of 14 uncovers no edge.
  const head = drawFace(faceName).replace('width="400" height="400"', 'width="200" height="200"');
  return (time) =>
    wrapInSvg(`<rect width="200" height="200" fill="#f7c566"/>
      <g transform="${createTransform(Math.sin(time * 2 * Math.PI))}"><g transform="translate(-20 -20) scale(1.2)">${head}</g></g>${caption(text)}`);
}

function animatePicture(subject: Subject): DrawFrame {
  // The fixed seed keeps the layout the same in all frames, so only the time changes the picture.
  return (time) => drawPicture(subject, 'gif', 240, 240, time);
}

/** Draws a cat that looks around, blinks and wags its tail. */
function drawCat(time: number): string {
  const wave = Math.sin(time * 2 * Math.PI);
  // The eyes close to a slit around the middle of the loop, when `wave` is near 0 and the cat
  // looks straight ahead.
  const eyeHeight = time > 0.45 && time < 0.55 ? 1 : 13;
  // The tail comes first, so the body hides its base. At a `wave` of 1 its tip is at x 186, at -1
  // at 150.
  return wrapInSvg(`<rect width="200" height="200" fill="#84d0b0"/>
    <path d="M150 176Q${186 + 12 * wave} 150 ${168 + 18 * wave} 96" fill="none" stroke="#c9702f" stroke-width="15" stroke-linecap="round"/>
    <ellipse cx="100" cy="186" rx="58" ry="50" fill="#e58a3c"/>
    <g transform="rotate(${5 * wave} 100 130)">
      <path d="M46 74L44 22L86 52ZM154 74L156 22L114 52Z" fill="#e58a3c"/>
      <path d="M53 62L52 36L74 52ZM147 62L148 36L126 52Z" fill="#f6b7a5"/>
      <ellipse cx="100" cy="94" rx="62" ry="50" fill="#e58a3c"/>
      <path d="M100 45v22M82 48l5 18M118 48l-5 18" stroke="#c9702f" stroke-width="7" stroke-linecap="round"/>
      <g fill="#2b2523"><ellipse cx="${76 + 3 * wave}" cy="90" rx="9" ry="${eyeHeight}"/><ellipse cx="${124 + 3 * wave}" cy="90" rx="9" ry="${eyeHeight}"/></g>
      <ellipse cx="100" cy="118" rx="24" ry="16" fill="#fbe4d0"/>
      <path d="M93 108h14l-7 8z" fill="#d9566a"/>
      <path d="M100 116q-5 9-13 5M100 116q5 9 13 5" fill="none" stroke="#2b2523" stroke-width="3" stroke-linecap="round"/>
      <path d="M66 112l-34-6M66 119l-33 5M134 112l34-6M134 119l33 5" stroke="#fff" stroke-width="2.5" stroke-linecap="round"/>
    </g>`);
}
