// Expo's native side: `globalThis.expo` with the modules that the app asks for. What properties and events a native
// view has is read from the Kotlin and Swift sources of its package.
import { globSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { DatabaseSync, type StatementSync } from 'node:sqlite';
import { randomUUID } from 'node:crypto';
import { basename, extname, join } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import type { Request } from './requests.ts';
import type { Runtime } from './runtime.ts';
import type { Edges, Loose, Platform } from './types.ts';

/** What is on the phone already; a second start with the same one is the app opened again. */
export interface Storage {
  secrets: Map<string, string>;
  items?: Record<string, string>;
  /** Files to choose as photos. */
  photos?: string[];
  database?: DatabaseSync;
}
interface Options {
  app: Runtime;
  platform: Platform;
  project: string;
  insets: Edges;
  request: Request;
  emit: (name: string, ...args: unknown[]) => void;
  storage: Storage;
  link?: string;
  language: string;
  locateAsset: (url: string) => string;
  missing: (name: string) => void;
}

/** Runs inside the app's engine, where the classes that the app extends have to come from. */
const inside = (host: Loose) => {
  class EventEmitter {
    listeners = new Map<string, Set<unknown>>();
    startObserving?: (name: string) => void;
    addListener(name: string, listener: unknown) {
      const all = this.listeners.get(name) ?? new Set();
      this.listeners.set(name, all.add(listener));
      if (all.size === 1) this.startObserving?.(name);
      return { remove: () => this.removeListener(name, listener) };
    }
    removeListener(name: string, listener: unknown) {
      this.listeners.get(name)?.delete(listener);
    }
    removeAllListeners(name: string) {
      this.listeners.delete(name);
    }
    listenerCount(name: string) {
      return this.listeners.get(name)?.size ?? 0;
    }
    emit(name: string, ...args: unknown[]) {
      for (const listener of [...(this.listeners.get(name) ?? [])]) host.guard(listener, ...args);
    }
  }
  class NativeModule extends EventEmitter {}
  let lastId = 0;
  class SharedObject extends EventEmitter {
    __expo_shared_object_id__ = ++lastId;
    release() {}
  }
  class SharedRef extends SharedObject {
    nativeRefType = 'unknown';
  }
  const bytes = (base64: string) => {
    const list = host.bytes(base64);
    return new Uint8Array(Array.from<number>(list));
  };
  type Work = (settle: (value: Loose) => void, refuse: (error: unknown) => void) => void;
  const from = (work: Work) =>
    new Promise<Loose>((settle, refuse) => work(settle, (error) => refuse(new Error(String(error)))));

  class NativeResponse extends SharedObject {
    reply: Loose = {};
    get _rawHeaders() {
      return this.reply.headers ?? [];
    }
    get status() {
      return this.reply.status ?? -1;
    }
    get statusText() {
      return this.reply.statusText ?? '';
    }
    get url() {
      return this.reply.url ?? '';
    }
    get redirected() {
      return false;
    }
    get bodyUsed() {
      return false;
    }
    async startStreaming() {
      return bytes(this.reply.body);
    }
    cancelStreaming() {}
    async arrayBuffer() {
      return bytes(this.reply.body).buffer;
    }
    async text() {
      return host.text(this.reply.body);
    }
  }
  class NativeRequest extends SharedObject {
    response: NativeResponse;
    constructor(response: NativeResponse) {
      super();
      this.response = response;
    }
    async start(url: string, init: Loose, body: Loose) {
      this.response.reply = await from((settle, refuse) => {
        this.cancel = host.request(url, init, body, settle, refuse);
      });
    }
    cancel() {}
  }

  class NativeDatabase extends SharedObject {
    file: DatabaseSync = host.openDatabase();
    initSync() {}
    async initAsync() {}
    execSync(source: string) {
      this.file.exec(source);
    }
    async execAsync(source: string) {
      this.file.exec(source);
    }
    prepareSync(statement: NativeStatement, source: string) {
      statement.prepared = this.file.prepare(source);
      return statement;
    }
    async prepareAsync(statement: NativeStatement, source: string) {
      return this.prepareSync(statement, source);
    }
    closeSync() {}
    async closeAsync() {}
    isInTransactionSync() {
      return false;
    }
  }
  class NativeStatement extends SharedObject {
    prepared?: StatementSync;
    rows: Loose[] = [];
    runSync(_: unknown, params: Loose) {
      const result = host.runStatement(this.prepared, params);
      this.rows = result.rows;
      return {
        lastInsertRowId: result.lastInsertRowId,
        changes: result.changes,
        firstRowValues: this.rows.shift() ?? [],
      };
    }
    async runAsync(_: unknown, params: Loose) {
      return this.runSync(_, params);
    }
    stepSync() {
      return this.rows.shift();
    }
    async stepAsync() {
      return this.stepSync();
    }
    getAllSync() {
      return this.rows.splice(0);
    }
    async getAllAsync() {
      return this.getAllSync();
    }
    resetSync() {}
    async resetAsync() {}
    getColumnNamesSync() {
      return host.columnsOf(this.prepared);
    }
    async getColumnNamesAsync() {
      return this.getColumnNamesSync();
    }
    finalizeSync() {}
    async finalizeAsync() {}
  }

  class FileSystemPath extends SharedObject {
    uri: string;
    constructor(...uris: Loose[]) {
      super();
      this.uri = uris.map((uri) => uri.uri ?? uri).join('/');
    }
    validatePath() {}
    get size() {
      return host.sizeOf(this.uri);
    }
    get exists() {
      return host.fileExists(this.uri);
    }
    textSync() {
      return host.readFile(this.uri);
    }
    async text() {
      return host.readFile(this.uri);
    }
    create() {}
    delete() {}
    write() {}
  }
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
      host.later(() => this.emit('playingChange', { isPlaying: true }));
    }
    pause() {
      this.playing = false;
      host.later(() => this.emit('playingChange', { isPlaying: false }));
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
  class ImageRef extends SharedRef {}
  /** A picture that is drawn anew; what the app changes about it is not played. */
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
      return from((settle, refuse) => host.drawAnew(this.uri, format, settle, refuse));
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

  /** Lists the photos on the phone, whatever else is asked for. */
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
      return host.listPhotos(this.start, this.most);
    }
  }
  class PhotoAsset extends SharedObject {
    static async create(uri: string) {
      host.savePhoto(uri);
      return new PhotoAsset();
    }
  }
  let endFilm: (film: Loose) => void = () => {};
  const cameraView = {
    takePicture: async () => host.takePhoto(),
    record: () => new Promise((settle) => (endFilm = settle)),
    stopRecording: async () => endFilm(host.film()),
    toggleRecording: async () => undefined,
  };

  const nothing = () => {};
  const later = async () => undefined;
  const granted = async () => ({ granted: true, canAskAgain: true, status: 'granted', expires: 'never' });
  const permissions = { getPermissionsAsync: granted, requestPermissionsAsync: granted };
  const secrets = host.secrets;
  const modules = {
    ExpoFetchModule: { NativeRequest, NativeResponse },
    ExpoSQLite: {
      NativeDatabase,
      NativeStatement,
      defaultDatabaseDirectory: '/data',
      bundledExtensions: {},
      ensureDatabasePathExistsSync: nothing,
      ensureDatabasePathExistsAsync: later,
    },
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
      setValueWithKeyAsync: async (value: string, key: string) => void secrets.set(key, value),
      deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
      getValueWithKeySync: (key: string) => secrets.get(key) ?? null,
      setValueWithKeySync: (value: string, key: string) => void secrets.set(key, value),
    },
    ExpoAsset: { downloadAsync: async (url: string) => host.locateAsset(url) },
    FileSystem: {
      FileSystemFile: FileSystemPath,
      FileSystemDirectory: FileSystemPath,
      documentDirectory: 'file:///documents/',
      cacheDirectory: 'file:///cache/',
      bundleDirectory: 'file:///bundle/',
    },
    ExpoSplashScreen: {
      preventAutoHideAsync: async () => true,
      hideAsync: later,
      hide: nothing,
      setOptions: nothing,
      internalPreventAutoHideAsync: async () => true,
      internalMaybeHideAsync: async () => true,
    },
    ExponentConstants: {
      manifest: host.manifest,
      executionEnvironment: 'bare',
      statusBarHeight: host.insets.top,
      appOwnership: null,
      getWebViewUserAgentAsync: later,
    },
    ExpoApplication: {
      applicationName: 'Ombrel',
      applicationId: 'app.ombrel.mobile',
      nativeApplicationVersion: '1.0.0',
      nativeBuildVersion: '1',
      getAndroidId: () => 'android-id',
      getIosIdForVendorAsync: async () => 'ios-id',
    },
    ExpoDevice: {
      isDevice: true,
      brand: 'x',
      manufacturer: 'x',
      modelName: 'Phone',
      modelId: 'x',
      osName: host.platform,
      osVersion: '16',
      deviceType: 1,
      deviceName: 'Phone',
      hasPlatformFeatureAsync: async () => true,
    },
    ExpoHaptics: {
      notificationAsync: later,
      impactAsync: later,
      selectionAsync: later,
      performHapticsAsync: later,
    },
    ExpoClipboard: {
      getStringAsync: async () => '',
      setStringAsync: async () => true,
      hasStringAsync: async () => false,
    },
    ExpoLinking: { getLinkingURL: () => host.link },
    ExpoLocalization: {
      getLocales: () => [
        {
          languageTag: host.language,
          languageCode: host.language.split('-')[0],
          regionCode: 'US',
          textDirection: 'ltr',
          measurementSystem: 'us',
        },
      ],
      getCalendars: () => [{ calendar: 'gregory', timeZone: 'UTC', uses24hourClock: false, firstWeekday: 1 }],
    },
    ExpoNetwork: {
      getNetworkStateAsync: async () => ({ type: 'WIFI', isConnected: true, isInternetReachable: true }),
    },
    ExpoScreenOrientation: {
      lockAsync: later,
      lockPlatformAsync: later,
      unlockAsync: later,
      getOrientationAsync: async () => 1,
      getOrientationLockAsync: async () => 3,
      supportsOrientationLockAsync: async () => true,
    },
    ExpoStatusBar: {},
    ExpoImage: {
      Image: ImageRef,
      prefetch: async () => true,
      loadAsync: async () => new ImageRef(),
      clearMemoryCache: async () => true,
      clearDiskCache: async () => true,
      getCachePathAsync: async () => null,
    },
    ExpoVideo: {
      VideoPlayer,
      isPictureInPictureSupported: () => false,
      getCurrentVideoCacheSize: () => 0,
      setVideoCacheSizeAsync: later,
      clearVideoCacheAsync: later,
    },
    ExpoCrypto: {
      getRandomValues: (values: Uint8Array) => {
        for (let i = 0; i < values.length; i++) values[i] = Math.random() * 256;
      },
    },
    ExpoCryptoAES: { EncryptionKey: SharedObject, SealedData: SharedObject },
    ExpoWebBrowser: {
      openBrowserAsync: async (address: string) => {
        host.openBrowser(address);
        return { type: 'opened' };
      },
      // Only iPhones have it. On Android the way back is a link to the app.
      openAuthSessionAsync: async (address: string, returnAddress: string) => {
        const search = await from((settle, refuse) => host.allowElsewhere(address, settle, refuse));
        return { type: 'success', url: returnAddress + search };
      },
      dismissBrowser: nothing,
      warmUpAsync: later,
      coolDownAsync: later,
    },
    ExponentImagePicker: {
      launchImageLibraryAsync: async ({ selectionLimit }: Loose) => host.choosePhotos(selectionLimit),
      launchCameraAsync: async () => ({ canceled: true, assets: null }),
      getMediaLibraryPermissionsAsync: async () => ({ granted: true, status: 'granted' }),
      requestMediaLibraryPermissionsAsync: async () => ({ granted: true, status: 'granted' }),
    },
    ExpoImageManipulator: {
      Context: ImageContext,
      Image: ImageContext,
      manipulate: (uri: string) => new ImageContext(uri),
    },
    ExpoBlur: {},
    ExpoCamera: {
      getCameraPermissionsAsync: granted,
      requestCameraPermissionsAsync: granted,
      getMicrophonePermissionsAsync: granted,
      requestMicrophonePermissionsAsync: granted,
      toggleRecordingAsyncAvailable: true,
      ViewPrototypes: { ExpoCamera: cameraView },
    },
    ExpoMediaLibrary: permissions,
    ExpoMediaLibraryNext: {
      ...permissions,
      Asset: PhotoAsset,
      Album: SharedObject,
      Query: PhotoQuery,
    },
    ExpoDocumentPicker: { getDocumentAsync: async () => ({ canceled: true, assets: null }) },
    ExpoVideoThumbnails: { getThumbnail: async () => host.takePhoto() },
    ExpoContacts: permissions,
    ExpoContactsNext: { ...permissions, Contact: AddressBook },
    ExpoNotificationPermissionsModule: permissions,
    ExpoNotificationChannelManager: { setNotificationChannelAsync: async () => null },
    ExpoNotificationPresenter: { dismissAllNotificationsAsync: async () => {} },
    ExpoBadgeModule: { getBadgeCountAsync: async () => 0, setBadgeCountAsync: async () => true },
    ExpoSMS: { sendSMSAsync: async () => ({ result: 'sent' }) },
    ExpoSharing: { isAvailableAsync: async () => true, shareAsync: later },
  };
  const found: Record<string | symbol, unknown> = {};
  for (const [name, members] of Object.entries(modules))
    found[name] = Object.assign(new NativeModule(), members);
  const expo = {
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    modules: new Proxy(found, {
      get(target, name) {
        if (!(name in target) && typeof name === 'string' && name !== 'NativeModulesProxy')
          host.missing(name);
        return target[name];
      },
    }),
    uuidv4: host.uuid,
    uuidv5: host.uuid,
    getViewConfig: host.getViewConfig,
    reloadAppAsync: later,
    isRunningOnQuest: false,
    cacheDir: 'file:///cache/',
    documentsDir: 'file:///documents/',
    installOnUIRuntime: nothing,
  };
  Object.assign(globalThis, { expo });
};

