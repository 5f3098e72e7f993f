import { NativeUrlController } from '#boot/start/adapters/NativeUrlController';
import { resources, type VersionController } from '#engine';
import { ComConst } from '../tables/ComConst.ts';

/** Addresses that say themselves where they lie: with a scheme, from the host's root or the page's folder. */
const WHOLE = /^(?:[a-z][\w+.-]*:|\/|\.|resource)/i;

/**
 * Where resources lie. Code may name them plainly ("map/9/0_1.jpg"): each load completes the address here, whoever asks
 * for it. The phone app then may have a copy of its own.
 */
export class ResourceUrls implements VersionController {
  private readonly packed = new NativeUrlController({
    get res_url() {
      return ComConst.RES_URL;
    },
  });

  static use(): void {
    const urls = new ResourceUrls();
    void urls.init();
    resources.registerVersionController(urls);
  }

  init(): Promise<void> {
    return this.packed.init();
  }

  getVirtualUrl(url: string): string {
    const isWhole = WHOLE.test(url) || url.startsWith(ComConst.RES_URL);
    return this.packed.getVirtualUrl(isWhole ? url : ComConst.RES_URL + url);
  }
}
