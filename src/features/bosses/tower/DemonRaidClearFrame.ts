/*
 * Pop-up for the tower's daily raid: it works out from the cleared floors what a raid pays and
 * whether it can be claimed now. Both depend on App.society, which is read afresh at each update.
 * A claim goes out as a request, and the SOCIETY_BOSS_INFO that answers it also redraws the
 * pop-up.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { doubled } from '../../campaign/hub/activity.ts';
import { checkDemonRaidClearFrame } from './dots.ts';
import { raidFrom } from './milestones.ts';
import { RAID, TowerOp } from './rules.ts';
import { SocietyMsgProxy } from './SocietyMsgProxy.ts';

/** Once a day all floors pay at once. */
export class DemonRaidClearFrame extends PopUI {
  declare descLab: Label;
  declare stateLab: Label;
  declare previewList: PreviewList;
  declare receiveBtn: Button;

  override initEvent(): void {
    this.receiveBtn.addEventListener(Events.TOUCH_TAP, this.receive, this);
    this.listen(GEvent.SOCIETY_BOSS_INFO, this.upDataView);
  }

  override initData(): void {
    this.upDataView();
  }

  private upDataView(): void {
    const { gr, sweepCount } = App.society;
    // Floors above the campaign's maximum don't count: with gr 120 and a maximum of 100, the raid
    // pays for 100.
    const floors = Math.min(gr, App.campaign.supTowerMaxLevel);
    const isDone = sweepCount >= 1;
    const isHigh = gr >= raidFrom();
    this.descLab.text = Language.getString('demonsuptower21', floors);
    this.stateLab.text = isDone
      ? Language.getString('demonsuptower22')
      : Language.getString('demonsuptower23', raidFrom());
    // Label and button exclude each other: the label says why there is nothing to claim, either
    // raided already or too few floors cleared.
    showPart(this.stateLab, isDone || !isHigh);
    showPart(this.receiveBtn, !isDone && isHigh);
    showDot(this.receiveBtn, checkDemonRaidClearFrame());
    // Before the first floor is cleared, the list still shows what one floor pays instead of
    // counts of 0.
    this.previewList.goods = goodsList(RAID).map((goods) =>
      doubled(Object.assign(goods, { count: goods.count * Math.max(floors, 1) })),
    );
  }

  private receive(): void {
    if (App.society.sweepCount >= 1) return;
    sendOnce(this, () => SocietyMsgProxy.sendSocietyData(TowerOp.RAID), GEvent.SOCIETY_BOSS_INFO);
  }
}
