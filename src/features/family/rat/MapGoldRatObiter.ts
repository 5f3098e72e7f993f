import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import type { MapResult } from '#scene/MapResult';
import { DungeonObiter } from '#scene/observers/DungeonObiter';
import { GoldRatBossHpView } from './GoldRatBossHpView.ts';
import { GoldRatOverPopUi } from './GoldRatOverPopUi.ts';
import { GoldRatTimeView } from './GoldRatTimeView.ts';
import type { Rat } from './knocked.ts';

/** The burrow: one rat after the other, each fatter than the last, until the time is over. */
export class MapGoldRatObiter extends DungeonObiter {
  private hpView: GoldRatBossHpView | null = null;
  private timeView: GoldRatTimeView | null = null;
  private rat: Rat | null = null;
  private isTimeOver = false;

  protected override init(): void {
    if (App.scene.watched) {
      this.hpView = new GoldRatBossHpView();
      this.timeView = new GoldRatTimeView();
      this.hpView.show();
      this.timeView.show();
    }
    super.init();
  }

  protected override addEvent(): void {
    super.addEvent();
    this.listen(GEvent.GOLD_RAT_OVER, () => {
      this.isTimeOver = true;
    });
  }

  override actionNext(goOn = true): boolean {
    return !this.isTimeOver && super.actionNext(goOn);
  }

  /** The rat has a panel of its own, which tells what was knocked out of it. */
  protected override updateBossInfo(): void {
    const rat = this._playerHandler?.selectedFoe?.data as Rat | undefined;
    if (!rat || rat === this.rat) return;
    this.rat = rat;
    // Cards wait until the burrow is left: they would lie over the panel.
    if (App.scene.watched) App.announcements.isFighting = true;
    this.hpView?.preData(rat);
  }

  protected override showResult(result: MapResult): void {
    if (!this.rat || !App.scene.watched) {
      super.showResult(result);
      return;
    }
    for (const { tid, count } of result.goods ?? []) App.campaign.addCampGoods(tid, count);
    App.ui.popup(null, GoldRatOverPopUi, null, this.rat);
  }

  override dispose(): void {
    GObj.disposeObject(this.hpView);
    GObj.disposeObject(this.timeView);
    this.hpView = this.timeView = this.rat = null;
    super.dispose();
  }
}
