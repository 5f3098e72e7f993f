/*
 * Shows one quality as a named and coloured check box and keeps its tick in the shared fairy
 * manager, under the quality's number. A change of the box goes through tick, which first updates
 * the manager and then dispatches an event. A subclass can keep its ticks elsewhere by overriding
 * isTicked and tick together.
 */
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { PlayerAttribute } from '#core/tables/PlayerAttribute';
import { type CheckBox, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** A quality whose items are to be melted. */
export class FairyQuaItem extends BaseItemRenderer<string | number> {
  declare quaLabel: Label;
  declare ckBtn: CheckBox;

  override initEvent(): void {
    this.ckBtn.addEventListener(Events.CHANGE, () => this.tick(Number(this.data), this.ckBtn.selected));
  }

  override dataChanged(): void {
    // Quality 0 still passes, since undefined is what counts as missing here.
    if (!this.initFinish || this.data === undefined) return;
    const quality = Number(this.data);
    const name = PlayerAttribute.QUA_NAME[quality];
    if (name) {
      this.quaLabel.text = name;
      this.quaLabel.textColor = GoodsQuality.getColorByQuality(quality);
    }
    this.ckBtn.selected = this.isTicked(quality);
  }

  protected isTicked(quality: number): boolean {
    return !!App.fairyManager.quaDic[quality];
  }

  protected tick(quality: number, ticked: boolean): void {
    const { fairyManager } = App;
    if (ticked) fairyManager.setGoodsInfoBuyQua(quality);
    else fairyManager.deleteGoodsInfoBuQua(quality);
    // Written before the dispatch, so that listeners already find the new tick.
    fairyManager.quaDic[quality] = ticked;
    DispatcherManager.dispatch(GEvent.FAIRY_MELTHINF_QUA);
  }
}
