import { resources } from '#engine';

/** Gets what a skin names as the source of an image: a resource key, or else an address. @protocol */
export class AssetAdapter {
  /** Calls back with the content, or nothing, and the source; at once when it is loaded. */
  getAsset<T>(
    source: string,
    callback: (data: T | undefined, source: string) => void,
    receiver?: unknown,
  ): void {
    if (resources.has(source)) resources.getAsync(source, callback, receiver);
    else resources.loadUrl(source, callback, receiver, 'image');
  }
}
