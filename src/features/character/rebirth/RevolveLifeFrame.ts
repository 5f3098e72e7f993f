/*
 * Draws the rebirth page: the grade held and the next one, the conditions between them, a look
 * still to come, the rewards, and either the rebirth or the peak button. The events it listens to
 * all run updateView, which settles the grade and its two templates first, because the section
 * updates read them. The condition rows hold state as well as showing it: a tap on either button
 * looks through them for the first one not met. The tap handler here sends no raise itself; the
 * buttons are given the growth that they raise.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { turnOf } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { attributesAt } from '#core/growth/attributes';
import { player } from '#core/growth/raiseState';
import { levelLimit } from '#core/player/levelLimit';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { MaxLevel } from '#core/tables/MaxLevel';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { attributeLines, shownValue } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type TextRun,
} from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import { ownFigure } from '#widgets/figure/ownFigure';
import { setScene } from '#widgets/figure/SceneView';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { fashions } from '../fashion/fashions.ts';
import { guide } from '../skills/guide.ts';
import type { RevolveLifeItem } from './RevolveLifeItem.ts';
import './parts.ts';
import {
  CONDITIONS,
  conditionsOf,
  isBeforePeak,
  isLast,
  LIFE,
  peak,
  progressOf,
  rebirths,
  rebirthTemplate,
} from './rebirth.ts';

/** What is worked on in the hub that this page belongs to. */
const REALM = 16;

/** The rebirths: what the next one asks for, and what it changes. */
export class RevolveLifeFrame extends BaseUI {
  declare countImg: ImageIcon;
  declare currTitleLab: Label;
  declare currAttrLab: Label;
  declare arrowImg: DisplayObject;
  declare nextTitleLab: Label;
  declare nextAttrLab: Label;
  declare maxLab: Label;
  declare conditionGroup: DisplayObject;
  declare peakGroup: DisplayObject;
  declare peakLab: Label;
  declare condtionItem_1: RevolveLifeItem;
  declare condtionItem_2: RevolveLifeItem;
  declare condtionItem_3: RevolveLifeItem;
  declare condtionItem_4: RevolveLifeItem;
  // A look that one of the rebirths to come brings
  declare looksGroup: DisplayObject;
  declare goodsItem: GoodsItemView;
  declare condLab: Label;
  declare itemNameLab: Label;
  declare lookPowerLab: Label;
  declare buyBtn: Button;
  declare rewardGroup: List;
  declare revolveLiftBtn: RaiseButton;
  declare peakBtn: RaiseButton;
  /** The player's grade. */
  currGrade = 0;
  /** The grade when this was last drawn; −1 before. */
  private preGrade = -1;
  /**
   * Undefined while the grade has no template; the titles then fall back to a general text.
   */
  private currTemp: UpgradeTemp | undefined;
  /**
   * Undefined at the last grade, which the section updates take as nothing left to reach.
   */
  private nextTemp: UpgradeTemp | undefined;
  private readonly rewardData = new ArrayCollection<GoodsInfo>();
  private lookGoods = 0;

  /**
   * The index of a row is the place of its condition in conditionsOf; the tap handler relies on
   * that order.
   */
  get condtionItem(): RevolveLifeItem[] {
    return [this.condtionItem_1, this.condtionItem_2, this.condtionItem_3, this.condtionItem_4];
  }

  override initView(): void {
    this.rewardGroup.dataProvider = this.rewardData;
  }

  override initEvent(): void {
    for (const button of [this.revolveLiftBtn, this.peakBtn])
      button.addEventListener(Events.TOUCH_TAP, this.__turnupBtnClickHandler, this);
    // Reads lookGoods at the moment of the tap, so it offers the look of the latest redraw.
    this.buyBtn.addEventListener(Events.TOUCH_TAP, () => OutputAlert.show(this.lookGoods, 1));
    this.listen([GEvent.REVOLVELIFE_UPDATE, GEvent.GOODS_UPDATE, GEvent.ACTIVE_PEAK], this.updateView);
  }

  /**
   * The page is drawn before the guide is told, so the button has its label and visibility by the
   * time it is pointed at.
   */
  override initData(): void {
    this.updateView();
    guide.execute(GuideConst.TYPE_REINCARNATE, GuideConst.STEP_2, this.revolveLiftBtn);
  }

