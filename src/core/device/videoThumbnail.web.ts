import type * as OnPhones from './videoThumbnail';

const height = 180;

export const makeVideoThumbnail: typeof OnPhones.makeVideoThumbnail = async (uri) => {
  const video = document.createElement('video');
  Object.assign(video, { muted: true, playsInline: true, preload: 'auto', src: uri });
  try {
    await new Promise((resolve, reject) => {
      video.onloadeddata = resolve;
      video.onerror = () => reject(new Error('no picture in this video'));
    });
    const canvas = document.createElement('canvas');
    Object.assign(canvas, { height, width: Math.round((height * video.videoWidth) / video.videoHeight) });
    canvas.getContext('2d')!.drawImage(video, 0, 0, canvas.width, height);
    return canvas.toDataURL('image/webp', 0.75);
  } finally {
    video.removeAttribute('src');
    video.load();
  }
};
