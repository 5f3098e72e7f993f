import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { GcManager } from '#core/loading/GcManager';
import { neighbour } from '#core/neighbours';
import { GConfig } from '#core/tables/GConfig';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { GMath } from '#core/text/GMath';
import { StageManager } from '#core/time/StageManager';
import { approach, distanceOf, moveTo } from '../approach.ts';
import type { AttackVO } from '../battle/AttackVO.ts';
import { AvatarType } from '../battle/AvatarType.ts';
import { DamageFlag, hasFlag } from '../battle/DamageFlag.ts';
import type { DamageVO } from '../battle/DamageVO.ts';
import { reported } from '../battle/damageCreate.ts';
import { MonsterVO } from '../battle/MonsterVO.ts';
import type { NpcRecord } from '../battle/records.ts';
import type { BattleAvatarHandler } from '../fighters/BattleAvatarHandler.ts';
import { MonsterHandler } from '../fighters/MonsterHandler.ts';
import { NpcHandler } from '../fighters/NpcHandler.ts';
import type { PlayerHandler } from '../fighters/PlayerHandler.ts';
import { BattleManager } from '../formulas/BattleManager.ts';
import type { MapData, MapNode, MonsterEntry, NpcEntry, PathPoint, RouteNode } from '../MapData.ts';
import { MapEffectAction } from '../MapEffectAction.ts';
import { MapMsgProxy } from '../MapMsgProxy.ts';
import type { MapResult } from '../MapResult.ts';
import { MainBossChapterEffect } from '../presentation/banners/MainBossChapterEffect.ts';
import { MapBossEnterEffect } from '../presentation/banners/MapBossEnterEffect.ts';
import { MapExitBar } from '../presentation/bars/MapExitBar.ts';
import { type HpRecord, NpcHpView } from '../presentation/bars/NpcHpView.ts';
import { SceneType } from '../SceneType.ts';
import { type DropEntry, DroppedGoods } from './DroppedGoods.ts';
import { leaving } from './leaving.ts';
import { MapRobotObiter } from './MapRobotObiter.ts';
import { MapSharedObiter } from './MapSharedObiter.ts';
import { safePlace } from './safePlace.ts';

interface Place {
  x: number;
  y: number;
}

const campaign = neighbour('campaign', {
  addCampGoods: (_tid: number, _count: number): void => {},
  resultCamp: (_end: number, _home?: boolean): void => App.scene.resultsReturn(),
});
const bag = neighbour('goods', { playInBagEffect: (): void => {} });
const camp = neighbour('monsterCamp', { lasterEnterTime: 0 });
const society = neighbour('society', { currentMapData: null as MapData | null });
const taskBar = neighbour('taskBar', { show: (): void => {}, hide: (): void => {} });
const rightBar = neighbour('rightToolsBar', { show: (): void => {}, hide: (): void => {} });

/** How fights end for the campaign. */
const LOST = 2;
const WON = 4;

/** Types of nodes: their drops are asked for on the way there, or never, or name the task that they belong to. */
const PLAIN_NODE = 1;
const TASK_NODE = 2;
const REALM_NODE = 3;
const NO_DROPS = 10;

/** A boss is fought from its side. */
const BESIDE_BOSS = { x: 180, y: 80 };
/** How far from the player a boss comes. */
const BOSS_COMES = { x: 190, y: 60 };
/** Goods fly to the player's head. */
const HEAD = 60;
/** Milliseconds that a result waits at least, and until the goods are in the bag. */
const SEE_DROPS = 1000;
const IN_BAG = 900;

/**
 * Leads the player along the road from one group of foes to the next and through the fights with them, then to the boss
 * that the server sends. Observers of other maps extend it.
 */
export class MapBattleObiter extends MapSharedObiter {
  /** The player can fall here, and that ends the fight. */
  failFrame = false;
  /** The fight is over; there are no more steps. */
  protected _isend = false;
  /** The main boss has come. */
  protected _isboss = false;
  protected _playerNodes: readonly RouteNode[] = [];
  protected _nodeLen = 0;
  /** The node that the player goes to next, and the one whose foes are there. */
  protected _nodeIndex = 0;
  protected _currentNode = -1;
  /** The living foes of the node, in the order they came. */
  protected _monsterDict: MonsterHandler[] = [];
  protected _npcList: NpcHandler[] = [];
  protected _exitBar: MapExitBar | null = null;
  /** Where the foe stood at the last step. */
  protected _attackX = 0;
  protected _attackY = 0;
  protected _enterFrame = 0;
  protected readonly drops = new DroppedGoods();
  /** Made-up players who keep the player company. */
  private robots: MapRobotObiter | null = null;
  /** Where the last foe of a group fell, as long as its goods may still come. */
  private lastKill: Place | null = null;
  private stepsInRange = 0;
  private mainBoss = 0;

