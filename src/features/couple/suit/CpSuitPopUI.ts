/*
 * Sells the pieces of the couple's suit and, once all are bought, raises its stars. What is owned
 * comes from App.cp.cpSuitInfo, while the ticks live only in this popup; suitCart joins the two
 * into parts, discount and total. A tap on a piece redraws the cart alone, whereas news of the
 * suit or of points redraws the whole view. Buying sends the chosen parts and leaves the display
 * to the update that follows.
 */
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { TemplateManager } from '#core/data/TemplateManager';
import { templateOf } from '#core/growth/attributes';
import { costOf } from '#core/growth/raiseState';
import { sendOnce } from '#core/net/sendOnce';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  parseMarkup,
} from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { VagueProgressBar } from '#widgets/base/VagueProgressBar';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { CpMsgProxy } from '../core/CpMsgProxy.ts';
import type { SuitPiece } from './CpSuitItem.ts';
import './CpSuitItem.ts';
import { SUIT, starsGive, suitStars } from './growth.ts';
import { suitGoods } from './pieces.ts';
import { type Cart, suitCart, suitDiscount, suitPrices } from './suitCart.ts';

/** Under which the server knows this screen. */
const SCREEN = 'couples_suit_msg';
const HEARTS = { count: 10, gap: 7, worth: 1, size: 32 };
/**
 * The number of pieces in the suit, both for the count of owned ones and for the condition on the
 * star side.
 */
const ALL = 3;
const FRAME = 50;

/** The suit of two: its pieces are bought, and once it is complete it gains stars. */
export class CpSuitPopUI extends PopUI {
  declare pieceList: List;
  declare spentLab: Label;
  declare offLab: Label;
  declare countLab: Label;
  declare buyGroup: DisplayObject;
  declare carGroup: DisplayObject;
  declare namesLab: Label;
  declare derateLab: Label;
  declare costLine: CostLine;
  declare buyTips: Label;
  declare buyBtn: Button;
  declare starGroup: DisplayObject;
  declare heartBar: VagueProgressBar;
  declare selfCond: Label;
  declare cpCond: Label;
  declare starCost: CostLine;
  declare upstarBtn: RaiseButton;
  private readonly pieces = new ArrayCollection<SuitPiece>([]);
  /**
   * Ticks by place in the list, counted from 0. A place never tapped is undefined, which counts as
   * not ticked.
   */
  private ticked: boolean[] = [];

  override initView(): void {
    this.pieceList.dataProvider = this.pieces;
    const { count, gap, worth, size } = HEARTS;
    this.heartBar.setData(count, gap, 'cpsuit_json.cpsuit_heart_png', 'cpsuit_json.cpsuit_heartd_png', worth);
    // The size is set after setData, once the bar has been given its count and pictures.
    for (const heart of this.heartBar.children) Object.assign(heart, { width: size, height: size });
  }

  override initEvent(): void {
    this.pieceList.addEventListener(Events.ITEM_TAP, this.__pieceHandler, this);
    this.buyBtn.addEventListener(Events.TOUCH_TAP, this.__buyHandler, this);
    // Ticks end with news of the suit but outlast a change of points, which only redraws.
    this.listen(GEvent.CP_SUIT_UPDARE, this.__suitHandler);
    this.listen(GEvent.POINT_CHANGE, this.updateView);
    // The tap that has opened it closes whatever says where goods come from.
    later(this, FRAME, () => this.listen(GEvent.OUTPUT_CLOSE, this.__closeHandler));
  }

  override initData(): void {
    // Asks the server for the state of this screen, and draws what is already known without
    // waiting for the answer.
    CommonMsgProxy.getUiData(SCREEN);
    this.updateView();
  }

  /**
   * Worked out anew at each use, so the purchase goes by the same ticks and ownership as the
   * display, with no stored copy to renew.
   */
  private get cart(): Cart {
    return suitCart(App.cp.cpSuitInfo.getBuyStatus().map(Boolean), this.ticked);
  }

  /**
   * Exactly one of the two groups is shown. The cart is refreshed in either case, because it also
   * fills the list of pieces, while the stars are filled only for a complete suit.
   */
  private updateView(): void {
    const { allBuy, cp: power } = App.cp.cpSuitInfo;
    showPart(this.starGroup, allBuy);
    showPart(this.buyGroup, !allBuy);
    this.updateCart();
    if (allBuy) this.updateStars();
    setScene(this, {
      name: templateOf(suitStars, SUIT)?.name ?? '',
      figure: this.figure,
      note: Language.getString(power > 0 ? 'power_held' : 'suit_promise'),
      value: power > 0 ? power : '',
    });
  }

