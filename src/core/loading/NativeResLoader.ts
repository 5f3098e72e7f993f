import { now } from '#engine';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import type { Handler } from '../Handler.ts';
import { GConfig } from '../tables/GConfig.ts';
import { KsEvent } from '../tables/KsEvent.ts';
import { LoaderItem } from './LoaderItem.ts';
import type { LoaderVO } from './LoaderVO.ts';
import { NativeResManager } from './NativeResManager.ts';

/** A loading slot inside the phone app, which may first have to fetch the file into its store. */
export class NativeResLoader extends LoaderItem {
  private needPreload = false;
  /** The request that waits for the app. */
  private held: LoaderVO | null = null;
  private heldSince = 0;

  constructor(completeFunc: Handler) {
    super(completeFunc);
    DispatcherManager.addListener(KsEvent.HEARTBEAT, this.__heartbeatHandler, this);
  }

  get awaited(): string | undefined {
    return this.held?.url;
  }

  override load(request: LoaderVO): void {
    if (this.loading) return;
    this.needPreload = NativeResManager.instance.checkNeedPreload(request.url);
    this.held = this.request = request;
    this.heldSince = now();
    if (this.needPreload) NativeResManager.instance.sendToPreload(request, this);
    else this.delayLoad();
  }

  delayLoad(): void {
    const request = this.held;
    this.held = null;
    if (request) this.startLoad(request);
  }

  override completeHandler(data: unknown, url: string): void {
    const request = this.request;
    const fetched = this.needPreload && data !== undefined && request?.loadurl === url;
    if (fetched) NativeResManager.instance.recordMd5(request.url);
    super.completeHandler(data, url);
  }

  override dispose(): void {
    DispatcherManager.removeListener(KsEvent.HEARTBEAT, this.__heartbeatHandler, this);
  }

  /** An app that does not answer must not keep the file from the player. */
  private __heartbeatHandler(): void {
    const late = now() - this.heldSince >= GConfig.LOADER_TIMEOUT_TIME;
    if (!this.held || !late || !GConfig.LOADER_TIMEOUT) return;
    this.needPreload = false;
    this.delayLoad();
  }
}
