import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { CondHelp } from '#core/gates/CondHelp';
import { neighbour } from '#core/neighbours';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import type { BossTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import type { RoleRecord } from '#scene/battle/records';
import { enterMap } from '#scene/enterMap';
import { isSheltered } from '#scene/observers/SidesObiter';
import { SceneType } from '#scene/SceneType';
import {
  Code,
  FAIRYLAND_PLACE,
  isSearching,
  Kind,
  type MatchInfo,
  matchRules,
  type StandingVO,
  TRACK_GRADES,
  type TrackVO,
} from './rules.ts';

const invasion = neighbour('demonsInvade', { gotoPvpMap: (): boolean => false });

/** Somebody on the map. A client moves some of the made-up players. */
export interface FairylandRole extends RoleRecord {
  driver?: number | string;
}

/** Matches of two camps: the search for one, and how it stands. `App.fairyland` */
export class FairylandManager {
  code: number = Code.IDLE;
  /** 1 red, 2 blue; 0 until the server says so. */
  camp = 0;
  /** The kind that is chosen, and that of the match. */
  curType: number = Kind.BATTLE;
  myType: number = Kind.BATTLE;
  /** Matches that are left today. */
  fairylandCount = 0;
  /** Players who have been found, and the second at which the search gives up. */
  fairylandMn = 0;
  matchingTime = 0;
  /** Until then no match begins for the player. */
  checkTime = 0;
  isGo = false;
  fairylandInfo: MatchInfo = {};
  redScore = 0;
  blueScore = 0;
  userMsgDict: Record<string, StandingVO> = {};
  userMsgList: StandingVO[] = [];
  /** Everybody on the map but the player. */
  readonly roleDic: Record<string, FairylandRole> = {};
  temVo1: TrackVO = { lv: 0, rlv: 0 };
  temVo2: TrackVO = { lv: 0, rlv: 0 };

  static get instance(): FairylandManager {
    return instanceOf(FairylandManager);
  }

  init(): void {
    DispatcherManager.addListener(GEvent.FAIRYLAND_CODE_UPDATE, this.followCode, this);
  }

  /** The search holds the player where he is, until everybody is there. */
  private followCode(): void {
    const { scene } = App;
    scene.isMatching = isSearching(this.code);
    if (this.code !== Code.READY || scene.sceneType === SceneType.FAIRYLAND) return;
    if (this.myType === Kind.INVASION) invasion.gotoPvpMap();
    else enterMap(this.getMapTem()?.mapid ?? 0, { back: [UIConst.FAIRYLAND] });
  }

  /** Matches are left today, and the player needn't wait for the next one. */
  get mayMatch(): boolean {
    return this.fairylandCount > 0 && App.clock.hasCome(this.checkTime);
  }

  /** Seconds for which a match has been looked for. */
  get searched(): number {
    return Math.max(0, matchRules().search - (this.matchingTime - App.clock.serverSecond));
  }

  getMapTem(): BossTemp | undefined {
    return TemplateManager.getOtherCampByType(FAIRYLAND_PLACE);
  }

  checkTurnupNum(): boolean {
    const { con = 0, conval = 0 } = this.getMapTem() ?? {};
    return CondHelp.isReach(con, conval);
  }

  // Who is who

  get own(): StandingVO | undefined {
    return this.userMsgDict[App.playerVo.uid];
  }

  /** Nobody can choose or strike somebody who has just stood up. */
  getRoleStatus(uid: number | string): boolean {
    const role = this.roleDic[uid];
    return !!role && isSheltered(role);
  }

  /** This client plays him. */
  getAffiliation(uid: number | string): boolean {
    const { driver = 0 } = this.roleDic[uid] ?? {};
    return !!driver && String(driver) === String(App.playerVo.uid);
  }

  updateOtherCamp(uid: number | string): number {
    return this.userMsgDict[uid]?.camp ?? 0;
  }

  getRankRoleVo(uid: number | string): { name: string } | undefined {
    if (String(uid) === String(App.playerVo.uid)) return App.playerVo;
    const name = this.roleDic[uid]?.name ?? this.userMsgDict[uid]?.name;
    return name === undefined ? undefined : { name };
  }

  getEnemyList(): RoleRecord[] {
    return Object.values(this.roleDic).filter(({ camp }) => camp !== this.camp);
  }

  /** The leader comes first: by score, then by kills and assists. */
  readonly rankSort = (one: StandingVO, other: StandingVO): number =>
    other.score - one.score || other.kc - one.kc || other.hc - one.hc || Number(one.uid) - Number(other.uid);

  rewareMaxLv(): number {
    return TRACK_GRADES;
  }
}
