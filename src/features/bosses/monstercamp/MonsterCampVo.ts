import { StaticData } from '#core/tables/StaticData';
import type { BossTemp } from '#core/tables/templates';

/** A layer of one of the camps, with the boss that rules it. */
export class MonsterCampVo {
  readonly tid: number;
  readonly type: number;
  readonly atkno: number;
  readonly buyno = 0;

  constructor(
    readonly templateInfo: BossTemp,
    /** Its place in its list, from 1 on. */
    readonly layerCount: number,
    /** The day of the server's life that opens it. */
    readonly openDay = 0,
    /** The grade of the rebirths that a senior boss asks for. */
    readonly turnup = 0,
  ) {
    this.tid = templateInfo.tid;
    this.type = templateInfo.type ?? 0;
    this.atkno = templateInfo.atkCo || StaticData.ONE_BOSS_NUM;
  }
}
