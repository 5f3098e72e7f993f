/*
 * Runs a ring of prizes from which the player draws as often as his power allows. `initData` reads
 * turn, prizes and drawn places from the manager, a tap hands the draw to PrizeDraw, and its
 * answer gives the place at which the ring stops. While a draw plays, other updates are held back,
 * and the view is refreshed once it has settled.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { goodsList } from '#core/data/goodsList';
import { gate } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import type { PrizeRing } from '#widgets/prizes/PrizeRing';
import { showPrizes } from '#widgets/prizes/showPrizes';
import { DRAWN } from './FightDrawManager.ts';
import { FightDrawMsgProxy } from './FightDrawMsgProxy.ts';

/** Draws for the player's power: each prize once, the great one last. */
export class FightDrawFrame extends BaseUI {
  declare machine: PrizeRing;
  declare needLab: Label;
  declare drawBtn: Button;
  declare allImg: DisplayObject;
  private draw!: PrizeDraw<number>;
  private goods: readonly GoodsInfo[] = [];

  constructor(id = 'FightDrawFrame') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initEvent(): void {
    this.draw = new PrizeDraw<number>({
      view: this,
      buttons: [this.drawBtn],
      event: GEvent.FIGHT_DRAW_SING,
      // Read when the answer is in, since the place is not known before.
      result: () => App.fd.getLastRewardIndex(),
      reveal: (place, done) => this.reveal(place, done),
      settled: () => this.initData(),
    });
    this.drawBtn.addEventListener(Events.TOUCH_TAP, () =>
      this.draw.start({
        gates: [gate(() => App.fd.drawsLeft > 0, 'funny2')],
        prizes: this.goods,
        send: FightDrawMsgProxy.drawOneItem,
      }),
    );
    // A refresh in the middle of a draw would mark the prize as gone before the ring has shown it;
    // `settled` makes up for the one left out.
    this.listen(GEvent.FIGHT_DRAW_ALL, () => !this.draw.isPlay && this.initData());
  }

  override initData(): void {
    const { fd } = App;
    const { p2: turn, levelList } = fd.data;
    // A place counts in this list as well as in levelList, so both need the same order and one
    // prize per level.
    this.goods = fd.getTurnAllBagLevel(turn).flatMap(({ p5 }) => goodsList(p5));
    this.machine.prizes = this.goods;
    // Keeps the places of drawn levels: drawn, open, drawn gives 0 and 2. The empty list drops a
    // place, and 0 is kept.
    this.machine.gone = levelList.flatMap(({ status }, place) => (status === DRAWN ? place : []));
    const next = fd.getNearCap();
    // The length is asked first because `every` is true for an empty list, which would hide the
    // button before data has come.
    const isAll = levelList.length > 0 && levelList.every(({ status }) => status === DRAWN);
    setScene(this, { note: Language.getString('draw_turn'), value: turn });
    // Draws left come first, then the power for the next one; with neither the line is empty.
    this.needLab.text = fd.drawsLeft
      ? Language.getString('draw_left', fd.drawsLeft)
      : next
        ? Language.getString('draw_next', NumberUtil.grouped(next))
        : '';
    this.drawBtn.kind = fd.drawsLeft > 0 ? 'main' : 'plain';
    showDot(this.drawBtn, fd.drawsLeft > 0);
    // Otherwise another turn would have begun.
    showPart(this.drawBtn, !isAll);
    showPart(this.allImg, isAll);
  }

  private reveal(place: number, done: () => void): void {
    // No place to show, but the draw still has to be told that it is over.
    if (place < 0) {
      done();
      return;
    }
    this.machine.reveal([place], () => {
      // A slice of one, because the prize window takes a list. `done` follows once the ring has
      // stopped.
      showPrizes(this.goods.slice(place, place + 1), this.id);
      done();
    });
  }
}