  /** The player in the whole suit. Weapon and wings are the same for all. */
  private get figure() {
    // Depends on suitGoods giving weapon, body and wings in that order. The look is the second
    // entry of p7, so 'a,b' gives 'b'; a missing template or entry gives an empty text.
    const [weapon, body, wings] = suitGoods().map(
      (tid) => String(TemplateManager.getGoodsTempsById(tid)?.p7 ?? '').split(',')[1] ?? '',
    );
    // Only the body follows the player's sex. The other two end in the boy's number for everyone.
    return {
      [AvatarConsts.PART_BODY]: `${body}${App.playerVo.sex}`,
      [AvatarConsts.PART_WEAPON]: `${weapon}${StaticData.SEX_BOY}`,
      [AvatarConsts.PART_WING]: `${wings}${StaticData.SEX_BOY}`,
    };
  }

  /**
   * Redraws everything that hangs on the ticks: the list, the discount, the names, the total and
   * the buy button. It reads the cart once, so all of them show the same state.
   */
  private updateCart(): void {
    const { parts, spent, discount, total } = this.cart;
    const grades = App.cp.cpSuitInfo.getSuitGrades();
    const prices = suitPrices();
    // Parts are numbered from 1 and the list from 0, so the piece at index 0 is ticked when parts
    // holds 1.
    this.pieces.replaceAll(
      suitGoods().map((tid, index) => ({
        tid,
        price: prices[index] ?? 0,
        grade: grades[index],
        isTicked: parts.includes(index + 1),
      })),
    );
    // A grade of 0 means not owned and is not counted: grades 1, 0 and 2 make two of three.
    this.countLab.text = Language.getString('public022', grades.filter(Boolean).length, ALL);
    this.spentLab.textFlow = Language.getFlow('cpsuit2', spent > 0 ? Color.B_S : Color.C_S, spent);
    const { from, off } = suitDiscount();
    // The hint at the discount stays only while less than its threshold has been spent.
    this.offLab.text = spent < from ? Language.getString('suit_off', from, off) : '';
    // Back from part number to list index, hence the 1 taken off.
    const names = parts.map((part) => TemplateManager.getGoodsTempsById(suitGoods()[part - 1])?.name ?? '');
    this.namesLab.text = names.join('\n');
    this.derateLab.text = Language.getString('cpsuit5', discount);
    showPart(this.derateLab, discount > 0);
    this.costLine.cost = { tid: StaticData.TID_POINT_ID, count: total };
    // Without a chosen part the cart and its cost are hidden, the button is off, and the tip takes
    // their place.
    for (const part of [this.carGroup, this.costLine]) showPart(part, parts.length > 0);
    this.buyBtn.enabled = parts.length > 0;
    showPart(this.buyTips, !parts.length);
  }

  /**
   * Runs only for a complete suit. It fills the hearts, both conditions with what they give, and
   * the cost of the next star.
   */
  private updateStars(): void {
    const { grade, cs, cb } = App.cp.cpSuitInfo;
    // Joins the attributes for a number of stars into one line, in the wording that the pattern
    // names.
    const words = (stars: number, pattern: string) =>
      AttributeUtil.getAttrStringArrByAttrTemp(starsGive(stars), pattern).join(' ');
    this.heartBar.setProgressByCount(grade);
    // Where the stars give nothing to name, a dash stands in for the empty line.
    this.selfCond.textFlow = Language.getFlow('cpsuit6_1', grade, words(grade, 'attrType3') || '–');
    // While cs is 0, the line shows what one star would give, in another pattern, instead of
    // staying empty.
    const ofTwo = words(Math.max(cs, 1), cs > 0 ? 'attrType3' : 'attrType2_1');
    this.cpCond.textFlow = parseMarkup(
      cb >= ALL ? Language.getString('cpsuit7_1', cs, ofTwo) : Language.getString('cpsuit7', cb, ofTwo),
    );
    // The button is set up and tells its state in one call. At the top there is nothing left to
    // pay, so the cost is hidden.
    const { is } = this.upstarBtn.raise(suitStars, SUIT);
    this.starCost.cost = costOf(suitStars, SUIT, grade);
    showPart(this.starCost, is !== 'top');
  }

  /**
   * The first tap turns undefined into true. Only the cart is redrawn, since a tick changes
   * neither the stars nor the scene.
   */
  private __pieceHandler({ itemIndex }: { itemIndex: number }): void {
    this.ticked[itemIndex] = !this.ticked[itemIndex];
    this.updateCart();
  }

  /**
   * Stops when nothing is chosen or the points do not cover the total. The parts sent are the
   * numbers from 1, not places in the list.
   */
  private __buyHandler(): void {
    const { parts, total } = this.cart;
    if (!parts.length || !App.player.isPointEnough(total, true)) return;
    sendOnce(this.buyBtn, () => CpMsgProxy.buyCpsuit(parts), GEvent.CP_SUIT_UPDARE);
  }

  /**
   * The ticks are dropped with each update of the suit, as the pieces they stood for may now be
   * owned. They must go before the view is drawn, or the cart would still count them.
   */
  private __suitHandler(): void {
    this.ticked = [];
    this.updateView();
  }
}
