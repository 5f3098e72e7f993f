import { externalInterface } from '#engine';
import { instanceOf } from '../services.ts';
import { ComConst } from '../tables/ComConst.ts';
import { zup } from '../zup.ts';
import { LoaderManager } from './LoaderManager.ts';
import type { LoaderVO } from './LoaderVO.ts';

/** Checksums by URL, as the game asks for it, without the version. */
type Md5Table = Record<string, string>;

interface NativeMessage {
  key: string;
  url?: string;
  data?: unknown;
}

type Reply = (message: NativeMessage) => void;

/** A slot that loads on once the app has fetched its file. */
interface Waiting {
  /** The file it waits for now; it may have given up on an earlier one. */
  readonly awaited: string | undefined;
  delayLoad(): void;
}

/** How many new copies the app stores before its table of them is saved. */
const SAVE_EVERY = 10;

/**
 * The phone app keeps resources in its own store. Two tables of checksums, of the store and of the server, tell which
 * of them the app must fetch anew before the game loads them.
 */
export class NativeResManager {
  /** Set once the server's table is known. Until then everything is loaded as it is. */
  flag = false;
  private local: Md5Table = {};
  private remote: Md5Table = {};
  private unsaved = 0;
  private readonly replies = new Map<string, Reply>();
  private readonly waiting = new Map<string, Waiting[]>();
  private launched: (() => void) | null = null;

  static get instance(): NativeResManager {
    return instanceOf(NativeResManager);
  }

  init(): void {
    externalInterface.addCallback('sendToJS_Update', (text) => this.__messageHandler(text));
  }

  /** Reads both tables, then calls back. Without the server's table it never does, so nothing may wait for it. */
  launch(callback?: () => void, receiver?: unknown): void {
    this.launched = callback ? () => callback.call(receiver) : null;
    zup.debug('开始加载本地MD5文件');
    LoaderManager.load(`${ComConst.RES_URL}resmd5.json`, this.__localHandler, this);
  }

  /** Whether the app's copy is missing or old. */
  checkNeedPreload(url: string): boolean {
    return this.flag && (!this.local[url] || this.local[url] !== this.remote[url]);
  }

  /** Lets the app fetch the file; the slot loads it when the app says that it is there. */
  sendToPreload({ url }: LoaderVO, slot: Waiting): void {
    this.waiting.set(url, [...(this.waiting.get(url) ?? []), slot]);
    this.send({ key: 'preload', url });
  }

  /** Notes that the app now has the current copy. */
  recordMd5(url: string): void {
    const current = this.remote[url];
    if (!current || this.local[url] === current) return;
    this.local[url] = current;
    if (++this.unsaved < SAVE_EVERY) return;
    this.unsaved = 0;
    const message = { key: 'saveLocalMd5', url: `${ComConst.RES_URL}md5.json`, data: this.local };
    this.sendToNative(message, () => this.removeCallback(message.key));
  }

  sendToNative(message: NativeMessage, callback: Reply): void {
    this.replies.set(message.key, callback);
    this.send(message);
  }

  removeCallback(key: string): void {
    this.replies.delete(key);
  }

  private send(message: NativeMessage): void {
    externalInterface.call('sendToNative_Update', JSON.stringify(message));
  }

  private __localHandler({ data }: LoaderVO<Md5Table>): void {
    zup.debug('本地MD5文件加载完成功');
    if (data) this.local = data;
    zup.debug('开始加载外网 MD5文件');
    LoaderManager.load(`${ComConst.RES_URL}resmd5${ComConst.VER}.json`, this.__remoteHandler, this);
  }

  private __remoteHandler({ data }: LoaderVO<Md5Table>): void {
    zup.debug('外网 MD5文件加载完结束');
    if (!data) return;
    zup.debug('外网 MD5文件加载完成功');
    this.remote = data;
    this.flag = true;
    const launched = this.launched;
    this.launched = null;
    launched?.();
  }

  private __messageHandler(text: string): void {
    const message = parseMessage(text);
    if (!message) {
      zup.warn(`The app sent what is no message: ${text}`);
    } else if (message.key === 'preload' && message.url) {
      const slots = this.waiting.get(message.url) ?? [];
      this.waiting.delete(message.url);
      for (const slot of slots) if (slot.awaited === message.url) slot.delayLoad();
    } else {
      this.replies.get(message.key)?.(message);
    }
  }
}

function parseMessage(text: string): NativeMessage | null {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}
