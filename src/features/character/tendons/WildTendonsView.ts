/*
 * Shows the tendons of the beasts as a list and draws the chosen one with its points, stage bonus,
 * cost and raise button. What it shows hangs on one number per beast, the total in
 * App.skill.wildTendonsGradeDict, which wildStage splits into stage and grade. A total of 0 means
 * still locked, and 1 is the unlock itself, so written grades lag one behind. Changes of
 * selection, totals, goods or points lead back to updateView, which redraws all of it.
 */
import { App } from '#core/App';
import { attributesAt, partsOf, templateOf } from '#core/growth/attributes';
import { canRaise, costOf } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { attackMean } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import { RingCell } from '#widgets/bodies/RingCell';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { CellLook } from '#widgets/growth/GrowthCell';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { WildTipsPopUI } from '#widgets/tips/WildTipsPopUI';
import { StarCell, type StarPoint } from './StarMap.ts';
import { isBreakthrough, stageBonus, wildStage, wildTendons } from './tendons.ts';

/** The tabs stand below the beast. */
const ABOVE_TABS = 0.8;

/**
 * A beast without an entry counts as 0, the same as one not yet unlocked.
 */
const totalOf = (tendon: number) => App.skill.wildTendonsGradeDict[tendon] ?? 0;

/** A beast whose tendon can be awakened, with its grades so far. */
class WildTendonsItem extends RingCell<number> {
  /**
   * A total of 5 is written as 4, while totals of 0 and 1 show no number.
   */
  protected override lookOf(tendon: number): CellLook {
    const total = totalOf(tendon);
    return {
      icon: IconManager.getWildTendonsHead(tendon),
      quality: templateOf(wildTendons, tendon)?.qua,
      locked: total <= 0,
      grade: total > 1 ? total - 1 : '',
      dot: RedPointUtils.checkWildTendonsRedPoint(tendon),
    };
  }
}

/** The tendons of the four great beasts, which go from stage to stage. */
export class WildTendonsView extends BaseUI {
  declare itemList: List;
  declare pointList: List;
  declare currAttrTitleLab: Label;
  declare nowNext: NowNext;
  declare attrLab: Label;
  declare attrBtn: Button;
  declare costLine: CostLine;
  declare upgradeBtn: RaiseButton;
  /**
   * Has to stand before items, which copies it: fields are set in the order they are written.
   */
  private readonly tendons = partsOf(wildTendons);
  private readonly points = new ArrayCollection<StarPoint>([]);
  private readonly items = new ArrayCollection<number>([...this.tendons]);

  private get subType(): number {
    // The list rows and this array share their order, so the row index leads straight to the
    // beast. An index of -1 falls back to the first one.
    return this.tendons[Math.max(this.itemList.selectedIndex, 0)];
  }

  override initView(): void {
    this.itemList.itemRenderer = WildTendonsItem;
    this.itemList.dataProvider = this.items;
    this.pointList.itemRenderer = StarCell;
    this.pointList.dataProvider = this.points;
  }

  override initEvent(): void {
    this.itemList.addEventListener(Events.CHANGE, this.updateView, this);
    this.attrBtn.addEventListener(Events.TOUCH_TAP, this.__attrHandler, this);
    // Goods are listened to as well, because a raise is paid with them and the dots and the button
    // may change when the bag does.
    this.listen([GEvent.WILD_TENDONS_UPDADE, GEvent.GOODS_UPDATE, GEvent.POINT_CHANGE], () => {
      this.items.refresh();
      this.updateView();
    });
  }

  override initData(): void {
    // What can rise comes into view first.
    this.itemList.selectedIndex = Math.max(
      this.tendons.findIndex((tendon) => canRaise(wildTendons, tendon)),
      0,
    );
    this.updateView();
  }

  private updateView(): void {
    const { subType, upgradeBtn } = this;
    const total = totalOf(subType);
    const { stage, grade } = wildStage(total);
    const { name, p5, desc } = templateOf(wildTendons, subType) ?? {};
    // A locked beast shows the power of its first total as a preview, hence the floor of 1.
    setScene(this, {
      name,
      note: Language.getString(total ? 'power_held' : 'power_preview'),
      value: attributesAt(wildTendons, subType, Math.max(total, 1))?.p1 ?? 0,
      beast: String(p5),
      scale: ABOVE_TABS,
    });
    const size = StaticData.WILD_TENDONS_STAGE_MAX_GRADE;
    // The grade counts from 0 within a stage, so an unlocked beast has grade + 1 points lit: at
    // grade 2 the points 0 to 2 are lit and point 3 is next. On the last grade of a stage no point
    // is next, since the index would lie past the end.
    this.points.replaceAll(
      Array.from({ length: size }, (_, index) => ({
        lit: total > 0 && index <= grade,
        next: total > 0 && index === grade + 1,
      })),
    );
    // A locked beast shows its own description here, and the general text only when it has none.
    this.currAttrTitleLab.text = total
      ? Language.getString('wildtendons01', stage, grade)
      : (desc ?? Language.getString('wildtendons05'));
    this.nowNext.follow(wildTendons, subType, { lines: 3, grade: writtenGrade, attack: attackMean });
    this.attrLab.text = stageBonus(subType, stage)?.desc ?? '';

    const breaks = isBreakthrough(total);
    const { is, cost } = upgradeBtn.raise(wildTendons, subType);
    // A breakthrough goes first, then the usual raise, and a total of 0 gets a label of its own.
    upgradeBtn.label = Language.getString(breaks ? 'wildtendons08' : total ? 'public008' : 'public012');
    // Only a breakthrough asks back, naming the count of its first cost. The empty text has to be
    // set otherwise, or the question of a beast chosen earlier would stay on the button.
    upgradeBtn.question = breaks
      ? Language.getString('wildtendons10', costOf(wildTendons, subType, total)[0]?.count ?? 0)
      : '';
    this.costLine.cost = cost;
    showPart(this.costLine, is !== 'top');
    showPart(upgradeBtn, is !== 'top');
  }

  private __attrHandler(): void {
    const { subType } = this;
    const total = totalOf(subType);
    // A locked beast has no stage to look up, so its bonus counts as 0.
    const fight = total ? (stageBonus(subType, wildStage(total).stage)?.p1 ?? 0) : 0;
    const tip = App.tip.createWildSkillVo(fight, total, templateOf(wildTendons, subType));
    App.ui.popup(UIConst.TENDONS, WildTipsPopUI, null, tip);
  }
}

/** The first grade only unlocks, and counts for nothing. */
const writtenGrade = (total: number) => `+${Math.max(total - 1, 0)}`;
