/*
 * Presents the goods that count today with their points, the way to recharge, and the goods of
 * tomorrow. The base page hands the record to draw, which fills all of it; tomorrow comes from a
 * second record that BigShotData looks up. The score also changes by itself, without a full draw,
 * when an update of the user's activities arrives.
 */
import { ActivityPage } from '#activities/ActivityPage';
import { moneyText } from '#activities/BagRow';
import { goodsOf } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Group, type Label } from '#engine';
import { isSold } from '#platform/game/isSold';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { CHARGE_POINTS } from './points.ts';

/** What fills the cannon today, and what it takes tomorrow. */
export class BigShotItemView extends ActivityPage {
  /**
   * These fields carry the ids of the parts in the skin; rename both together.
   */
  declare todayView: GoodsItemView;
  declare todayLab: Label;
  declare pointsLab: Label;
  declare chargeLab: Label;
  declare rechargeBtn: Button;
  declare tomorrowGroup: Group;
  declare tomorrowView: GoodsItemView;
  declare tomorrowLab: Label;
  declare scoreLab: Label;
  declare findBtn: Button;

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.FUNNY_USER_UPDATE, this.showScore);
    this.rechargeBtn.addEventListener(Events.TOUCH_TAP, () => SwitchHelps.openRecharge());
    // The record is read at the tap and not when the listener is set, so the dialog follows the
    // record that the page has by then.
    this.findBtn.addEventListener(Events.TOUCH_TAP, () => OutputAlert.show(Number(this.record?.p1)));
  }

  protected override draw(record: FunnyVo): void {
    // Both days are shown by the same steps, each from the p1 of its own record. The label takes
    // its name from the goods just built.
    const show = ({ p1 }: FunnyVo, view: GoodsItemView, label: Label) => {
      view.data = goodsOf(Number(p1), 1);
      label.text = view.data.name;
    };
    show(record, this.todayView, this.todayLab);
    // The button needs a running activity as well, while the line about recharging below needs
    // only that things are sold.
    showPart(this.rechargeBtn, record.isProcessing && isSold());
    showPart(this.chargeLab, isSold());
    this.pointsLab.text = Language.getString('bigshot_each', record.p2 ?? 0);
    this.chargeLab.text = Language.getString('bigshot_charge', moneyText(1), CHARGE_POINTS);
    const tomorrow = App.funny.bigShotData.getTomorrowVo();
    // The last day has no successor, so the whole group goes and its old contents are left alone.
    showPart(this.tomorrowGroup, !!tomorrow);
    if (tomorrow) show(tomorrow, this.tomorrowView, this.tomorrowLab);
    this.showScore();
  }

  private showScore(): void {
    this.scoreLab.text = Language.getString('bigshot11', App.funny.bigShotData.getExchangScore());
  }
}
