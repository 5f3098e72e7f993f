import { partsOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import type { Reached } from '#core/growth/membersAbove';
import type { PartGroups } from '#core/growth/partGroups';
import { canRaise, costOf, player } from '#core/growth/raiseState';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  Events,
  type ItemEvent,
  type Label,
  type List,
  parseMarkup,
  type Scroller,
} from '#engine';
import { ArrowList } from '../../base/ArrowList.ts';
import { BaseUI } from '../../base/BaseUI.ts';
import type { Choice } from '../../bodies/ChoiceCell.ts';
import type { GalleryLook } from '../../bodies/GalleryCell.ts';
import { refreshCards } from '../../bodies/refreshCards.ts';
import type { CostLine } from '../../dialogs/CostLine.ts';
import { showPart } from '../../dialogs/showPart.ts';
import { followGrowth } from '../followGrowth.ts';
import type { CellLook } from '../GrowthCell.ts';
import type { NowNext, NowNextStyle } from '../NowNext.ts';
import type { RaiseButton } from '../RaiseButton.ts';

/** Parts that are raised one by one, and groups that rise with them: cards by their types, bones of one beast. */
export interface PartSet<State extends object = object> {
  /** All ways to raise a part. The grade of the first one stands on its card, and any of them lights its dot. */
  ways: readonly [Growth<State>, ...Growth<State>[]];
  /** Another page calls to the parts, so no dot does here. */
  quiet?: true;
  /** What raises a group. Without it groups only sort the parts. */
  group?: Growth<State>;
  /** The groups that there are now, and the parts of one, in the order of the page. */
  groups(): readonly number[];
  partsOf(group: number): readonly number[];
  /** How far the parts are towards the next grade of their group. */
  reach?(group: number): Reached | undefined;
  /** What else says that something can be done in a group. */
  calls?(group: number): boolean;
  /** Name or sign of a group. Grade, lock and dot come by themselves. */
  signOf(group: number): CellLook & Partial<Choice>;
  /** Picture, name and quality of a part; in a ring `icon` in place of a picture. Grade, lock and dot come by themselves. */
  cardOf(part: number): PartLook;
}

export type PartLook = CellLook & Partial<GalleryLook>;

/** A set as its growths tell it, without its looks: `{ ...setOf(bells, bellLevels, bellStars), signOf, cardOf }`. */
export function setOf<State extends object>(
  group: PartGroups<State>,
  ...ways: [Growth<State>, ...Growth<State>[]]
): Omit<PartSet<State>, 'signOf' | 'cardOf'> {
  return {
    ways,
    group,
    groups: () => partsOf(group),
    partsOf: group.members,
    reach: (one) => group.progress(one),
  };
}

/**
 * The page of a set: its groups in a line, the parts of the chosen one in a gallery, and below what the group gives and
 * the press that raises it. Its skin is a `PartSetLook`.
 *
 *     class KnightView extends PartSetPage {
 *       protected override readonly set = knights;
 *       protected override openPart(card: number) { App.ui.popup(UIConst.KNIGHT, KnightPopup, null, card); }
 *       protected override showGroup(type: number) { setScene(this, { name: …, value: … }); }
 *     }
 */
export abstract class PartSetPage extends BaseUI {
  declare groupScroller: Scroller;
  declare groupList: List;
  declare leftBtn: Button;
  declare rightBtn: Button;
  declare partList: List;
  // Only sets whose groups rise have these.
  declare conditionLab: Label;
  declare costLine: CostLine;
  declare upgradeBtn: RaiseButton;
  /** Some pages say otherwise what a group gives. */
  declare nowNext: NowNext | undefined;

  protected abstract readonly set: PartSet;
  private readonly signs = new ArrayCollection<CellLook & Partial<Choice>>([]);
  private readonly cards = new ArrayCollection<PartLook>([]);
  private groups: readonly number[] = [];
  private parts: readonly number[] = [];
  private chosen = 0;

  /** The group on show. */
  get group(): number {
    return this.chosen;
  }

  /** What a tap on a part does: mostly the popup that raises it. */
  protected abstract openPart(part: number): void;