  /**
   * Closing the page reports the third step, with which NoviceReincarnate ends its lesson.
   */
  override removeEvent(): void {
    guide.execute(GuideConst.TYPE_REINCARNATE, GuideConst.STEP_3);
  }

  updateView(): void {
    const { cap } = App.player.revolveLifeInfo;
    this.currGrade = rebirths.state().grade;
    // Only a change between two redraws is announced: −1 to 5 is silent, 5 to 6 shows the notice,
    // and the next redraw at 6 is silent again.
    if (this.preGrade !== -1 && this.preGrade !== this.currGrade) msgTip(Language.getString('public077'));
    this.preGrade = this.currGrade;
    this.currTemp = rebirthTemplate(this.currGrade);
    this.nextTemp = isLast(this.currGrade) ? undefined : rebirthTemplate(this.currGrade + 1);
    setScene(this, {
      name: this.currTemp?.name ?? Language.getString('revlife4'),
      note: Language.getString('power_held'),
      value: cap || 0,
      figure: ownFigure(),
      scale: 1.2,
    });
    this.updateTypeAndTarget();
    this.updateAttrs();
    this.updateRewardGoods();
    this.updateRevolveLifeBtn();
  }

  private updateTypeAndTarget(): void {
    const conditions = conditionsOf(this.nextTemp);
    for (const [place, item] of this.condtionItem.entries()) {
      // A row without a condition gets need 0, which a progress of 0 already meets, so the tap
      // handler passes over it.
      const { kind, need } = conditions[place] ?? { kind: 0, need: 0 };
      // With three conditions, places 0 to 2 are shown and the fourth row is hidden.
      showPart(item, place < Math.min(conditions.length, CONDITIONS));
      item.setTypeAndTarget(kind, need, progressOf(player, rebirths.state(), kind, place));
    }
  }

  /**
   * The left side tells of the grade held and the right side of the one after it. At the last
   * grade the right side is emptied, the arrow goes and maxLab appears.
   */
  private updateAttrs(): void {
    const { currGrade: grade, currTemp, nextTemp } = this;
    this.currTitleLab.text = currTemp
      ? Language.getString('revlife8', currTemp.name ?? '')
      : Language.getString('revlife3', Language.getString('revlife4'));
    this.currAttrLab.text = linesAt(grade, 'skill093');
    this.nextTitleLab.text = nextTemp ? Language.getString('revlife9', nextTemp.name ?? '') : '';
    this.nextAttrLab.text = nextTemp ? linesAt(grade + 1, 'skill080') : '';
    this.maxLab.visible = !nextTemp;
    this.arrowImg.visible = !!nextTemp;
    const { REVOLVE_LIFE_NORMAL_LEVEL: last, REVOLVE_LEFE_NORMAL_STEP: turns } = MaxLevel;
    // Shows the turn being worked on, one past those finished, up to the cap: with a cap of 9, 2
    // finished turns give 3, and 9 finished turns stay at 9.
    const turn = Math.min(App.player.revolveLifeInfo.turnupNum + 1, turns);
    this.countImg.source = grade >= last ? null : IconManager.getTurnupIcon(`revolve_icon_${turn}`);
  }

  private updateRewardGoods(): void {
    this.rewardData.replaceAll(goodsList(String(this.nextTemp?.p6 ?? '')));
    const grade = this.getGoodsItemByGrade();
    const look = TemplateManager.upgradeTempCate?.getGradeTempByTId(Number(rebirthTemplate(grade)?.p7));
    showPart(this.looksGroup, !!look);
    // Without a look the group is hidden, so its labels and lookGoods may keep their former
    // values.
    if (!grade || !look) return;
    this.lookGoods = Number(look.cost);
    this.goodsItem.data = goodsList(`${this.lookGoods},1`)[0];
    this.condLab.text = Language.getString('revlife1', turnOf(grade));
    this.itemNameLab.text = look.name ?? '';
    const { p1: power = 0 } =
      attributesAt(fashions.raise, UpgradeTemplate.getSubTypeByTid(look.tid), 1) ?? {};
    this.lookPowerLab.text = power ? Language.getString('harry36', power) : '';
    // Several models can be joined by a bar, and the last one is worn: "a|b" gives "b".
    const model = String(look.p5).split('|').at(-1) ?? '';
    // Has to come after the setScene call in updateView, which also sets the figure. Only the body
    // part is replaced; the rest stays the player's own.
    setScene(this, { figure: { ...ownFigure(), [AvatarConsts.PART_BODY]: model } });
  }

