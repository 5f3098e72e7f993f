/*
 * Shows one of three investments at a time, chosen by toggle buttons. The chosen index picks the
 * record, and `updataView` derives everything on show from it: price, payouts, preview, and
 * whether it can be bought. It runs again when the choice, the records, the goods held or the VIP
 * level change. It also leaves the price in a field, which the buy handler uses, so buying works
 * with the price that was last shown.
 */
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { goodsList } from '#core/data/goodsList';
import { gate, passes } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { msgTip } from '#core/globals';
import { HELD_EVENTS, heldCount } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  type EngineEvent,
  Events,
  type Label,
  type List,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots, showDot } from '#widgets/base/dots';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { Alert } from '#widgets/dialogs/Alert';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { CelebrityMsgProxy } from './CelebrityMsgProxy.ts';
import './CelebrityInvestItem.ts';
import {
  checkCelebrityInvestRedPoint,
  GROWTH_SWITCH,
  inOrder,
  investments,
  isInvested,
  isWorthIt,
} from './payouts.ts';

/** The light is made for buttons of this size. */
const SMALL_BUTTON = { width: 106, height: 38 };
/**
 * The place of `growBtn` among the buttons.
 */
const GROWTH = 2;
const EVENTS = [GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE];

/** Invests once, and is paid back again and again as the player gets on. */
export class CelebrityInvestView extends BaseUI {
  declare loginBtn: ToggleButton;
  declare featBtn: ToggleButton;
  declare growBtn: ToggleButton;
  declare payoutList: List;
  /** What all payouts bring together. */
  declare previewGroup: DisplayObject;
  declare previewList: List;
  declare vipLab: Label;
  declare costLine: CostLine;
  declare buyBtn: Button;
  declare hasBuyImg: DisplayObject;
  declare noPriceLab: DisplayObject;
  declare timeLab: TimeLabel;
  private readonly toggles = new ToggleButtonGroup();
  /** What the chosen investment costs; nothing for one that can't be bought. */
  private price: GoodsInfo | undefined;

  override initView(): void {
    for (const button of this.buttons) this.toggles.addToggleButton(button);
    const shine = App.uiEffFactory.getUIEffect(EffectData.BIGGER_BTN_MC_2);
    // Stretched with the button: one 159 wide gets a scale of 159 / 106 = 1.5.
    shine.scaleX = this.buyBtn.width / SMALL_BUTTON.width;
    shine.scaleY = this.buyBtn.height / SMALL_BUTTON.height;
    this.buyBtn.addChild(Object.assign(shine, { horizontalCenter: 0, verticalCenter: 0 }));
  }

  override initEvent(): void {
    this.toggles.addEventListener(Events.CHANGING, this.__changingHandler, this);
    this.toggles.addEventListener(Events.CHANGE, this.updataView, this);
    this.buyBtn.addEventListener(Events.TOUCH_TAP, this.__buyHandler, this);
    dots(
      this,
      ...investments.map(({ record, reached }, index) => ({
        on: this.buttons[index],
        // Each dot asks its own investment and not the chosen one, so a tab can call for attention
        // while another is open.
        rule: () => checkCelebrityInvestRedPoint(record(), reached()),
        events: EVENTS,
      })),
    );
    this.listen([...EVENTS, ...HELD_EVENTS, GEvent.VIP_INFO_UPDATE], this.updataView);
  }

  override initData(): void {
    this.toggles.selectedIndex = 0;
  }

  /**
   * The group is made by this view and is no part of its display, so it is let go of here.
   */
  override dispose(): void {
    this.toggles.dispose();
    super.dispose();
  }

  /**
   * Must keep the order of `investments`, because the same index picks a button here and an
   * investment there.
   */
  private get buttons(): ToggleButton[] {
    return [this.loginBtn, this.featBtn, this.growBtn];
  }

  private get investment() {
    return investments[this.toggles.selectedIndex];
  }

  private get record(): FunnyVo | null {
    return this.investment?.record() ?? null;
  }

  private updataView(): void {
    const { record } = this;
    if (!this.initFinish || !record) return;
    // The first goods in `p4` are the price and the rest is the preview. An empty `p4` counts as
    // having no price, so nothing can be bought.
    const [price, ...preview] = goodsList(String(record.p4 ?? ''));
    const isBought = isInvested(record);
    const canBuy = !isBought && !!price;
    this.price = price;
    this.vipLab.text = Language.getString('shop32', Number(record.p3) || 0);
    this.payoutList.dataProvider = new ArrayCollection(inOrder(record));
    this.previewList.dataProvider = new ArrayCollection(preview);
    showPart(this.previewGroup, preview.length > 0);
    this.costLine.cost = canBuy ? price : undefined;
    // Of the buy button, the mark for a bought investment and the label for a missing price,
    // exactly one shows.
    for (const part of [this.buyBtn, this.costLine]) showPart(part, canBuy);
    showPart(this.vipLab, canBuy && !this.isVip);
    showPart(this.hasBuyImg, isBought);
    showPart(this.noPriceLab, !isBought && !price);
    // Grade and VIP level only decide about the dot. The button stays without them, since a tap on
    // it explains what is lacking.
    const mayBuy = App.celebrity.isInvest && this.isVip;
    const invites = canBuy && mayBuy && heldCount(price.tid) >= price.count;
    showDot(this.buyBtn, invites && isWorthIt(this.investment, price));
    // The investments end with the whole event.
    this.timeLab.countTo(App.funny.celebrityVo?.endTime ?? 0, { left: 'public050', over: 'dragoncraft50' });
  }

  private get isVip(): boolean {
    return standing.vip() >= (Number(this.record?.p3) || 0);
  }

  /** Without growth the log-ins take its place. */
  private __changingHandler(event: EngineEvent<number>): void {
    // Growth can be chosen only while its switch is open. The change is stopped before the first
    // tab is selected, and as 0 isn't `GROWTH` that selection passes this check.
    if (event.data !== GROWTH || isopen(GROWTH_SWITCH)) return;
    event.preventDefault();
    this.toggles.selectedIndex = 0;
  }

  private __buyHandler(): void {
    const { record, price } = this;
    const bag = record?.bagList[0];
    // Until a record with a price has been drawn there is nothing to buy, and a tap does nothing.
    if (!bag || !price) return;
    const { isInvest, investLv } = App.celebrity;
    const toRecharge = (text: string) => {
      msgTip(text);
      SwitchHelps.openRecharge();
    };
    const isOpen = passes(
      gate(() => !!record.isExist && !record.isExpired, 'public035'),
      gate(() => isInvest, 'celebrity7', investLv),
      { test: () => this.isVip, refuse: () => toRecharge(Language.getString('bankview003')) },
    );
    if (!isOpen) return;
    const confirmCall = () => {
      // Checked on confirming and not before, as the goods held may change while the question is
      // open. With a price of 500 and 480 held the question still appears, and saying yes leads to
      // the recharge page.
      if (heldCount(price.tid) < price.count) toRecharge(Language.getString('mount03', price.name));
      else sendOnce(this, () => CelebrityMsgProxy.sendInvest(bag.id, 0), GEvent.FUNNY_USER_UPDATE);
    };
    Alert.show2({ text: Language.getString('bankview012', price.count, price.name), confirmCall });
  }
}