  /** Draws what else the page shows of a group, such as its scene. */
  protected showGroup(_group: number): void {}

  /** What the player reads while the parts are behind, as markup. */
  protected conditionOf(_group: number, { have, need, all }: Reached): string {
    return Language.getString('growth_members', all ? Color.B_S : Color.C_S, have, need);
  }

  /** How the attributes of a group are written. */
  protected readonly style: NowNextStyle = {};

  override initView(): void {
    this.groupList.dataProvider = this.signs;
    this.partList.dataProvider = this.cards;
  }

  override initEvent(): void {
    const { groupScroller: scroller, leftBtn: back, rightBtn: on, set } = this;
    new ArrowList<CellLook>({ scroller, back, on, dot: ({ dot = false }) => dot });
    this.groupList.addEventListener(Events.CHANGE, () =>
      this.choose(this.groups[this.groupList.selectedIndex]),
    );
    this.partList.addEventListener(Events.ITEM_TAP, ({ itemIndex }: ItemEvent) => {
      this.partList.selectedIndex = -1;
      this.openPart(this.parts[itemIndex]);
    });
    for (const growth of [...set.ways, set.group])
      if (growth) followGrowth(this, growth, () => this.update());
    this.listen(GEvent.GOODS_UPDATE, this.update);
  }

  /** Opens on a group where there is something to do. */
  override initData(): void {
    const groups = this.set.groups();
    this.choose(groups.find((group) => this.isLit(group)) ?? groups[0]);
  }

  /** Shows another group, as the player's tap would. */
  choose(group: number | undefined): void {
    if (group === undefined) return;
    this.chosen = group;
    this.parts = [];
    this.update();
  }

  protected update(): void {
    const { set, chosen: group } = this;
    if (!this.initFinish || !group) return;
    this.groups = set.groups();
    refreshCards(
      this.signs,
      this.groups.map((one) => this.signFor(one)),
    );
    this.groupList.selectedIndex = this.groups.indexOf(group);
    // Nothing moves under the finger, but what has become known joins in.
    const parts = set.partsOf(group);
    if (parts.length !== this.parts.length) this.parts = parts;
    refreshCards(
      this.cards,
      this.parts.map((part) => this.cardFor(part)),
    );
    this.updateGroup(group);
    this.showGroup(group);
  }

  private updateGroup(group: number): void {
    const { group: growth } = this.set;
    if (!growth) return;
    // One that never rises only sorts its parts.
    const rises = growth.top(group) > 0;
    if (this.nowNext) showPart(this.nowNext, rises);
    const { grade, is } = this.upgradeBtn.raise(growth, group);
    this.upgradeBtn.label = Language.getString(grade ? 'public098' : 'public012');
    this.nowNext?.follow(growth, group, this.style);
    const reached = this.set.reach?.(group);
    this.conditionLab.textFlow = parseMarkup(reached ? this.conditionOf(group, reached) : '');
    const cost = costOf(growth, group, grade);
    this.costLine.cost = cost;
    const isTop = is === 'top';
    showPart(this.upgradeBtn, !isTop);
    showPart(this.conditionLab, !isTop && !!reached);
    showPart(this.costLine, !isTop && cost.length > 0);
  }

  private signFor(group: number): CellLook & Partial<Choice> {
    const { group: growth } = this.set;
    const grade = growth?.grade(player.stateOf(growth), group);
    return { grade: grade || '', locked: grade === 0, dot: this.isLit(group), ...this.set.signOf(group) };
  }

  private cardFor(part: number): PartLook {
    const [growth] = this.set.ways;
    const grade = growth.grade(player.stateOf(growth), part);
    return { grade: grade || '', locked: !grade, dot: this.canRise(part), ...this.set.cardOf(part) };
  }

  private canRise(part: number): boolean {
    return !this.set.quiet && this.set.ways.some((way) => canRaise(way, part));
  }

  private isLit(group: number): boolean {
    const { set } = this;
    return (
      (!!set.group && canRaise(set.group, group)) ||
      set.partsOf(group).some((part) => this.canRise(part)) ||
      !!set.calls?.(group)
    );
  }
}
