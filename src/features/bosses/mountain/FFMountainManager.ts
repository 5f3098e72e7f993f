import { App } from '#core/App';
import { instanceOf } from '#core/services';
import { DateUtil } from '#core/text/DateUtil';
import type { CampVO } from '../../campaign/state/CampVO.ts';
import { dayOf } from './rules.ts';

/**
 * The lords of the FF mountain. They come in periods, each for some days after the server's opening; only those of the
 * current one are there.
 */
export class FFMountainManager {
  /** Who has been beaten: a true value by "die_" and the lord's day. */
  readonly ffmListDic: Record<string, unknown> = {};
  readonly masBossList: CampVO[] = [];
  private readonly groups: Record<number, CampVO[] | undefined> = {};
  private typeNum = 0;

  static get instance(): FFMountainManager {
    return instanceOf(FFMountainManager);
  }

  constructor() {
    for (const boss of App.campaign.ffmBossList) {
      if (!dayOf(boss)) {
        this.masBossList.push(boss);
        continue;
      }
      const period = Number(boss.templateInfo?.pre) || 0;
      this.groups[period] = [...(this.groups[period] ?? []), boss];
      this.typeNum = boss.type;
    }
  }

  /** The current period, from 1 on; nothing before the first and after the last one. */
  get currType(): number | undefined {
    const today = DateUtil.getDayNumber2();
    for (let period = 1; period <= this.typeNum; period++)
      if (this.getCurrStartDay(period) <= today && today <= this.getCurrEndDay(period)) return period;
    return undefined;
  }

  /** Who comes first after the time in which nobody is there. */
  get nextLord(): CampVO | undefined {
    const today = DateUtil.getDayNumber2();
    return Object.values(this.groups).find((lords) => (lords?.[0].templateInfo?.conval ?? 0) > today)?.[0];
  }

  getCurrStartDay(period: number): number {
    return this.groups[period]?.[0].templateInfo?.conval ?? 0;
  }

  getCurrEndDay(period: number): number {
    return this.groups[period]?.at(-1)?.templateInfo?.conval ?? 0;
  }

  /** The lords of the current period. */
  getSubBossListByType(): CampVO[] | undefined {
    return this.groups[this.currType ?? 0];
  }

  /** The first lord of a period whose master is the same. */
  getSubBossByTypeAndTid(period: number, tid: number): CampVO | undefined {
    const masterOf = (id: number) => Math.floor(id / 1000);
    return this.groups[period]?.find((boss) => masterOf(boss.tid) === masterOf(tid));
  }

  /** Whether the lord of a day has been beaten. */
  getFFMisFightByIndex(day: number): boolean {
    return !!this.ffmListDic[`die_${day}`];
  }

  /** How many of the current period have been beaten, and how many there are. */
  getFFMcurrentVal(): number {
    return (this.getSubBossListByType() ?? []).filter((boss) => this.getFFMisFightByIndex(dayOf(boss)))
      .length;
  }

  getFFMCurrTotalVal(): number {
    return this.getSubBossListByType()?.length ?? 0;
  }
}