/** What the app finds on the phone, as after an earlier visit. */
function databaseOf(items: Record<string, string>) {
  const database = new DatabaseSync(':memory:');
  database.exec('CREATE TABLE storage (key TEXT PRIMARY KEY NOT NULL, value TEXT)');
  const insert = database.prepare('INSERT INTO storage VALUES (?, ?)');
  for (const [key, value] of Object.entries(items)) insert.run(key, value);
  return database;
}

export function installExpo({
  app,
  platform,
  project,
  insets,
  request,
  emit,
  storage,
  link,
  language,
  locateAsset,
  missing,
}: Options) {
  const packages: Record<string, string> = {
    ExpoImage: 'expo-image',
    ExpoVideo: 'expo-video',
    ExpoBlur: 'expo-blur',
    ExpoCamera: 'expo-camera',
  };

  const configs = new Map<string, Loose>();

  function getViewConfig(moduleName: string, viewName?: string) {
    const key = `${moduleName}/${viewName ?? ''}`;
    if (!configs.has(key)) {
      const folder = join(project, 'node_modules', packages[moduleName] ?? 'none', platform);
      const files = globSync('**/*Module.{kt,swift}', { cwd: folder });
      const source = files.map((file) => readFileSync(join(folder, file), 'utf8')).join('\n');
      if (!source) missing(`view ${key}`);
      const names = [...source.matchAll(/\bProp(?:Group)?(?:<[^>]*>)?\(\s*"(\w+)"/g)].map(([, name]) => name);
      const listed = (pattern: RegExp) =>
        [...source.matchAll(pattern)].flatMap(([list]) =>
          [...list.matchAll(/"(\w+)"/g)].map(([, name]) => name!),
        );
      const lists = listed(/\bPropGroup\([\s\S]*?\)/g);
      const events = listed(/\b(?:Events\(|\w+Events = )[\s\S]*?[)\]]/g);
      configs.set(
        key,
        app.copy({
          validAttributes: Object.fromEntries([...names, ...lists].map((name) => [name, true])),
          directEventTypes: Object.fromEntries(
            events.map((name) => [name.replace(/^on/, 'top'), { registrationName: name }]),
          ),
        }),
      );
    }
    return configs.get(key);
  }

  const pathOf = (uri: string) => uri.replace('file://', '');
  const players: { playing: boolean; pause: () => void }[] = [];
  const host: Record<string, Loose> = {
    players,
    platform,
    link: link ?? null,
    language,
    insets: app.copy(insets),
    guard: app.guard,
    later: (work: () => void) => app.global.setTimeout(work, 0),
    missing,
    uuid: () => randomUUID(),
    getViewConfig,
    secrets: storage.secrets,
    manifest: app.copy(JSON.parse(readFileSync(join(project, 'app.json'), 'utf8')).expo),
    bytes: (base64?: string) => Buffer.from(base64 ?? '', 'base64'),
    text: (base64?: string) => Buffer.from(base64 ?? '', 'base64').toString('utf8'),
    request(
      url: string,
      init: Loose,
      body: Loose,
      settle: (value: unknown) => void,
      refuse: (error: unknown) => void,
    ) {
      const abort = new AbortController();
      request(url, {
        method: init.method,
        headers: [...init.headers].map(([name, value]) => [name, value] as [string, string]),
        body: body ? Buffer.from(body) : undefined,
        signal: abort.signal,
      })
        .then(async (reply) =>
          settle(
            app.copy({
              status: reply.status,
              statusText: reply.statusText,
              url,
              headers: [...reply.headers],
              body: Buffer.from(await reply.arrayBuffer()).toString('base64'),
            }),
          ),
        )
        .catch((error) => refuse(error?.cause ?? error));
      return () => abort.abort();
    },
    choosePhotos(limit: number) {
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
    listPhotos: (start: number, most: number) =>
      app.copy(
        (storage.photos ?? []).slice(start, start + most).map((path) => ({
          id: `file://${path}`,
          filename: basename(path),
          mediaType: 'image',
        })),
      ),
    savePhoto: (uri: string) => (storage.photos = [pathOf(uri), ...(storage.photos ?? [])]),
    takePhoto() {
      const canvas = createCanvas(600, 800);
      const path = join(tmpdir(), `${randomUUID()}.jpg`);
      writeFileSync(path, canvas.toBuffer('image/jpeg'));
      return app.copy({ uri: `file://${path}`, width: 600, height: 800 });
    },
    film() {
      const path = join(tmpdir(), `${randomUUID()}.mp4`);
      writeFileSync(path, 'a film');
      return app.copy({ uri: `file://${path}` });
    },
    openDatabase: () => (storage.database ??= databaseOf(storage.items ?? {})),
    runStatement(statement: StatementSync, params: Record<string, string>) {
      const values = Object.values(params);
      statement.setReturnArrays(true);
      if (statement.columns().length)
        return app.copy({ rows: statement.all(...values), changes: 0, lastInsertRowId: 0 });
      const { changes, lastInsertRowid } = statement.run(...values);
      return app.copy({ rows: [], changes: Number(changes), lastInsertRowId: Number(lastInsertRowid) });
    },
    columnsOf: (statement: StatementSync) => app.copy(statement.columns().map(({ name }) => name)),
    locateAsset: (url: string) => `file://${locateAsset(url)}`,
    sizeOf: (uri: string) => statSync(pathOf(uri)).size,
    drawAnew(
      uri: string,
      format: string,
      settle: (value: unknown) => void,
      refuse: (error: unknown) => void,
    ) {
      const path = join(tmpdir(), `${randomUUID()}.${format === 'png' ? 'png' : 'jpg'}`);
      loadImage(pathOf(uri)).then((image) => {
        const { width, height } = image;
        const canvas = createCanvas(width, height);
        canvas.getContext('2d').drawImage(image, 0, 0);
        writeFileSync(path, format === 'png' ? canvas.toBuffer('image/png') : canvas.toBuffer('image/jpeg'));
        settle(app.copy({ uri: `file://${path}`, width, height }));
      }, refuse);
    },
    /** Somebody goes on as the first account that the page of another service offers. */
    allowElsewhere(
      address: string,
      settle: (search: string) => void,
      refuse: (error: unknown) => void = () => {},
    ) {
      request(address)
        .then(async (reply) => {
          const [, link = ''] = /href="([^"]+)">Continue as/.exec(await reply.text()) ?? [];
          settle(new URL(link.replaceAll('&#38;', '&')).search);
        })
        .catch(refuse);
    },
    openBrowser(address: string) {
      const returnAddress = new URL(address).searchParams.get('redirect_uri');
      if (returnAddress)
        host.allowElsewhere(address, (search: string) => emit('url', { url: returnAddress + search }));
    },
    fileExists: (uri: string) => pathOf(uri).startsWith('/'),
    readFile: (uri: string) => readFileSync(pathOf(uri), 'utf8'),
  };
  app.run(`(${inside.toString()})`, 'expo.js')(host);
  return { players };
}
