/*
 * Carries the traffic of the dragon mines between the server and App.dragon. Outgoing calls are
 * static senders, some of which share one message and are told apart by their first value.
 * Incoming messages are written into App.dragon first and announced by events afterwards, so
 * listeners read the new state from there. Only a found mine and the winnings of a summoning
 * travel with their event.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { RobotVO } from '#scene/fighters/RobotVO';
import {
  type ArtifactNews,
  ArtifactOp,
  type AttackNews,
  CareOp,
  DragonKVo,
  MINE_FOUND,
  type MineNews,
  SUMMONED,
} from './protocol.ts';

const { DragonMsgProxy: In } = Incoming;
const { DragonMsgProxy: Out } = Outgoing;

type Target = { def?: number; atktype?: number };

/**
 * Both messages serve several operations: the first value says which one, and what follows depends
 * on it.
 */
const care = request<[op: number, ...values: number[]]>(Out.message31040);
const artifact = request<[op: number, value: number]>(Out.message31041);

const raise = (event: string) => DispatcherManager.dispatch(event);

/**
 * Merges into the shared Bodies interface the shape of each message heard below. This exists for
 * the type checker only and does nothing at run time.
 */
declare module '#core/net/bodies' {
  interface Bodies {
    [In.dragonCraftInfo]: MineNews;
    [In.message31061]: AttackNews;
    [In.dragonArtifaceBig]: Parameters<DragonMsgProxy['takeArtifacts']>[0];
  }
}

/** What is asked and told of the dragon mines. */
export class DragonMsgProxy extends MessageProxy {
  /**
   * The fourth value only holds its place, so that a target can follow as the fifth.
   */
  static readonly sendKuangOperator = request<
    [op: number, floor?: number, index?: number, nothing?: null, target?: Target]
  >(Out.sendKuangOperator);
  static readonly getDragonInfo = request<[op: number]>(Out.getDragonInfo);
  static readonly getFamillyInfo = request<[op: number, floor?: number]>(Out.getFamillyInfo);
  static readonly getDayScore = request<[score: number]>(Out.getDayScore);

  static readonly askFloors = (): void => care(CareOp.FLOORS);
  static readonly protect = (type: number): void => care(CareOp.PROTECT, type);
  static readonly buyAttack = (): void => care(CareOp.BUY);
  static readonly fought = (won: boolean): void => care(CareOp.FOUGHT, Number(won));
  static readonly summon = (count: number): void => artifact(ArtifactOp.SUMMON, count);
  static readonly summonByJade = (): void => artifact(ArtifactOp.SUMMON_JADE, 1);

  protected override addEvent(): void {
    this.hear(In.dragonCraftInfo, this.takeNews);
    this.hear(In.message31061, this.takeResult);
    this.hear(In.dragonArtifaceBig, this.takeArtifacts);
  }

  /**
   * A message may bring any part of the news, and what is absent leaves the old state alone. All
   * writes come before the first event, because a listener may read several of these fields at
   * once.
   */
  private takeNews({ floors, mines, own, buyc, remain, status, points, famLog, ownLog }: MineNews): void {
    const { dragon } = App;
    if (floors) dragon._stepInfo = floors;
    // The whole table is replaced, so a floor that the message leaves out is gone. Each plain
    // record is copied onto a new DragonKVo, which supplies whatever the record lacks.
    if (mines)
      dragon.stepAllInfo = Object.fromEntries(
        Object.entries(mines).map(([floor, records]) => [
          floor,
          Object.fromEntries(
            Object.entries(records).map(([index, record]) => [index, Object.assign(new DragonKVo(), record)]),
          ),
        ]),
      );
    if (own) dragon.takeMine(own);
    // Compared with undefined because 0 is news as well: the last attack has been used.
    if (buyc !== undefined) dragon._buyc = buyc;
    if (remain !== undefined) dragon.remain = remain;
    if (status) dragon.status = status;
    if (points) dragon.dragonFamillyInfo().points = points;
    if (famLog) dragon._famLogVo = famLog;
    if (ownLog) dragon._presonLogVo = ownLog;
    if (floors || mines) raise(GEvent.DRAGON_CRAFT_INFO);
    if (own) raise(GEvent.DRAGON_CRAFT_MINE_INFO);
    if (buyc !== undefined || remain !== undefined) raise(GEvent.DRAGON_CRAFT_ATTACK_COUNT);
    if (own || status) raise(GEvent.DRAGON_CRAFT_SCORE_EVENT);
    if (points) raise(GEvent.DRAGON_CRAFT_LAND);
    if (famLog || ownLog) raise(GEvent.DRAGON_CRAFT_LOG_VO);
  }

  /** A duel follows, or all is decided. On the map of the fight its observer shows the end. */
  private takeResult({ type, copy, found }: AttackNews): void {
    const { dragon } = App;
    // Set before the branches, so the result is in place when a robot is added or the popup opens;
    // without a type it falls back to 0.
    dragon._dragonResultVo.type = type ?? 0;
    if (copy) App.campaign.addRobot(copy, RobotVO.dragon_robot);
    else if (type && App.scene.sceneType !== StaticData.DRAGON_DOOR_ID)
      void App.ui.popupByName(null, 'DragonResultPopUi', type);
    // A found mine is handled apart from the fight, whichever branch ran above.
    if (!found) return;
    Object.assign(dragon, { _kPointInfo: { floor: found.floor }, _kIndex: found.index });
    dragon._pcount++;
    DispatcherManager.dispatch(MINE_FOUND, found);
  }

  private takeArtifacts({ artifacts = {}, items, won }: ArtifactNews): void {
    const { dragon } = App;
    let hasRisen = false;
    let hasLearnt = false;
    for (const [part, record] of Object.entries(artifacts)) {
      const known = dragon._artifactsInfoDict[Number(part)];
      if (!known || !record) continue;
      // The comparison has to come before Object.assign below, which overwrites the old values.
      // With gp going from 120 to 130 and skillLv staying at 1, only hasRisen is set; the same
      // record sent again sets neither.
      hasLearnt ||= known.skillLv !== record.skillLv;
      hasRisen ||= known.gp !== record.gp || known.advan !== record.advan;
      Object.assign(known, record);
    }
    // Merged, not replaced: pieces that the message does not name keep their level, and absent
    // items change nothing.
    Object.assign(dragon._artifactsItemDict, items);
    if (hasRisen) raise(GEvent.DRAGON_ARTIFACE_BIG);
    if (hasLearnt) raise(GEvent.DRAGON_ARTIFACE_SKILL);
    if (items) raise(GEvent.DRAGON_ARTIFACE_SMALL);
    if (won) DispatcherManager.dispatch(SUMMONED, won);
  }
}
