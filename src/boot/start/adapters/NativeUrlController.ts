import type { VersionController } from '#engine';

/** Sends the loads of the phone app to the copies that are packed in it. */
export class NativeUrlController implements VersionController {
  /** Packed path by path, both below the resource root. */
  static versionInfo: Record<string, string> | null = null;

  private resRoot = '';

  constructor(private readonly settings: { readonly res_url: string }) {}

  async init(): Promise<void> {
    this.resRoot = this.settings.res_url;
    console.debug(`Packed resources: ${NativeUrlController.versionInfo ? 'yes' : 'none'}`);
  }

  getVirtualUrl(url: string): string {
    const path = this.getRelativePath(url);
    const packed = NativeUrlController.versionInfo;
    if (!packed || !Object.hasOwn(packed, path)) return url;
    return this.resRoot + packed[path] + (/[?#].*/.exec(url)?.[0] ?? '');
  }

  /** The address below the resource root, without its query. */
  getRelativePath(url: string): string {
    return url.replaceAll('\\', '/').replace(this.resRoot, '').split('?', 1)[0];
  }

  getLocalData(_url: string): void {}
}
