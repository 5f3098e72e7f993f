/*
 * Shows one card of the handbook and lets the player raise it, in two phases: first its grade,
 * then its awakening. `draw` takes the card and picks the phase, and `updateView` then fills the
 * whole popup from both. It runs again on news about the handbook or goods and when the phase is
 * switched. Gains and costs go by the total of grades and awakenings, while the grade on show and
 * the question whether the top is reached go by the phase.
 */
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { GObj } from '#core/GObj';
import { heldCount } from '#core/goods/held';
import { givenAt } from '#core/growth/givenAt';
import { costOf } from '#core/growth/raiseState';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Group, type Image, type Label, Tween } from '#engine';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { PopUI } from '#widgets/base/PopUI';
import type { PowerView } from '#widgets/base/PowerView';
import { showPart } from '#widgets/dialogs/showPart';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import type { GainsView } from '../GainsView.ts';
import '../GainsView.ts';
import { bookCards } from './growth.ts';
import type { HandBookVo } from './HandBookVo.ts';

/** What the popup raises: the grade of a card, or its awakening. */
const Mode = { GRADE: 0, AWAKEN: 1 } as const;
type Mode = (typeof Mode)[keyof typeof Mode];

const { QUALITY_6, QUALITY_8 } = GoodsQuality;

/** A card of the handbook: it is activated and raised, and at its highest grade it awakens. */
export class HandbookCardPopUI extends PopUI {
  declare popGroup: Group;
  declare bgImg: Image;
  declare plateImg: Image;
  declare headIcon: ImageIcon;
  declare nameLab: Label;
  declare notActLab: Label;
  declare fightView: PowerView;
  declare gainsView: GainsView;
  declare topLab: Label;
  declare costGroup: DisplayObject;
  declare costItem: GoodsItemView;
  declare costLab: Label;
  declare awakenBtn: Button;
  declare upgradeBtn: RaiseButton;

  private vo: HandBookVo | null = null;
  private status: Mode = Mode.GRADE;
  /**
   * The grade or the count of awakenings, depending on the phase. `updateView` sets it before the
   * other methods read it.
   */
  private currGrade = 0;
  private goodsId = 0;
  private haveCount = 0;
  private count = 0;

  /** Where a card goes on: once it awakens, that is what the popup opens with. */
  protected override draw(vo?: HandBookVo): void {
    if (vo) {
      this.vo = vo;
      // Chosen only when a card is handed in, so a redraw without one leaves the player in the
      // phase they switched to.
      this.status = vo.awaken > 0 ? Mode.AWAKEN : Mode.GRADE;
    }
    this.updateView();
  }

  override initView(): void {
    this.upgradeBtn.label = Language.getString('public008');
    this.gainsView.head('share27', 'share28');
    this.notActLab.text = Language.getString('public010');
    this.topLab.text = Language.getString('handbook_7');
    // Hidden until `showButtons` knows whether the top is reached.
    showPart(this.topLab, false);
  }

  override initEvent(): void {
    this.awakenBtn.addEventListener(Events.TOUCH_TAP, this.__awakenHandler, this);
    this.listen([GEvent.HANDBOOK_UPDATE, GEvent.GOODS_UPDATE], this.updateView);
  }

  override dispose(): void {
    // The popup may be closed before its skin has given it a group.
    if (this.popGroup) Tween.removeTweens(this.popGroup);
    super.dispose();
  }

  private get currType(): number {
    return this.vo?.subType ?? 0;
  }

  /** Of the phase on show. */
  private get maxGrade(): number {
    // Both phases end at the same number, since grades and awakenings share one maximum.
    return this.vo?.maxgrade ?? 0;
  }

  updateView(): void {
    const { vo, status } = this;
    if (!this.initFinish || !vo) return;
    this.currGrade = status === Mode.GRADE ? vo.grade : vo.awaken;
    this.showCard(vo);
    this.showGains();
    this.showCost();
    this.showButtons(vo);
  }

