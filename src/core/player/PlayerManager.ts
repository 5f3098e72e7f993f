import { App } from '../App.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { UpgradeTemplate } from '../data/UpgradeTemplate.ts';
import { flashGates } from '../gates/openers.ts';
import { isopen } from '../gates/switches.ts';
import { msgTip } from '../globals.ts';
import { neighbour } from '../neighbours.ts';
import { instanceOf } from '../services.ts';
import { MaxLevel } from '../tables/MaxLevel.ts';
import { Outgoing } from '../tables/messages.ts';
import { PlayerAttribute } from '../tables/PlayerAttribute.ts';
import type { ProgressType } from '../tables/ProgressType.ts';
import { StaticData } from '../tables/StaticData.ts';
import type { UpgradeTemp } from '../tables/templates.ts';
import { UIConst } from '../tables/UIConst.ts';
import { Language } from '../text/Language.ts';
import { ClockManager } from '../time/ClockManager.ts';
import { weekday } from '../time/dayStart.ts';
import { BAG_SIZES, BAGS } from './bags.ts';
import { OfflineRevenueInfo } from './OfflineRevenueInfo.ts';
import { PlatformInfo } from './PlatformInfo.ts';
import { PlayerVO } from './PlayerVO.ts';
import { RevolveLifeInfo } from './RevolveLifeInfo.ts';
import { TurnupInfo } from './TurnupInfo.ts';

/** Grades by sub type, and what else the server keeps with them under names of its own. */
export type Grades = Record<string, number>;

/** The player's figure on the map. The scene says what it can do. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface PlayerHandler {}

export interface RechargeCards {
  /** Days left; 0 without the card. */
  weekDays?: number;
  monthTimeDays?: number;
  foreverDays?: number;
  /** Their jade of today is taken. */
  isGetWeek?: boolean;
  isGetMonth?: boolean;
  isGetForever?: boolean;
  supremeCardVO?: { isWeek?: boolean | number };
}

const EXPERIENCE = 10;
/** Stands among the levels and is none. */
const NO_LEVEL = 10_001_001_998;

const MAIN_BAG = 1;
const WORN_EQUIPMENT = 2;
const EQUIPMENT = 2;

const CHAPTER_MAP = 1;
const BEASTS = 1146;

const goods = neighbour('goods', {
  getGoodsListByTypes: (_masterTypes: readonly number[], _bag: number): readonly object[] => [],
  getGoodsListByBagType: (_bag: number): readonly { templateInfo?: { star?: number } }[] => [],
});
const scene = neighbour('scene', { sceneType: 0 });

/**
 * All that the player has beyond the plain record. The records live as long as the game and are filled in place, so
 * whoever holds one sees it change.
 */
export class PlayerManager {
  readonly playerVo = new PlayerVO();
  readonly playerAttrsInfo = new PlayerAttribute();
  readonly platformInfo = new PlatformInfo();
  readonly turnupInfo = new TurnupInfo();
  readonly revolveLifeInfo = new RevolveLifeInfo();
  readonly _offlineRevenueInfo = new OfflineRevenueInfo();
  playerHandler: PlayerHandler | null = null;

  // Looks and gear: grades, and the one in use
  readonly fashionInfo: Grades = {};
  fashionUse = 0;
  readonly mountInfo: Grades = {};
  mountUse = 0;
  mount_cap = 0;
  tenMountCap = 0;
  readonly mountGroupInfo: Grades = {};
  readonly superEquipInfo: Grades = {};
  superEquipUse = 0;
  /** The left piece in 1, the right one in 2. */
  readonly speciaEquipInfo: Grades = {};
  readonly suitInfo: Grades = {};
  readonly pinionInfo: Grades = {};
  readonly artifactInfo: Grades = {};

  // Fairy and god seal
  fairyGrade = 0;
  fairyCp = 0;
  dragon = 0;
  tiger = 0;
  rosefinchGrade = 0;
  xuanwuGrade = 0;
  godSealGrade = 0;
  godSealCap = 0;
  cumulativeKill = 0;
  todayKill = 0;

  /** Staged rewards and scores, by kind, or by kind and activity: "17_20062". */
  readonly stageBoxState: Record<string, number> = {};
  readonly rechargeCardInfo: RechargeCards = {};
  exorcismOpen = false;
  exorcismExp = 0;
  exorcismKillBOSS = 0;
  furnaceGrade = 0;
  /** Points towards the furnace's next grade. */
  furnaceCurrentGp = 0;
  furnaceCap = 0;

  /** The popup for newcomers is open, and the fight waits. */
  isNewFirst = false;
  /** The player has entered the peak of the rebirths. */
  isPeak = false;

