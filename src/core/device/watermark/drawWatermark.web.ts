/*
 * Adds the watermark in browsers by handing the photo to a worker that is started for this call
 * and ended after its single answer. The answer holds either a PNG file, which becomes the
 * returned media, or an error text, which is thrown here.
 */
import { images } from 'ombrel_ui_components/src/assets/images';
import { mediaFromBlob } from '../chooseFiles';
import type { drawWatermark as OnPhones } from './drawWatermark';
import type { WatermarkJob } from './watermarkWorker';

export const drawWatermark: typeof OnPhones = async ({ source, name }, text) => {
  const worker = new Worker(new URL('./watermarkWorker', window.location.href));
  try {
    const photo = source as Blob;
    const response = new Promise<{ file?: Blob; error?: string }>((resolve, reject) => {
      worker.onmessage = ({ data }: MessageEvent<{ file?: Blob; error?: string }>) => resolve(data);
      worker.onerror = reject;
    });
    // A worker resolves relative addresses against its own script, so the logo's address is made
    // absolute here, where `document` exists.
    const logo = new URL(
      addressOf(images['assets/images/ombrel_logo_with_text.webp'].source),
      document.baseURI,
    );
    worker.postMessage({ photo, text, logo: logo.href } satisfies WatermarkJob);
    const { file, error } = await response;
    if (!file) throw new Error(error);
    // Only the last extension is replaced, because the result is a PNG whatever the source was:
    // "party.photo.jpg" becomes "party.photo.png".
    return mediaFromBlob(file, `${name.replace(/\.\w+$/, '')}.png`);
  } finally {
    worker.terminate();
  }
};

/** In web bundles, imported images are addresses instead of numbers. */
const addressOf = (source: number | string | { uri: string }) =>
  typeof source === 'object' ? source.uri : String(source);
