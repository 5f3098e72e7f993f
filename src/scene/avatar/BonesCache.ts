import { DispatcherManager } from '#core/events/DispatcherManager';
import { instanceOf } from '#core/services';
import { KsEvent } from '#core/tables/KsEvent';
import { EnterFrameManager } from '#core/time/EnterFrameManager';
import type { SkeletonDisplay } from '#engine';
import { BonesCacheItem } from './BonesCacheItem.ts';

type Answer = (display: SkeletonDisplay | null) => void;

interface Armature {
  users: number;
  /** Stays for a while after its last user. */
  isKept: boolean;
  askers: { method: Answer; thisObj: unknown }[];
  item: BonesCacheItem | null;
}

/** So many armatures that nobody uses are too many. */
const CACHE_MAX = 4;

/** Armatures by their folders: each is loaded and read once, however many figures it has. */
export class BonesCache {
  private readonly armatures = new Map<string, Armature>();

  static get instance(): BonesCache {
    return instanceOf(BonesCache);
  }

  init(): void {
    DispatcherManager.addListener(KsEvent.GAME_RECONNECTION, this.__reconnectHandler, this);
  }

  end(): void {
    DispatcherManager.removeListener(KsEvent.GAME_RECONNECTION, this.__reconnectHandler, this);
    for (const { item } of this.armatures.values()) item?.dispose();
    this.armatures.clear();
  }

  /** One more user. Calls back with a figure of its own when the folder has been read. */
  getBonesDisplay(name: string, keep = true, method?: Answer, thisObj?: unknown): void {
    const armature = this.armatures.get(name) ?? { users: 0, isKept: keep, askers: [], item: null };
    this.armatures.set(name, armature);
    armature.users++;
    armature.isKept = keep;
    if (method) armature.askers.push({ method, thisObj });
    if (armature.item) armature.item.load(name, this.__loaded, this);
    else EnterFrameManager.instance.addDelay(this);
  }

  /** One user less, who waits no longer. */
  clearBonesDisplay(name: string, method?: Answer, thisObj?: unknown): void {
    const armature = this.armatures.get(name);
    if (!armature) return;
    armature.users--;
    const { askers, users, isKept } = armature;
    const index = askers.findIndex((asker) => asker.method === method && asker.thisObj === thisObj);
    if (index >= 0) askers.splice(index, 1);
    if (users > 0) return;
    if (!isKept) this.free(name);
    else if (this.unused.length >= CACHE_MAX) this.gc();
  }

  /** Frees, on the next frame, what nobody uses. */
  gc(): void {
    this.collecting = true;
    EnterFrameManager.instance.addDelay(this);
  }

  $delayExecute(): void {
    if (this.collecting) for (const name of this.unused) this.free(name);
    this.collecting = false;
    for (const [name, armature] of this.armatures) {
      if (armature.item || !armature.askers.length) continue;
      armature.item = new BonesCacheItem();
      armature.item.load(name, this.__loaded, this);
    }
  }

  private collecting = false;

  private get unused(): string[] {
    return [...this.armatures].filter(([, { users }]) => users <= 0).map(([name]) => name);
  }

  private free(name: string): void {
    this.armatures.get(name)?.item?.dispose();
    this.armatures.delete(name);
  }

  private __loaded(name: string): void {
    const armature = this.armatures.get(name);
    if (!armature?.item) return;
    for (const { method, thisObj } of armature.askers.splice(0))
      method.call(thisObj, armature.item.getBonesDisplay());
  }

  /** What could not be read may be there now, for those who still wait. */
  private __reconnectHandler(): void {
    for (const armature of this.armatures.values()) {
      if (!armature.item?.isBroken) continue;
      armature.item.dispose();
      armature.item = null;
      EnterFrameManager.instance.addDelay(this);
    }
  }
}
