import type { Striker } from '#activities/called/DamageRankItem';
import { App } from '#core/App';
import { instanceOf } from '#core/services';
import { DateUtil } from '#core/text/DateUtil';
import { quoted } from '#core/text/escapeMarkup';
import { Language } from '#core/text/Language';
import { AcCountInfo, ActiveCampBossTvo } from './ActiveCampBossTvo.ts';
import { BossState, campBosses, limits } from './rules.ts';

/** What has happened in the camp: somebody called, struck or beat a boss. */
export interface CampRecord {
  type: 'call' | 'help' | 'fell';
  name: string;
  /** Whose boss it was. */
  caller?: string;
  tid: number;
  time: number;
}

/** The camp of called bosses. `App.ac` */
export class ActiveCampManager {
  /** By the kinds of bosses: the player's own. */
  readonly bossInfo: Record<number, ActiveCampBossTvo> = {};
  readonly countInfo = new AcCountInfo(...limits());
  helpList: ActiveCampBossTvo[] = [];
  /** By the callers of the bosses. */
  readonly damageList: Record<string, readonly Striker[]> = {};
  playerDamage = 0;
  recordList: readonly CampRecord[] = [];
  /** The second at which the fight ends. */
  lastTime = 0;
  /** The boss of the last challenge. */
  curCallId = 0;
  lastHelpTime = 0;
  money = 0;
  /** By kinds: the boss, how many goods call it, and which. */
  readonly priceDict: Record<number, readonly string[]> = {};
  readonly quaCapDict: Record<number, { qua: number; cap: number }> = {};

  static get instance(): ActiveCampManager {
    return instanceOf(ActiveCampManager);
  }

  constructor() {
    for (const temp of campBosses()) {
      const { tid, price, grade = 1, cap } = temp;
      this.bossInfo[tid] = new ActiveCampBossTvo(temp);
      this.priceDict[tid] = [String(tid), ...price.split(',')];
      this.quaCapDict[tid] = { qua: grade, cap };
    }
  }

  /** The player's boss, as long as he can't call another one. */
  get ownBoss(): ActiveCampBossTvo | undefined {
    return Object.values(this.bossInfo).find(({ isExist }) => isExist);
  }

  hadBoss(): boolean {
    return !!this.ownBoss;
  }

  /** As far as it doesn't depend on the goods that it takes. */
  get mayCall(): boolean {
    return this.countInfo.summon_count > 0 && !this.hadBoss() && !!App.funny.activeBossVo?.isExist;
  }

  /** What the fallen one left is claimed. */
  resetBossInfo(): void {
    for (const boss of Object.values(this.bossInfo))
      if (boss.state === BossState.FALLEN) Object.assign(boss, { state: BossState.NONE, hp: 0, time: 0 });
  }

  /** Bosses of others whom the player can help now. */
  get helped(): ActiveCampBossTvo[] {
    const left = this.countInfo.bossLifeTime + 1;
    return this.helpList.filter(({ hp, time }) => hp > 0 && !App.clock.hasCome(time + left));
  }

  /** A line of the log, as markup. */
  getRecordStr({ type, name, caller = '', tid, time }: CampRecord): string {
    const clock = DateUtil.formatDateBySec7(time);
    const boss = this.bossInfo[tid]?.temp?.name ?? '';
    const who = quoted(name);
    return type === 'help'
      ? Language.getString('camp_log_help', clock, who, boss, quoted(caller))
      : Language.getString(`camp_log_${type}`, clock, who, boss);
  }
}
