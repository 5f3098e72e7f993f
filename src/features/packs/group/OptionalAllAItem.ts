/*
 * A row for a bag whose goods the player picks. Slots show what is chosen so far, and a tap on
 * them opens the popup for choosing. The button claims, pays with jade or buys for money,
 * depending on the price of the bag, but each of these ways first passes isReady, which leads back
 * to the choice while a slot is free. OptionalBuyAddItem builds on it and replaces the title, the
 * count and the way to pay.
 */
import { BagRow } from '#activities/BagRow';
import { buyBag, claimBag, priceOf } from '#activities/bags';
import type { Candidate } from '#activities/choices/OptionalBuySelectItem';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { msgTip } from '#core/globals';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List, parseMarkup } from '#engine';
import type { Goal } from '#widgets/goals/ClaimRow';
import { Terms } from './activities.ts';
import { isSelected, slotsOf } from './slots.ts';

/** A bag whose slots the player fills: a tap on one of them opens the choice. */
export class OptionalAllAItem extends BagRow {
  declare slotList: List;
  declare countLab: Label;
  /** Where the choice is made. */
  protected readonly popup: string = 'OptionalBuyPopUi';
  private readonly itemData = new ArrayCollection<Candidate>();

  /** All slots are filled. */
  get isSelect(): boolean {
    // False without a bag.
    return !!this.data && isSelected(this.data);
  }

  protected override get goal(): Goal | undefined {
    const { goal, data: bag } = { goal: super.goal, data: this.data };
    if (!goal || !bag) return goal;
    // The goods are left out here because the slots show them.
    return {
      ...goal,
      goods: [],
      // How often a pack is left stands beside it.
      target: priceOf(bag) ? 0 : goal.target,
      claim: () => this.__getBtnHandler(bag),
      go: this.wayOn(bag, goal.go),
    };
  }

  override initEvent(): void {
    super.initEvent();
    this.slotList.dataProvider = this.itemData;
    // The choice and the player's progress change through separate events, and either one can
    // alter the button.
    this.listen([GEvent.OPTIONAL_BUY_UPDATE, GEvent.FUNNY_USER_UPDATE], this.dataChanged);
  }

  override dataChanged(): void {
    // Goes first, so that the kind and label set at the end have the last word.
    super.dataChanged();
    const { data: bag, initFinish } = this;
    if (!initFinish || !bag) return;
    this.updateList(bag);
    this.countLab.textFlow = parseMarkup(this.countOf(bag));
    // There is nothing to take yet.
    if (this.isSelect || bag.status === BagStatus.DONE) return;
    // A slot is still free at this point. A bag with a price then gets the label for choosing in
    // any case, one without a price only if canUpgrade holds.
    if (!priceOf(bag) && !this.canUpgrade) return;
    this.actionBtn.kind = 'small';
    this.actionBtn.label = Language.getString('public095');
  }

  /** What it says beside its slots. */
  protected countOf(bag: FunnyBagData): string {
    const price = priceOf(bag);
    const left = bag.totalGet - bag.haveGet;
    return price && 'goods' in price && bag.totalGet > 1 ? Language.getString('shop57', left) : '';
  }

  /** What the button does before there is something to claim. */
  protected wayOn(bag: FunnyBagData, go: Goal['go']): Goal['go'] {
    // Without a price, bags on ACTIVITY terms use the claim handler, which names what is still
    // needed, and others keep the way given. With a price the given way only decides whether there
    // is one at all; what runs is payment in jade or in money.
    const price = priceOf(bag);
    if (!price) return bag.conditionList[0]?.value === Terms.ACTIVITY ? () => this.__getBtnHandler(bag) : go;
    return go && (() => ('goods' in price ? this.__yuBtnHandler(bag) : this.__buyBtnHandler(bag)));
  }

  private updateList(bag: FunnyBagData): void {
    const isDone = bag.status === BagStatus.DONE;
    // toSorted makes a copy, so the goods of the bag keep their order. Slots and offers are
    // matched by position: the first slot gets the offer of the highest quality.
    const offers = bag.getGoods().toSorted((a, b) => b.quality - a.quality);
    this.itemData.replaceAll(
      slotsOf(bag).map((goods, slot) => {
        // After the claim a tap shows the details of the goods, and nothing for an empty slot.
        // Before it, a tap on any slot opens the choice.
        const tap = () => (isDone ? goods && App.goods.showGoodsDetails(goods, false) : this.choose(bag));
        return { goods, offer: offers[slot], use: false, tap };
      }),
    );
  }

  /**
   * The popup gets the whole record and a slot number that counts from 1 across all its bags. It
   * is the first slot of this bag, whichever was tapped: with three slots each, the third bag has
   * 6 before it and passes 7.
   */
  private choose({ id, activity }: FunnyBagData): void {
    const record = App.funny.findFunnyVoById(activity);
    const tier = record?.bagList.findIndex((bag) => bag.id === id) ?? 0;
    const before = record?.bagList.slice(0, tier).flatMap(slotsOf) ?? [];
    App.ui.popupByName(null, this.popup, record, before.length + 1);
  }

  /** Leads to the choice as long as a slot is free. */
  private isReady(bag: FunnyBagData): boolean {
    if (this.isSelect) return true;
    msgTip(Language.getString('optionalbuy12'));
    this.choose(bag);
    return false;
  }

  private __yuBtnHandler(bag: FunnyBagData): void {
    if (!this.isReady(bag)) return;
    // The price in jade is p1, and having exactly that much is enough. With less, the player gets
    // a message and is taken to the recharge.
    if ((bag.conditionList[0]?.p1 ?? 0) <= App.playerVo.fjade) {
      buyBag(this, bag, { send: sending('campaign2') });
      return;
    }
    msgTip(Language.getString('public015'));
    SwitchHelps.openRecharge();
  }

  private __buyBtnHandler(bag: FunnyBagData): void {
    if (this.isReady(bag)) buyBag(this, bag);
  }

  private __getBtnHandler(bag: FunnyBagData): void {
    if (!this.isReady(bag)) return;
    const { value, p1 } = bag.conditionList[0] ?? {};
    // Only a bag that is unmet and has a p1 is held back. On ACTIVITY terms the player then reads
    // the p1 that is needed; on other terms the tap does nothing.
    if (bag.status !== BagStatus.UNMET || !p1) claimBag(this, bag, { send: sending('magic_practice39') });
    else if (value === Terms.ACTIVITY) msgTip(Language.getString('202', p1));
  }
}

/**
 * Makes the sender for a bag. The notice appears right after the request goes out, without waiting
 * for an answer.
 */
const sending = (notice: 'campaign2' | 'magic_practice39') => (bag: number) => {
  PlayerMsgProxy.sendGetActReward(bag);
  msgTip(Language.getString(notice));
};
