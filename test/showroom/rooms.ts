/*
 * Adds the sample frames to the game as a feature, each of them twice: `ShowForge` is full,
 * `ShowForgeEmpty` has empty lists. One class serves them all: its id picks the skin and the data,
 * and `fill` feeds whichever parts that skin has. The data comes from small functions that run
 * only when a frame is filled, because goods and figures are taken from the running game.
 */
import { App } from '#core/App';
import type { Feature } from '#core/contributions';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { ShopType } from '#core/shop/rules';
import {
  ArrayCollection,
  type Group,
  type Image,
  type Label,
  type List,
  ToggleButton,
  ToggleButtonGroup,
  theme,
} from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import type { PodiumPlace } from '#widgets/bodies/PodiumCell';
import type { RoadStop } from '#widgets/bodies/RoadCell';
import { ownFigure } from '#widgets/figure/ownFigure';
import { setScene } from '#widgets/figure/SceneView';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { Goal } from '#widgets/goals/ClaimRow';
import type { RankPlace } from '#widgets/goals/RankRow';
import type { RewardTrack } from '#widgets/goals/RewardTrack';
import type { CellLook } from '#widgets/growth/GrowthCell';
import type { NowNext } from '#widgets/growth/NowNext';
import type { FamilyName } from '#widgets/look/index';
import type { PointerWheel } from '#widgets/prizes/PointerWheel';
import type { ShopShelf } from '#widgets/shop/ShopShelf';
import { skins } from './rooms.skin.tsx';

/**
 * Nine digits, which take eleven characters in German: `987.654.321`.
 */
const MOST = 987_654_321;
const NAMES = [
  'Glutfederphönix der Morgenröte',
  'Jadeqilin',
  'Gezeitendrache vom Silbersee',
  'Goldtiger',
  'Bao',
  'Ahornfuchs',
  'Dämmerhirsch der neun Gipfel',
  'Altmoos',
  'Wolkenwanderin Mondschein',
];
/**
 * Nine, like `NAMES`, so that one index picks a name and its animal together, also after both have
 * started again: 13 gives `Bao` and `panda`.
 */
const BEASTS = ['phoenix', 'qilin_3', 'dragon_4', 'tiger', 'panda', 'fox', 'deer', 'turtle', 'rabbit'];
/**
 * As many as `gear` asks for. It doesn't start again at the end, so an eleventh piece would have
 * `undefined` in the path of its icon.
 */
const GEAR = ['sword', 'robe', 'necklace', 'ring', 'belt', 'boots', 'gloves', 'bracer', 'shield', 'helmet'];

const each = <T>(count: number, of: (index: number) => T) => Array.from({ length: count }, (_, i) => of(i));
const name = (i: number) => NAMES[i % NAMES.length];
/**
 * Gives fewer than `count` if the game has fewer goods of this type.
 */
const goods = (count: number): GoodsInfo[] => App.goods.getGoodsListByBagType(1).slice(0, count);

/** A frame of each family with long names, large numbers and German texts, or with nothing in it. */
class Room extends BaseUI {
  declare titleLab: Label;
  declare bodyList: List | undefined;
  declare topList: List | undefined;
  declare ownView: SubjectView | undefined;
  declare nowNext: NowNext | undefined;
  declare shelf: ShopShelf | undefined;
  declare track: RewardTrack | undefined;
  declare machine: PointerWheel | undefined;
  declare tabGroup: Group;

  constructor(id: string) {
    super(id);
    this.skinName = theme.pathOf(id.replace(/Empty$/, ''));
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    // The family is read off the tab group instead of being handed in. It also names the kind of
    // the tabs: `forge` gives `forgeTab`.
    const family = this.tabGroup.palette as FamilyName;
    const full = !this.id.endsWith('Empty');
    this.titleLab.text = 'Geschicklichkeitsprüfung';
    const tabs = new ToggleButtonGroup();
    for (const label of ['Schmieden', 'Juwelen', 'Rangliste']) {
      const tab = Object.assign(new ToggleButton(), { kind: `${family}Tab`, label } as const);
      // Completed at once, because the next line already looks for `artImg`, which a kind of tab
      // may lack.
      tab.completeSkin();
      const { artImg } = tab as { artImg?: Image };
      if (artImg) artImg.source = 'icons/tab/pagoda.png';
      if (family !== 'realm') tab.minWidth = 140;
      tabs.addToggleButton(this.tabGroup.addChild(tab));
    }
    tabs.selectedIndex = 0;
    setScene(this, { name: name(2), note: 'Kampfkraft', value: MOST.toLocaleString('de') });
    this.ownView?.show({ figure: ownFigure() });
    this.fill(full);
  }

