import fs from 'node:fs';
import {basename, dirname, join} from 'node:path';
import {DatabaseSync, type SQLInputValue, type StatementSync} from 'node:sqlite';
import {fileURLToPath, pathToFileURL} from 'node:url';
import type {NativeLibrary} from '../host';
import {callService} from './network';

type Secret = {keychainAccessible?: number};
const AFTER_FIRST_UNLOCK = 0;
const WHEN_UNLOCKED = 5;

/** The key store. On an iPhone a locked phone opens only what was stored for such times. */
const secrets: NativeLibrary = ({device}) => {
  const isClosed = (key?: string) =>
    device.system === 'ios' &&
    device.isLocked &&
    !(key && device.secrets.get(key)?.isReadWhenLocked);
  const refuse = () => {
    throw new Error('User interaction is not allowed.');
  };
  return {
    ExpoSecureStore: {
      AFTER_FIRST_UNLOCK,
      WHEN_UNLOCKED,
      getValueWithKeyAsync: async (key: string) =>
        device.secrets.has(key) && isClosed(key)
          ? refuse()
          : (device.secrets.get(key)?.value ?? null),
      setValueWithKeyAsync: async (value: string, key: string, options: Secret) => {
        const wanted = options.keychainAccessible;
        const isReadWhenLocked =
          wanted === undefined
            ? (device.secrets.get(key)?.isReadWhenLocked ?? false)
            : wanted === AFTER_FIRST_UNLOCK;
        if (isClosed(key) && !isReadWhenLocked) {
          refuse();
        }
        device.secrets.set(key, {value, isReadWhenLocked});
        return true;
      },
      deleteValueWithKeyAsync: async (key: string) => {
        device.secrets.delete(key);
      },
    },
  };
};

type Params = Record<string, SQLInputValue>;