  // Chosen in the settings
  /** Skills are cast by themselves. */
  isAuto = true;
  /** Invitations to teams are accepted. */
  isTeam = false;
  powerSaving = false;
  cstatus = 0;

  readonly equipBagSize = BAG_SIZES.equipBagSize;
  readonly itemBagSize = BAG_SIZES.itemBagSize;
  readonly propBagSize = BAG_SIZES.propBagSize;
  readonly propEnercleBagSize = BAG_SIZES.propEnercleBagSize;
  readonly runeBagSize = BAG_SIZES.runeBagSize;
  readonly soulCrystalBagSize = BAG_SIZES.soulCrystalBagSize;
  readonly fairyBagSize = BAG_SIZES.fairyBagSize;
  readonly houseBagSize = BAG_SIZES.houseBagSize;

  private levels?: UpgradeTemp[];

  static get instance(): PlayerManager {
    return instanceOf(PlayerManager);
  }

  /** The whole fighting power. */
  get totalCap(): number {
    return this.playerAttrsInfo.cap;
  }

  /** The server's weekday: Monday is 1, Sunday 7. */
  get week(): number {
    return weekday(ClockManager.instance.serverSecond);
  }

  // Room for goods

  /** Whether the bag for goods of this master type is full. */
  checkBagFullByType(goodsType: number): boolean {
    const bag = BAGS[goodsType];
    return !!bag && goods.getGoodsListByTypes(bag.holds, MAIN_BAG).length >= this[bag.size];
  }

  get emptyEquipBagSize(): number {
    return this.equipBagSize - goods.getGoodsListByTypes([EQUIPMENT], MAIN_BAG).length;
  }

  /**
   * Whether equipment finds too few free cells. The player reads it, unless the caller names the cells it needs: then
   * it asks by itself what to do.
   */
  isBagFull(tell = true, needFree?: number): boolean {
    const full = this.emptyEquipBagSize < (needFree ?? 1);
    if (full && tell && needFree === undefined) msgTip(Language.getString('equip_bag_full'));
    return full;
  }

  // Money

  /** Whether the player's gold covers the amount. With `tell` the player reads when it doesn't. */
  isPointEnough(amount: number, tell = false): boolean {
    const enough = this.playerVo.point >= amount;
    if (!enough && tell) msgTip(Language.getString('8'));
    return enough;
  }

  // How far the player is

  /** The experience curve where the level lies on it; the last piece for every level beyond the normal ones. */
  getOptimumTemp(level: number): UpgradeTemp | undefined {
    this.levels ??= levelTemplates();
    if (level >= MaxLevel.PLAYER_NORMAL_MAX_LEVEL) return this.levels.at(-1);
    return this.levels.findLast((temp) => UpgradeTemplate.getGradeByTid(temp.tid) <= level) ?? this.levels[0];
  }

  /** Tells the server how far a new player has come. */
  noviceProgress(point: (typeof ProgressType)[keyof typeof ProgressType]): void {
    App.socket.sendArgs(Outgoing.PlayerMsgProxy.noviceProgress, point);
  }

  /** The stars of the worn equipment. */
  getGoldItemTotalStep(): number {
    return goods
      .getGoodsListByBagType(WORN_EQUIPMENT)
      .reduce((sum, { templateInfo }) => sum + (templateInfo?.star ?? 0), 0);
  }

  // What the bars show

  isShowMap(): boolean {
    return scene.sceneType === CHAPTER_MAP;
  }

  isDisplayAnimals(): boolean {
    return isopen(BEASTS) && this.hasReached(UIConst.ANIMALS);
  }

  isDisplayColl(): boolean {
    return this.hasReached(UIConst.KNIGHT);
  }

  isDisplaySanJie(): boolean {
    return this.hasReached(UIConst.MARTIALART);
  }

  isOpenFlaash(): boolean {
    return flashGates().every(({ test }) => test());
  }

  /** The chapter from which bubbles tell of bosses. */
  getQipaoChapter(): number {
    return StaticData.BOSS_CH;
  }

  /** The player holds all time cards. */
  checkFairyJadeAllOpen(): boolean {
    const { weekDays = 0, monthTimeDays = 0, foreverDays = 0 } = this.rechargeCardInfo;
    return weekDays > 0 && monthTimeDays > 0 && foreverDays > 0;
  }

  private hasReached(screen: string): boolean {
    return this.playerVo.chapter >= (StaticData.FRAME_CHAPTER_CHECK[screen] ?? 0);
  }
}

/** By rising level. */
function levelTemplates(): UpgradeTemp[] {
  const grades = TemplateManager.upgradeTempCate?.getGradeTempByMasTypeAndSubType(EXPERIENCE, 1);
  return Object.values(grades ?? {}).filter(({ tid }) => tid !== NO_LEVEL);
}
