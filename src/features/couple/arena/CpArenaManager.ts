import { App } from '#core/App';
import { RankType } from '#core/tables/RankType';
import { StringConst } from '#core/tables/StringConst';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { enterMap } from '#scene/enterMap';
import type { RobotVO } from '#scene/fighters/RobotVO';
import { CP_ARENA_MAP } from '../duel/scene.ts';
import { CpArenaInfo, type CpRankListVo, type Rivals } from './records.ts';
import { danOf, REFRESH_PRICE, rewardOf } from './rules.ts';

/** The key of a page of a ranking. The champions are page 0 of the couples. */
export const pageKey = (rankType: string, page: number): string => `${rankType}${StringConst.STR_}${page}`;

/** The arena of couples: how the player's own stands in it, and whom it can challenge. */
export class CpArenaManager {
  /** How the last request ended; 0 when all went well. */
  code = 0;
  readonly info = new CpArenaInfo();
  /** The couples to choose from, by their places in the list. */
  readonly cpDict: Record<string, Rivals> = {};
  /** The fighters of the next fight. */
  roleList: RobotVO[] = [];
  private readonly ranks = new Map<string, CpRankListVo>();

  getData(key: string): CpRankListVo | undefined {
    return this.ranks.get(key);
  }

  addRank(record: CpRankListVo): void {
    this.ranks.set(record.type, record);
  }

  /** The fighters are there. Afterwards the player is back in the arena, among the contests if he came from there. */
  gotoMap(): void {
    const isContest = !!App.ui.getUIById(UIConst.SPORTS);
    enterMap(CP_ARENA_MAP, { back: [isContest ? 'SportsCpArenaView' : 'CpArenaView'] });
  }

  /** One side of the next fight. Nobody stands there twice. */
  sideOf(isRival: boolean): RobotVO[] {
    const ids = this.roleList.map(({ id }) => id);
    return this.roleList.filter(({ id, r }, index) => !!id && r === isRival && ids.indexOf(id) === index);
  }

  /** What the player reads after a victory; nothing before the server has counted it. */
  get lastVictory(): string {
    const { gp, gcs, mypoint, cspoint } = this.info;
    return gcs ? Language.getString('cp_arena_won', cspoint, gcs, mypoint, gp) : '';
  }

  /** The dan of a score, counted from 1. */
  getScoreDanLv(points: number): number {
    return danOf(points);
  }

  getScoreDanName(score: number): string {
    return this.getDanName(danOf(score) - 1);
  }

  /** The name of a dan by its position, from 0 on. */
  getDanName(index: number): string {
    return index < 0 ? '' : Language.getString(`cp_arena_dan_${index + 1}`);
  }

  getRefreshMoney(): number {
    return REFRESH_PRICE;
  }

  getRankRewardType(rankType: string, rank: number): number {
    return rewardOf(rankType, rank);
  }

  /** How many stars a token of the champions has. */
  getRankCpTokenStar(subType: number): number {
    return this.getData(pageKey(RankType.COUPLES_SPORT_RANK, 0))?.param?.[subType] ?? 0;
  }
}
