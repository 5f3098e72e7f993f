import type { Texture } from '../display/index.ts';
import { EventDispatcher, Events, engineLog } from '../events/index.ts';
import { decodePicture } from './picture.ts';
import { bytesOf, FILE_SILENCE, request } from './request.ts';

/** Loads one picture at a time and raises `COMPLETE` or `ERROR`. Whoever takes the texture disposes it. */
export class ImageLoader extends EventDispatcher {
  texture: Texture | null = null;
  url = '';
  private loading: AbortController | null = null;

  /** A picture that is still awaited is given up. */
  async load(url: string): Promise<void> {
    this.loading?.abort();
    const loading = new AbortController();
    this.loading = loading;
    this.url = url;
    this.texture = null;
    try {
      const reply = await request(url, { silence: FILE_SILENCE, signal: loading.signal });
      const texture = await decodePicture(bytesOf(reply));
      if (this.loading !== loading) return texture.dispose();
      this.texture = texture;
    } catch (error) {
      if (this.loading !== loading) return;
      engineLog.warn(`The picture ${url} did not load.`, error);
    }
    this.loading = null;
    this.dispatch(this.texture ? Events.COMPLETE : Events.ERROR, this.texture ?? url);
  }

  dispose(): void {
    this.loading?.abort();
    this.loading = null;
    this.texture = null;
    this.removeAllListeners();
  }
}