/** Real databases in the phone's folder, so that a killed app finds what it had committed. */
const databases: NativeLibrary = ({device, engine}) => {
  const {SharedObject} = engine.global.expo as {SharedObject: new () => object};
  const folder = join(device.folder, 'databases');

  class NativeDatabase extends SharedObject {
    database: DatabaseSync;

    constructor(path: string) {
      super();
      this.database = new DatabaseSync(path.startsWith('file:') ? fileURLToPath(path) : path);
    }
    async initAsync() {}
    initSync() {}
    async execAsync(sql: string) {
      this.database.exec(sql);
    }
    execSync(sql: string) {
      this.database.exec(sql);
    }
    async isInTransactionAsync() {
      return this.database.isTransaction;
    }
    isInTransactionSync() {
      return this.database.isTransaction;
    }
    async prepareAsync(statement: NativeStatement, sql: string) {
      statement.prepared = this.database.prepare(sql);
    }
    prepareSync(statement: NativeStatement, sql: string) {
      statement.prepared = this.database.prepare(sql);
    }
    async closeAsync() {
      this.database.close();
    }
    closeSync() {
      this.database.close();
    }
  }

  class NativeStatement extends SharedObject {
    prepared?: StatementSync;
    rows: unknown[][] = [];

    runSync(_database: unknown, values: Params, blobs: Params, isList: boolean) {
      const statement = this.prepared as StatementSync;
      const params = {...values, ...blobs};
      const given = isList ? Object.values(params) : [params as unknown as SQLInputValue];
      statement.setReturnArrays(true);
      this.rows = statement.all(...given);
      return {lastInsertRowId: 0, changes: 0, firstRowValues: this.rows.shift() ?? []};
    }
    async runAsync(database: unknown, values: Params, blobs: Params, isList: boolean) {
      return this.runSync(database, values, blobs, isList);
    }
    stepSync() {
      return this.rows.shift() ?? null;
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
    getColumnNamesSync() {
      return this.prepared?.columns().map(({name}) => name) ?? [];
    }
    async getColumnNamesAsync() {
      return this.getColumnNamesSync();
    }
    resetSync() {}
    async resetAsync() {}
    finalizeSync() {}
    async finalizeAsync() {}
  }

  return {
    ExpoSQLite: {
      defaultDatabaseDirectory: folder,
      bundledExtensions: {},
      ensureDatabasePathExistsAsync: async () => undefined,
      ensureDatabasePathExistsSync: () => undefined,
      NativeDatabase,
      NativeStatement,
    },
  };
};

type Relocation = {overwrite?: boolean};
type Making = {intermediates?: boolean; idempotent?: boolean; overwrite?: boolean};

/** Real files in the phone's folder. */
const files: NativeLibrary = ({device, engine, emitFrom}) => {
  const {SharedObject} = engine.global.expo as {SharedObject: new () => object};
  /** Android wants the codes of characters that no address may hold. */
  const refuseIllegal = (address: string) => {
    if (device.system === 'android' && /[\s"<>\\^`{|}[\]]|%(?![\da-f]{2})/i.test(address)) {
      throw new Error(`Illegal character in ${address}`);
    }
  };
  const pathOf = (uri: string) => {
    refuseIllegal(uri);
    return fileURLToPath(uri);
  };
  const bytesOf = (content: string | Uint8Array | ArrayBuffer) =>
    typeof content === 'string' ? content : Buffer.from(content as Uint8Array);

  class Entry extends SharedObject {
    uri: string;

    constructor(uri: string) {
      super();
      this.uri = uri;
    }
    validatePath() {}
    get path() {
      return pathOf(this.uri);
    }
    get exists() {
      return fs.existsSync(this.path);
    }
    delete() {
      fs.rmSync(this.path, {recursive: true});
    }
    targetIn(destination: Entry) {
      const isFolder = destination.exists && fs.statSync(destination.path).isDirectory();
      return isFolder ? join(destination.path, basename(this.path)) : destination.path;
    }
    copySync(destination: Entry, {overwrite = false}: Relocation = {}) {
      const target = this.targetIn(destination);
      fs.cpSync(this.path, target, {recursive: true, force: overwrite, errorOnExist: true});
    }
    async copy(destination: Entry, options?: Relocation) {
      this.copySync(destination, options);
    }
    moveSync(destination: Entry, {overwrite = false}: Relocation = {}) {
      const target = this.targetIn(destination);
      if (fs.existsSync(target)) {
        if (!overwrite || target === this.path) {
          throw new Error('Destination already exists');
        }
        fs.rmSync(target, {recursive: true});
      }
      fs.renameSync(this.path, target);
      this.uri = pathToFileURL(target).href;
    }
    async move(destination: Entry, options?: Relocation) {
      this.moveSync(destination, options);
      await device.confirmMove();
    }
    rename(name: string) {
      const target = join(dirname(this.path), name);
      fs.renameSync(this.path, target);
      this.uri = pathToFileURL(target).href;
    }
  }

  class FileSystemFile extends Entry {
    get size() {
      return this.exists ? fs.statSync(this.path).size : null;
    }
    get lastModified() {
      return this.exists ? fs.statSync(this.path).mtimeMs : null;
    }
    get type() {
      return '';
    }
    info() {
      return {exists: this.exists, uri: this.uri, size: this.size};
    }
    create({intermediates, overwrite}: Making = {}) {
      if (intermediates) {
        fs.mkdirSync(dirname(this.path), {recursive: true});
      }
      fs.writeFileSync(this.path, '', {flag: overwrite ? 'w' : 'wx'});
    }
    textSync() {
      return fs.readFileSync(this.path, 'utf8');
    }
    async text() {
      return this.textSync();
    }
    base64Sync() {
      return fs.readFileSync(this.path, 'base64');
    }
    async base64() {
      return this.base64Sync();
    }
    bytesSync() {
      return new Uint8Array(fs.readFileSync(this.path));
    }
    async bytes() {
      return this.bytesSync();
    }
    writeSync(content: string | Uint8Array, {append}: {append?: boolean} = {}) {
      fs.writeFileSync(this.path, bytesOf(content), {flag: append ? 'a' : 'w'});
    }
    async write(content: string | Uint8Array, options?: {append?: boolean}) {
      this.writeSync(content, options);
    }
    open(mode?: string) {
      const file = fs.openSync(this.path, mode === 'r' || this.exists ? 'r+' : 'w+');
      const handle = new FileSystemFileHandle();
      handle.file = file;
      return handle;
    }
  }

  class FileSystemFileHandle extends SharedObject {
    file = 0;
    offset = 0;

    get size() {
      return fs.fstatSync(this.file).size;
    }
    readBytes(length: number) {
      const bytes = new Uint8Array(length);
      const count = fs.readSync(this.file, bytes, 0, length, this.offset);
      this.offset += count;
      return bytes.slice(0, count);
    }
    writeBytes(bytes: Uint8Array) {
      this.offset += fs.writeSync(this.file, bytes, 0, bytes.length, this.offset);
    }
    close() {
      fs.closeSync(this.file);
    }
  }

  class FileSystemDirectory extends Entry {
    get size() {
      return null;
    }
    info() {
      return {exists: this.exists, uri: this.uri};
    }
    create({intermediates, idempotent}: Making = {}) {
      if (!idempotent || !this.exists) {
        fs.mkdirSync(this.path, {recursive: intermediates});
      }
    }
    listAsRecords() {
      return fs.readdirSync(this.path, {withFileTypes: true}).map(entry => ({
        isDirectory: entry.isDirectory(),
        uri: pathToFileURL(join(this.path, entry.name)).href,
      }));
    }
  }

  const download = async (url: string, target: Entry, signal: AbortSignal, headers = {}) => {
    refuseIllegal(url);
    const answer = await callService(device, url, {headers: Object.entries(headers), signal});
    if (!answer.ok) {
      throw new Error(`Unable to download a file: response has status: ${answer.status}`);
    }
    const bytes = Buffer.from(await answer.arrayBuffer());
    fs.writeFileSync(target.path, bytes);
    return {bytesWritten: bytes.length, totalBytes: bytes.length};
  };

  class FileSystemDownloadTask extends SharedObject {
    control = new AbortController();

    async start(url: string, target: Entry, options?: {headers?: Record<string, string>}) {
      await download(url, target, this.control.signal, options?.headers);
      return target.uri;
    }
    cancel() {
      this.control.abort();
    }
  }

  const downloads = new Map<string, AbortController>();
  return {
    FileSystem: {
      FileSystemDownloadTask,
      FileSystemFile,
      FileSystemDirectory,
      FileSystemFileHandle,
      documentDirectory: `${device.addressOf('documents')}/`,
      cacheDirectory: `${device.addressOf('cache')}/`,
      bundleDirectory: 'file:///app/',
      availableDiskSpace: 64 * 1024 ** 3,
      info: (uri: string) => {
        const path = pathOf(uri);
        const exists = fs.existsSync(path);
        return {exists, isDirectory: exists ? fs.statSync(path).isDirectory() : null};
      },
      downloadFileAsync: async (
        url: string,
        target: Entry,
        options?: {headers?: Record<string, string>},
        uuid = '',
      ) => {
        const control = new AbortController();
        downloads.set(uuid, control);
        const data = await download(url, target, control.signal, options?.headers);
        emitFrom('FileSystem', 'downloadProgress', {uuid, data});
        return target.uri;
      },
      cancelDownloadAsync: (uuid: string) => downloads.get(uuid)?.abort(),
    },
  };
};

export const storage = [secrets, databases, files];
