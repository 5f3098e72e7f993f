import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** The kind of share that a returning player is rewarded for, and the key of the reward. */
const RETURN_SHARE = 6;
const REWARD = 557;

/** What players get who come back and tell their friends. */
export class GobackShareView extends BaseUI {
  declare goodsList: List;
  declare shareBtn: Button;
  declare giftBtn: Button;

  override initView(): void {
    this.goodsList.dataProvider = new ArrayCollection(TemplateManager.getPreviewGInfo(REWARD, 1));
  }

  override initEvent(): void {
    this.shareBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.share.share({ type: RETURN_SHARE, shortcut: true }),
    );
    this.onTap(this.giftBtn, () => void App.ui.popupByName(null, 'GobackPlayerInfoPop'));
  }
}
