/*
 * Lets the player choose one of five cards and ask the family for it. A tapped card announces
 * itself through FIVE_BLESS_CHOSE, and the listener here keeps its id and unmarks the others, so
 * one card at most stays marked. The seek button then runs the gates and asks before it sends.
 */
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { gate, passes } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { Alert } from '#widgets/dialogs/Alert';
import { FamilyMsgProxy } from '../../family/state/FamilyMsgProxy.ts';
import { cardsOf, collection, whileCollecting } from './activities.ts';
import type { ChosenCard, FiveHelpBlessCard } from './FiveHelpBlessCard.ts';
import { wishOf } from './wishes.ts';

/** Asks the family for one of the five cards. */
export class FiveSeekHappiness extends PopUI {
  declare seekBtn: Button;
  declare card0: FiveHelpBlessCard;
  declare card1: FiveHelpBlessCard;
  declare card2: FiveHelpBlessCard;
  declare card3: FiveHelpBlessCard;
  declare card4: FiveHelpBlessCard;
  /**
   * The id of the chosen card, or 0 while none is chosen, which the second gate turns away.
   */
  private chosen = 0;

  private get cards(): FiveHelpBlessCard[] {
    return [this.card0, this.card1, this.card2, this.card3, this.card4];
  }

  override initEvent(): void {
    this.seekBtn.addEventListener(Events.TOUCH_TAP, this.__seekHandler, this);
    this.listen(GEvent.FIVE_BLESS_CHOSE, ([cardId, chosen]: ChosenCard) => {
      this.chosen = cardId;
      // With place 2 chosen, places 0, 1, 3 and 4 lose their mark. Place 2 has set its own before
      // it dispatched.
      for (const [index, card] of this.cards.entries()) if (index !== chosen) card.selected = false;
    });
  }

  override initData(): void {
    FunnyMsgProxy.sendFunnyData([collection.type]);
    const ids = cardsOf(App.funny.collectGoodFortune);
    for (const [index, card] of this.cards.entries()) card.preData(ids[index], index);
  }

  private __seekHandler(): void {
    const { chosen } = this;
    // Player and card must both match, so an open wish for one card doesn't bar asking for
    // another.
    const hasAsked = () =>
      App.family.info.needRedBagmemberList.some(
        (wish) => Number(wish.uid) === Number(App.playerVo.uid) && wishOf(wish) === chosen,
      );
    const mayAsk = passes(
      whileCollecting,
      gate(() => chosen > 0, 'five_collect11'),
      gate(() => !hasAsked(), 'five_collect18'),
    );
    if (!mayAsk) return;
    const { name = '' } = TemplateManager.getGoodsTempsById(chosen) ?? {};
    // Uses the card taken at the tap, so a later choice doesn't change what is sent. The family
    // list is requested after the wish has been sent, so that the new list can hold it.
    const confirmCall = () => {
      FamilyMsgProxy.seekHappiness(chosen);
      FamilyMsgProxy.seekHappinessChat(chosen);
      GObj.disposeObject(this);
      msgTip(Language.getString('five_collect12'));
      FamilyMsgProxy.getFamilyRedBagList();
    };
    Alert.show2({ text: Language.getString('five_collect10', name), confirmCall });
  }
}
