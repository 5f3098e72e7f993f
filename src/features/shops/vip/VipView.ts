/*
 * Shows one VIP grade at a time, kept in currIndex, beside the player's own grade, which is read
 * from App.vip. The page buttons go through turnTo, which limits the index and redraws; gift
 * events redraw without turning the page. The bar and its points measure the player's way to the
 * next grade, whereas the heading, the lines, the gift and its buttons belong to the page on show.
 */
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { pointsOf, vipNeed } from '#core/vip/vipNeed';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type ProgressBar,
  parseMarkup,
} from '#engine';
import { isSold } from '#platform/game/isSold';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import {
  canTakeVipGift,
  takeVipGift,
  VIP_GIFT_EVENTS,
  vipGift,
  vipTemplate,
  waitingVipGift,
} from './gifts.ts';
import { topGrade } from './topGrade.ts';

const LINES = 3;

/** Pages through the VIP grades: how far it is to each, what it allows, and its gift. */
export class VipView extends BaseUI {
  declare vipGradeView: Label;
  declare vipGpBar: ProgressBar;
  declare vipGpTxt: Label;
  declare descTxt: Label;
  declare lab1: Label;
  declare lab2: Label;
  declare lab3: Label;
  declare img1: DisplayObject;
  declare img2: DisplayObject;
  declare img3: DisplayObject;
  /** What it allows beside the three lines. */
  declare vipDescList: List;
  declare rewardGroup: List;
  declare preGradeBtn: Button;
  declare nextGradeBtn: Button;
  declare receiveBtn: Button;
  declare receivedImg: DisplayObject;
  declare goPayBtn: Button;
  declare seeBtn: Button;
  /** The grade on show. */
  currIndex = 0;

  override initEvent(): void {
    const on: [Button, () => void][] = [
      [this.preGradeBtn, () => this.turnTo(this.currIndex - 1)],
      [this.nextGradeBtn, () => this.turnTo(this.currIndex + 1)],
      [this.receiveBtn, this.__receiveHandler],
      [this.goPayBtn, () => SwitchHelps.openRecharge()],
      [this.seeBtn, () => App.ui.open(UIConst.VIP_OPEN)],
    ];
    // The last argument is the receiver for the call: __receiveHandler is passed unbound and needs
    // it, while the arrow functions ignore it.
    for (const [button, call] of on) button.addEventListener(Events.TOUCH_TAP, call, this);
    this.listen(VIP_GIFT_EVENTS, this.__vipInfoUpdateHandler);
  }

  /** Opens with the first gift that waits, else with the next grade. */
  override initData(): void {
    const { vipIndex } = App.vip;
    // A preset vipIndex wins unless it is 0. Then comes the waiting gift, where ?? lets grade 0
    // through, and last the grade after the player's own.
    this.turnTo(vipIndex || (waitingVipGift() ?? this.grade + 1));
  }

  override removeEvent(): void {
    // The preset is cleared along with the page, so that the next opening looks for a waiting gift
    // again.
    App.vip.vipIndex = this.currIndex = 0;
  }

  private get grade(): number {
    return App.vip.vipInfo.vipGrade || 0;
  }

  private turnTo(grade: number): void {
    // Keeps the page between 0 and topGrade. With a top of 12, a player of grade 12 asks for 13 on
    // opening and gets 12.
    this.currIndex = Math.min(Math.max(grade, 0), topGrade());
    this.__vipInfoUpdateHandler();
  }

  private __vipInfoUpdateHandler(): void {
    this.updateView();
    this.updatePrivilege();
    this.updateRewardBtn();
  }

  /** How far the player is. */
  private updateView(): void {
    const { currIndex, grade } = this;
    const { vipGp = 0 } = App.vip.vipInfo;
    const isTop = grade >= topGrade();
    const next = isTop ? undefined : vipNeed(grade + 1);
    this.vipGradeView.text = Language.getString('so_2', currIndex);
    this.vipGpBar.value = next?.share ?? 100;
    // At the top there is no next grade, so the points of the player's own grade stand as the
    // goal, or 0 if there are none.
    this.vipGpTxt.text = Language.getString('public022', vipGp, next?.points ?? pointsOf(grade) ?? 0);
    this.preGradeBtn.visible = currIndex > 0;
    this.nextGradeBtn.visible = currIndex < topGrade();
  }

  private updatePrivilege(): void {
    const { currIndex, grade } = this;
    const template = vipTemplate(currIndex);
    // Below the top, the way shown leads to the page on show, but at least to the next grade. A
    // player of grade 3 reads the way to 4 on page 1, and the way to 6 on page 6.
    if (grade >= topGrade()) this.descTxt.text = Language.getString('vip2');
    else this.showWay(Math.max(currIndex, grade + 1));
    if (!template) return;
    // Grade 0 has its description in one piece, on the middle one of the three lines. Other grades
    // split theirs at the commas: "a,b,c,d" fills the three labels and leaves d for the list.
    const lines = currIndex ? (template.desc ?? '').split(',') : ['', template.desc ?? '', ''];
    for (const [place, label] of [this.lab1, this.lab2, this.lab3].entries()) {
      // A missing line empties its label and hides its picture, so nothing of the page before
      // stays behind.
      label.text = lines[place] ?? '';
      showPart([this.img1, this.img2, this.img3][place], !!lines[place]);
    }
    this.vipDescList.dataProvider = new ArrayCollection(lines.slice(LINES));
    this.rewardGroup.dataProvider = new ArrayCollection(vipGift(currIndex));
  }

  /** The bar below it leads to the next grade. */
  private showWay(grade: number): void {
    // Where nothing is sold, the text names just the player's next grade and no amount to pay.
    if (!isSold()) {
      this.descTxt.text = Language.getString('so_2', this.grade + 1);
      return;
    }
    const missing = TolvaneUtil.moneyText(vipNeed(grade)?.missing ?? 0);
    this.descTxt.textFlow = parseMarkup(TolvaneUtil.tranString(Language.getString('vip1', missing, grade)));
  }

  private updateRewardBtn(): void {
    const { currIndex, grade } = this;
    const isReached = currIndex <= grade;
    const canTake = canTakeVipGift(currIndex);
    // A reached grade whose gift can't be taken counts as taken.
    const isTaken = isReached && !canTake;
    showPart(this.receivedImg, isTaken);
    showPart(this.receiveBtn, canTake);
    showDot(this.receiveBtn, canTake);
    // What remains are grades not reached yet. At grade 3, page 5 shows this button if there is
    // something for sale, while page 2 shows either the gift button or the mark.
    showPart(this.goPayBtn, !isTaken && !canTake && isSold());
  }

  private __receiveHandler(): void {
    takeVipGift(this, this.currIndex);
  }
}
