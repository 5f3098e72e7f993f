/*
 * Draws the popup in which groups of one companion type are looked through and raised. `draw`
 * flattens the growth systems of that type into records that pair a system with a group number,
 * and the rest of the class reads the selected record. A change of selection and the listened game
 * events both lead to `showGroup`, which repaints the scene, the attributes, the button and the
 * members from the current grades. The row of groups and the members live in two collections that
 * are bound once and then refilled in place.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { attributesAt, partsOf, templateOf } from '#core/growth/attributes';
import { canRaise, costOf } from '#core/growth/raiseState';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  Events,
  type Image,
  type Label,
  type List,
  type Path,
  parseMarkup,
  type Scroller,
} from '#engine';
import { spots } from '#engine/skin/layouts';
import { ArrowList } from '#widgets/base/ArrowList';
import { PopUI } from '#widgets/base/PopUI';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { figureOf } from '#widgets/growth/looks/figureOf';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import './BaoJianGroupItem.ts';
import { BaoJianGroupAttrView } from './BaoJianGroupAttrView.ts';
import type { MemberRecord } from './BaoJianGroupItem.ts';
import './BaoJianItem.ts';
import { type GroupRecord, gradeOf } from './BaoJianItem.ts';
import { ALL_GROUPS } from './groups.ts';

/** Where the members stand, by their number: a triangle, or a square. Two stand side by side. */
const FORMATIONS: Readonly<Record<number, readonly number[]>> = {
  2: [100, 140, 344, 140],
  3: [100, 66, 344, 66, 222, 214],
  4: [100, 66, 344, 66, 344, 214, 100, 214],
};
/** The sign of the skill has its place between them. */
const SIGN: Readonly<Record<number, number>> = { 2: 106, 3: 30, 4: 106 };

/** Weapons, or wings, that belong together: what each group lacks, gives, and how it rises. */
export class BaoJianPopUi extends PopUI {
  declare itemScroller: Scroller;
  declare itemList: List;
  declare leftBtn: Button;
  declare rightBtn: Button;
  declare memberList: List;
  declare linePath: Path;
  declare attrBtn: Button & { artImg: Image };
  declare nowNext: NowNext;
  declare descLab: Label;
  declare consumeGroup: CostLine;
  declare upgradeBtn: RaiseButton;
  private readonly records = new ArrayCollection<GroupRecord>([]);
  private readonly members = new ArrayCollection<MemberRecord>([]);

  /**
   * The lists keep these two collections for good, so later code must change their contents and
   * not put new collections in the fields.
   */
  override initView(): void {
    this.itemList.dataProvider = this.records;
    this.memberList.dataProvider = this.members;
    this.attrBtn.artImg.source = 'icons/sign/scroll-unfurled.png';
  }

  override initEvent(): void {
    const { itemScroller: scroller, leftBtn: back, rightBtn: on } = this;
    // An arrow's dot asks the same question as `draw` does when it picks the group to open on.
    new ArrowList<GroupRecord>({ scroller, back, on, dot: ({ groups, group }) => canRaise(groups, group) });
    this.itemList.addEventListener(Events.CHANGE, this.showGroup, this);
    this.attrBtn.addEventListener(Events.TOUCH_TAP, () => {
      // Read at the moment of the tap, so the attributes shown belong to the group selected then.
      const { chosen } = this;
      const template = chosen && templateOf(chosen.groups, chosen.group);
      if (template) App.ui.popup(UIConst.ROLE, BaoJianGroupAttrView, null, template, gradeOf(chosen));
    });
    const { TREASURE_WEAP, TREASURE_WING, MOUNT_GROUP_UPDATE, IMM_INFO_UPDATE, GOODS_UPDATE } = GEvent;
    // Goods count too, because a seal gained or spent changes whether a group can rise.
    this.listen(
      [TREASURE_WEAP, TREASURE_WING, MOUNT_GROUP_UPDATE, IMM_INFO_UPDATE, GOODS_UPDATE],
      this.updateView,
    );
  }

