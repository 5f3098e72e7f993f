import { clock } from '#engine';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { usable } from '../globals.ts';
import { neighbour } from '../neighbours.ts';
import { FIVE_MINUTES } from '../net/askIfOlder.ts';
import { DEED_DONE } from '../net/sendOnce.ts';
import { ChatVO } from '../player/ChatVO.ts';
import { UIManager } from '../screens/UIManager.ts';
import { GEvent } from '../tables/GEvent.ts';
import { KsEvent } from '../tables/KsEvent.ts';
import { RankType } from '../tables/RankType.ts';
import { StaticData } from '../tables/StaticData.ts';
import { UIConst } from '../tables/UIConst.ts';
import type { AchievementRank, FamilyRank, GeneralRank, RankKey, RankListVO, RankVO } from './records.ts';

/** A bag of the soaring event: its first condition names the list and the last place that it rewards. */
interface RewardBag {
  conditionList: readonly { value: number; p1: number }[];
  rewardList: readonly { tempId: number; count: number }[];
}

const activities = neighbour('funny' as string, {
  newFeiShengReward: undefined as { id: number } | undefined,
  newFeiSheng: undefined as { bagList: readonly RewardBag[] } | undefined,
});

/** Raised when the rankings that somebody looks at may have changed by what he did himself. */
export const RANKS_OUTDATED = 'ranksOutdated';

const OUTDATING = [
  DEED_DONE,
  GEvent.CHAPTER_CHANGE,
  // A couple has a place of its own, which goes with it.
  GEvent.CP_CPINFO,
  // Some count what was paid.
  GEvent.TOTAL_RECHARGE_MONTH,
  // Whoever comes back from another map may have fought there.
  GEvent.SCENE_SWITCH,
  // Many rankings begin anew with the day.
  KsEvent.UPDATE_HOUR24,
  // What was asked while the connection was lost has reached nobody.
  KsEvent.GAME_RECONNECTION,
];

/** Several deeds in a row are one reason to ask. */
const DEEDS_WITHIN = 1500;

/** The newest copy of every ranking that the server has sent. */
export class RankManager {
  readonly _rankDict: Record<string, RankListVO> = {};
  /** Rankings of activities stand under "type_activity". */
  readonly _generalRankDic: Record<string, GeneralRank> = {};
  readonly _familyRankDic: Record<string, FamilyRank> = {};
  readonly _achievementRankDic: Record<string, AchievementRank> = {};
  /** Titles that count as won in a ranking. */
  readonly rankAppellDict: ReadonlySet<number> = new Set([
    StaticData.APPELL_VIP_4,
    StaticData.APPELL_VIP_6,
    StaticData.APPELL_VIP_8,
    StaticData.APPELL_VIP_10,
    StaticData.APPELL_VIP_12,
    StaticData.APPELL_VIP_14,
  ]);
  /** The tab on which the rank screen opens next. */
  selectBtn = 0;
  private timer = 0;
  private ageTimer = 0;

  init(): void {
    for (const event of OUTDATING) DispatcherManager.addListener(event, this.outdate, this);
    this.age();
  }

  /** Others do something, too: a ranking that stays open isn't older than this. */
  private age(): void {
    clock.clearTimeout(this.ageTimer);
    this.ageTimer = clock.setTimeout(() => this.outdate(), FIVE_MINUTES);
  }

  /** The player did something that may count: all rankings are old, and whoever shows one asks for it anew. */
  outdate(): void {
    this.age();
    const dictionaries = [
      this._rankDict,
      this._generalRankDic,
      this._familyRankDic,
      this._achievementRankDic,
    ];
    for (const record of dictionaries.flatMap((known): { rtime?: number }[] => Object.values(known)))
      record.rtime = undefined;
    clock.clearTimeout(this.timer);
    this.timer = clock.setTimeout(() => DispatcherManager.dispatch(RANKS_OUTDATED), DEEDS_WITHIN);
  }

  add(record: RankListVO): void {
    this._rankDict[record.type] = record;
  }

  getData(type: RankKey): RankListVO | undefined {
    return this._rankDict[type];
  }

  addGeneralRank(record?: GeneralRank): void {
    if (record) this._generalRankDic[generalKey(record.rankType, record.aid)] = record;
  }

  getGeneralRankByType(type: RankKey, activity?: number): GeneralRank | null {
    return this._generalRankDic[generalKey(type, activity)] ?? null;
  }

  addFamilyRank(record?: FamilyRank): void {
    if (record) this._familyRankDic[record.type] = record;
  }

  getFamilyRankByType(type: RankKey): FamilyRank | null {
    return this._familyRankDic[type] ?? null;
  }

  addAchievementRank(record?: AchievementRank): void {
    if (record) this._achievementRankDic[record.type] = record;
  }

  getAchievementRankByType(type: RankKey): AchievementRank | null {
    return this._achievementRankDic[type] ?? null;
  }

  getNewFeiShengRank(): GeneralRank | null {
    const activity = activities.newFeiShengReward;
    return activity ? this.getGeneralRankByType(RankType.cross_fly_2_rank, activity.id) : null;
  }

  /** What a place in a list of the soaring event brings; nothing without the event. */
  getRankData(value: number, place: number): { tid: number; count: number }[] | undefined {
    const bags = activities.newFeiSheng?.bagList;
    if (!bags) return undefined;
    const bag = bags.find(({ conditionList: [first] }) => first?.value === value && first.p1 >= place);
    return (bag?.rewardList ?? []).map(({ tempId, count }) => ({ tid: tempId, count }));
  }

  showPlayerDetailsInfo({ uid, name, sex }: Partial<RankVO>): void {
    if (!uid || !name) return;
    const player = Object.assign(new ChatVO(), { uid, name, sex });
    UIManager.instance.popupByName(UIConst.CHAT, 'PlayerInfoAlert', player);
  }
}

function generalKey(type: RankKey, activity?: number): string {
  return usable(activity) ? `${type}_${activity}` : type;
}
