import { buyBag } from '#activities/bags';
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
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
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { CARDS, isRewardWaiting, rewardOf, type SupremeCard, TAKE_REWARD } from './cards.ts';
import { SupremeMsgProxy } from './SupremeMsgProxy.ts';

/** One of the privilege cards: what it allows, what comes with it, and the button that buys it or takes that. */
export class SupremeView extends BaseUI {
  declare silverImg: DisplayObject;
  declare goldImg: DisplayObject;
  declare pointImg: DisplayObject;
  declare relicImg: Image;
  declare nameLab: Label;
  declare perksLab: Label;
  declare rewardList: List;
  declare buyBtn: Button;
  declare getImg: DisplayObject;
  private readonly card: SupremeCard;

  constructor(kind: number) {
    super('SupremeView');
    this.card = CARDS.find((card) => card.kind === kind) ?? CARDS[0];
  }

  override initView(): void {
    const { card } = this;
    for (const [index, ground] of [this.silverImg, this.goldImg, this.pointImg].entries())
      ground.visible = CARDS[index] === card;
    this.relicImg.source = `relic/${card.relic}.png`;
    this.nameLab.text = Language.getString(card.name);
    this.perksLab.text = Language.getString(card.perks);
    this.rewardList.dataProvider = new ArrayCollection(this.goods);
  }

  override initEvent(): void {
    this.buyBtn.addEventListener(Events.TOUCH_TAP, this.__buyHandler, this);
    this.listen([GEvent.SUPREME_CARD_UPDATE, GEvent.FUNNY_TEMP_UPDATE, GEvent.HIDE_IN_IOS], this.updateView);
  }

  override initData(): void {
    this.updateView();
  }

  private get goods() {
    return goodsList(TemplateManager.getPreviewByKey(rewardOf(this.card)));
  }

  private get bag() {
    return App.funny.supremeCardVo?.bagList[CARDS.indexOf(this.card)];
  }

  private updateView(): void {
    const { card, bag } = this;
    const { supremeVO } = App.supreme;
    const isWaiting = isRewardWaiting(supremeVO, card);
    const isSold = !!bag && !StaticData.HIDE_RECHARGE && !StaticData.BANSHU;
    const price = TolvaneUtil.tranMoney(bag?.conditionList[0].value ?? 0);
    this.buyBtn.label = isWaiting
      ? Language.getString('104')
      : TolvaneUtil.tranString(Language.getString('privilege54', price));
    showPart(this.buyBtn, isWaiting || (isSold && !supremeVO[card.owned]));
    showPart(this.getImg, supremeVO[card.taken]);
    showDot(this.buyBtn, isWaiting);
  }

  private __buyHandler(): void {
    const { card, bag } = this;
    if (!App.supreme.supremeVO[card.owned]) {
      if (bag) buyBag(this, bag);
      return;
    }
    const take = () => SupremeMsgProxy.sendActivateCard(card.kind, TAKE_REWARD);
    App.indulge.checkIncome(() =>
      withBagRoom(this.goods, () => void sendOnce(this, take, GEvent.SUPREME_CARD_UPDATE)),
    );
  }
}
