/*
 * Draws the collecting page from two records: its own, which is the red bag's, and
 * collectGoodFortune, which holds the five cards and the bag for joining them. draw derives the
 * buttons, texts and dots from the state of both. isOpen is the switch between the two: while it
 * is true the main button leads to the red bag, otherwise it buys the joining bag. A change in the
 * held goods draws the page again if a record is there.
 */
import { ActivityPage } from '#activities/ActivityPage';
import { buyBag } from '#activities/bags';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { HELD_EVENTS } from '#core/goods/held';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDot, showDue } from '#widgets/base/dots';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { showPart } from '#widgets/dialogs/showPart';
import { FamilyMsgProxy } from '../../family/state/FamilyMsgProxy.ts';
import { cardsOf, isCollecting } from './activities.ts';
import type { FiveBlessCard } from './FiveBlessCard.ts';

/** The five cards, what joins them, and the big red bag that everybody waits for. */
export class FiveCollectView extends ActivityPage {
  declare card0: FiveBlessCard;
  declare card1: FiveBlessCard;
  declare card2: FiveBlessCard;
  declare card3: FiveBlessCard;
  declare card4: FiveBlessCard;
  declare goodsList: List;
  declare joinBtn: Button;
  declare joinedImg: DisplayObject;
  declare helpBtn: Button;
  declare redBagBtn: Button;
  declare redBagLab: Label;
  declare timeLab: TimeLabel;

  override initEvent(): void {
    super.initEvent();
    this.joinBtn.addEventListener(Events.TOUCH_TAP, () => {
      const bag = App.funny.collectGoodFortune?.bagList[0];
      // isOpen is read at the tap, so one listener serves both jobs, and an unopened red bag goes
      // before joining the cards.
      if (this.isOpen) this.__redBagHandler();
      else if (bag) buyBag(this, bag);
    });
    this.helpBtn.addEventListener(Events.TOUCH_TAP, this.__helpHandler, this);
    this.redBagBtn.addEventListener(Events.TOUCH_TAP, this.__redBagHandler, this);
    this.listen(HELD_EVENTS, () => this.record && this.draw(this.record));
  }

  protected override draw(record: FunnyVo): void {
    const { collectGoodFortune: collection } = App.funny;
    const ids = cardsOf(collection);
    const cards = [this.card0, this.card1, this.card2, this.card3, this.card4];
    // Without a collection cardsOf gives five zeros, which preData ignores, so the cards keep what
    // they showed before.
    for (const [index, card] of cards.entries()) card.preData(ids[index]);
    const bag = collection?.bagList[0];
    const isJoined = bag?.status === BagStatus.DONE;
    this.goodsList.dataProvider = new ArrayCollection(bag?.getGoods() ?? []);
    const { isOpen } = this;
    // Joining is offered only before the red bag starts. While the bag runs and is already DONE,
    // isOpen is false and isProcessing rules out the second half, so the button is hidden.
    showPart(this.joinBtn, isOpen || (!isJoined && !record.isProcessing && !record.isExpired));
    showPart(this.joinedImg, isJoined && !isOpen);
    this.joinBtn.label = Language.getString(isOpen ? 'blessings_open_bag' : 'blessings_join');
    showDue(this.joinBtn, isOpen || RedPointUtils.checkCollectGoodFortune());
    showPart(this.helpBtn, isCollecting());
    // With nothing beside it the main button stands in the middle.
    Object.assign(this.joinBtn, isCollecting() ? { left: 136, right: 0 } : { left: 52, right: 52 });
    this.showRedBag(record);
  }

  /** The red bag is here, and the player hasn't opened his yet: from now on that is what there is to do. */
  private get isOpen(): boolean {
    const { record } = this;
    // A record without a bag has no status, which differs from DONE, so isProcessing alone decides
    // then.
    return !!record?.isProcessing && record.bagList[0]?.status !== BagStatus.DONE;
  }

  private showRedBag(record: FunnyVo): void {
    const { status } = record.bagList[0] ?? {};
    // Neither running nor expired means that the start still lies ahead, so there is something to
    // count down to.
    const waits = !record.isProcessing && !record.isExpired;
    showDot(this.redBagBtn, status === BagStatus.CLAIMABLE);
    this.redBagBtn.alpha = status === BagStatus.DONE ? 0.5 : 1;
    // DONE is tested first, so a bag that was opened reads as opened whatever the time.
    const key = status === BagStatus.DONE ? 'blessings_opened' : waits ? 'blessings_waits' : 'blessings_open';
    this.redBagLab.text = Language.getString(key);
    showPart(this.timeLab, waits);
    if (waits) this.timeLab.countTo(record.startTime);
    else this.timeLab.halt();
  }

  private __helpHandler(): void {
    if (!passes(gate(() => App.family.info.isJoin, 'dragoncraft52'))) return;
    // The request goes out first. The popup shows the wishes already held and refills when the
    // list event comes.
    FamilyMsgProxy.getFamilyRedBagList();
    App.ui.popupByName(UIConst.FIVEBLESS, 'FiveCollectHelpPopui');
  }

  private __redBagHandler(): void {
    const { record } = this;
    // Both gates repeat what isOpen tests, because redBagBtn leads here too and can be tapped
    // before the start or after the opening.
    const mayOpen = passes(
      gate(() => !!record?.isProcessing, 'blessings_early'),
      gate(() => record?.bagList[0]?.status !== BagStatus.DONE, 'public127'),
    );
    if (mayOpen) App.ui.popupByName(UIConst.FIVEBLESS, 'FiveBigRedBagPopui');
  }
}
