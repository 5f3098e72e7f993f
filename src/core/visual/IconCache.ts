import { now, type Texture } from '#engine';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { LoaderManager } from '../loading/LoaderManager.ts';
import type { LoaderVO } from '../loading/LoaderVO.ts';
import { instanceOf } from '../services.ts';
import { GConfig } from '../tables/GConfig.ts';
import { KsEvent } from '../tables/KsEvent.ts';
import { LoaderConst } from '../tables/LoaderConst.ts';
import { EnterFrameManager } from '../time/EnterFrameManager.ts';
import { zup } from '../zup.ts';

/** Called with the texture, or without one when there is none to be had. */
export type IconAnswer = (texture: Texture | undefined, url: string) => void;

interface Asker {
  answer: IconAnswer;
  receiver: unknown;
}

interface Icon {
  /** Displays that hold it. */
  users: number;
  /** Who waits for the picture; after a failure for the connection to come back. */
  askers: Asker[];
  loading: boolean;
  /** Somebody can't wait for it. */
  urgent?: boolean;
  /** What was loaded; without data when that failed. */
  record?: LoaderVO<Texture>;
}

/** Single pictures by address: one download and one texture for all who show them. */
export class IconCache {
  private readonly icons = new Map<string, Icon>();
  private readonly starting = new Set<string>();
  private collecting = false;

  static get instance(): IconCache {
    return instanceOf(IconCache);
  }

  init(): void {
    DispatcherManager.addListener(KsEvent.GAME_RECONNECTION, this.__reconnectHandler, this);
  }

  end(): void {
    DispatcherManager.removeListener(KsEvent.GAME_RECONNECTION, this.__reconnectHandler, this);
  }

  /** One more user. The answer comes at once when the picture is there. */
  getIcon(url: string, answer?: IconAnswer, receiver?: unknown, urgent?: boolean): void {
    const icon = this.icons.get(url) ?? { users: 0, askers: [], loading: false };
    this.icons.set(url, icon);
    icon.users++;
    icon.urgent ||= urgent;
    if (answer && !icon.record?.data) icon.askers.push({ answer, receiver });
    if (icon.record) answer?.call(receiver, icon.record.data, url);
    else this.start(url, icon);
  }

  /** One user less. The picture stays until a collection. */
  clearIcon(url: string, answer?: IconAnswer, receiver?: unknown): void {
    const icon = this.icons.get(url);
    if (!icon) return;
    icon.users = Math.max(0, icon.users - 1);
    if (icon.users === 0) icon.askers = [];
    const index = icon.askers.findIndex((asker) => asker.answer === answer && asker.receiver === receiver);
    if (index >= 0) icon.askers.splice(index, 1);
  }

  /** Asks for a collection on the next frame. Early in the run everything is kept. */
  gc(): void {
    if (now() < GConfig.cacheLastTime) return;
    this.collecting = true;
    EnterFrameManager.instance.addDelay(this);
  }

  /** Loads begin here, a frame late, so that a picture set and changed again costs no download. */
  $delayExecute(): void {
    for (const url of this.starting) {
      const icon = this.icons.get(url);
      if (icon?.askers.length) this.load(url, icon);
      else if (icon) icon.loading = false;
    }
    this.starting.clear();
    if (this.collecting) this.collect();
  }

  private start(url: string, icon: Icon): void {
    if (icon.loading) return;
    icon.loading = true;
    this.starting.add(url);
    EnterFrameManager.instance.addDelay(this);
  }

  private load(url: string, { urgent }: Icon): void {
    const priority = urgent ? LoaderConst.PRIORITY_HIGHT : LoaderConst.PRIORITY_DEFAULT;
    LoaderManager.load(url, this.__loadComplete, this, priority, url, 'image');
  }

  private __loadComplete(record: LoaderVO<Texture, string>): void {
    const url = record.args as string;
    const icon = this.icons.get(url);
    if (!icon) {
      record.dispose();
      return;
    }
    icon.loading = false;
    icon.record = record;
    const { askers } = icon;
    if (record.data) icon.askers = [];
    for (const { answer, receiver } of askers.slice()) {
      try {
        answer.call(receiver, record.data, url);
      } catch (error) {
        zup.warn(error);
      }
    }
  }

  private collect(): void {
    this.collecting = false;
    for (const [url, icon] of this.icons) {
      if (icon.users > 0 || icon.loading) continue;
      icon.record?.dispose();
      this.icons.delete(url);
    }
  }

  /** What failed while the connection was away may be there now. */
  private __reconnectHandler(): void {
    LoaderManager.instance.forgetFailures();
    for (const [url, icon] of this.icons) {
      if (!icon.record || icon.record.data) continue;
      icon.record.dispose();
      icon.record = undefined;
      if (icon.askers.length) this.start(url, icon);
    }
  }
}