  protected override init(): void {
    const { role, cox = 0, exit, robots = 0 } = this._data!;
    this._type ??= SceneType.CHAPTER;
    this._playerNodes = role?.nodes ?? [];
    this._nodeLen = this._playerNodes.length;
    GConfig.CAMERA_OFF_X = cox;
    StageManager.cameraReset();
    if (exit && App.scene.watched) this.createExitBar(exit);
    this.addEvent();
    this.addSkillPower();
    if (!robots) return;
    this.robots = new MapRobotObiter();
    this.robots.setBattleObiter(this);
    this.robots.start(this._playerNodes, robots);
  }

  protected override addEvent(): void {
    super.addEvent();
    this.listen(GEvent.MAP_DROP_GOODS, this.__mapDropHandler);
    this.listen(GEvent.MAP_DROP_ELITE_GOODS, this.__mapDropEliteHandler);
    this.listen(GEvent.MAP_RESULT, this.__mapResultHandler);
    this.listen(GEvent.MAP_MAIN_BOSS, this.__mainBossHandler);
    this.listen(GEvent.RESULT_CLOSE, this.__resultCloseHandler);
    this.listen(KsEvent.GAME_RECONNECTION, this.__reconnectHandler);
  }

  override update(): void {
    super.update();
    this._enterFrame++;
  }

  // Step by step

  override actionNext(goOn = true): boolean {
    const player = this._playerHandler;
    if (!this._nodeLen || this._isend || !player || App.player.isNewFirst) return false;
    if (this.waiting || this.isRevival) return true;
    if (player.isDie) return this.checkDefeat();
    if (!player.selectedFoe || player.selectedFoe.isDie)
      player.selectedFoe = this.getMonster(player.x, player.y);
    if (player.selectedFoe) {
      this.fight(player, player.selectedFoe);
      return true;
    }
    if (this.collect(player)) return true;
    if (!goOn || (this._nodeIndex >= this._nodeLen && !this._loop)) return false;
    if (!this._isboss) this.toNode(this._nodeIndex++);
    return true;
  }

  /** A living foe for somebody who stands at this point. */
  getMonster(x: number, y: number): BattleAvatarHandler | null {
    const foes: BattleAvatarHandler[] = [...this._monsterDict, ...Object.values(this._nodeDict)];
    return foes.reduce<BattleAvatarHandler | null>((near, foe) => {
      if (foe.isDie) return near;
      const isNearer = !near || Math.hypot(foe.x - x, foe.y - y) < Math.hypot(near.x - x, near.y - y);
      return isNearer ? foe : near;
    }, null);
  }

  /** The foe to turn to next. */
  getCurrMonster(x: number, y: number): BattleAvatarHandler | null {
    return this.getMonster(x, y);
  }

  override selected(): BattleAvatarHandler | null {
    const { x = 0, y = 0 } = this._playerHandler ?? {};
    return this.getCurrMonster(x, y);
  }

  /** A foe of a stretch of the road. There are some only where the player is. */
  getMonsterByNode(index: number): MonsterHandler | null {
    return (index === this._currentNode && this._monsterDict.find((foe) => !foe.isDie)) || null;
  }

  private fight(player: PlayerHandler, foe: BattleAvatarHandler): void {
    this._attackX = Math.trunc(foe.x);
    this._attackY = Math.trunc(foe.y);
    this._nodeIndex ||= 1;
    if (!this.checkAttackDis(foe)) return;
    this.lastKill = null;
    if (foe.data) NpcHpView.instance.show(foe.data as HpRecord);
    const attack = player.attack(foe);
    if (attack?.atkAttr) Object.assign(attack.atkAttr, { id: App.playerVo.uid, grade: App.playerVo.grade });
    this.playerAttack(attack);
  }

