import { App } from '#core/App';
import { OpenUrlConst } from '#core/tables/OpenUrlConst';
import { type Button, Events } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** What the game's own client brings, which the server gives as soon as the platform finds it installed. */
export class DownloadPopUi extends BaseUI {
  declare sureBtn: Button;

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initEvent(): void {
    this.sureBtn.addEventListener(Events.TOUCH_TAP, () => {
      const { DOWNLOAD_MINI_CLIENT: page } = OpenUrlConst;
      if (page) App.tavrelSDK.openURL(page);
      else App.tavrelSDK.downloadApp();
    });
  }
}
