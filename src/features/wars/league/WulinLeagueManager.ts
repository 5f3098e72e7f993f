import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { LingXiaoLeagueListVo } from './LingXiaoLeagueListVo.ts';
import type { LingXiaoMemberVo, PavilionRow, PeachPool, TowerInfo } from './protocol.ts';
import { BOSSES, LEAGUE_WEAPON, Seat, tower } from './rules.ts';

/** Which way is open to somebody in the tower. */
export const Climb = { DONE: 0, CHALLENGE: 1, CLAIM: 2 } as const;

/** The league: who leads it, its treasures, banners, tower and peaches. `App.wulinLeague` */
export class WulinLeagueManager {
  readonly memberList = new LingXiaoLeagueListVo();
  masterInfo: Partial<LingXiaoMemberVo> = {};
  flagInfo: Partial<LingXiaoMemberVo> = {};
  plist: PavilionRow[] = [];
  slist: string[] = [];
  buffInfo: Record<number, number> = {};
  readonly wuShenTowerInfo: TowerInfo = {};
  readonly yaochiInfo: PeachPool = { ps: [], rev: 0, wc: 0 };
  /** The master may claim the weapon of the league. */
  canAct = 0;
  redpoint = 0;
  /** When the seats were last told, in the server's milliseconds. */
  time = 0;
  readonly maxStorey = tower.storeys;
  readonly replyCount = tower.tries;
  readonly plunderMaxBuy = tower.purchases;
  readonly plunderCount = tower.price;

  get isMaster(): boolean {
    return !!this.masterInfo.uid && String(this.masterInfo.uid) === String(App.playerVo.uid);
  }

  getBossNameByStorey(storey: number): string {
    return String(TemplateManager.getWushenBossList()[(storey - 1) % BOSSES]?.name ?? '');
  }

  getLingxiaoWeaponTid(): number {
    return LEAGUE_WEAPON;
  }

  /** In the first days everybody sees the weapon. Later only a master who may claim it. */
  isWeaponShown(): boolean {
    if (DateUtil.getDayNumber2() < StaticData.LINGXIAO_DAY) return true;
    const master = this.memberList.memberList.findLast(({ type }) => type === Seat.MASTER);
    return String(master?.uid) === String(App.playerVo.uid) && this.canAct >= 1;
  }

  /** The last boss has fallen: nobody fights there any more this week. */
  get isTowerBeaten(): boolean {
    return (this.wuShenTowerInfo.storey ?? 0) > this.maxStorey;
  }

  /** What the player can do in the tower, and on which storey. */
  climb(): { state: number; storey: number } {
    const { my_storey: own = 0, storey = 0 } = this.wuShenTowerInfo;
    if (own >= this.maxStorey) return { state: Climb.DONE, storey: this.maxStorey };
    return { state: own + 1 === storey ? Climb.CHALLENGE : Climb.CLAIM, storey: own + 1 };
  }
}
