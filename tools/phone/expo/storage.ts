// Expo modules for the database, the secure storage and files.
import { readFileSync, statSync, writeFileSync } from 'node:fs';
import { DatabaseSync, type StatementSync } from 'node:sqlite';
import type { Untyped } from '../types.ts';
import { defineModules } from './defineModules.ts';

export const toPath = (uri: string) => uri.replace('file://', '');

/** Creates the app's key-value storage with these items, as if the app had saved them earlier. */
function createDatabase(items: Record<string, string>) {
  const database = new DatabaseSync(':memory:');
  database.exec('CREATE TABLE storage (key TEXT PRIMARY KEY NOT NULL, value TEXT)');
  const insert = database.prepare('INSERT INTO storage VALUES (?, ?)');
  for (const [key, value] of Object.entries(items)) insert.run(key, value);
  return database;
}

export const database = defineModules({
  host: ({ app, storage }) => ({
    open: () => (storage.database ??= createDatabase(storage.items ?? {})),
    run(statement: StatementSync, params: Record<string, string>) {
      const values = Object.values(params);
      statement.setReturnArrays(true);
      if (statement.columns().length)
        return app.copy({ rows: statement.all(...values), changes: 0, lastInsertRowId: 0 });
      const { changes, lastInsertRowid } = statement.run(...values);
      return app.copy({ rows: [], changes: Number(changes), lastInsertRowId: Number(lastInsertRowid) });
    },
    getColumnNames: (statement: StatementSync) => app.copy(statement.columns().map(({ name }) => name)),
  }),

  modules: ({ SharedObject, noop, asyncNoop }, host) => {
    class NativeDatabase extends SharedObject {
      database = host.open();
      initSync() {}
      async initAsync() {}
      execSync(source: string) {
        this.database.exec(source);
      }
      async execAsync(source: string) {
        this.database.exec(source);
      }
      prepareSync(statement: NativeStatement, source: string) {
        statement.prepared = this.database.prepare(source);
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
      rows: Untyped[] = [];
      runSync(_: unknown, params: Untyped) {
        const result = host.run(this.prepared!, params);
        this.rows = result.rows;
        return {
          lastInsertRowId: result.lastInsertRowId,
          changes: result.changes,
          firstRowValues: this.rows.shift() ?? [],
        };
      }
      async runAsync(_: unknown, params: Untyped) {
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
        return host.getColumnNames(this.prepared!);
      }
      async getColumnNamesAsync() {
        return this.getColumnNamesSync();
      }
      finalizeSync() {}
      async finalizeAsync() {}
    }
    return {
      ExpoSQLite: {
        NativeDatabase,
        NativeStatement,
        defaultDatabaseDirectory: '/data',
        bundledExtensions: {},
        ensureDatabasePathExistsSync: noop,
        ensureDatabasePathExistsAsync: asyncNoop,
      },
    };
  },
});

export const secrets = defineModules({
  host: ({ storage }) => storage.secrets,
  modules: (_, secrets) => ({
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
      setValueWithKeyAsync: async (value: string, key: string) => void secrets.set(key, value),
      deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
      getValueWithKeySync: (key: string) => secrets.get(key) ?? null,
      setValueWithKeySync: (value: string, key: string) => void secrets.set(key, value),
    },
  }),
});

export const files = defineModules({
  host: ({ locateAsset }) => ({
    getSize: (uri: string) => statSync(toPath(uri)).size,
    exists: (uri: string) => toPath(uri).startsWith('/'),
    read: (uri: string) => readFileSync(toPath(uri), 'utf8'),
    readPart: (uri: string, from: number, length: number) =>
      readFileSync(toPath(uri)).subarray(from, from + length),
    overwrite(uri: string, from: number, newBytes: Uint8Array) {
      const bytes = readFileSync(toPath(uri));
      bytes.set(newBytes, from);
      writeFileSync(toPath(uri), bytes);
    },
    locateAsset: (url: string) => `file://${locateAsset(url)}`,
  }),

  modules: ({ SharedObject }, host) => {
    class FileHandle extends SharedObject {
      offset = 0;
      uri: string;
      constructor(uri: string) {
        super();
        this.uri = uri;
      }
      async readBytes(length: number) {
        return new Uint8Array(Array.from(host.readPart(this.uri, this.offset, length)));
      }
      async writeBytes(bytes: Uint8Array) {
        host.overwrite(this.uri, this.offset, bytes);
      }
      close() {}
    }
    class FileSystemPath extends SharedObject {
      uri: string;
      constructor(...uris: Untyped[]) {
        super();
        this.uri = uris.map((uri) => uri.uri ?? uri).join('/');
      }
      validatePath() {}
      get size() {
        return host.getSize(this.uri);
      }
      get exists() {
        return host.exists(this.uri);
      }
      textSync() {
        return host.read(this.uri);
      }
      async text() {
        return host.read(this.uri);
      }
      /** Doesn't copy the file. The target refers to the same one. */
      async copy(target: FileSystemPath) {
        target.uri = this.uri;
      }
      open() {
        return new FileHandle(this.uri);
      }
      create() {}
      delete() {}
      write() {}
    }
    return {
      FileSystem: {
        FileSystemFile: FileSystemPath,
        FileSystemDirectory: FileSystemPath,
        documentDirectory: 'file:///documents/',
        cacheDirectory: 'file:///cache/',
        bundleDirectory: 'file:///bundle/',
      },
      ExpoAsset: { downloadAsync: async (url: string) => host.locateAsset(url) },
    };
  },
});
