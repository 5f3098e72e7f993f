import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { Bag } from '#core/goods/bags';
import { HELD_EVENTS } from '#core/goods/held';
import { shieldPlace } from '#core/screens/shieldPlace';
import { ArrayCollection, Events, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { slotName } from '../core/slots.ts';
import type { Hole } from './GemItemView.ts';
import type { GemUpgradeView } from './GemUpgradeView.ts';
import { betterGem, gemIn, kindFor } from './gems.ts';

/** A hole of a slot: one gem beside what merging would make of it, and all to choose from, the one in the hole first. */
export class GemFrame extends PopUI {
  declare titleLab: Label;
  declare currView: GemUpgradeView;
  declare nextView: GemUpgradeView;
  declare gemList: List;
  declare emptyLab: Label;
  private readonly gems = new ArrayCollection<GoodsInfo>();
  /** The gem that the player looks at. */
  private chosen: GoodsInfo | undefined;
  /** What was in the hole when it was chosen. */
  private inlaid = 0;

  constructor(private readonly place: Pick<Hole, 'slot' | 'hole'>) {
    super();
  }

  override initView(): void {
    this.titleLab.text = slotName(this.place.slot);
    this.gemList.dataProvider = this.gems;
    for (const view of [this.currView, this.nextView])
      Object.assign(view, { slot: this.place.slot, hole: this.place.hole });
    this.nextView.itemType = 2;
  }

  override initEvent(): void {
    this.gemList.addEventListener(Events.CHANGE, () => {
      this.chosen = this.gemList.selectedItem as GoodsInfo | undefined;
      this.showGem();
    });
    this.listen(HELD_EVENTS, this.initData);
  }

  override initData(): void {
    const { slot, hole } = this.place;
    const [spare, inlaid] = [Bag.MAIN, Bag.GEMS].map((bag) =>
      App.goods.getGoodsListByBagAndType(bag, kindFor(hole)),
    );
    const own = gemIn(inlaid, slot, hole);
    const gems = [...(own ? [own] : []), ...spare.sort((a, b) => b.tid - a.tid)];
    this.gems.replaceAll(gems);
    // All of it have merged: the next gem that comes to the front is none that anybody has chosen yet.
    if (this.chosen && !gems.some(({ tid }) => tid === this.chosen?.tid)) shieldPlace(this.currView);
    // Once the hole has another gem, the choice begins anew.
    if (!gems.includes(this.chosen as GoodsInfo) || this.inlaid !== (own?.tid ?? 0))
      this.chosen = betterGem(spare, inlaid, slot, hole) ?? gems[0];
    this.inlaid = own?.tid ?? 0;
    this.gemList.selectedIndex = this.chosen ? gems.indexOf(this.chosen) : -1;
    this.emptyLab.visible = !gems.length;
    this.showGem();
  }

  private showGem(): void {
    this.currView.data = this.chosen;
    this.nextView.data = this.chosen;
  }
}
