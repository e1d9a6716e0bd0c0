// Expo modules for the camera, the photo library, contacts, pictures and videos.
import { randomUUID } from 'node:crypto';
import { statSync, writeFileSync } from 'node:fs';
import { basename, extname, join } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { temporaryFolder } from '../../temporaryFolder.ts';
import type { Loose } from '../types.ts';
import { nativePart } from './part.ts';
import { pathOf } from './storage.ts';

const folder = temporaryFolder();
const newPath = (ending: string) => join(folder, `${randomUUID()}.${ending}`);

export const photos = nativePart({
  host: ({ app, storage }) => ({
    choose(limit: number) {
      const chosen = (storage.photos ?? []).slice(0, limit || undefined).map((path) => ({
        uri: `file://${path}`,
        width: 600,
        height: 400,
        type: 'image',
        fileName: basename(path),
        mimeType: `image/${extname(path).slice(1)}`,
        fileSize: statSync(path).size,
      }));
      return app.copy(chosen.length ? { canceled: false, assets: chosen } : { canceled: true, assets: null });
    },
    list: (start: number, most: number) =>
      app.copy(
        (storage.photos ?? []).slice(start, start + most).map((path) => ({
          id: `file://${path}`,
          filename: basename(path),
          mediaType: 'image',
        })),
      ),
    save: (uri: string) => void (storage.photos = [pathOf(uri), ...(storage.photos ?? [])]),
  }),

  modules: ({ SharedObject, permission }, host) => {
    /** Returns the photos on the phone. Ignores filters and the sort order. */
    class PhotoQuery extends SharedObject {
      start = 0;
      most = Infinity;
      within() {}
      orderBy() {}
      limit(count: number) {
        this.most = count;
      }
      offset(count: number) {
        this.start = count;
      }
      async exeForMetadata() {
        return host.list(this.start, this.most);
      }
    }
    class PhotoAsset extends SharedObject {
      uri: string;
      constructor(uri: string) {
        super();
        this.uri = uri;
      }
      async getUri() {
        return this.uri;
      }
      static async create(uri: string) {
        host.save(uri);
        return new PhotoAsset(uri);
      }
    }
    class AddressBook extends SharedObject {
      static async getAllDetails() {
        return ['Ben Osei', 'Grandma'].map((fullName, i) => ({
          fullName,
          thumbnail: host.list(i, 1)[0]?.id ?? null,
          phones: [{ label: 'mobile', number: `+1202555010${i}` }],
        }));
      }
    }
    return {
      ExponentImagePicker: {
        launchImageLibraryAsync: async ({ selectionLimit }: Loose) => host.choose(selectionLimit),
        launchCameraAsync: async () => ({ canceled: true, assets: null }),
        getMediaLibraryPermissionsAsync: async () => ({ granted: true, status: 'granted' }),
        requestMediaLibraryPermissionsAsync: async () => ({ granted: true, status: 'granted' }),
      },
      ExpoMediaLibrary: permission('photos'),
      ExpoMediaLibraryNext: {
        ...permission('photos'),
        Asset: PhotoAsset,
        Album: SharedObject,
        Query: PhotoQuery,
      },
      ExpoContacts: permission('contacts'),
      ExpoContactsNext: { ...permission('contacts'), Contact: AddressBook },
    };
  },
});

export const camera = nativePart({
  host: ({ app }) => ({
    takePhoto() {
      const path = newPath('jpg');
      writeFileSync(path, createCanvas(600, 800).toBuffer('image/jpeg'));
      return app.copy({ uri: `file://${path}`, width: 600, height: 800 });
    },
    film() {
      const path = newPath('mp4');
      // Contains a location, which the app has to remove before an upload.
      writeFileSync(path, '\0\0\0\x18moov\0\0\0\x10udtaat home!');
      return app.copy({ uri: `file://${path}` });
    },
  }),

  modules: ({ permission }, host) => {
    const [ofCamera, ofMicrophone] = [permission('camera'), permission('microphone')];
    let endFilm: (film: Loose) => void = () => {};
    const cameraView = {
      takePicture: async () => host.takePhoto(),
      record: () => new Promise((settle) => (endFilm = settle)),
      stopRecording: async () => endFilm(host.film()),
      toggleRecording: async () => undefined,
    };
    return {
      ExpoCamera: {
        getCameraPermissionsAsync: ofCamera.getPermissionsAsync,
        requestCameraPermissionsAsync: ofCamera.requestPermissionsAsync,
        getMicrophonePermissionsAsync: ofMicrophone.getPermissionsAsync,
        requestMicrophonePermissionsAsync: ofMicrophone.requestPermissionsAsync,
        toggleRecordingAsyncAvailable: true,
        ViewPrototypes: { ExpoCamera: cameraView },
      },
      ExpoVideoThumbnails: { getThumbnail: async () => host.takePhoto() },
    };
  },
});

export const images = nativePart({
  host: ({ app }) => ({
    async drawAnew(uri: string, format: string) {
      const path = newPath(format === 'png' ? 'png' : 'jpg');
      const image = await loadImage(pathOf(uri));
      const { width, height } = image;
      const canvas = createCanvas(width, height);
      canvas.getContext('2d').drawImage(image, 0, 0);
      writeFileSync(path, format === 'png' ? canvas.toBuffer('image/png') : canvas.toBuffer('image/jpeg'));
      return app.copy({ uri: `file://${path}`, width, height });
    },
  }),

  modules: ({ SharedObject, SharedRef, answer }, host) => {
    class ImageRef extends SharedRef {}
    /** Encodes a picture again. Changes such as cropping are not simulated. */
    class ImageContext extends SharedObject {
      uri: string;
      constructor(uri: string) {
        super();
        this.uri = uri;
      }
      async renderAsync() {
        return this;
      }
      async saveAsync({ format }: Loose) {
        return answer(host.drawAnew(this.uri, format));
      }
    }
    return {
      ExpoImage: {
        Image: ImageRef,
        prefetch: async () => true,
        loadAsync: async () => new ImageRef(),
        clearMemoryCache: async () => true,
        clearDiskCache: async () => true,
        getCachePathAsync: async () => null,
      },
      ExpoImageManipulator: {
        Context: ImageContext,
        Image: ImageContext,
        manipulate: (uri: string) => new ImageContext(uri),
      },
    };
  },
});

export const videos = nativePart({
  host: ({ app, players }) => ({
    players,
    soon: (work: () => void) => app.global.setTimeout(work, 0),
  }),

  modules: ({ SharedObject, later }, host) => {
    class VideoPlayer extends SharedObject {
      status = 'readyToPlay';
      playing = false;
      muted = false;
      loop = false;
      currentTime = 0;
      duration = 10;
      volume = 1;
      playbackRate = 1;
      source: unknown;
      constructor(source: unknown) {
        super();
        this.source = source;
        host.players.push(this);
      }
      play() {
        this.playing = true;
        host.soon(() => this.emit('playingChange', { isPlaying: true }));
      }
      pause() {
        this.playing = false;
        host.soon(() => this.emit('playingChange', { isPlaying: false }));
      }
      replace(source: unknown) {
        this.source = source;
      }
      async replaceAsync(source: unknown) {
        this.source = source;
      }
      seekBy() {}
      replay() {}
    }
    return {
      ExpoVideo: {
        VideoPlayer,
        isPictureInPictureSupported: () => false,
        getCurrentVideoCacheSize: () => 0,
        setVideoCacheSizeAsync: later,
        clearVideoCacheAsync: later,
      },
    };
  },
});
