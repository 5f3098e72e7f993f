import { resources } from '#engine';
import { usable } from '../globals.ts';
import type { Handler } from '../Handler.ts';
import { GConfig } from '../tables/GConfig.ts';
import type { LoaderVO } from './LoaderVO.ts';
import { UrlUtil } from './UrlUtil.ts';

/**
 * A loading slot: it loads one request at a time, and hands it on when the file is there or can't be had. The engine gives
 * up a file that has gone silent; one that still arrives may take its time.
 */
export class LoaderItem {
  protected request: LoaderVO | null = null;

  constructor(private readonly completeFunc: Handler) {}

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

  dispose(): void {}

  protected startLoad(request: LoaderVO): void {
    const version = request.ver && usable(GConfig.VER) ? `?v=${GConfig.VER}` : '';
    request.type ??= UrlUtil.getTypeByUrl(request.url);
    request.loadurl = request.url + version;
    resources.loadUrl(request.loadurl, this.completeHandler, this, request.type);
  }

  private finish(request: LoaderVO, data: unknown): void {
    this.request = null;
    request.data = data;
    this.completeFunc.execute(request);
  }
}
