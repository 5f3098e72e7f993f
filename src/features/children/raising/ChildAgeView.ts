/*
 * Shows one child's age and raises it, singly through cultureBtn or at once through oneKeyBtn.
 * ChildPage picks the child, sets currTemp and subType, reads scale for the scene and then calls
 * showChild, which draws everything from App.child.childInfo. Nothing is counted up here: a raise
 * becomes visible when CHILD_UPGRADE makes updateView run again. A caller may name a child through
 * preData, before or after the page is set up.
 */
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { templateOf } from '#core/growth/attributes';
import { levelProgress } from '#core/growth/levelProgress';
import { costOf } from '#core/growth/raiseState';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Button, Label } from '#engine';
import { Doors } from '#hud/base/doors';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import type { LevelBar } from '#widgets/growth/LevelBar';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { hasSpareCards } from '../birth/meals.ts';
import { ChildMsgProxy } from './ChildMsgProxy.ts';
import { ChildPage } from './ChildPage.ts';
import { childAges, childAgesAtOnce, MONTHS } from './growth.ts';
import { type ChildEntry, childLines } from './lines.ts';
import { ChildOp } from './operations.ts';

/** Of a newborn child in the scene, and how much it grows until it is as old as it gets. */
const SMALL = 0.82;
/**
 * Added in full at the top age: half way there the scale is 0.82 + 0.25 = 1.07, at the top 1.32.
 */
const GROWS = 0.5;

const popUp = (name: string, ...records: unknown[]) =>
  App.ui.popupByName(UIConst.CHILD_AGE, name, ...records);

/** Children grow up here, month by month. */
export class ChildAgeView extends ChildPage {
  declare levelLab: Label;
  declare levelBar: LevelBar;
  declare nowNext: NowNext;
  declare attrBtn: Button;
  declare talentBtn: Button;
  declare battleBtn: Button;
  declare nutritionBtn: Button;
  declare costLine: CostLine;
  declare cultureBtn: RaiseButton;
  declare oneKeyBtn: RaiseButton;
  protected override readonly line = childLines.age;
  /** The template of the child that was asked for. */
  private selChildId = 0;

  override initEvent(): void {
    super.initEvent();
    new Doors(this, {
      attrBtn: {
        label: 'imm37',
        art: 'icons/sign/tree-growth.png',
        open: () => popUp('ChildAttrPop', this.currAgeTemp?.tid),
      },
      talentBtn: {
        label: 'childage01',
        art: 'icons/sign/sparkles.png',
        open: () => popUp('ChildTalentPop', this.currTemp?.tid),
      },
      battleBtn: {
        label: 'children_stand_by',
        art: 'icons/sign/three-friends.png',
        open: () => this.__battleHandler(),
      },
      nutritionBtn: {
        label: 'children_share',
        art: 'icons/sign/bowl-of-rice.png',
        open: () => popUp('ChildNutritionPop'),
        dot: hasSpareCards,
        events: [GEvent.CHILD_SKIN_UPGRADE, GEvent.CHILD_SWALLOW_UPDATE, GEvent.GOODS_UPDATE],
      },
    });
    // ChildPage listens for changes of the list and of looks, but not of ages, so without this
    // line the bar and the costs would stay old after a raise.
    this.listen(GEvent.CHILD_UPGRADE, this.updateView);
  }

  /**
   * Takes the child's template id. Before the page is set up lineUp returns at once, so the id
   * waits in selChildId until initData lines up.
   */
  override preData(child?: unknown): void {
    if (!child) return;
    this.selChildId = Number(child);
    this.lineUp();
  }

  /**
   * When the wanted child isn't in the line, findIndex gives -1 and the place of the last line-up
   * stays, which is 0 at first.
   */
  protected override firstIn(entries: readonly ChildEntry[]): number {
    const place = entries.findIndex(({ temp }) => temp.tid === this.selChildId);
    return place < 0 ? this.defaultIndex : place;
  }

  protected override showChild(): void {
    const { subType } = this;
    const months = childAges.grade(App.child.childInfo, subType);
    const years = Math.floor(months / MONTHS);
    this.levelLab.text = Language.getString('children_age', years);
    // The bar asks for a year by its number. At 2 * MONTHS + 3 months, year 2 has 3 months past,
    // while year 1 would have MONTHS + 3 and is held at MONTHS, a full bar.
    this.levelBar.play(years, (year) => {
      const past = Math.min(months - year * MONTHS, MONTHS);
      const progress = levelProgress(past, year, childAges.top(subType) / MONTHS, (grown) => grown * MONTHS);
      return progress.need
        ? { ...progress, text: Language.getString('children_months', past, MONTHS) }
        : progress;
    });
    this.nowNext.follow(childAges, subType, { grade: () => '' });
    const { is, grade } = this.cultureBtn.raise(childAges, subType);
    this.oneKeyBtn.raise(childAgesAtOnce, subType);
    // The price is that of the single step in childAges, not of childAgesAtOnce, and its grade is
    // the one that raise has just returned.
    this.costLine.cost = costOf(childAges, subType, grade);
    showPart(this.costLine, is !== 'top');
  }

  /** Children grow before one's eyes. */
  protected override get scale(): number {
    // The 1 stands in for a top of 0, as 0 / 0 would make the scale NaN.
    const top = childAges.top(this.subType) || 1;
    return SMALL + (GROWS * childAges.grade(App.child.childInfo, this.subType)) / top;
  }

  /**
   * A template of the age line, which ChildAttrPop needs, whereas currTemp is the child's own.
   */
  private get currAgeTemp(): UpgradeTemp | undefined {
    return templateOf(childAges, this.subType);
  }

  private __battleHandler(): void {
    const { subType } = this;
    if (!passes(gate(() => App.child.childIsActivation(subType), 'childage13'))) return;
    // The kind is read once above, so the request names the same child that the gate has checked.
    // CHILD_INFO_UPDATE is the event that ChildMsgProxy ties to childList.
    sendOnce(this, () => ChildMsgProxy.sendChildOp(ChildOp.STAND_BY, subType), GEvent.CHILD_INFO_UPDATE);
  }
}
