/*
 * Fills the palace's page from `App.campaign.pbInfo`, the preview tables, the player's tokens and
 * a few switches. `updateView` draws the whole page at the start and again when the palace, the
 * goods or the limited offers report news. It includes `showTime`, the part that changes with the
 * clock and that the heartbeat therefore repeats by itself. Taps are handed on to the palace's
 * rules or to other windows.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { isopen } from '#core/gates/switches';
import { GOLD_CARD } from '#core/gates/ways';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { Button, DisplayObject, Label } from '#engine';
import { prepareBy } from '#hud/base/growing';
import { isSold } from '#platform/game/isSold';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { BaseItemView } from '#widgets/goods/BaseItemView';
import { DropPlace } from '../hub/activity.ts';
import { CampaignDisFrame } from '../hub/CampaignDisFrame.ts';
import { AutoAtkPalaceBoss, buyToken, tokens } from './rules.ts';
import { Roll } from './scene.ts';

const DROPS_SWITCH = 72;
/**
 * The first half of the key '49_1' among the preview rows in `content.ts`. These goods don't
 * change with the week, so `updateView` asks for them with a fixed 1.
 */
const DROPS = 49;

/** The palace before its gate: when it opens, what its bosses hold, and the tokens for them. */
export class PalaceBossFrame extends BaseUI {
  declare gotoBtn: Button;
  declare prepareBtn: Button;
  declare outputBtn: Button;
  declare addBtn: Button;
  declare disFallBtn: Button;
  declare disFallBtn2: Button;
  declare linkBtn: Button;
  declare descLab: Label;
  declare dropList: PreviewList;
  declare rewardItem: BaseItemView;
  declare namesLab: Label;
  declare tokenLab: Label;
  declare linkGroup: DisplayObject;

  override initEvent(): void {
    this.onTap(this.gotoBtn, AutoAtkPalaceBoss);
    prepareBy(this.prepareBtn);
    this.onTap(this.outputBtn, () => OutputAlert.show(StaticData.KILL_BOSS_TOKEN));
    // Only this asks: the server's count of those for sale answers each purchase, and would ask again.
    this.onTap(this.addBtn, () => buyToken(this));
    this.onTap(this.disFallBtn, () =>
      GObj.create(CampaignDisFrame).show(UIConst.CAMPAIGNDISFRAME, DropPlace.PALACE),
    );
    this.onTap(this.disFallBtn2, () => GObj.create(CampaignDisFrame).showByFunnyData(DropPlace.PALACE));
    this.onTap(this.linkBtn, () => SwitchHelps.openPrivilege(...GOLD_CARD));
    this.listen([GEvent.PALACE_INFO, GEvent.GOODS_UPDATE, GEvent.FUNNY_TEMP_UPDATE], this.updateView);
    this.listen(KsEvent.HEARTBEAT, this.showTime);
    // The heartbeat is among the events because the rule's answer may change with the hour,
    // without any change in the goods.
    const events = [GEvent.GOODS_UPDATE, KsEvent.HEARTBEAT];
    dots(this, { on: this.gotoBtn, rule: () => RedPointUtils.checkPalaceBoss(), events });
  }

  override initData(): void {
    this.updateView();
  }

  updateView(): void {
    const { week, bigNames } = App.campaign.pbInfo;
    this.dropList.goods = TemplateManager.getPreviewGInfo(DROPS, 1);
    // A `week` of 0 or none falls back to the first week's prizes. Just the first of them fits
    // here, and `null` empties the view if the table has none.
    this.rewardItem.data = TemplateManager.getPreviewGInfo(Roll.NORMAL, week || 1)[0] ?? null;
    // Without names the join gives an empty string, so the text for an empty list steps in.
    this.namesLab.text = bigNames.join('\n') || Language.getString('thestars4');
    this.showTime();
    this.tokenLab.text = Language.getString('revivie9', tokens());
    showPart(this.disFallBtn, isopen(DROPS_SWITCH));
    showPart(this.disFallBtn2, SwitchHelps.isOpenLimitDrop(DropPlace.PALACE));
    // Either of these two makes the link pointless, and so does a platform where nothing is sold.
    // The group holds the sentence and its button, so both vanish together.
    const isTaken = App.supreme.checkGoldlegeOpen() || App.supreme.checkPrivilegeOpen();
    showPart(this.linkGroup, !isTaken && isSold());
  }

  /** How long it is open, or when it opens. */
  private showTime(): void {
    const { openInfo, isOpen } = App.campaign.pbInfo;
    const { st, ct } = openInfo;
    // The skin puts both buttons in the same place, so just one of them may be visible.
    showPart(this.gotoBtn, isOpen);
    showPart(this.prepareBtn, !isOpen);
    const now = DateUtil.getTodaySecond();
    // Seconds of the day: `st` is the start, `ct` the length. Open with `st` 72000, `ct` 3600 and
    // `now` 73000, 2600 are left. Closed at 80000, today's start has passed: −8000 + 86400 gives
    // 78400 until tomorrow's. Before the start, at 70000, the remainder cuts the added day off
    // again and leaves 2000.
    const left = isOpen ? st + ct - now : (st - now + DAY_SECONDS) % DAY_SECONDS;
    setScene(this, {
      name: Language.getString('palace_title'),
      note: Language.getString(isOpen ? 'palace_open' : 'palace_opens'),
      value: DateUtil.formatDateBySec5(left),
      beast: 'boss_qilin_3',
    });
  }
}