  /** Whether the player may strike now. If not, he has got a point to go to. */
  checkAttackDis(foe: BattleAvatarHandler | null): boolean {
    const player = this._playerHandler;
    if (!foe || !player) return true;
    const range = player.getPreAttack().skillaction?.atkDis ?? StaticData.ROLE_ATTACK_DIS;
    const point = this.wayTo(foe, range) ?? this.wayOut(player, foe);
    if (point) player.paths = [point];
    return !point;
  }

  private wayTo(foe: Place, range: number): PathPoint | undefined {
    const player = this._playerHandler!;
    const point = approach(player, foe, range);
    if (!point || !this._isboss) return point;
    const side = player.x >= foe.x ? BESIDE_BOSS.x : -BESIDE_BOSS.x;
    const beside = { x: foe.x + side, y: foe.y + BESIDE_BOSS.y };
    return distanceOf(beside, foe) < range ? moveTo(beside.x, beside.y, distanceOf(player, foe)) : point;
  }

  /** Out of the crowd, but not at every step, or the fight would never end. */
  private wayOut(player: Place, foe: Place): PathPoint | undefined {
    if (++this.stepsInRange % StaticData.CHECK_SAFE_HZ === 0) return undefined;
    const distance = distanceOf(player, foe);
    if (distance >= StaticData.ROLE_SAFE_DIS) return undefined;
    const { x, y } = safePlace(player, { x: this._attackX, y: this._attackY }, this._data!);
    return moveTo(x, y, distance);
  }

  // The player's attacks

  /** Applies one attack of the player. */
  playerAttack(attack: AttackVO | null): void {
    const player = this._playerHandler;
    if (!attack || !player || (player.isDie && this.checkDefeat())) return;
    if (attack.atkAttr) attack.atkAttr.atkNum++;
    const foe = player.selectedFoe;
    if (!foe) return;
    const hits = this.hitFoe(player, foe, attack);
    const last = this.hitAround(player, attack, hits) ?? foe;
    player.toBruiseList(hits, last);
    for (const monster of this._monsterDict) monster.selectedFoe = player;
    if (!this._monsterDict.length) this.groupOver(foe);
  }

  /** The first time that the player lies there after a fight that he could lose, it ends. */
  private checkDefeat(): boolean {
    if (!this.failFrame) return false;
    if (!this._isend) {
      this._isend = true;
      this._playerHandler?.wait();
      campaign.resultCamp(LOST);
    }
    return true;
  }

  /** Hits the chosen foe, unless it is a monster: those are hit with all that stand around. */
  private hitFoe(player: PlayerHandler, foe: BattleAvatarHandler, attack: AttackVO): DamageVO[] {
    const isMonster = foe.type === AvatarType.MONSTER || foe.type === AvatarType.ELITE;
    const isHit = !foe.isDie && !isMonster;
    const hit = isHit ? foe.bruise(attack, foe.isSyn) : null;
    const value = hit && !hasFlag(hit.c, DamageFlag.SPECIAL) ? hit.v : 0;
    player.suckHp(isHit && foe.isSyn, value, attack, hit?.combat ?? 0, hit);
    if (!hit) return [];
    foe.selectedFoe = player;
    if (foe.isSyn) MapMsgProxy.mapAttack(attack.uid, attack.skillId, [{ ...hit }], reported.seed);
    return [hit];
  }

  /** Hits the monsters in reach, the last ones first. Answers the one hit last. */
  private hitAround(player: PlayerHandler, attack: AttackVO, hits: DamageVO[]): BattleAvatarHandler | null {
    const { atkrange = 1, count = Number.POSITIVE_INFINITY } = attack.skillaction ?? {};
    let last: BattleAvatarHandler | null = null;
    let targets = 0;
    let kills = 0;
    for (let i = this._monsterDict.length - 1; i >= 0 && targets < count; i--) {
      const monster = this._monsterDict[i];
      if (GMath.distance(player.x, player.y, monster.x, monster.y) > atkrange) continue;
      targets++;
      const hit = monster.bruise(attack);
      if (hit) {
        hits.push(hit);
        last = monster;
      }
      if (!monster.isDie) continue;
      this._monsterDict.splice(i, 1);
      this.dropOnceGoods(monster.x, monster.y, 0, monster.type === AvatarType.ELITE);
      kills++;
    }
    if (kills) DispatcherManager.dispatch(GEvent.MAP_KILL_NPC, kills);
    return last;
  }

