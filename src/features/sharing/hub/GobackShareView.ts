import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';

/** The kind of share that a returning player is rewarded for, and the key of the reward. */
const RETURN_SHARE = 6;
const REWARD = 557;

const comeback = neighbour('goback', { gobackVo: { shared: 0 as 0 | 1, gifted: 0 as 0 | 1 } });

/** What players get who come back and tell their friends, and the way to the gift that is sent to them. */
export class GobackShareView extends BaseUI {
  declare descLab: Label;
  declare goodsList: List;
  declare shareBtn: Button;
  declare giftBtn: Button;

  override initView(): void {
    this.goodsList.dataProvider = new ArrayCollection(TemplateManager.getPreviewGInfo(REWARD, 1));
  }

  override initEvent(): void {
    this.onTap(this.shareBtn, () => {
      if (comeback.gobackVo.shared) this.askWhere();
      else App.share.share({ type: RETURN_SHARE, shortcut: true });
    });
    this.onTap(this.giftBtn, this.askWhere);
    this.listen(GEvent.GOBACK_INFO, this.update);
  }

  override initData(): void {
    this.update();
  }

  /** Once it is shared, the gift is what is left. */
  private update(): void {
    const { shared, gifted } = comeback.gobackVo;
    this.descLab.text = Language.getString(shared ? 'goabck11' : 'share49');
    this.shareBtn.label = Language.getString(shared ? 'share_comeback' : 'share1');
    showPart(this.goodsList, !shared);
    showPart(this.giftBtn, !shared && !gifted);
  }

  private askWhere(): void {
    App.ui.popupByName(null, 'GobackPlayerInfoPop');
  }
}
