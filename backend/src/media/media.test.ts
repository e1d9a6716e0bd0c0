/*
 * Looks up media paths against the rendered files on disk, so it fails if pictures for a subject,
 * format or video are missing.
 */
import { expect, test } from 'vitest';
import { createData } from '../data/data.ts';
import { subjects } from './subjects.ts';
import { formats } from './findPicture.ts';
import { findMedia } from './media.ts';
import { videoNames } from './videos.ts';

const find = (path: string) => findMedia(createData(Date.now), path);
const sizes = Object.values(formats).map(({ width, height }) => `${width}x${height}`);

test('every subject, face and video has been rendered', () => {
  // The second face matches no file and so tests the fallback to another face.
  const paths = [
    ...subjects.flatMap((subject) => sizes.map((size) => `/media/${subject}/a seed/${size}.webp`)),
    '/media/faces/tan-bun-brown.webp',
    '/media/faces/somebody-new.webp',
    ...videoNames.map((name) => `/media/videos/${name}_thumb.jpg`),
  ];
  // Comparing the path too makes a failure name it.
  for (const path of paths) expect([path, find(path)?.type]).toEqual([path, 'image/webp']);
  // An unknown subject, a folder outside the rendered ones and a zero width.
  for (const invalidPath of [
    '/media/dragons/a/1x1.webp',
    '/media/../a/1x1.webp',
    '/media/harbour/a/0x9.webp',
  ])
    expect([invalidPath, find(invalidPath)]).toEqual([invalidPath, undefined]);
});
