import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { chapter, waivable } from '#core/gates/gates';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import type { RankVO } from '#core/ranks/records';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import type { BossTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { DAY_SECONDS, dayStart } from '#core/time/dayStart';
import { windowState } from '#core/time/windowState';
import { clock } from '#engine';
import { Turn } from '#widgets/announcements/Announcements';
import { FamilyMsgProxy } from '../../family/state/FamilyMsgProxy.ts';
import { devilGates, enterDevil } from './entry.ts';
import { MonsterCampVo } from './MonsterCampVo.ts';
import { devilDay, devilWindows, layerOfMap, seniorGates, seniorLimits } from './rules.ts';

/** Players by the bosses that belong to them. */
export type Owners = Record<string, number>;

/** A devil's life, its whole life, and how often it has fallen. */
export interface DevilBoss {
  hp: number;
  inithp: number;
  fnum?: number;
}

/** A senior boss: its life, and the second up to which a fallen one is counted down, but for a moment. */
export interface SeniorBoss {
  curHp: number;
  totalHp: number;
  lastBossDead: number;
}

const DEVIL_ALERTS = 1083;
const SENIORS = 1198;
/** Seconds of a devil's hours at which the player hears of it. */
const CALLS = [0, 300, 600];
/** Whoever has answered one isn't called again while the same devils stand. */
const ANSWERED = 900;
/** A call may wait so many milliseconds for a free moment. */
const PATIENCE = 240_000;
/** Milliseconds from one call to the look for the next one. */
const AFTER_CALL = 10_000;

/** The bosses of the mountains, the devils that families hunt, and the seniors behind them. */
export class MonsterCampManager {
  /** Seconds from one way into the mountains to the next, and from the way out of a devil's lair to the next one in. */
  readonly enterCd = 30;
  readonly enterDevilCd = 120;
  lasterEnterTime = 0;
  lasterEnterDevilTime = 0;

  /** Whose the bosses are on the player's map; devils stand by themselves. */
  readonly bossBelongDic: Owners = {};
  readonly devilBelongDic: Owners = {};
  /** How many of each family are there, and how many in all and of the player's own. */
  pvpFamilyCountDict: Record<string, number> = {};
  memberCount = 0;
  familyCount = 0;
  /** The same before a devil, and how often it has fallen. */
  devilMapInfo = { count: 0, fcount: 0, fnum: 0 };
  lastInviteTime = 0;
  lastDevilInviteTime = 0;
  /** The invitation that the player answers. */
  inviteId = 0;

  /** Devils by their templates. */
  readonly devilBossInfo: Record<number, DevilBoss> = {};
  /** The result of a devil's hunt is on show. */
  devilResultIsShow = false;
  /** Until this second nobody calls him to the devils. */
  private quietUntil = 0;
  /** Lucky bosses that may still bring the player something today. */
  luckCount = 0;

  /** Challenges of senior bosses: left, most, purchases left and made today. */
  senior_vip_times = 0;
  senior_vip_count = 0;
  senior_vip_retimes = 0;
  senior_vip_bought = 0;
  /** Layers for which the player has paid today, though he isn't reborn often enough. */
  senior_vip_passes: number[] = [];
  /** Inspirations bought on this visit. */
  senior_vip_hurt = 0;
  /** Who has won each senior boss last, and how they stand. */
  senior_vip_winner: Record<number, string> = {};
  senior_vip_boss: SeniorBoss[] = [];
  /** Who has hurt each of them most in its last fight. */
  senior_vip_ranks: Record<number, RankVO[]> = {};

  private readonly lists = new Map<string, MonsterCampVo[]>();
  private alarm: ReturnType<typeof clock.setTimeout> | undefined;

  init(): void {
    DispatcherManager.addListener(GEvent.SEND_OVER, this.initDevilAlertTimer, this);
  }

  // Layers

  getInnerList(): MonsterCampVo[] {
    return this.listOf('inner', TemplateManager.getInnerBossList, (layer) => openDays(0)[layer]);
  }

  getOuterList(): MonsterCampVo[] {
    return this.listOf('outer', TemplateManager.getOuterList, (layer) => openDays(1)[layer]);
  }

  getDevilList(): MonsterCampVo[] {
    return this.listOf('devil', TemplateManager.getMonsterDevilList, devilDay);
  }

  getSeniorVipList(): MonsterCampVo[] {
    const gates = seniorGates();
    return this.listOf(
      'senior',
      TemplateManager.getSeniorVipList,
      () => 0,
      (layer) => gates[layer]?.[0],
    );
  }

  private listOf(
    name: string,
    read: () => readonly BossTemp[],
    dayOf: (layer: number) => number | undefined,
    rebirthOf: (layer: number) => number | undefined = () => 0,
  ): MonsterCampVo[] {
    let list = this.lists.get(name);
    if (!list) {
      list = read().map((boss, layer) => new MonsterCampVo(boss, layer + 1, dayOf(layer), rebirthOf(layer)));
      this.lists.set(name, list);
    }
    return list;
  }

  getBossNameByMapId(map: number): string {
    return layerOfMap(TemplateManager.getMonsterDevilList(), map)?.name ?? '';
  }

  // The devils' hours

  private get devilState() {
    return windowState(App.clock.todaySecond, devilWindows());
  }

  isDevilOpen(): boolean {
    return this.devilState.state === 'open';
  }

  /** The second at which the devils leave, or come next. */
  getDevilEndTime(): number {
    return App.clock.serverSecond + this.devilState.left;
  }

  /** The second of the next coming today, or of the last one. */
  getDevilBeginTime(): number {
    const now = App.clock.serverSecond;
    const begins = devilWindows().map(({ st }) => dayStart(now) + st);
    return begins.find((begin) => begin >= now) ?? begins.at(-1) ?? 0;
  }

  /** Whether the player can be taken to a devil now. */
  checkAtkDevil(): boolean {
    const { family, scene } = App;
    return (
      scene.isCanSwitc(false) &&
      this.isDevilOpen() &&
      family.info.grade > 0 &&
      this.getDevilBeginTime() > family.monsterCampTime &&
      !!this.nextDevil
    );
  }

  AutoAtkDevil(): void {
    if (this.nextDevil) enterDevil(this.nextDevil);
  }

  /** The first one that stands and is open to the player. */
  private get nextDevil(): MonsterCampVo | undefined {
    if (!App.scene.isCanSwitc(false)) return undefined;
    return this.getDevilList().find(
      (devil) => !!this.devilBossInfo[devil.tid]?.hp && devilGates(devil).every(({ test }) => test()),
    );
  }

  /** Waits for the next moment at which the player shall hear of the devils. After another log-in it begins anew. */
  initDevilAlertTimer(): void {
    const calls = devilWindows().flatMap(({ st }) => CALLS.map((after) => st + after));
    if (!calls.length) return;
    const now = App.clock.todaySecond;
    const next = calls.find((call) => call >= now) ?? DAY_SECONDS + calls[0];
    clock.clearTimeout(this.alarm);
    this.alarm = clock.setTimeout(() => this.alertDevilStartTips(), 1000 * (next - now));
  }

  alertDevilStartTips(): void {
    clock.clearTimeout(this.alarm);
    this.alarm = clock.setTimeout(() => this.initDevilAlertTimer(), AFTER_CALL);
    const isKnown = waivable('getMonsterCampAct', chapter(StaticData.MONSTER_CAMP_OPEN_CHARTER)).test();
    // Whoever looks at the camps sees the devils there.
    const mayCall = () => !App.ui.getUIById(UIConst.MONSTER_CAMP) && App.scene.isCanSwitc(false);
    if (
      isopen(DEVIL_ALERTS, false) &&
      mayCall() &&
      isKnown &&
      devilDay() <= DateUtil.getDayNumber2() &&
      App.clock.serverSecond >= this.quietUntil
    )
      App.announcements.add({
        turn: Turn.CELEBRATION,
        kind: 'devils',
        patience: PATIENCE,
        onMap: true,
        begin: (over) => {
          if (mayCall()) void App.ui.popupByName(null, 'MonsterDevilEnterPopui');
          over();
        },
      });
  }

  /** The player has heard of the devils, and knows what he wants. */
  answerDevils(): void {
    this.quietUntil = App.clock.serverSecond + ANSWERED;
  }

  // Others

  inviteFamily(): void {
    FamilyMsgProxy.inviteMonsterCampPve(App.scene.mapId);
  }

  isOpenSenior(): boolean {
    return (
      standing.rebirth() >= seniorLimits().rebirth &&
      isopen(SENIORS, false) &&
      this.getSeniorVipList().length > 0
    );
  }
}

const openDays = (camp: 0 | 1): readonly number[] =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.MONSTERYAMA_OPEN), 'rows')[camp] ?? [];
