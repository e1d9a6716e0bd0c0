// Expo modules for the camera, the photo library, contacts, pictures and videos.
import { randomUUID } from 'node:crypto';
import { statSync, writeFileSync } from 'node:fs';
import { basename, extname, join } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { createTemporaryFolder } from '../../createTemporaryFolder.ts';
import type { Untyped } from '../types.ts';
import { defineModules } from './defineModules.ts';
import { toPath } from './storage.ts';

const folder = createTemporaryFolder();
const createPath = (extension: string) => join(folder, `${randomUUID()}.${extension}`);

export const photos = defineModules({
  host: ({ app, storage }) => ({
    pickPhotos(limit: number) {
      const assets = (storage.photos ?? []).slice(0, limit || undefined).map((path) => ({
        uri: `file://${path}`,
        width: 600,
        height: 400,
        type: 'image',
        fileName: basename(path),
        mimeType: `image/${extname(path).slice(1)}`,
        fileSize: statSync(path).size,
      }));
      return app.copy(assets.length ? { canceled: false, assets } : { canceled: true, assets: null });
    },
    listPhotos: (start: number, limit: number) =>
      app.copy(
        (storage.photos ?? []).slice(start, start + limit).map((path) => ({
          id: `file://${path}`,
          filename: basename(path),
          mediaType: 'image',
        })),
      ),
    savePhoto: (uri: string) => void (storage.photos = [toPath(uri), ...(storage.photos ?? [])]),
  }),

  modules: ({ SharedObject, createPermissionFunctions }, host) => {
    /** Returns the photos on the phone. Ignores filters and the sort order. */
    class PhotoQuery extends SharedObject {
      start = 0;
      maxCount = Infinity;
      within() {}
      orderBy() {}
      limit(count: number) {
        this.maxCount = count;
      }
      offset(count: number) {
        this.start = count;
      }
      async exeForMetadata() {
        return host.listPhotos(this.start, this.maxCount);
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
        host.savePhoto(uri);
        return new PhotoAsset(uri);
      }
    }
    class AddressBook extends SharedObject {
      static async getAllDetails() {
        return ['Ben Osei', 'Grandma'].map((fullName, i) => ({
          fullName,
          thumbnail: host.listPhotos(i, 1)[0]?.id ?? null,
          phones: [{ label: 'mobile', number: `+1202555010${i}` }],
        }));
      }
    }
    return {
      ExponentImagePicker: {
        launchImageLibraryAsync: async ({ selectionLimit }: Untyped) => host.pickPhotos(selectionLimit),
        launchCameraAsync: async () => ({ canceled: true, assets: null }),
        getMediaLibraryPermissionsAsync: async () => ({ granted: true, status: 'granted' }),
        requestMediaLibraryPermissionsAsync: async () => ({ granted: true, status: 'granted' }),
      },
      ExpoMediaLibrary: createPermissionFunctions('photos'),
      ExpoMediaLibraryNext: {
        ...createPermissionFunctions('photos'),
        Asset: PhotoAsset,
        Album: SharedObject,
        Query: PhotoQuery,
      },
      ExpoContacts: createPermissionFunctions('contacts'),
      ExpoContactsNext: { ...createPermissionFunctions('contacts'), Contact: AddressBook },
    };
  },
});

export const camera = defineModules({
  host: ({ app }) => ({
    takePhoto() {
      const path = createPath('jpg');
      writeFileSync(path, createCanvas(600, 800).toBuffer('image/jpeg'));
      return app.copy({ uri: `file://${path}`, width: 600, height: 800 });
    },
    recordVideo() {
      const path = createPath('mp4');
      // Contains a location, which the app has to remove before an upload.
      writeFileSync(path, '\0\0\0\x18moov\0\0\0\x10udtaat home!');
      return app.copy({ uri: `file://${path}` });
    },
  }),

  modules: ({ createPermissionFunctions }, host) => {
    const [cameraPermission, microphonePermission] = [
      createPermissionFunctions('camera'),
      createPermissionFunctions('microphone'),
    ];
    let finishRecording: (video: Untyped) => void = () => {};
    const cameraView = {
      takePicture: async () => host.takePhoto(),
      record: () => new Promise((resolve) => (finishRecording = resolve)),
      stopRecording: async () => finishRecording(host.recordVideo()),
      toggleRecording: async () => undefined,
    };
    return {
      ExpoCamera: {
        getCameraPermissionsAsync: cameraPermission.getPermissionsAsync,
        requestCameraPermissionsAsync: cameraPermission.requestPermissionsAsync,
        getMicrophonePermissionsAsync: microphonePermission.getPermissionsAsync,
        requestMicrophonePermissionsAsync: microphonePermission.requestPermissionsAsync,
        toggleRecordingAsyncAvailable: true,
        ViewPrototypes: { ExpoCamera: cameraView },
      },
      ExpoVideoThumbnails: { getThumbnail: async () => host.takePhoto() },
    };
  },
});

export const images = defineModules({
  host: ({ app }) => ({
    async encodeAgain(uri: string, format: string) {
      const path = createPath(format === 'png' ? 'png' : 'jpg');
      const image = await loadImage(toPath(uri));
      const { width, height } = image;
      const canvas = createCanvas(width, height);
      canvas.getContext('2d').drawImage(image, 0, 0);
      writeFileSync(path, format === 'png' ? canvas.toBuffer('image/png') : canvas.toBuffer('image/jpeg'));
      return app.copy({ uri: `file://${path}`, width, height });
    },
  }),

  modules: ({ SharedObject, SharedRef, toAppPromise }, host) => {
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
      async saveAsync({ format }: Untyped) {
        return toAppPromise(host.encodeAgain(this.uri, format));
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

export const videos = defineModules({
  host: ({ app, videoPlayers }) => ({
    videoPlayers,
    runSoon: (callback: () => void) => app.global.setTimeout(callback, 0),
  }),

  modules: ({ SharedObject, asyncNoop }, host) => {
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
        host.videoPlayers.push(this);
      }
      play() {
        this.playing = true;
        host.runSoon(() => this.emit('playingChange', { isPlaying: true }));
      }
      pause() {
        this.playing = false;
        host.runSoon(() => this.emit('playingChange', { isPlaying: false }));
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
        setVideoCacheSizeAsync: asyncNoop,
        clearVideoCacheAsync: asyncNoop,
      },
    };
  },
});
