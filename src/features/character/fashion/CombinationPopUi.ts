/*
 * Shows the suits of the player, lets one be chosen and raised, and offers the rewards for
 * complete ones while the collection runs. The chosen suit is the shared state: initData or a tap
 * in the list sets it, and updateView draws everything about it from the player's records. The
 * collection has its own update, because it depends on the day and changes the height of the
 * popup.
 */
import { App } from '#core/App';
import { attributesAt, partsOf, templateOf } from '#core/growth/attributes';
import { costOf } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, Events, type Group, type Label, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { PopUI } from '#widgets/base/PopUI';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import { refreshCards } from '#widgets/bodies/refreshCards';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { StepBar } from '#widgets/gifts/StepBar';
import type { GrowthCell } from '#widgets/growth/GrowthCell';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { isCollecting, ownSteps, SuitMsgProxy } from './collection.ts';
import { figureOf, showMember } from './showMember.ts';
import { boxOf, membersOf, reachOf, SUIT_EVENTS, suits } from './suits.ts';

const DAY = 86_400;
/** Without the collection. */
const HEIGHT = 724;

/** Suits of a fashion, a weapon and wings: what each lacks, how they rise, and the rewards for complete ones. */
export class CombinationPopUi extends PopUI {
  declare collectGroup: Group;
  declare stepBar: StepBar;
  declare lastTimeLab: TimeLabel;
  declare member1: GrowthCell;
  declare member2: GrowthCell;
  declare member3: GrowthCell;
  declare condLab: Label;
  declare suitList: List;
  declare nowNext: NowNext;
  declare costLine: CostLine;
  declare advanceBtn: RaiseButton;
  /**
   * Sorted once for each popup, on a copy. The gallery is filled in this order, so an index in the
   * list is also an index in this array.
   */
  private readonly suits = partsOf(suits).toSorted((a, b) => sortOf(a) - sortOf(b));
  private readonly cells = new ArrayCollection<GalleryLook>([]);
  /**
   * Reads the field suits, so it has to stay below it.
   */
  private chosen = this.suits[0];

  override initView(): void {
    this.suitList.dataProvider = this.cells;
  }

  override initEvent(): void {
    this.suitList.addEventListener(Events.CHANGE, this.__selectedHandler, this);
    // Goods matter here too: they decide the cost line, the button and the dots.
    this.listen([...SUIT_EVENTS, GEvent.GOODS_UPDATE], this.updateView);
    // The turn of the day is among these events because it can end the collection while the popup
    // is open.
    this.listen(
      [GEvent.SUIT_COLLECT_UPDATE, GEvent.SUIT_UPDATE, KsEvent.UPDATE_HOUR24],
      this.updateCollection,
    );
  }

  override initData(): void {
    this.updateCollection();
    // What can rise comes into view first.
    this.chosen = this.suits.find(isRed) ?? this.chosen;
    // The list gets its entries in here, so the selection has to wait until afterwards.
    this.updateView();
    this.suitList.selectedIndex = this.suits.indexOf(this.chosen);
  }

  /**
   * Redraws the gallery and all that belongs to the chosen suit. Grade 0 stands for a suit that
   * isn't made yet: the texts then speak of a preview, and the button offers to make it rather
   * than raise it.
   */
  private updateView(): void {
    const { chosen } = this;
    this.nowNext.follow(suits, chosen);
    const template = templateOf(suits, chosen);
    // A suit without a template leaves the rest of the popup as it was.
    if (!template) return;
    refreshCards(this.cells, this.suits.map(cellOf));
    // For a suit at grade 0 the power shown below is that of grade 1, through Math.max(0, 1), so
    // the player sees what making it would bring.
    const grade = gradeOf(chosen);
    const members = membersOf(chosen);
    const reach = reachOf(chosen, grade);
    const { name = '' } = template;
    setScene(this, {
      name: grade ? `${name} ${Language.getString('specia002', grade)}` : name,
      note: Language.getString(grade ? 'power_held' : 'power_preview'),
      value: NumberUtil.grouped(attributesAt(suits, chosen, Math.max(grade, 1))?.p1 ?? 0),
      figure: figureOf(members),
    });
    // The three cells are filled by position, in the order that membersOf gives.
    for (const [index, cell] of [this.member1, this.member2, this.member3].entries())
      showMember(cell, members[index]);
    // A made suit names the grade it is heading for: at grade 1, with no member far enough, it
    // reads "Willow +2 (0/3)". An unmade one only counts its members.
    const lacks = grade
      ? Language.getString('combination06', name, grade + 1, reach.have, reach.need)
      : Language.getString('combination07', reach.have, reach.need);
    // Sets up the button and also tells the state of the suit, which decides about the condition
    // and the cost below.
    const { is } = this.advanceBtn.raise(suits, chosen);
    // Nothing is lacking once all members are far enough, and at the top there is no next grade to
    // ask for.
    this.condLab.text = reach.all || is === 'top' ? '' : lacks;
    this.costLine.cost = costOf(suits, chosen, grade);
    // The cost is hidden for a suit still to be made and for one at the top.
    showPart(this.costLine, grade > 0 && is !== 'top');
    this.advanceBtn.label = Language.getString(grade ? 'combination03' : 'public012');
  }

  /**
   * Shows or hides the collection and fits the height to it. The height is always worked out from
   * HEIGHT, never from the present height, so repeated calls don't make the popup grow.
   */
  private updateCollection(): void {
    const isOn = isCollecting();
    showPart(this.collectGroup, isOn);
    this.height = HEIGHT + (isOn ? this.collectGroup.height : 0);
    if (!isOn) return;
    // Today counts as well: on day COMBIN_DAY this is 1, and two days earlier it is 3. The
    // countdown ends that many days after midnightTime.
    const last = StaticData.COMBIN_DAY - DateUtil.getDayNumber2() + 1;
    this.lastTimeLab.countTo(App.clock.midnightTime + last * DAY);
    // The bar counts its steps from 0 and the boxes are numbered from 1, so the first step
    // previews and claims box 1.
    this.stepBar.show(ownSteps(), {
      preview: (index) => boxOf(index + 1),
      claim: (index) => SuitMsgProxy.sendSuitReward(index + 1),
      answer: [GEvent.SUIT_COLLECT_UPDATE],
    });
  }

  private __selectedHandler(): void {
    this.chosen = this.suits[this.suitList.selectedIndex];
    this.updateView();
  }
}

const gradeOf = (suit: number) => suits.grade(App.player.suitInfo, suit);
const sortOf = (suit: number) => templateOf(suits, suit)?.sort ?? 0;

/**
 * Uses the same rule as the dot on the entrance, so a suit that lights the entrance is also marked
 * in the gallery. Without a template there is no dot.
 */
function isRed(suit: number): boolean {
  const template = templateOf(suits, suit);
  return !!template && RedPointUtils.checkSuitRedHandler(template);
}

/**
 * Builds the gallery entry of one suit. At grade 0 it is locked and its grade stays blank instead
 * of showing a zero; the line for owned goods carries the name.
 */
function cellOf(suit: number): GalleryLook {
  const { name = '', qua } = templateOf(suits, suit) ?? {};
  const grade = gradeOf(suit);
  return {
    name,
    quality: qua,
    grade: grade || '',
    locked: !grade,
    owned: name,
    dot: isRed(suit),
    figure: figureOf(membersOf(suit)),
  };
}
