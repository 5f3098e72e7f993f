/*
 * Lists the letters in the bag, previews the share that the children would lend after eating the
 * ticked ones, and sends those to the server. A single collection is refilled in place, and the
 * ticks sit on the letters in it. A tick, or news of goods or of a meal, ends in showShare, which
 * reads them anew.
 */
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { ChildMsgProxy } from '../raising/ChildMsgProxy.ts';
import type { ChildVO } from '../raising/ChildVO.ts';
import { shareOf } from '../raising/growth.ts';
import { ChildOp } from '../raising/operations.ts';
import { anyLetter, lettersHeld, worthOf } from './meals.ts';

/** Spare letters are turned into dinner, after which the children lend the couple's skill more of their strength. */
export class ChildNutritionPop extends PopUI {
  declare nowLab: Label;
  declare nextLab: Label;
  declare lentLab: Label;
  declare cardList: List;
  declare feedBtn: Button;
  private readonly letters = new ArrayCollection<ChildVO>([]);

  override initView(): void {
    this.cardList.dataProvider = this.letters;
  }

  override initEvent(): void {
    this.cardList.addEventListener(Events.CHANGE, this.showShare, this);
    this.feedBtn.addEventListener(Events.TOUCH_TAP, this.__feedHandler, this);
    this.listen([GEvent.CHILD_SWALLOW_UPDATE, GEvent.GOODS_UPDATE], this.__changeHandler);
  }

  override initData(): void {
    this.letters.replaceAll(lettersHeld());
    this.showShare();
  }

  /** Other goods come in all the time. As long as the letters are the same, the ticks stay. */
  private __changeHandler(): void {
    // Each call of lettersHeld makes new objects, so the tids are compared, in order and with
    // repeats. A refill would set the ticks back to the suggested ones.
    if (cardsOf(lettersHeld()).join() === cardsOf(this.letters.source).join()) this.showShare();
    else this.initData();
  }

  private get chosen(): ChildVO[] {
    return this.letters.source.filter(({ selected }) => selected);
  }

  private showShare(): void {
    const { fed, shareCap } = App.child.childInfo;
    this.nowLab.text = Language.getString('children_percent', shareOf(fed));
    this.nextLab.text = Language.getString('children_percent', shareOf(fed + worthOf(this.chosen)));
    this.lentLab.text = Language.getString('children_lent', shareCap);
    // Without letters the button stays in use, as the way to where letters come from; with letters
    // but no tick it is put off until later.
    this.feedBtn.skinState = !this.letters.length ? 'door' : this.chosen.length ? undefined : 'later';
    this.feedBtn.label = Language.getString(this.letters.length ? 'children_feed' : 'children_get_letters');
  }

  private __feedHandler(): void {
    const { fed } = App.child.childInfo;
    const cards = cardsOf(this.chosen);
    if (!this.letters.length) {
      OutputAlert.show(anyLetter());
      return;
    }
    // Infinity asks shareOf for its highest value, so the children are hungry as long as their
    // share is below that.
    const isHungry = gate(() => shareOf(fed) < shareOf(Number.POSITIVE_INFINITY), 'childage18');
    if (
      !passes(
        isHungry,
        gate(() => cards.length > 0, 'children_choose'),
      )
    )
      return;
    // The 0 fills the place of a way or a kind, which feeding does not read.
    sendOnce(this, () => ChildMsgProxy.sendChildOp(ChildOp.FEED, 0, cards), GEvent.CHILD_SWALLOW_UPDATE);
  }
}

const cardsOf = (letters: readonly ChildVO[]): number[] => letters.map(({ tid }) => tid);
