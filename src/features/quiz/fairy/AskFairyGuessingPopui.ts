/*
 * Plays a round by sending the chosen hand and waiting for the server, which decides the rival's
 * hand and the result. `AskFairyMsgProxy` stores both in `App.askFairy` before it dispatches
 * `ASK_FAIRY_MORA_INFO`, and `showResult` reads them from there. A draw leaves the hands on screen
 * for another round; any other result hides them and shows the closing words.
 */
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import type { Amount } from '#core/goods/enough';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Image,
  type Label,
  type List,
} from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { AskFairyMsgProxy } from './AskFairyMsgProxy.ts';
import { ENCOUNTERS, FairyOp, HANDS, Outcome } from './rules.ts';

/** Fist, scissors, cloth against somebody on the way. Whoever draws plays again. */
export class AskFairyGuessingPopui extends PopUI {
  declare subjectView: SubjectView;
  declare ownImg: Image;
  declare rivalImg: Image;
  declare wordLab: Label;
  declare handGroup: DisplayObject;
  declare handBtn_0: Button;
  declare handBtn_1: Button;
  declare handBtn_2: Button;
  declare goodsList: List;
  private encounter = 0;

  protected override draw(id: number): void {
    this.encounter = id;
    this.subjectView.show(ENCOUNTERS[this.encounter]);
    // Both hands stay hidden until the first result, so the pictures of a round appear together.
    this.ownImg.visible = this.rivalImg.visible = false;
    this.wordLab.text = Language.getString('meet_game');
  }

  override initEvent(): void {
    const hands = [this.handBtn_0, this.handBtn_1, this.handBtn_2];
    // The index of the button is the number of the hand that is sent, and also its place in
    // `HANDS`, so the order of the buttons must match that list.
    for (const [hand, button] of hands.entries())
      button.addEventListener(Events.TOUCH_TAP, () => this.play(hand));
    this.listen(GEvent.ASK_FAIRY_MORA_INFO, this.showResult);
    // The game has ended while the connection was lost: what it brought is in the bag.
    this.listen(GEvent.ASK_FAIRY_INFO, () => {
      // Visible hands mean that no final result was shown yet. Once a result has hidden them,
      // fairy data without this encounter leaves the window open, so the player can read how it
      // ended.
      if (this.handGroup.visible && !App.askFairy.event.includes(this.encounter)) this.__closeHandler();
    });
    this.listen(GEvent.FAIRY_AWARD_LIST, (won: Amount[] = []) => {
      this.goodsList.dataProvider = new ArrayCollection(
        won.map((goods) => Object.assign(GObj.create(GoodsInfo), goods)),
      );
    });
  }

  private play(hand: number): void {
    const send = () => AskFairyMsgProxy.sendAskFairy(FairyOp.GUESS, this.encounter, hand);
    // The picture follows the hand only if the request went out, so a tap that sends nothing can't
    // show a hand that wasn't played.
    if (sendOnce(this, send, GEvent.ASK_FAIRY_MORA_INFO)) this.ownImg.source = `relic/${HANDS[hand]}.png`;
  }

  private showResult(): void {
    const { xpk, result } = App.askFairy;
    this.rivalImg.source = `relic/${HANDS[xpk]}.png`;
    this.ownImg.visible = this.rivalImg.visible = true;
    const isOver = result !== Outcome.DRAW;
    showPart(this.handGroup, !isOver);
    // The words depend on the encounter and the result, while a draw has one text for everybody.
    this.wordLab.text = Language.getString(isOver ? `askfairy_${this.encounter}_${result}` : 'meet_draw');
  }
}
