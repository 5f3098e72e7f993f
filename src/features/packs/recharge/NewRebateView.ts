/*
 * Shows one entry of rebates(), picked by the place that preData hands over: its jade in the
 * scene, its bags in the list, and its terms above the time left. It reads the entry again on
 * INSIDE_CHARGE and at each UPDATE_HOUR1.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import { countToEnd } from './countToEnd.ts';
import { rebates, seasonEnd } from './rebates.ts';

/** Days with a recharge, each of which brings more than the last. */
export class NewRebateView extends BaseUI {
  declare payLab: Label;
  declare bagList: List;
  private readonly bags = new ArrayCollection<FunnyBagData>();
  private place = 0;
  private stopCount: (() => void) | null = null;

  override preData(place = 0): void {
    this.place = place;
    // The place may be set before the parts exist; then it is only kept, and the later initData
    // uses it.
    if (this.initFinish) this.initData();
  }

  override initView(): void {
    this.bagList.dataProvider = this.bags;
  }

  override initEvent(): void {
    this.listen([GEvent.INSIDE_CHARGE, KsEvent.UPDATE_HOUR1], this.initData);
  }

  override initData(): void {
    const entry = rebates()[this.place];
    // With no entry at this place, what was shown before stays as it is.
    if (!entry) return;
    const { p1, p2, bagList, name } = entry;
    App.funny.newKeepRebate = p1;
    const pay = TolvaneUtil.moneyText(p2);
    setScene(this, {
      name: Language.getString(name),
      value: Language.getString('gift_jade', p1),
      relic: 'calendar',
    });
    const terms = TolvaneUtil.tranString(Language.getString('funny33', pay));
    this.bags.replaceAll(bagList);
    // Each reading starts a new countdown, so the old one must end first, or both would write to
    // payLab.
    this.stopCount?.();
    this.stopCount = countToEnd(this, seasonEnd(), (left) => {
      this.payLab.text = `${terms}\n${left}`;
    });
  }
}
