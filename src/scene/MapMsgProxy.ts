import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { DamageVO } from './battle/DamageVO.ts';
import type { MapResult } from './MapResult.ts';
import type { BossAttack } from './observers/bossNodes.ts';
import type { DropEntry } from './observers/DroppedGoods.ts';
import type { MapAttack, RoleLife, RoleMove } from './observers/roles.ts';
import { SceneType } from './SceneType.ts';
import { NOT_ADMITTED, WAITING_FIGHT, type WaitingFight } from './waitingFight.ts';

const { MapMsgProxy: In } = Incoming;
const { MapMsgProxy: Out } = Outgoing;

/** What the server is told of a hit. Parts that it lacks are 0. */
export type HitReport = Pick<
  DamageVO,
  | 'fire'
  | 'emperor'
  | 'pet'
  | 'fere'
  | 'knife'
  | 'wing'
  | 't'
  | 'id'
  | 'v'
  | 'c'
  | 'fereSkill'
  | 'petSkill'
  | 'dbdam'
  | 'godwill'
>;

/** What becomes of the other players on a map. */
export const MapEvent = {
  /** Ids of those who have left. */
  REMOVE_ROLE: 'MAP_REMOVE_ROLE',
  ROLE_HP: 'MAP_ROLE_HP',
  ROLE_MOVE: 'MAP_ROLE_MOVE',
  /** There is nothing to do here for the player. */
  NOT_ADMITTED: 'MAP_NOT_ADMITTED',
} as const;

/** What the server tells of the map goes on as an event. */
const EVENTS: Readonly<Record<number, string>> = {
  [In.mapEnterOver]: GEvent.MAP_ENTER_OVER,
  [In.mapDropGoods]: GEvent.MAP_DROP_GOODS,
  [In.mapDropEliteGoods]: GEvent.MAP_DROP_ELITE_GOODS,
  [In.mapBossNodes]: GEvent.MAP_BOSS_NODES,
  [In.mapBossUpdate]: GEvent.MAP_BOSS_UPDATE,
  [In.mapBossAttack]: GEvent.MAP_BOSS_ATTACK,
  [In.mapMainBoss]: GEvent.MAP_MAIN_BOSS,
  [In.mapAttack]: GEvent.MAP_ATTACK,
  [In.mapAddRole]: GEvent.MAP_ADD_ROLE,
  [In.message31019]: MapEvent.REMOVE_ROLE,
  [In.message31020]: MapEvent.ROLE_HP,
  [In.message31021]: MapEvent.ROLE_MOVE,
};

const askDrop = request<[node: number | string, type?: number | string, task?: number]>(Out.mapDrop);
const askRealmDrop = request(Out.realmDrop);

/** Drops that were asked for and have not come yet, the oldest first. */
let awaited: (() => void)[] = [];

declare module '#core/net/bodies' {
  interface Bodies {
    [In.mapResult]: MapResult;
    [In.mapEnterOver]: { mapid?: number; x?: number; y?: number; own?: object };
    [In.mapDropGoods]: readonly DropEntry[];
    [In.mapBossNodes]: readonly object[];
    [In.mapMainBoss]: number;
    [In.mapAddRole]: readonly object[];
    [In.mapAttack]: MapAttack;
    [In.mapBossAttack]: BossAttack;
    [In.message31019]: readonly (number | string)[];
    [In.message31020]: RoleLife;
    [In.message31021]: RoleMove;
  }
}

export class MapMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    awaited = [];
    this.hearSignal(In.mapDropGoods, () => awaited.shift());
    for (const [id, event] of Object.entries(EVENTS)) {
      this.hear(Number(id), (body) => DispatcherManager.dispatch(event, body));
    }
    this.hear(In.mapResult, this.__mapResultHandler);
    // With its map named it is for whoever still stands there.
    this.hearSignal(NOT_ADMITTED, (map?: number) => {
      if (!map || map === App.scene.mapId) DispatcherManager.dispatch(MapEvent.NOT_ADMITTED);
    });
    this.hear(WAITING_FIGHT, (fight: WaitingFight) => {
      // After a lost connection the map itself goes back.
      if (!App.scene.scene) App.scene.waiting = fight;
    });
    DispatcherManager.addListener(KsEvent.GAME_RECONNECTION, this.__reconnectHandler, this);
  }

  protected override removeEvent(): void {
    DispatcherManager.removeListener(KsEvent.GAME_RECONNECTION, this.__reconnectHandler, this);
  }

  /** The fight against the boss of a season ends in its own way. */
  private __mapResultHandler(result: MapResult): void {
    const isSeason = App.scene.sceneType === SceneType.SEASON_BOSS;
    DispatcherManager.dispatch(isSeason ? GEvent.MAP_SEASON_BOSS_RESULT : GEvent.MAP_RESULT, result);
  }

  /** The questions or their answers went down with the connection. The server gives nothing twice. */
  private __reconnectHandler(): void {
    for (const ask of awaited) ask();
  }

  /** The place is 0, 0 where the server decides it. Maps of an activity name it. */
  static readonly mapEnter = request<[mapId: number, x: number, y: number, activity?: number]>(Out.mapEnter);
  static readonly mapExit = request(Out.mapExit);
  /** Where the player goes on a map where others look for him. */
  static readonly mapMove = request<[x: number, y: number]>(Out.mapMove);
  /** An attack on a foe whose life the server counts, with the seed of its rolls. */
  static readonly mapAttack = request<[uid: number | string, skill: number, hits: HitReport[], seed: number]>(
    Out.mapAttack,
  );
  /** Asks for the drops of a node; for those of type 2 with the current task. */
  static mapDrop(...values: Parameters<typeof askDrop>): void {
    // Bosses stand at no node, and the server has no answer to that.
    if (values[0] === undefined) askDrop(...values);
    else awaitDrop(() => askDrop(...values));
  }
  static realmDrop(): void {
    awaitDrop(askRealmDrop);
  }
}

/** Before a lost connection is noticed, the player gets no further than that. */
const MOST_AWAITED = 5;

function awaitDrop(ask: () => void): void {
  awaited = [...awaited, ask].slice(-MOST_AWAITED);
  ask();
}
