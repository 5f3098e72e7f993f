/*
 * Shows the parts of the UI kit on one screen with made-up data, without a server. `Showroom`
 * waits for its skin; then `#fill` writes the texts, feeds the lists and listens for taps. The
 * lists make rows and cells whose `dataChanged` turns one record into texts, icons and states.
 * These classes are registered by name while the module loads, before any list can ask for them.
 * The three tabs are states of a single skin, and the send button opens a `Question` on the stage.
 */
import {
  ArrayCollection,
  type Button,
  Component,
  type DisplayObject,
  Events,
  type Group,
  type Image,
  ItemRenderer,
  type Label,
  type List,
  type ProgressBar,
  type Rectangle,
  registerPart,
  type TextInput,
  ToggleButton,
  ToggleButtonGroup,
  theme,
} from '#engine';

interface Goods {
  icon: string;
  quality: number;
  count: number;
  ready?: boolean;
}

interface Reward {
  grade: number;
  free: Goods[];
  paid: Goods[];
}

interface Rank {
  place: number;
  name: string;
  power: number;
}

/**
 * This is for the types alone and leaves nothing at run time, where `registerPart` below makes the
 * names known. A new row class belongs in both places.
 */
declare module '#engine/ui/parts' {
  interface PartKinds {
    GoodsCell: GoodsCell;
    RewardRow: RewardRow;
    PlaceRow: PlaceRow;
  }
}

export class GoodsCell extends ItemRenderer<Goods> {
  /**
   * `declare` gives a type without creating a field, so nothing here overwrites the parts that
   * come from the skin under these ids.
   */
  declare iconImg: Image;
  declare countLab: Label;
  declare redPointImg: Rectangle;

  constructor() {
    super();
    this.skinName = theme.pathOf('GoodsCell');
  }

  /**
   * A cell may get one record after another, so it writes each value anew, also `visible = false`;
   * otherwise the dot of the former record would stay. Quality 3 gives the state `quality3`.
   */
  override dataChanged(): void {
    const { icon, quality, count, ready = false } = this.data;
    this.skinState = `quality${quality}`;
    this.iconImg.source = `/resource/icons/${icon}.png`;
    this.countLab.text = `×${count}`;
    this.redPointImg.visible = ready;
  }
}

export class RewardRow extends ItemRenderer<Reward> {
  declare gradeLab: Label;
  declare freeList: List;
  declare paidList: List;

  constructor() {
    super();
    this.skinName = theme.pathOf('RewardRow');
  }

  override dataChanged(): void {
    this.gradeLab.text = String(this.data.grade);
    this.freeList.dataProvider = new ArrayCollection(this.data.free);
    this.paidList.dataProvider = new ArrayCollection(this.data.paid);
  }
}

export class PlaceRow extends ItemRenderer<Rank> {
  declare placeLab: Label;
  declare nameLab: Label;
  declare powerLab: Label;

  constructor() {
    super();
    this.skinName = theme.pathOf('PlaceRow');
  }

  override dataChanged(): void {
    this.placeLab.text = String(this.data.place);
    this.nameLab.text = this.data.name;
    // The language is fixed, so 9128406 reads `Power 9,128,406` on every machine.
    this.powerLab.text = `Power ${this.data.power.toLocaleString('en')}`;
  }
}

// The key is the name of the class itself. A build that shortens class names would part it from
// the names in the skins.
for (const type of [GoodsCell, RewardRow, PlaceRow]) registerPart(type.name, type);

const RED_POINT = 'common_json.redpoint_png';
/**
 * In the order in which `#fill` adds the buttons, because the selected index picks the word: 1
 * gives `pieces`.
 */
const TABS = ['rewards', 'pieces', 'rank'];
const goods = (icon: string, quality: number, count: number, ready = false): Goods => ({
  icon,
  quality,
  count,
  ready,
});

const tab = (label: string) => Object.assign(new ToggleButton(), { kind: 'tab', label } as const);

class Question extends Component {
  declare closeBtn: Button;
  declare noBtn: Button;
  declare yesBtn: Button;

  constructor() {
    super();
    this.skinName = theme.pathOf('Question');
    this.horizontalCenter = this.verticalCenter = 0;
  }

