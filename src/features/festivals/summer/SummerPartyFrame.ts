/*
 * Runs the page of the party: the boxes in the ice, the button to the pack and the rows for
 * recharging. The boxes belong to the page's own activity, set in `initData`. Pack and recharges
 * are separate activities, so the page looks them up itself. Where nothing is sold for money, both
 * of them stay away.
 */
import { ActivityPage } from '#activities/ActivityPage';
import { closeWhenOver } from '#activities/closeWhenOver';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { isSold } from '#platform/game/isSold';
import { showPart } from '#widgets/dialogs/showPart';
import { summerRecharge, summerStage } from './activities.ts';
import { SummerPartyBuyPopUi } from './SummerPartyBuyPopUi.ts';
import type { SummerRecharge } from './SummerRechargeItem.ts';

/** A party at the lake: what lies in the ice, and what recharging brings meanwhile. */
export class SummerPartyFrame extends ActivityPage {
  declare packBtn: Button;
  declare rechargeList: List;
  /**
   * One collection for the life of the page: the list is bound to it once in `initView`, and later
   * updates replace its contents.
   */
  private readonly recharges = new ArrayCollection<SummerRecharge>();

  override initView(): void {
    super.initView();
    this.rechargeList.dataProvider = this.recharges;
  }

  override initEvent(): void {
    super.initEvent();
    closeWhenOver(this, summerStage);
    this.packBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, SummerPartyBuyPopUi));
    // The bags of recharging are activities of their own.
    this.listen([GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE], this.showRecharges);
  }

  override initData(): void {
    this.funnyData = App.funny.summerHolidyStageVo;
    // The events announce changes alone, so the rows are filled once here when the page opens.
    this.showRecharges();
  }

  protected override draw(_record: FunnyVo): void {
    // Being sold in general isn't enough: the activity of the pack must exist as well, or the
    // popup would have nothing to show.
    showPart(this.packBtn, isSold() && !!App.funny.summerHolidyDirectVo?.isExist);
  }

  /**
   * Makes one row of each running recharge activity, from its first bag. An activity without bags
   * gives no row, since the slice is then empty. The record travels along with the bag because the
   * row reads from it how many bags wait and whether the time is over.
   */
  private showRecharges(): void {
    const records = isSold() ? App.funny.running(summerRecharge) : [];
    this.recharges.replaceAll(
      records.flatMap((funnyVo) => funnyVo.bagList.slice(0, 1).map((bagData) => ({ bagData, funnyVo }))),
    );
  }
}
