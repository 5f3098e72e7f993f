import { App } from '#core/App';
import { contributions } from '#core/contributions';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import type { ChatVO } from '#core/player/ChatVO';
import { ConfigConst } from '#core/tables/ConfigConst';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import type { CampVO } from './CampVO.ts';
import { PalaceBossInfo, TurnupBossInfo } from './records/bossEvents.ts';
import { FairySuitCamVo, SwordRaidsInfo } from './records/copies.ts';
import { LuckyRewardInfo } from './records/LuckyRewardInfo.ts';
import { type SeasonFunnyVo, SeasonVo } from './records/SeasonVo.ts';
import { FightingLoseFrame } from './results/FightingLoseFrame.ts';
import { FightingWinFrame } from './results/FightingWinFrame.ts';
import { ResoultSouthRelicFrame } from './results/ResoultSouthRelicFrame.ts';
import { ResultsLoseFrame } from './results/ResultsLoseFrame.ts';
import { TeamCopies } from './TeamCopies.ts';

/**
 * The members of `App.campaign` that the copies and bosses add, each in its own folder:
 *
 *     declare module '../state/CampaignManager.ts' {
 *       interface CampaignMembers { maxLevel(tower: number): number }
 *     }
 *     export default defineFeature({ campaign: () => ({ maxLevel }) });
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by features
export interface CampaignMembers {}

declare module '#core/contributions' {
  interface Feature {
    /** What others ask of a copy at `App.campaign`. */
    campaign?: () => Partial<CampaignMembers>;
  }
}

/** How a fight can end for `resultCamp`. Any other number is a victory. */
export const FightEnd = { LOST_WITH_GOODS: 1, LOST: 2, SOUTH_RELIC: 3, WON: 4 } as const;

/**
 * The player's fights against bosses and in copies, away from the road: what the server keeps of them, and the goods of
 * the fight under way. The records live as long as the game and are filled in place.
 */
export class CampaignManager extends TeamCopies {
  /** What the fight under way has brought. Whoever shows it empties the list. */
  readonly goodsList: GoodsInfo[] = [];

  // Challenges and progress
  /** The couple copy: challenges and purchases left, and the highest level. */
  cpCopyfrequency = 0;
  purchaseCp = 0;
  cpCopyNowCheckpoint = 0;
  /** The couple copy is over, and its own screen tells what it has brought. */
  cpCopyOver = false;
  /** Counts of copies by the server's names: `hbc` were bought today. */
  readonly numDict: Record<string, number> = {};
  /** Experience of the material copies by their kind. */
  readonly materialCounterpartExpInfo: Record<string, number> = {};
  /** Limits of rewards by copy. */
  readonly rewardCount: Record<string, { maxCount: number; curCount: number }> = {};
  /** Challenges of tales left, and the server second since which the next one comes back. */
  taleNum = 0;
  taleTime = 0;

  // The towers of the beasts
  /** Progress by a prefix and the tower's number from 1: `cg_1` are the floors cleared. */
  readonly animalDatas: Record<string, number | string> = {};
  /** The tower last chosen, from 0. */
  animalIndex = 0;
  animalMaxLevel = 60;
  /** What the last sweep has brought. */
  mopRewardDatas: GoodsInfo[] = [];

  // The tower that holds the demons down
  /** Its fights follow each other by themselves. */
  isAuto = false;
  /** The highest floor that counts for its daily reward. */
  supTowerMaxLevel = Number.POSITIVE_INFINITY;

  // Bosses and copies with a record of their own
  readonly pbInfo = new PalaceBossInfo();
  readonly turnupBossInfo = new TurnupBossInfo();
  /** The boss chosen there. */
  turnupCurrTemp?: CampVO;
  readonly luckyInfo = new LuckyRewardInfo();
  readonly fairyCamInfo = new FairySuitCamVo();
  readonly swordInfo = new SwordRaidsInfo();
  /** What has been rolled for a boss's goods. */
  rollVal: object[] = [];

  // What other servers say of the VIP bosses, and when it was last asked for
  crossRecords: ChatVO[] = [];
  crossTime = 0;

  // The season: the activities whose screens were last shown
  readonly seasonInfo = new SeasonVo(() => this.seasonCopyFunnyVo);
  seasonCopyFunnyId: number | string = 0;
  seasonCopyFunnyVo?: SeasonFunnyVo;
  seasonBossFunnyVo?: SeasonFunnyVo;

  // A run through the team copy: the level passed, the average of all, its end, and the best player
  ymgPass = 0;
  ymgAvgPass = 0;
  ymgOverTime = 0;
  ymgMvpName = '';
  ymgMvpHead = 0;
  ymgMvpSex = 0;
  ymgRecord?: unknown;

  constructor() {
    super();
    for (const add of contributions('campaign'))
      Object.defineProperties(this, Object.getOwnPropertyDescriptors(add()));
  }

  init(): void {
    DispatcherManager.addListener(KsEvent.UPDATE_HOUR12, this.__updateHour12, this);
  }

  /** Challenges left of a copy that is counted; 22 are the team copies. */
  getNumByType(type: number): number {
    return this.numDict[type] ?? 0;
  }

  /** How often a material copy can be bought a day. */
  get totalBuyCount(): number {
    return parseNotation(TemplateManager.getConfigValue(ConfigConst.MATERIAL_BUY), 'rows').length;
  }

  /** Floors cleared in the tower of the god pets. */
  get godPetAnimalLevel(): number {
    return Number(this.animalDatas[`cg_${StaticData.GOD_PET_A_INDEX}`]) || 0;
  }

  /** Where no bar is at the top of the stage, a boss's ranking stands there and leaves the fight alone. */
  get isTopBossHp(): boolean {
    const { bars } = App.scene.row;
    return bars !== undefined && !(bars || []).includes('ResourcesBar');
  }

  // The end of a fight

  addCampGoods(tid: number, count: number): void {
    const known = this.goodsList.find((goods) => goods.tid === Number(tid));
    if (known) known.count += count;
    else this.goodsList.push(Object.assign(GObj.create(GoodsInfo), { tid: Number(tid), count }));
  }

  /** Shows how a fight has ended, and what it has brought. With `home` a victory also leads home. */
  resultCamp(end: number, home = true): void {
    const isVictory = ![FightEnd.LOST_WITH_GOODS, FightEnd.LOST, FightEnd.SOUTH_RELIC].includes(end as never);
    if (isVictory && App.scene.mapId === StaticData.PALACE_BOSS_MAP_ID) return;
    const goods = this.goodsList.splice(0);
    if (end === FightEnd.LOST) FightingLoseFrame.openFightLoseFrame();
    else if (end === FightEnd.SOUTH_RELIC) ResoultSouthRelicFrame.openResultsLoseFrame();
    else if (!goods.length) return;
    else if (isVictory) FightingWinFrame.openFightWinFrame(goods, home);
    else ResultsLoseFrame.openResultsLoseFrame(goods);
  }

  /** Other servers have new days as well. */
  private __updateHour12(): void {
    this.crossTime = 0;
  }
}