  /** The next rebirth grade that brings a new look; 0 when none does. */
  private getGoodsItemByGrade(): number {
    // Asking about the grade before lets the last grade itself be looked at: from 5 with a last
    // grade of 8, the loop tries 6, 7 and 8 and stops at 9.
    for (let grade = this.currGrade + 1; !isLast(grade - 1); grade++) {
      if (rebirthTemplate(grade)?.p7) return grade;
    }
    return 0;
  }

  private updateRevolveLifeBtn(): void {
    const beforePeak = isBeforePeak();
    const { is } = this.revolveLiftBtn.raise(rebirths, LIFE);
    // Closed with a grade still to come means that a condition is open, so the label says that the
    // button leads on. At the last grade it keeps the rebirth label, and the tap handler returns
    // early.
    const leads = is === 'closed' && !!this.nextTemp;
    this.revolveLiftBtn.label = Language.getString(leads ? '103' : 'revlife2');
    this.peakBtn.raise(peak, LIFE);
    // The two sets exclude each other: before the peak, its button and words take the place of the
    // rebirth button, rewards and conditions.
    showPart(this.revolveLiftBtn, !beforePeak);
    showPart(this.peakBtn, beforePeak);
    showPart(this.peakGroup, beforePeak);
    showPart(this.rewardGroup, !beforePeak);
    showPart(this.conditionGroup, !beforePeak && !!this.nextTemp);
    if (beforePeak)
      this.peakLab.textFlow = [{ text: Language.getString('rebirth_peak_words') }, ...this.needs];
  }

  /** What the peak asks for, a line each. */
  private get needs(): TextRun[] {
    // Each line begins with a line break because it follows the opening words in the same text
    // flow.
    return conditionsOf(this.nextTemp).map(({ kind, need }, place) => {
      // Capped at the need, so 5 of 3 reads as 3 of 3 and still counts as met in the colour below.
      const have = Math.min(progressOf(player, rebirths.state(), kind, place), need);
      const words = `${Language.getString(`rebirth_condition_${kind}`)} ${Language.getString('public022', have, need)}`;
      return { text: `\n${words}`, color: have >= need ? Color.B : Color.C };
    });
  }

  /** The first condition that is not met leads to where it is worked on. */
  private __turnupBtnClickHandler(): void {
    // Gives −1 when all rows are met; there is nowhere to lead then, and the handler does nothing.
    const place = this.condtionItem.findIndex(({ condComplete }) => !condComplete);
    if (place < 0 || !this.nextTemp) return;
    const { kind } = conditionsOf(this.nextTemp)[place];
    // The realm's page sits in the window that is already open, so that window is addressed
    // directly; other kinds are looked up by SwitchHelps.
    if (kind === REALM) App.ui.getUIById(UIConst.TURNPALL)?.preData(0);
    else SwitchHelps.switchByCondType(kind);
  }
}

/** What a grade gives, and how far it lets others rise. */
function linesAt(grade: number, skillText: 'skill093' | 'skill080'): string {
  // Grade 0 borrows the attribute names of grade 1 and shows each value as 0, so the list has its
  // lines even before the first rebirth.
  const isZero = !grade;
  const lines = attributeLines(attributesAt(rebirths, LIFE, grade || 1)).map((line) =>
    Language.getString('441', line.name, isZero ? '0' : shownValue(line)),
  );
  const { REVOLVE_LIFE_NORMAL_LEVEL: last } = MaxLevel;
  // Past the last normal grade the line tells the levels gained above the normal top: a limit of
  // 450 over a top of 400 shows 50. Up to that grade it tells the skill limit instead.
  if (grade > last) {
    lines.push(Language.getString('skill126', levelLimit(grade) - MaxLevel.PLAYER_NORMAL_MAX_LEVEL));
  } else lines.push(Language.getString(skillText, App.skill.getLimit(grade)));
  lines.push(Language.getString('skill128', App.imm.updateImmMaxUpLv(grade)));
  return lines.join('\n');
}