  private fill(full: boolean): void {
    const { bodyList, topList, shelf, track, machine } = this;
    // The wheel itself tells how many prizes it holds.
    if (machine && full) machine.prizes = goods(machine.sectors);
    if (this.nowNext) {
      for (const [side, grade] of [
        ['now', 124],
        ['next', 125],
      ] as const) {
        // The sides make the names `nowLab`, `nowLines`, `nextLab` and `nextLines`, which `as
        // const` lets the types check. The texts stand in the empty frame, too.
        this.nowNext[`${side}Lab`].text = `+${grade}`;
        this.nowNext[`${side}Lines`].text = `Angriff ${MOST}\nDurchdringung ${MOST}`;
      }
    }
    if (bodyList) {
      // An id with `Empty` has no entry in `bodies`, so the lookup is made for full frames only.
      bodyList.dataProvider = new ArrayCollection(full ? bodies[this.id]() : []);
      bodyList.selectedIndex = 0;
    }
    if (topList) topList.dataProvider = new ArrayCollection(full ? places() : []);
    shelf?.show(full ? App.shop.goodsOnSale(ShopType.PROPS) : [], { offer: true });
    track?.show({
      length: full ? 30 : 0,
      reached: () => 12,
      great: full ? [20, 30] : [],
      goods: () => [goods(1), goods(1)],
      // Agrees with `reached`: 11 is claimed, 12 can be claimed and 13 is still open.
      state: (grade) => (grade < 12 ? 'claimed' : grade === 12 ? 'claimable' : 'open'),
      claim: () => {},
    });
  }
}

/**
 * The quality runs from 1 to 7 and then starts again, so the eighth piece has 1. Dots are on the
 * third, sixth and ninth piece, and the lock is on the last alone.
 */
const gear = (): CellLook[] =>
  each(10, (i) => ({
    icon: `icons/${GEAR[i]}_${i + 1}.png`,
    quality: 1 + (i % 7),
    grade: `+${118 + i}`,
    dot: i % 3 === 2,
    locked: i === 9,
  }));

/**
 * Seventeen need the nine names almost twice. Locked are the indexes 8, 12 and 16, and as they
 * divide by 4 they carry a dot as well, so both marks are seen on one cell.
 */
const beasts = (): GalleryLook[] =>
  each(17, (i) => ({
    name: name(i),
    beast: BEASTS[i % BEASTS.length],
    quality: 7 - (i % 7),
    grade: 124 - i,
    dot: i % 4 === 0,
    worn: i === 1,
    locked: i > 7 && i % 4 === 0,
    owned: '32/50',
  }));

/**
 * Goes through the states in the order of the floors: 144 and 145 are passed, 146 is next, 147 to
 * 149 are locked and 150 has the boss. Two frames show it, `ShowRealm` and `ShowRoad`.
 */
const floors = (): RoadStop[] => [
  ...each(2, (i): RoadStop => ({ name: `${144 + i}`, state: 'passed' })),
  { name: 'Stockwerk 146', state: 'next', figure: ownFigure(), dot: true },
  ...each(
    3,
    (i): RoadStop => ({ name: `${147 + i}`, state: 'locked', beast: ['ghost', 'wolf', 'golem'][i] }),
  ),
  { name: '150', state: 'boss', beast: 'dragon_6' },
];

const places = (): PodiumPlace[] =>
  each(3, (i) => ({ name: name(i), value: (MOST - i).toLocaleString('de'), figure: ownFigure() }));

/**
 * Starts at place 4, since `places` fills the podium with the first three, and ends at 43 with a
 * value of 987.470.592.
 */
const ranks = (): RankPlace[] =>
  each(40, (i) => ({
    place: i + 4,
    player: { name: name(i) },
    value: `${(MOST - i * 4711).toLocaleString('de')}`,
    goods: goods(3),
  }));

/**
 * The target lies 3 below `MOST`, so the first four goals are reached and the other eight fall
 * short by 1 to 8.
 */
const goals = (): Goal[] =>
  each(12, (i) => ({
    title: `${name(i)} auf Stufe ${i + 100} bringen`,
    progress: MOST - i,
    target: MOST - 3,
    goods: goods(2),
    claim: () => {},
    go: () => {},
  }));

/** What the lists of the rooms show. */
const bodies: Record<string, () => unknown[]> = {
  ShowForge: gear,
  ShowCompanions: beasts,
  ShowRealm: floors,
  ShowRoad: floors,
  ShowBattle: ranks,
  ShowClan: goals,
};

/**
 * Each id is followed by its empty twin, so ten skins make twenty frames.
 */
const ids = Object.keys(skins).flatMap((id) => [id, `${id}Empty`]);

/** Opened like the game's own screens: `npm run shots Show`. */
export const showroom: Feature = {
  // Has to run before a frame opens, as `Room` asks the theme for its skin in the constructor.
  setup() {
    theme.add(skins);
  },
  frames: Object.fromEntries(ids.map((id) => [id, async () => Room])),
};
