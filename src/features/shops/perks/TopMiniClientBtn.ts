import { EntryBtn } from '#hud/base/EntryBtn';
import { LumbeDownloadManager } from './LumbeDownloadManager.ts';

/** The way to a partner's own client. Whoever has the button is also invited by a screen, once. */
export class TopMiniClientBtn extends EntryBtn {
  override initData(): void {
    super.initData();
    LumbeDownloadManager.instance.init();
  }
}
