import { Image, now, type ResourceType, resources } from '#engine';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { GObj } from '../GObj.ts';
import { Handler } from '../Handler.ts';
import { instanceOf } from '../services.ts';
import { GConfig } from '../tables/GConfig.ts';
import { KsEvent } from '../tables/KsEvent.ts';
import { LoaderConst } from '../tables/LoaderConst.ts';
import { LoaderItem } from './LoaderItem.ts';
import { type LoadComplete, LoaderVO } from './LoaderVO.ts';

/** Loads the engine may run beside those of this loader: groups, and pictures of skins. */
const OTHER_LOADS = 50;
/** Milliseconds after which a request has its turn before urgent ones: else the ground would wait for all figures on it. */
const PATIENCE = 2000;

/**
 * Loads files by URL: one download for all who ask at the same time, urgent ones first, and none for a URL that has
 * failed before.
 */
export class LoaderManager {
  private static slotClass: new (completeFunc: Handler) => LoaderItem = LoaderItem;

  /** The newest request for each URL that is waited for. */
  private readonly links = new Map<string, LoaderVO>();
  /** The oldest request of each URL that no slot has taken yet. */
  private queue: LoaderVO[] = [];
  private readonly failed = new Set<string>();
  private slots: LoaderItem[] = [];
  private starting = false;

  static get instance(): LoaderManager {
    return instanceOf(LoaderManager);
  }

  static readonly load: LoaderManager['load'] = (...values) => LoaderManager.instance.load(...values);

  /** The class of the slots. Slots that load finish their request first. */
  static setLoader(slotClass: new (completeFunc: Handler) => LoaderItem): void {
    LoaderManager.slotClass = slotClass;
    LoaderManager.instance.renewSlots();
  }

  init(): void {
    resources.setMaxLoads(GConfig.LOADER_MAX + OTHER_LOADS);
    this.slots = Array.from({ length: GConfig.LOADER_MAX }, () => this.createSlot());
    DispatcherManager.addListener(KsEvent.GAME_RECONNECTION, this.forgetFailures, this);
  }

  load<Data, Args>(
    url: string,
    complete: LoadComplete<Data, Args> | null,
    receiver?: unknown,
    priority: number = LoaderConst.PRIORITY_DEFAULT,
    args?: Args,
    type?: ResourceType,
    ver = true,
  ): void {
    const record = GObj.create(LoaderVO<Data, Args>);
    Object.assign(record, { url, complete, thisObject: receiver, priority, args, type, ver });
    if (this.failed.has(url)) record.answer();
    else this.enqueue(record as LoaderVO);
  }

  /** The requester no longer waits for this URL, or, without one, for anything that has not begun to load. */
  clearLoad(url: string | null | undefined, complete: unknown, receiver?: unknown): void {
    if (!url) {
      for (const waiting of this.queue) this.links.get(waiting.url)?.clearLink(complete, receiver);
      return;
    }
    const newest = this.links.get(url);
    if (!newest) return;
    if (!newest.nextLvo && newest.belongsTo(complete, receiver)) this.leaveLine(url);
    newest.clearLink(complete, receiver);
  }

  /** Lets URLs be tried again that failed: after a lost connection, or when the player asks for it. */
  forgetFailures(): void {
    this.failed.clear();
    Image.askAgain();
  }

  private enqueue(record: LoaderVO): void {
    const newest = this.links.get(record.url);
    this.links.set(record.url, record);
    if (newest) {
      record.nextLvo = newest;
      return;
    }
    record.since = now();
    if (record.priority === LoaderConst.PRIORITY_HIGHT) this.queue.unshift(record);
    else this.queue.push(record);
    this.startSlots();
  }

  /** A file that is loaded already frees its slot at once, so the walk begins anew for each request. */
  private startSlots(): void {
    if (this.starting) return;
    this.starting = true;
    try {
      while (this.queue.length) {
        const idle = this.slots.find((slot) => !slot.loading);
        if (!idle) break;
        idle.load(this.takeNext());
      }
    } finally {
      this.starting = false;
    }
  }

  /** The head of the line, unless somebody has waited for too long. */
  private takeNext(): LoaderVO {
    const oldest = this.queue.reduce((first, other) => (other.since < first.since ? other : first));
    const next = now() - oldest.since > PATIENCE ? oldest : this.queue[0];
    this.queue.splice(this.queue.indexOf(next), 1);
    return next;
  }

  private __completeHandler(loaded: LoaderVO): void {
    const { url } = loaded;
    if (loaded.data === undefined) this.failed.add(url);
    const newest = this.links.get(url);
    // A request that was made anew while the first one loaded is served by it.
    this.leaveLine(url);
    newest?.take(loaded);
    newest?.completeLink();
    this.renewSlots();
    this.startSlots();
  }

  private leaveLine(url: string): void {
    this.links.delete(url);
    this.queue = this.queue.filter((waiting) => waiting.url !== url);
  }

  private createSlot(): LoaderItem {
    return new LoaderManager.slotClass(Handler.create(this, this.__completeHandler));
  }

  private renewSlots(): void {
    this.slots = this.slots.map((slot) => {
      if (slot.loading || slot.constructor === LoaderManager.slotClass) return slot;
      slot.dispose();
      return this.createSlot();
    });
  }
}
