import { expect, test } from 'vitest';
import { imageForUrl } from './imageSource';

test.each([
  ['assets/images/phone.webp', 'asset'],
  ['/storage/emulated/0/Käse.jpg', 'file'],
  ['blob:http://localhost/1', 'file'],
  ['https://pictures.example/ü.webp', 'url'],
  ['👩🏽‍🚀', 'emoji'],
  ['', 'url'],
])('imageForUrl reads "%s" as type %s', (url, type) => expect(imageForUrl(url).type).toBe(type));