  /**
   * Catches the parts as they are added, including those that the skin's `Popup` brings. Yes, no
   * and close do the same: they dispose of the question, and nothing is sent.
   */
  override partAdded(name: string, part: DisplayObject): void {
    if (name === 'titleLab') (part as Label).text = 'Send the gift?';
    if (name.endsWith('Btn')) part.addEventListener(Events.TOUCH_TAP, this.dispose, this);
  }
}

/** Every public piece of the UI kit on one screen. */
export class Showroom extends Component {
  declare closeBtn: Button;
  declare titleLab: Label;
  declare tabGroup: Group;
  declare gradeLab: Label;
  declare endLab: Label;
  declare pointsLab: Label;
  declare nextLab: Label;
  declare proBar: ProgressBar;
  declare rewardList: List;
  declare nextList: List;
  declare rankList: List;
  declare claimBtn: Button;
  declare sendBtn: Button;
  declare jadeIcon: Image;
  declare jadeLab: Label;
  declare codeInput: TextInput;
  readonly rewardsBtn = tab('Rewards');
  readonly piecesBtn = tab('Pieces');
  readonly rankBtn = tab('Ranking');
  readonly #tabs = new ToggleButtonGroup();

  constructor() {
    super();
    this.skinName = theme.pathOf('Showroom');
    this.horizontalCenter = this.verticalCenter = 0;
    // The parts exist only when the skin is complete, so whatever touches them waits in `#fill`.
    // With `once` a later skin wouldn't add the tabs and listeners again.
    this.once(Events.SKIN_COMPLETE, this.#fill, this);
  }

  override dispose(): void {
    // The group sits in a private field and isn't a child, so the base class can't reach it to
    // dispose of it.
    this.#tabs.dispose();
    super.dispose();
  }

  #fill(): void {
    this.titleLab.text = 'Achievements';
    for (const button of [this.rewardsBtn, this.piecesBtn, this.rankBtn])
      this.#tabs.addToggleButton(this.tabGroup.addChild(button));
    // Listening starts before the first tab is chosen, so that a change told by that choice isn't
    // missed.
    this.#tabs.addEventListener(Events.CHANGE, this.#showTab, this);
    this.#tabs.selectedIndex = 0;
    this.piecesBtn.icon = this.claimBtn.icon = RED_POINT;

    this.gradeLab.text = 'Grade 42';
    this.endLab.text = 'Ends in 6d 04:12:09';
    this.pointsLab.text = '380 / 1,000 points';
    this.nextLab.text = 'Grade 50';
    this.proBar.value = 38;
    this.jadeIcon.source = '/resource/icons/emerald.png';
    this.jadeLab.text = '860 / 1,200';
    // Grades 41 to 60. Only the free goods of the first two rows are ready, so the red dot shows
    // on 41 and 42, and 42 is the grade named above the list.
    this.rewardList.dataProvider = new ArrayCollection(
      Array.from({ length: 20 }, (_, index) => ({
        grade: 41 + index,
        free: [goods('gems', 3, 20, index < 2), goods('health-potion', 4, 5, index < 2)],
        paid: [goods('rune-stone', 5, 1), goods('dragon-head', 6, 1)],
      })),
    );
    this.nextList.dataProvider = new ArrayCollection([
      goods('energy-sword', 7, 1),
      goods('angel-wings', 6, 1),
    ]);
    // Enough rows to put the virtual layout to work. The power falls by 831 with each place and
    // stays positive: the last has 9,128,406 - 9,999 × 831 = 819,237.
    this.rankList.dataProvider = new ArrayCollection(
      Array.from({ length: 10_000 }, (_, index) => ({
        place: index + 1,
        name: `Wandering Cloud ${index + 1}`,
        power: 9_128_406 - index * 831,
      })),
    );
    this.sendBtn.addEventListener(Events.TOUCH_TAP, this.#ask, this);
    this.closeBtn.addEventListener(Events.TOUCH_TAP, this.dispose, this);
  }

  #ask(): void {
    // Any text will do as a code. Without one the field gets the focus instead, and off the stage
    // no question opens.
    if (this.codeInput.text) this.stage?.addChild(new Question());
    else this.codeInput.focus();
  }

  #showTab(): void {
    this.skinState = TABS[this.#tabs.selectedIndex];
  }
}
