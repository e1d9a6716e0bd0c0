// Records the sample videos in the tests' browser: node tools/samples/recordVideos.ts
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { mediaFolder } from '../../backend/src/media/findPicture.ts';
import { browserPath, chromiumArgs } from '../../e2e/chromium.ts';
import { drawVideoFrame } from './drawPicture.ts';
import { type VideoName, videoNames, videoSeconds, videoSize } from '../../backend/src/media/videos.ts';

const framesPerSecond = 24;

/** Notes in hertz. The videos need sound, because browsers treat them differently then, for example on autoplay. */
const melodies: Record<VideoName, number[]> = {
  harbour: [196, 293.7, 392, 329.6, 293.7, 246.9],
  night_train: [146.8, 220, 293.7, 220, 174.6, 220, 349.2, 220],
  record: [261.6, 329.6, 392, 493.9, 440, 392, 329.6, 293.7],
  balloons: [349.2, 440, 523.3, 659.3, 587.3, 523.3],
};

interface VideoContent {
  frames: string[];
  notes: number[];
  seconds: number;
  width: number;
  height: number;
}

/** Runs in the browser. Plays the frames on a canvas together with the notes, and records both. */
async function recordVideo({ frames, notes, seconds, width, height }: VideoContent): Promise<string> {
  // Every frame is decoded into a bitmap before recording starts, so the drawing loop only has to
  // copy pixels and isn't held up by parsing SVG.
  const images = await Promise.all(
    frames.map(async (svg) => {
      const image = new Image(width, height);
      image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
      await image.decode();
      return createImageBitmap(image, { resizeWidth: width, resizeHeight: height });
    }),
  );
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const context = canvas.getContext('2d')!;
  // The loop below draws only when the frame number changes, and it starts from 0. Without this
  // line, the recording would begin with an empty canvas.
  context.drawImage(images[0]!, 0, 0);

  const audio = new AudioContext();
  const audioOutput = audio.createMediaStreamDestination();
  // The short lead lets the first note's volume changes be scheduled ahead of the audio clock
  // instead of in its past.
  const start = audio.currentTime + 0.1;
  for (const [i, pitch] of notes.entries()) {
    // Spreads the notes evenly over the video. Six notes in 12 seconds would start 0, 2, 4, 6, 8
    // and 10 seconds after `start`.
    const noteStart = start + (i * seconds) / notes.length;
    const [tone, volume] = [audio.createOscillator(), audio.createGain()];
    tone.type = 'triangle';
    tone.frequency.value = pitch;
    volume.gain.setValueAtTime(0, noteStart);
    volume.gain.linearRampToValueAtTime(0.25, noteStart + 0.03);
    // An exponential ramp can't end at zero, so the note fades to 0.001. The oscillator stops 0.1
    // seconds later, when the cut is barely audible.
    volume.gain.exponentialRampToValueAtTime(0.001, noteStart + 1.4);
    tone.connect(volume).connect(audioOutput);
    tone.start(noteStart);
    tone.stop(noteStart + 1.5);
  }

  const stream = new MediaStream([...canvas.captureStream().getTracks(), ...audioOutput.stream.getTracks()]);
  const recorder = new MediaRecorder(stream, {
    mimeType: 'video/mp4;codecs="avc1.4D401F,opus"',
    videoBitsPerSecond: 110_000,
    audioBitsPerSecond: 16_000,
  });
  const chunks: Blob[] = [];
  recorder.ondataavailable = ({ data }) => chunks.push(data);
  // Set up before the recorder can stop. The last data arrives before the stop event, so `chunks`
  // is complete once this promise resolves.
  const stopped = new Promise((resolve) => (recorder.onstop = resolve));
  recorder.start();
  const recordingStart = performance.now();
  for (let drawnFrame = 0; ;) {
    await new Promise(requestAnimationFrame);
    const elapsed = (performance.now() - recordingStart) / 1000;
    if (elapsed >= seconds) break;
    // The frame follows from the elapsed time, not from a count of callbacks, so a slow browser
    // skips frames but keeps the pace of the notes. With 240 images for 10 seconds, 2.52 seconds
    // give frame 60. The check above keeps the index below `images.length`.
    const currentFrame = Math.floor((elapsed / seconds) * images.length);
    if (currentFrame !== drawnFrame) context.drawImage(images[currentFrame]!, 0, 0);
    drawnFrame = currentFrame;
  }
  recorder.stop();
  await stopped;
  const bytes = new Uint8Array(await new Blob(chunks).arrayBuffer());
  // The result of `page.evaluate` is serialized on its way to Node, so the bytes travel as base64.
  // `btoa` needs a string with one character per byte.
  return btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
}

const browser = await chromium.launch({
  executablePath: browserPath,
  args: [...chromiumArgs, '--autoplay-policy=no-user-gesture-required'],
});
for (const name of videoNames) {
  const page = await browser.newPage();
  const count = videoSeconds * framesPerSecond;
  const frames = Array.from({ length: count }, (_, i) => drawVideoFrame(name, i / count));
  // Playwright sends the source of `recordVideo` to the page, where this module's constants and
  // imports don't exist. Whatever the function needs must therefore be in this argument.
  const base64 = await page.evaluate(recordVideo, {
    ...videoSize,
    frames,
    notes: melodies[name],
    seconds: videoSeconds,
  });
  const bytes = Buffer.from(base64, 'base64');
  writeFileSync(join(mediaFolder, 'videos', `${name}.mp4`), bytes);
  console.log(`${name}: ${Math.round(bytes.length / 1024)} KB`);
  await page.close();
}
await browser.close();