  /** No monster is left: asks for the goods of the group, and scatters what is there already. */
  private groupOver({ type, data, x, y }: BattleAvatarHandler): void {
    if (!data) return;
    const { nodeId, nodeType = PLAIN_NODE } = data as Partial<MonsterVO>;
    const task = nodeType === TASK_NODE && App.task.taskVo.tid;
    const wasAskedFor = [PLAIN_NODE, REALM_NODE, NO_DROPS].includes(nodeType);
    if (type !== AvatarType.MONSTER || !wasAskedFor)
      MapMsgProxy.mapDrop(nodeId!, nodeType, ...(task ? ([task] as const) : []));
    this.lastKill = { x, y };
    this.dropOnceGoods(x, y, 0);
    this.dropOnceGoods(x, y, 0, true);
  }

  // Goods

  /** Scatters goods that the server has granted: so many of them, or all (0). Answers how long a burst takes. */
  dropOnceGoods(x: number, y: number, num = 1, elite = false): number | undefined {
    return this.drops.scatter({ x, y }, this._playerHandler ?? { x, y }, num, elite);
  }

  /** Lets what lies on the ground fly to the player. */
  pickupGoods(): boolean {
    const player = this._playerHandler;
    return !!player && this.drops.gather(player.x, player.y - HEAD);
  }

  /** Waits until everything has landed, and gathers it. */
  private collect(player: PlayerHandler): boolean {
    if (!this.drops.lies) return false;
    if (!this.drops.isFlying && this.pickupGoods()) {
      player.pickup();
      bag.playInBagEffect();
    }
    return true;
  }

  /** Goods that come after the last kill fall where it was. */
  protected __mapDropHandler(goods: readonly DropEntry[]): void {
    this.drops.list.push(...goods.map((entry) => ({ ...entry })));
    if (this.lastKill) this.dropOnceGoods(this.lastKill.x, this.lastKill.y, 0);
  }

  protected __mapDropEliteHandler(goods: readonly DropEntry[]): void {
    this.drops.eliteList.push(...goods.map((entry) => ({ ...entry })));
    if (this.lastKill) this.dropOnceGoods(this.lastKill.x, this.lastKill.y, 0, true);
  }

  // The road

  /** Sends the player along a stretch of the road, and lets its foes appear. */
  toNode(index: number): void {
    if (index >= this._nodeLen && !this.beginAnew()) return;
    const at = index % this._nodeLen;
    const { id, paths } = this._playerNodes[at];
    if (paths && this._playerHandler) {
      this._playerHandler.paths = paths;
      this._playerHandler.nodeEnd();
    }
    NpcHpView.instance.hide();
    const node = id === undefined ? undefined : this._data?.nodes?.[String(id)];
    if (!node) return;
    this._currentNode = at;
    this.createNpcs(node.npcs ?? []);
    this.clearMonsters();
    this.createMonsters(node);
    this.createMapEffect(node);
  }

  /** At the end of the road the next round begins; who is done with the chapter goes on to the next one. */
  private beginAnew(): boolean {
    if (!this._loop) {
      this._playerHandler?.wait();
      return false;
    }
    if (this._type !== SceneType.CHAPTER || this._data?.mapId === App.scene.getMapIdByChapter()) return true;
    App.scene.enterChapter();
    return false;
  }

  private createMonsters({ id, name = '', type = PLAIN_NODE, monsters = [] }: MapNode): void {
    if (!monsters.length) return;
    if (type === PLAIN_NODE) MapMsgProxy.mapDrop(id);
    else if (type === REALM_NODE) MapMsgProxy.realmDrop();
    for (const entry of monsters) {
      const record = Object.assign(new MonsterVO(), { name, atkdis: StaticData.NPC_ATTACK_DIS }, entry);
      Object.assign(record, { nodeId: id, nodeType: type }, entry.paths?.[0]);
      this.setAttr(record, entry);
      this._monsterDict.push(GObj.create(MonsterHandler, record));
    }
  }

  /** A monster is as strong as its template says, or as those of the chapter. */
  protected setAttr(monster: MonsterVO, entry: MonsterEntry): void {
    monster.attr = BattleManager.instance.attrOf(entry);
  }

  protected createNpcs(npcs: readonly NpcEntry[]): void {
    for (const npc of this._npcList.splice(0)) GObj.disposeObject(npc);
    for (const entry of npcs) {
      const record: NpcRecord = { ...entry, attr: BattleManager.instance.npcAttr };
      this._npcList.push(GObj.create(NpcHandler, record));
    }
  }

