import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { Pickable } from '#widgets/goods/PickCell';
import { SoulMsgProxy } from '../core/SoulMsgProxy.ts';
import { bestCrystals, PLACES, wearable } from './choice.ts';
import './SoulCrystalItem.ts';

/** The crystals of the bag that a soul can wear, the best of each place ticked. All that are ticked go on at once. */
export class SoulCrystalFrame extends PopUI {
  declare itemList: List;
  declare useBtn: Button;
  private soul = 1;
  private places = PLACES;
  /** One for each place: the stack by the place. */
  private readonly picked = new Map<number, number>();
  private readonly rows = new ArrayCollection<Pickable>([]);

  /** Takes the soul, counted from 1, and the one place to choose for, if it isn't for all. */
  protected override draw(soul = 1, place?: number): void {
    this.soul = soul;
    this.places = place ? [place] : PLACES;
    this.picked.clear();
    for (const { subType, id } of bestCrystals(soul, this.places)) this.picked.set(subType, id);
    this.update();
  }

  private update(): void {
    const crystals = wearable(this.soul, this.places);
    const held = new Set(crystals.map(({ id }) => id));
    for (const [place, id] of this.picked) if (!held.has(id)) this.picked.delete(place);
    this.rows.replaceAll(crystals.map((crystal) => this.rowOf(crystal)));
    showDot(this.useBtn, this.picked.size > 0);
    showPart(this.useBtn, crystals.length > 0);
  }

  override initView(): void {
    this.itemList.dataProvider = this.rows;
  }

  override initEvent(): void {
    this.useBtn.addEventListener(Events.TOUCH_TAP, this.wear, this);
    this.listen(GEvent.GOODS_UPDATE, this.update);
  }

  private rowOf(goods: GoodsInfo): Pickable {
    const { id, subType } = goods;
    return {
      goods,
      picked: this.picked.get(subType) === id,
      pick: () => {
        if (App.soul.checkSoulItemLocl(id)) return;
        if (this.picked.get(subType) === id) this.picked.delete(subType);
        else this.picked.set(subType, id);
        this.update();
      },
    };
  }

  private wear(): void {
    const ids = [...this.picked.values()].filter((id) => !App.soul.checkSoulItemLocl(id));
    if (!ids.length) {
      msgTip(Language.getString('souls_pick_one'));
      return;
    }
    const { soul } = this;
    if (sendOnce(this, () => SoulMsgProxy.sendSoulCrystals(soul, ids), GEvent.SOUL_RING_BAG_UPDATE))
      this.closeWhenWorn();
  }

  private isWearing = false;

  /** A refusal leaves it open, with all as it was. */
  private closeWhenWorn(): void {
    if (this.isWearing) return;
    this.isWearing = true;
    this.listen(GEvent.SOUL_RING_BAG_UPDATE, () => this.dispose());
  }
}
