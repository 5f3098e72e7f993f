import { now, resources } from '#engine';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { usable } from '../globals.ts';
import type { Handler } from '../Handler.ts';
import { GConfig } from '../tables/GConfig.ts';
import { KsEvent } from '../tables/KsEvent.ts';
import type { LoaderVO } from './LoaderVO.ts';
import { UrlUtil } from './UrlUtil.ts';

/** A loading slot: it loads one request at a time, and hands it on when the file is there, missing or too late. */
export class LoaderItem {
  protected request: LoaderVO | null = null;
  protected startTime = 0;

  constructor(private readonly completeFunc: Handler) {
    DispatcherManager.addListener(KsEvent.HEARTBEAT, this.__heartbeatHandler, this);
  }

  get loading(): boolean {
    return this.request !== null;
  }

  load(request: LoaderVO): void {
    if (this.loading) return;
    this.request = request;
    this.startLoad(request);
  }

  completeHandler(data: unknown, url: string): void {
    const request = this.request;
    if (request?.loadurl === url) this.finish(request, data);
    // The requesters hold the file themselves by now; what came too late belongs to nobody.
    if (data !== undefined) resources.destroy(url);
  }

  dispose(): void {
    DispatcherManager.removeListener(KsEvent.HEARTBEAT, this.__heartbeatHandler, this);
  }

  protected startLoad(request: LoaderVO): void {
    const version = request.ver && usable(GConfig.VER) ? `?v=${GConfig.VER}` : '';
    request.type ??= UrlUtil.getTypeByUrl(request.url);
    request.loadurl = request.url + version;
    this.startTime = now();
    resources.loadUrl(request.loadurl, this.completeHandler, this, request.type);
  }

  /** Runs when the request of this slot has taken too long. */
  protected timeOut(request: LoaderVO): void {
    this.finish(request, undefined);
  }

  private finish(request: LoaderVO, data: unknown): void {
    this.request = null;
    request.data = data;
    this.completeFunc.execute(request);
  }

  private __heartbeatHandler(): void {
    const late = now() - this.startTime >= GConfig.LOADER_TIMEOUT_TIME;
    if (this.request && late && GConfig.LOADER_TIMEOUT) this.timeOut(this.request);
  }
}
