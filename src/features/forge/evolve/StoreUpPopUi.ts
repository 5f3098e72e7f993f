/*
 * Lets the player tick pieces from the list that offersFor gives for a slot. Ticks are restored
 * from App.store.currStoreCheckDict, and confirm writes them back there and dispatches
 * STORE_UP_CHECK, on which StoreUpView takes them over. initView has to run before draw, which
 * uses the Picks made there.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { Picks } from '#widgets/goods/Picks';
import { choiceText, offersFor } from './offers.ts';

/** The pieces that can be offered for a golden one, to tick. */
export class StoreUpPopUi extends PopUI {
  declare descLab: Label;
  declare pieceList: List;
  declare confirmBtn: Button;
  private picks!: Picks;
  private pieces: GoodsInfo[] = [];

  protected override draw(slot = 0): void {
    this.pieces = offersFor(slot);
    this.descLab.text = choiceText();
    this.picks.show(this.pieces);
    const ticked = new Set(App.store.currStoreCheckDict.map(({ id }) => id));
    // Picks counts by place, the store holds pieces. With ids 7, 8 and 9 listed and 9 ticked,
    // picked becomes [2]; a ticked piece that has left the list drops out.
    this.picks.picked = this.pieces.flatMap(({ id }, place) => (ticked.has(id) ? [place] : []));
  }

  override initView(): void {
    this.picks = new Picks(this.pieceList, {
      most: StaticData.STORE_UP_NEED_NUM,
      full: () => msgTip(Language.getString('store138')),
    });
  }

  override initEvent(): void {
    this.confirmBtn.addEventListener(Events.TOUCH_TAP, this.confirm, this);
  }

  private confirm(): void {
    App.store.currStoreCheckDict = this.picks.picked.map((place) => this.pieces[place]);
    DispatcherManager.dispatch(GEvent.STORE_UP_CHECK, App.store.currStoreCheckDict);
    this.dispose();
  }
}
