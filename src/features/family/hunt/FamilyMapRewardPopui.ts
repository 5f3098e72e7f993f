/*
 * Shows the goods summed up in App.familyHunter.rewardData and runs a callback once it has closed.
 * The callback arrives through draw, initData copies the sums into the list, and
 * FAMILY_HUNTER_REWARD makes it copy them again.
 */
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** What the hunt has brought. */
export class FamilyMapRewardPopui extends PopUI {
  declare titleLab: Label;
  declare descLab: Label;
  declare goodsList: List;
  declare confirmBtn: Button;
  private readonly goods = new ArrayCollection<GoodsInfo>();
  private closed: (() => void) | undefined;

  /** What follows when it has closed, in whatever way. */
  protected override draw(closed?: () => void): void {
    // A draw without an argument keeps the callback that is already there.
    this.closed = closed ?? this.closed;
  }

  override initView(): void {
    this.titleLab.text = Language.getString('107');
    this.descLab.text = Language.getString('pboss33');
    this.confirmBtn.label = Language.getString('offline006');
    this.goodsList.dataProvider = this.goods;
  }

  override initEvent(): void {
    this.confirmBtn.addEventListener(Events.TOUCH_TAP, () => GObj.disposeObject(this));
    this.listen(GEvent.FAMILY_HUNTER_REWARD, this.initData);
  }

  override initData(): void {
    // rewardData holds running sums, so the rows are replaced and not added to: 3 and then 2 of
    // the same tid end as one entry of 5.
    this.goods.replaceAll(
      App.familyHunter.rewardData.map(({ tid, count }) =>
        Object.assign(GObj.create(GoodsInfo), { tid, count }),
      ),
    );
  }

  override dispose(): void {
    // The callback is taken out of its field first and runs after super.dispose, so it finds the
    // popup gone. A second dispose returns here and cannot run it again.
    if (this.destory) return;
    const { closed } = this;
    this.closed = undefined;
    super.dispose();
    closed?.();
  }
}
