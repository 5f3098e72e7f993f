/*
 * Lets the player pick one child and sends it to the place whose type `draw` received. Rows change
 * `selected` in the shared choices, `__chooseHandler` keeps it to one, and `__sureHandler` reads
 * the result. News of the places closes the window, whether it answers this request or not.
 */
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type EngineEvent, Events, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { SupremeMsgProxy } from '../SupremeMsgProxy.ts';
import type { ChildAloneVo } from './ChildAloneVo.ts';
import type { ChildChoice } from './ChildChooseGoodsItem.ts';
import { childGoods, isTraining } from './childSight.ts';
import { trainable } from './rules.ts';

/** Sends a child to train in a place. */
export class ChildChoosePopui extends PopUI {
  declare itemList: List;
  declare sureBtn: Button;
  private type = 0;
  private choices = new ArrayCollection<ChildChoice>([]);

  /**
   * Each opening builds new choices with nothing ticked. The place itself isn't needed, only its
   * type.
   */
  protected override draw(_place?: ChildAloneVo, type = 0): void {
    this.type = type;
    const choices = trainable().map((kind) => ({
      goodsInfo: childGoods(kind),
      subType: kind,
      selected: false,
    }));
    this.choices = new ArrayCollection(choices);
    this.itemList.dataProvider = this.choices;
  }

  override initEvent(): void {
    this.itemList.addEventListener(Events.CHANGE, this.__chooseHandler, this);
    this.sureBtn.addEventListener(Events.TOUCH_TAP, this.__sureHandler, this);
    this.listen(GEvent.CHILD_ALONE, this.__closeHandler);
  }

  /** One at a time. */
  private __chooseHandler({ data }: EngineEvent<ChildChoice | undefined>): void {
    // Taking a tick away needs no work on the others, so it is possible to have none chosen.
    if (!data?.selected) return;
    for (const choice of this.choices.source) choice.selected = choice === data;
    // The choices are plain objects, so the rows must be told to read them again.
    this.choices.refresh();
  }

  private __sureHandler(): void {
    const child = this.choices.source.find(({ selected }) => selected);
    if (!child) msgTip(Language.getString('places_choose'));
    else if (isTraining(child.subType)) msgTip(Language.getString('places_training'));
    else {
      // The event that ends the wait for an answer is the same one that closes the window.
      const send = () => SupremeMsgProxy.sendChildAlone(this.type, child.subType);
      sendOnce(this, send, GEvent.CHILD_ALONE);
    }
  }
}
