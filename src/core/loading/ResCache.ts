import { now } from '#engine';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { GObj } from '../GObj.ts';
import { FileConst } from '../tables/FileConst.ts';
import { GConfig } from '../tables/GConfig.ts';
import { KsEvent } from '../tables/KsEvent.ts';
import { LoaderConst } from '../tables/LoaderConst.ts';
import { EnterFrameManager } from '../time/EnterFrameManager.ts';
import { zup } from '../zup.ts';
import { LoaderManager } from './LoaderManager.ts';
import type { LoaderVO } from './LoaderVO.ts';

interface Asker<Entry> {
  compFunc: (entry: Entry) => void;
  thisObject: unknown;
}

/**
 * Resources that many views share, by URL. Views count themselves in and out; what nobody uses is freed by a
 * collection. A cache says by `loaderRes` and `__loadComplete` how it comes by an entry, and ends in `store` or `fail`.
 */
export class ResCache<Entry = unknown> {
  cacheTime = 600_000;
  /** What is ready, by key. None once the cache is disposed. */
  protected _pools: Map<string, Entry> | null = new Map();
  protected readonly users = new Map<string, number>();
  protected readonly temporary = new Map<string, boolean>();
  private readonly waiting = new Map<string, Asker<Entry>[]>();
  private readonly loading = new Set<string>();
  protected readonly failed = new Set<string>();

  constructor() {
    DispatcherManager.addListener(KsEvent.GAME_RECONNECTION, this.__reconnectHandler, this);
  }

  /** Calls back with the entry, at once when it is there. What can't be loaded is waited for until a reconnection. */
  getDisplay(key: string, callback?: (entry: Entry) => void, receiver?: unknown): void {
    if (!this._pools) return;
    const entry = this._pools.get(key);
    if (entry !== undefined) {
      callback?.call(receiver, entry);
      return;
    }
    if (callback) {
      const askers = this.waiting.get(key) ?? [];
      askers.push({ compFunc: callback, thisObject: receiver });
      this.waiting.set(key, askers);
    }
    if (!this.failed.has(key)) this.startLoad(key);
  }

  /** One more user of the key. */
  addCache(key: string): void {
    this.users.set(key, (this.users.get(key) ?? 0) + 1);
  }

  delCache(key: string): void {
    const left = (this.users.get(key) ?? 0) - 1;
    if (left > 0) {
      this.users.set(key, left);
      return;
    }
    this.users.delete(key);
    if (this.failed.has(key)) this.waiting.delete(key);
  }

  add404res(key: string): void {
    this.failed.add(key);
  }

  setTempCache(key: string, temporary: boolean): void {
    this.temporary.set(key, temporary);
  }

  /** Asks for a collection on the next frame. Early in the run everything is kept. */
  gc(): void {
    if (now() >= GConfig.cacheLastTime) EnterFrameManager.instance.addDelay(this);
  }

  /** The collection: frees what has no user. */
  $delayExecute(): void {
    let freed = false;
    for (const [key, entry] of this._pools ?? []) {
      if (this.users.has(key)) continue;
      GObj.disposeObject(entry);
      this._pools?.delete(key);
      freed = true;
    }
    if (!freed) return;
    for (const key of this.waiting.keys()) if (!this.users.has(key)) this.waiting.delete(key);
  }

  dispose(): void {
    DispatcherManager.removeListener(KsEvent.GAME_RECONNECTION, this.__reconnectHandler, this);
    for (const entry of this._pools?.values() ?? []) GObj.disposeObject(entry);
    this._pools = null;
    this.waiting.clear();
  }

  protected loaderRes(key: string): void {
    const url = key + FileConst.json;
    LoaderManager.load(url, this.__loadComplete, this, LoaderConst.PRIORITY_DEFAULT, key);
  }

  protected __loadComplete(_record: LoaderVO<unknown, string>): void {}

  /** For caches whose entries have a picture beside their description. */
  protected __pngLoadComplet(_record: LoaderVO): void {}

  /** Keeps a finished entry and gives it to all who wait for it, in the order they asked. */
  protected store(key: string, entry: Entry): void {
    this.loading.delete(key);
    if (!this._pools) {
      GObj.disposeObject(entry);
      return;
    }
    this._pools.set(key, entry);
    const askers = this.waiting.get(key) ?? [];
    this.waiting.delete(key);
    for (const { compFunc, thisObject } of askers) {
      try {
        compFunc.call(thisObject, entry);
      } catch (error) {
        zup.warn(error);
      }
    }
  }

  /** There is no such resource; who waits for it stays without. */
  protected fail(key: string): void {
    this.loading.delete(key);
    this.add404res(key);
  }

  private startLoad(key: string): void {
    if (this.loading.has(key)) return;
    this.loading.add(key);
    this.loaderRes(key);
  }

  /** What failed while the connection was away may be there now; those who still wait for it get it. */
  private __reconnectHandler(): void {
    const failed = [...this.failed];
    this.failed.clear();
    LoaderManager.instance.forgetFailures();
    for (const key of failed) if (this.waiting.has(key)) this.startLoad(key);
  }
}