  protected createMapEffect({ effects = [] }: MapNode): void {
    for (const effect of effects) MapEffectAction.do(effect);
  }

  private clearMonsters(): void {
    for (const monster of this._monsterDict.splice(0)) GObj.disposeObject(monster);
  }

  // The main boss

  /** The main boss comes: the road ends here, and the server runs the fight. */
  protected __mainBossHandler(mapId: number): void {
    if (this._isboss || this._isend || !mapId) return;
    this.mainBoss = mapId;
    MapMsgProxy.mapEnter(mapId, 0, 0);
    this._isboss = this.failFrame = true;
    this.barShow(false);
    if (this._type === SceneType.CHAPTER_BOSS) MainBossChapterEffect.show();
    else MapBossEnterEffect.show();
    this.clearMonsters();
    this.actionNext();
    this.addSkillPower();
  }

  /** The main boss comes to the player. */
  protected override getNearbyBossPos(): Place | null {
    const player = this._playerHandler;
    if (!player || !this._isboss) return null;
    const side = player.x < this._data!.w / 2 ? 1 : -1;
    return { x: Math.trunc(player.x + side * BOSS_COMES.x), y: Math.trunc(player.y + BOSS_COMES.y) };
  }

  /** The connection was lost, and the server with it. */
  private __reconnectHandler(): void {
    if (this._isboss && !this._isend) MapMsgProxy.mapEnter(this.mainBoss, 0, 0);
  }

  // The end

  /** The fight is over. What it has brought falls, and is picked up before anybody speaks of it. */
  protected __mapResultHandler(result: MapResult): void {
    if (this._isend) return;
    this._isend = true;
    const { win, goods = [] } = result;
    if (!win) {
      this.showResult(result);
      return;
    }
    this.drops.list = goods.map(({ tid, count }) => ({ id: tid, count }));
    const time = this.dropOnceGoods(this._attackX, this._attackY, 0) ?? 0;
    App.scene.later(Math.max(time, SEE_DROPS), () => {
      if (this.pickupGoods()) bag.playInBagEffect();
      App.scene.later(IN_BAG, () => this.showResult(result));
    });
  }

  /** Says how it has ended, and leads home. */
  protected showResult({ win, goods = [] }: MapResult): void {
    if (win && !goods.length) {
      App.scene.resultsReturn();
      return;
    }
    for (const { tid, count } of goods) campaign.addCampGoods(tid, count);
    campaign.resultCamp(win ? WON : LOST);
  }

  /** The map goes on once whatever followed a result has closed. */
  protected __resultCloseHandler(): void {
    this.checkNextAction();
  }

  /** The map, its record and the player stay as they are until this has finished. */
  override exit(): void {
    App.scene.enterChapter();
    const foe = this._playerHandler?.selectedFoe;
    if (this._playerHandler && (!foe || foe.isDie || foe.type === AvatarType.ROLE)) camp.lasterEnterTime = 0;
    society.currentMapData = null;
    leaving[this._type ?? 0]?.();
  }

  override dispose(): void {
    this.removeEvent();
    this.barShow(true);
    if (this._isboss) MapMsgProxy.mapExit();
    this._isboss = false;
    this._playerNodes = [];
    this._nodeLen = 0;
    this._playerHandler = null;
    GObj.disposeObject(this._exitBar);
    this._exitBar = null;
    this.drops.dispose();
    this.robots?.dispose();
    this.clearMonsters();
    this.createNpcs([]);
    super.dispose();
    GcManager.instance.execGC();
  }

  // Bars

  /** In the first chapters the big skill is ready when the main boss comes. */
  protected addSkillPower(): void {
    if (this._isboss && App.playerVo.chapter <= StaticData.POWER_CH)
      DispatcherManager.dispatch(GEvent.MAP_SKILL_POWER, 100);
  }

  /** Bars that a boss has no use for. */
  protected barShow(isShown: boolean): void {
    if (!this._isboss) return;
    for (const bar of [taskBar, rightBar]) {
      if (isShown) bar.show();
      else bar.hide();
    }
  }

  private createExitBar(exit: NonNullable<MapData['exit']>): void {
    this._exitBar = GObj.create(MapExitBar);
    if (exit !== true) Object.assign(this._exitBar, exit);
    this._exitBar.setExitCall(this.exit, this);
  }
}