  /** Takes the companion type whose parts are grouped, and opens on a group that can rise. */
  protected override draw(type: number): void {
    // The order of `ALL_GROUPS` decides the places in the row: for weapons the treasure groups
    // come first, then the plain ones. Hidden groups are sorted out here alone, so the places stay
    // the same while the popup is open.
    const records = ALL_GROUPS.filter(({ row }) => row.type === type)
      .flatMap((groups) => partsOf(groups).map((group) => ({ groups, group })))
      .filter(isShown);
    this.records.replaceAll(records);
    // `findIndex` gives -1 when no group can rise, and the first is taken then. With weapons 1 and
    // 2 owned out of the sample groups, the treasure groups at 0 and 1 are incomplete, so it opens
    // on 2, the pair.
    this.itemList.selectedIndex = Math.max(
      records.findIndex(({ groups, group }) => canRaise(groups, group)),
      0,
    );
    // Called directly, so that the first drawing doesn't depend on whether setting the index
    // reports a change.
    this.showGroup();
  }

  private get chosen(): GroupRecord | undefined {
    return this.itemList.selectedItem as GroupRecord | undefined;
  }

  /**
   * The records hold no grades, only where to look them up, so the same ones can be drawn again
   * after a change and the selection need not be touched.
   */
  private updateView(): void {
    this.records.refresh();
    this.showGroup();
  }

  private showGroup(): void {
    const { chosen } = this;
    // Nothing is selected when the type has no group to show.
    if (!chosen) return;
    const { groups, group } = chosen;
    const grade = gradeOf(chosen);
    this.showMembers(chosen);
    const { name = '' } = templateOf(groups, group) ?? {};
    setScene(this, {
      name: grade ? Language.getString('soul63', name, grade) : name,
      note: Language.getString(grade ? 'power_held' : 'power_preview'),
      value: attributesAt(groups, group, Math.max(grade, 1))?.p1 ?? 0,
    });
    // Shows three lines of what the group gives.
    this.nowNext.follow(groups, group, { lines: 3 });
    // `raise` ties the button to this group and tells its state; at `top` both the button and the
    // cost disappear.
    const { is } = this.upgradeBtn.raise(groups, group);
    this.upgradeBtn.label = Language.getString(grade ? 'child03' : 'child02');
    showPart(this.upgradeBtn, is !== 'top');
    // The first grade is free: `costOf` has nothing to show at grade 0, so the line appears from
    // grade 1 on.
    showPart(this.consumeGroup, grade > 0 && is !== 'top');
    this.consumeGroup.cost = costOf(groups, group, grade);
    // Reach above grade 0 counts the members owned at all. With two of three it reads 2/3, and the
    // text goes once the group is active.
    const { have, need, all } = groups.reach(group, 0);
    this.descLab.textFlow = parseMarkup(
      grade ? '' : Language.getString('imm151', all ? Color.B_S : Color.C_S, have, need),
    );
    showPart(this.descLab, !grade);
  }

  private showMembers({ groups, group }: GroupRecord): void {
    const { row } = groups;
    const { upDict } = App.imm.getImmInfoByType(row.type) ?? {};
    // Parts without an entry in `upDict` drop out, so there may be fewer members here than the
    // template lists.
    const members = groups.membersOf(group).flatMap((part) => upDict?.[part] ?? []);
    // Any number without a formation of its own falls back to the square.
    const formation = FORMATIONS[members.length] ?? FORMATIONS[4];
    this.memberList.layout = spots(formation);
    // Pairs after the first count as lines in path syntax, so three members give `M100 66 344 66
    // 222 214 Z`, a closed triangle through the same spots as the list.
    this.linePath.d = `M${formation.join(' ')} Z`;
    this.attrBtn.y = SIGN[members.length] ?? SIGN[4];
    this.members.replaceAll(members.map((part) => ({ row, part })));
    // Sorts a copy, so the members keep their places. Among equals the earlier one wins, and its
    // figure stands in the scene.
    const finest = members.toSorted(
      (a, b) => UpgradeTemplate.getQualityByTid(b.temp.tid) - UpgradeTemplate.getQualityByTid(a.temp.tid),
    )[0];
    if (finest) setScene(this, { figure: figureOf(row, finest.temp) });
  }
}

/** A hidden group shows once the player has one of its members. */
function isShown({ groups, group }: GroupRecord): boolean {
  // A group without a template counts as not hidden.
  const { hide = 0 } = templateOf(groups, group) ?? {};
  return !hide || groups.reach(group, 0).have > 0;
}