  private showCard({ temp }: HandBookVo): void {
    const { currGrade, status } = this;
    const { tid, name = '', qua = 1 } = temp;
    // The status doubles as a number: grades use background 1, awakenings background 2.
    this.bgImg.source = `handbook_json.handbook_item_bg${status + 1}_png`;
    const isGreat = qua >= QUALITY_6 && qua <= QUALITY_8;
    // Only qualities 6 to 8 have a plate of their own behind the name.
    this.plateImg.source = isGreat ? `framehd_json.handbook_name_${qua}_png` : null;
    this.headIcon.source = IconManager.getHandbookIcon(tid);
    const grade =
      status === Mode.GRADE
        ? Language.getString('public028', `${currGrade}\n`)
        : Language.getString('handbook_11', `${currGrade}\n`);
    // The number goes into the text with a line break after it. If nothing follows the break, it
    // is cut off here.
    this.nameLab.text = `${name}\n${grade}`.trimEnd();
    this.notActLab.text = Language.getString(status === Mode.GRADE ? 'public010' : 'handbook_13');
    this.notActLab.visible = currGrade <= 0;
  }

  private showGains(): void {
    const { currType, currGrade, maxGrade } = this;
    // With a highest grade of 10, a card awakened 3 times has a total of 13, and the gains compare
    // 13 with 14.
    const total = App.handbook.totals[currType] ?? 0;
    const isTop = currGrade >= maxGrade;
    const now = givenAt(bookCards, currType, total) || Language.getString('public030');
    // At the top of the phase no next step is shown, even if the total could still grow in the
    // other phase.
    this.gainsView.show(now, isTop ? undefined : givenAt(bookCards, currType, total + 1));
    // A missing card has a total of 0 and shows the power of its first grade instead, with the
    // other caption.
    this.fightView.update(App.handbook.powerOf(currType, Math.max(total, 1)));
    this.fightView.fightTxt(total ? 1 : 2);
  }

  private showCost(): void {
    const { currType, currGrade, maxGrade } = this;
    // The list is empty when no further step has a price, and `cost` is then undefined.
    const [cost] = costOf(bookCards, currType, App.handbook.totals[currType] ?? 0);
    // A card at its highest grade already has a price for awakening, but it stays hidden until the
    // player switches over.
    showPart(this.costGroup, currGrade < maxGrade && !!cost);
    if (!cost) return;
    this.goodsId = cost.tid;
    this.count = cost.count;
    this.haveCount = heldCount(cost.tid);
    this.costItem.data = Object.assign(GObj.create(GoodsInfo), { tid: this.goodsId });
    this.costLab.text = Language.getString('public022', this.haveCount, this.count);
    // One colour for enough, the other for too few.
    this.costLab.textColor = this.haveCount >= this.count ? Color.B : Color.C;
  }

  private showButtons({ isRed }: HandBookVo): void {
    const { status, currGrade, maxGrade, upgradeBtn, awakenBtn } = this;
    const isTop = currGrade >= maxGrade;
    upgradeBtn.raise(bookCards, this.currType);
    // The button and the label for the top take turns, so just one of them is on show.
    showPart(upgradeBtn, !isTop);
    showPart(this.topLab, isTop);
    if (status === Mode.GRADE) {
      // A grade of 0 means the card is still to be activated, so the button says so.
      upgradeBtn.label = Language.getString(currGrade ? '422' : 'public012');
      this.topLab.text = Language.getString('handbook_7');
      awakenBtn.label = Language.getString('handbook_9');
      showPart(awakenBtn, isTop);
      // Below the top `isRed` speaks of the next grade, which the other button raises. Only at the
      // top does it mean an awakening.
      showDot(awakenBtn, isTop && isRed);
    } else {
      upgradeBtn.label = Language.getString('handbook_9');
      this.topLab.text = Language.getString('handbook_10');
      awakenBtn.label = Language.getString('422');
      // Here the button leads back to the grades, so it stays on show and needs no dot.
      showPart(awakenBtn, true);
      showDot(awakenBtn, false);
    }
  }

  /** Leads to the other phase. */
  private __awakenHandler(): void {
    // Changes the view alone and sends nothing to the server.
    this.status = this.status === Mode.GRADE ? Mode.AWAKEN : Mode.GRADE;
    this.updateView();
  }
}
