/*
 * Shows what today's clearing out would bring and sends the request for it. Both the first data
 * and each SWORD_RAIDS_INFO lead to updateView, which swaps the button for the label once the
 * spoils are taken.
 */
import { goodsOf } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { sendOnce } from '#core/net/sendOnce';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { doubled } from '../hub/activity.ts';
import { CampaignMsgProxy } from '../state/CampaignMsgProxy.ts';
import { wipeCount } from './rules.ts';

/**
 * Stands in when the configured reward does not parse to a number other than zero.
 */
const SPOILS = 314001601;

/** Once a day all cleared floors pay at once. */
export class SwordRaidsWipePopui extends PopUI {
  declare descLab: Label;
  declare previewList: PreviewList;
  declare wipeBtn: Button;
  declare takenLab: Label;

  override initEvent(): void {
    // The tap changes nothing here by itself; the button goes when the answer brings a new mop.
    this.wipeBtn.addEventListener(Events.TOUCH_TAP, () =>
      sendOnce(this, CampaignMsgProxy.swordRaidsWipe, GEvent.SWORD_RAIDS_INFO),
    );
    this.listen(GEvent.SWORD_RAIDS_INFO, this.updateView);
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { level, mop } = App.campaign.swordInfo;
    const tid =
      parseNotation(TemplateManager.getConfigValue(ConfigConst.SWORD_WIPEOUT_REWARD), 'number') || SPOILS;
    this.descLab.text = Language.getString('sword37', level);
    // The amount comes from the same wipeCount that the server pays by, so preview and gift follow
    // one formula. At level 15 that is 60 pieces before any doubling.
    this.previewList.goods = [doubled(goodsOf(tid, wipeCount(level)))];
    // mop is set once the spoils are taken and goes back to 0 on a new day, so exactly one of
    // button and label is shown.
    showPart(this.wipeBtn, !mop);
    showPart(this.takenLab, !!mop);
    showDot(this.wipeBtn, RedPointUtils.checkSwordWipe());
  }
}
