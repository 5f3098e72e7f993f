import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import type { Amount } from '#core/goods/enough';
import { GcManager } from '#core/loading/GcManager';
import { neighbour } from '#core/neighbours';
import { GConfig } from '#core/tables/GConfig';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { GMath } from '#core/text/GMath';
import { Language } from '#core/text/Language';
import { StageManager } from '#core/time/StageManager';
import { AvatarHelp } from '#widgets/figure/AvatarHelp';
import { approach, distanceOf, moveTo } from '../approach.ts';
import type { AttackVO } from '../battle/AttackVO.ts';
import { AvatarType } from '../battle/AvatarType.ts';
import { DamageFlag, hasFlag } from '../battle/DamageFlag.ts';
import type { DamageVO } from '../battle/DamageVO.ts';
import { reported } from '../battle/damageCreate.ts';
import type { MonsterVO } from '../battle/MonsterVO.ts';
import type { BattleAvatarHandler } from '../fighters/BattleAvatarHandler.ts';
import type { PlayerHandler } from '../fighters/PlayerHandler.ts';
import { strengthen } from '../fighters/strengthen.ts';
import type { MapData, PathPoint } from '../MapData.ts';
import { type HitReport, MapMsgProxy } from '../MapMsgProxy.ts';
import type { MapResult } from '../MapResult.ts';
import { MainBossChapterEffect } from '../presentation/banners/MainBossChapterEffect.ts';
import { MapBossEnterEffect } from '../presentation/banners/MapBossEnterEffect.ts';
import { PetSkillEffect } from '../presentation/banners/PetSkillEffect.ts';
import { MapExitBar } from '../presentation/bars/MapExitBar.ts';
import { type HpRecord, NpcHpView } from '../presentation/bars/NpcHpView.ts';
import { SceneType } from '../SceneType.ts';
import type { BossNode } from './bossNodes.ts';
import { leaving } from './leaving.ts';
import { MapRoadObiter } from './MapRoadObiter.ts';
import { NodeType } from './nodeTypes.ts';
import { safePlace } from './safePlace.ts';

interface Place {
  x: number;
  y: number;
}

const campaign = neighbour('campaign', {
  addCampGoods: (_tid: number, _count: number): void => {},
  resultCamp: (_end: number, _home?: boolean): void => App.scene.resultsReturn(),
});
const camp = neighbour('monsterCamp', { lasterEnterTime: 0 });
const society = neighbour('society', { currentMapData: null as MapData | null });
const taskBar = neighbour('taskBar', { show: (): void => {}, hide: (): void => {} });
const rightBar = neighbour('rightToolsBar', { show: (): void => {}, hide: (): void => {} });
const topBar = neighbour('topToolsBar', { fightBoss: (_isFighting: boolean): void => {} });

/** How fights end for the campaign. */
const LOST = 2;
const WON = 4;

/** Nodes whose drops were asked for on the way there, or never are. */
const ASKED_FOR: readonly number[] = [NodeType.PLAIN, NodeType.REALM, NodeType.NONE];

/** A boss is large: it is fought from its side, and from a step away. */
const BESIDE_BOSS = { x: 150, y: 60 };
const BOSS_REACH = 172;
/** A foe so near is fought, or will be in a moment. */
const AT_HAND = 260;
/** Milliseconds in which player and boss look at each other. */
const FACE_TO_FACE = 1300;
/** How far from the player a boss comes: it stands behind him, or it would hide him. */
const BOSS_COMES = { x: 158, y: -30 };
/** So far the view leans to the boss: the largest would stand with half their body beside the screen. */
const LEAN = 60;
/** Milliseconds that the player lies there before anybody speaks of it. */
const SEE_FALL = 1200;
/** Milliseconds that a victory waits at least, and until the goods are in the bag. */
const SEE_DROPS = 1000;
const IN_BAG = 900;

/**
 * Leads the player along the road from one group of foes to the next and through the fights with them, then to the boss
 * that the server sends. Observers of other maps extend it.
 */
export class MapBattleObiter extends MapRoadObiter {
  /** The player can fall here, and that ends the fight. */
  failFrame = false;
  private hasEnded = false;
  /** The main boss has come. */
  protected _isboss = false;
  protected _exitBar: MapExitBar | null = null;
  /** Where the foe stood at the last step. */
  protected _attackX = 0;
  protected _attackY = 0;
  protected _enterFrame = 0;
  private stepsInRange = 0;
  private mainBoss = 0;
  /** It is told of as soon as it is there. */
  private isBossNews = false;

  /** The fight is over; there are no more steps, and nothing to leave it for. */
  protected get _isend(): boolean {
    return this.hasEnded;
  }

  protected set _isend(hasEnded: boolean) {
    this.hasEnded = hasEnded;
    if (hasEnded) this._exitBar?.withdraw();
  }

  protected override init(): void {
    super.init();
    const { cox = 0, exit } = this._data!;
    GConfig.CAMERA_OFF_X = cox;
    StageManager.cameraReset();
    if (exit && App.scene.watched) this.createExitBar(exit);
    this.addEvent();
    this.addSkillPower();
  }

  protected override addEvent(): void {
    super.addEvent();
    this.listen(GEvent.MAP_RESULT, this.__mapResultHandler);
    this.listen(GEvent.MAP_MAIN_BOSS, this.__mainBossHandler);
    this.listen(GEvent.RESULT_CLOSE, this.__resultCloseHandler);
    this.listen(KsEvent.GAME_RECONNECTION, this.__reconnectHandler);
  }

  override update(): void {
    super.update();
    this._enterFrame++;
  }

  override get isFighting(): boolean {
    const { _isboss: isBoss, _playerHandler: player } = this;
    const foe = player?.selectedFoe;
    return isBoss || (!!foe && !foe.isDie && distanceOf(player!, foe) < AT_HAND);
  }

  override get isAtBoss(): boolean {
    return this._isboss && !this._isend;
  }

  /** Whether blows can take the player's last bit of life. */
  get canFall(): boolean {
    return this.failFrame;
  }

  /** What the player strikes harder by on this map, in thousandths. */
  protected set hurtadd(more: number) {
    App.player.playerAttrsInfo.hurtadd = more;
    const { attr } = this._playerHandler?.data ?? {};
    if (attr) attr.hurtadd = more;
  }

  /** Gives the player the life of a duel. Whoever grows meanwhile has his plain one for a moment. */
  protected strengthenPlayer(): void {
    const give = () => {
      const { attr } = this._playerHandler?.data ?? {};
      if (attr) strengthen(attr);
    };
    give();
    this.listen(GEvent.PLAYER_ATTR_UPDATE, give);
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

  private fight(player: PlayerHandler, foe: BattleAvatarHandler): void {
    this._attackX = Math.trunc(foe.x);
    this._attackY = Math.trunc(foe.y);
    this._nodeIndex ||= 1;
    if (!this.checkAttackDis(foe)) return;
    this.lastKill = null;
    this.updateBossInfo();
    const attack = player.attack(foe);
    if (attack?.atkAttr) Object.assign(attack.atkAttr, { id: App.playerVo.uid, grade: App.playerVo.grade });
    this.playerAttack(attack);
  }

  /** The bar shows whom the player has chosen. */
  protected updateBossInfo(): void {
    const foe = this._playerHandler?.selectedFoe?.data;
    if (foe) NpcHpView.instance.show(foe as HpRecord);
  }

  /** Whether the player may strike now. If not, he has got a point to go to. */
  checkAttackDis(foe: BattleAvatarHandler | null): boolean {
    const player = this._playerHandler;
    if (!foe || !player) return true;
    const reach = player.getPreAttack().skillaction?.atkDis ?? StaticData.ROLE_ATTACK_DIS;
    const range = this._isboss ? Math.max(reach, BOSS_REACH) : reach;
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
    const { last = foe, kills } = this.hitAround(player, attack, hits);
    player.toBruiseList(hits, last);
    for (const monster of this._monsterDict) monster.selectedFoe = player;
    if (kills) DispatcherManager.dispatch(GEvent.MAP_KILL_NPC, kills);
    if (!this._monsterDict.length) this.groupOver(foe);
  }

  /** The first time that the player lies there after a fight that he could lose, it ends. */
  private checkDefeat(): boolean {
    if (!this.failFrame) return false;
    if (!this._isend) {
      this._isend = true;
      App.scene.later(SEE_FALL, () => this.showResult({ win: 0 }));
    }
    return true;
  }

  /** Where a fall ends the fight, nobody comes back. */
  protected override gotoBirth(): void {
    if (!this.checkDefeat()) super.gotoBirth();
  }

  /** Hits the chosen foe, unless it is a monster: those are hit with all that stand around. */
  private hitFoe(player: PlayerHandler, foe: BattleAvatarHandler, attack: AttackVO): DamageVO[] {
    const isMonster = foe.type === AvatarType.MONSTER || foe.type === AvatarType.ELITE;
    const isHit = !foe.isDie && !isMonster;
    const hit = isHit ? foe.bruise(attack, foe.isSyn) : null;
    const value = hit && !hasFlag(hit.c, DamageFlag.SPECIAL) ? hit.v : 0;
    player.suckHp(isHit && foe.isSyn, value, attack, hit?.combat ?? 0, hit);
    if (!hit) return [];
    if (hit.pet && this._isboss) PetSkillEffect.tellOnce();
    this.answerHit(foe);
    if (foe.isSyn) MapMsgProxy.mapAttack(attack.uid, attack.skillId, [reportOf(hit)], reported.seed);
    return [hit];
  }

  /** Whoever was hit turns to the player. */
  protected answerHit(foe: BattleAvatarHandler): void {
    foe.selectedFoe = this._playerHandler;
  }

  /** Hits the monsters in reach, the last ones first. Answers the one hit last, and how many have fallen. */
  private hitAround(
    player: PlayerHandler,
    attack: AttackVO,
    hits: DamageVO[],
  ): { last?: BattleAvatarHandler; kills: number } {
    const { atkrange = 1, count = Number.POSITIVE_INFINITY } = attack.skillaction ?? {};
    let last: BattleAvatarHandler | undefined;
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
    return { last, kills };
  }

  /** No monster is left: asks for the goods of the group, and scatters what is there already. */
  protected groupOver({ type, data, x, y }: BattleAvatarHandler): void {
    if (!data) return;
    const { nodeId, nodeType = NodeType.PLAIN } = data as Partial<MonsterVO>;
    const task = nodeType === NodeType.TASK && App.task.taskVo.tid;
    const wasAskedFor = ASKED_FOR.includes(nodeType);
    if (type !== AvatarType.MONSTER || !wasAskedFor)
      MapMsgProxy.mapDrop(nodeId!, nodeType, ...(task ? ([task] as const) : []));
    this.lastKill = { x, y };
    this.dropOnceGoods(x, y, 0);
    this.dropOnceGoods(x, y, 0, true);
    // What comes late from the road would lie there until the boss has fallen.
    if (this._isboss && !this._isend && !this.drops.isFlying) this.pickupGoods();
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
    else this.isBossNews = true;
    this.clearMonsters();
    this.waiting = true;
    App.scene.later(FACE_TO_FACE, () => this.__wait2Second());
    this.addSkillPower();
  }

  protected override __bossNodesHandler(nodes: readonly BossNode[]): void {
    super.__bossNodesHandler(nodes);
    const { avatar: own, x = 0, y = 0 } = this._playerHandler ?? {};
    const boss = this._isboss && (this.waiting || this.isBossNews) ? this.getMonster(x, y) : null;
    // One that has fallen meanwhile comes no more.
    if (boss && this.isBossNews) MapBossEnterEffect.show();
    if (boss) this.isBossNews = false;
    if (!own || !boss?.avatar) return;
    own.direction8 = AvatarHelp.getDirection8(x, y, boss.x, boss.y);
    boss.avatar.direction8 = AvatarHelp.reverseDirection8(own.direction8);
    if (this._scene) this._scene.lean = Math.sign(boss.x - x) * LEAN;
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

  protected __mapResultHandler(result: MapResult): void {
    if (this._isend) return;
    this._isend = true;
    if (result.win) this.showDropGoods(result.goods ?? []);
    else this.showResult(result);
  }

  protected override __notAdmittedHandler(): void {
    if (this._isend) return;
    this._isend = true;
    super.__notAdmittedHandler();
    if (this._type === SceneType.CHAPTER) this.leaveBoss();
  }

  /** What a victory has brought falls, and is picked up before anybody speaks of it. */
  protected showDropGoods(goods: readonly Amount[]): void {
    this.drops.list = goods.map(({ tid, count }) => ({ id: tid, count }));
    const time = this.dropOnceGoods(this._attackX, this._attackY, 0) ?? 0;
    App.scene.later(Math.max(time, SEE_DROPS), () => {
      this.pickupGoods();
      App.scene.later(IN_BAG, () => this.__showRewardHandler(goods));
    });
  }

  protected __showRewardHandler(goods: readonly Amount[]): void {
    this.showResult({ win: true, goods });
  }

  /** Says how it has ended, and leads home. Whoever is at home already goes on with the road. */
  protected showResult({ win, goods = [] }: MapResult): void {
    for (const { tid, count } of goods) campaign.addCampGoods(tid, count);
    if (win && !goods.length) App.scene.resultsReturn();
    else campaign.resultCamp(win ? WON : LOST);
    if (this._type === SceneType.CHAPTER) this.leaveBoss();
  }

  private leaveBoss(): void {
    this.barShow(true);
    MapMsgProxy.mapExit();
    this.clearBosses();
    this._isboss = this._isend = this.failFrame = this.isBossNews = false;
    if (this._scene) this._scene.lean = 0;
    const { attr } = this._playerHandler?.data ?? {};
    if (attr) this._playerHandler?.updateHp(attr.maxhp);
    this.checkNextAction();
  }

  /** The map goes on once whatever followed a result has closed. */
  protected __resultCloseHandler(): void {
    this.checkNextAction();
  }

  override askToLeave(): boolean {
    this._exitBar?.ask();
    return !!this._exitBar;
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
    GObj.disposeObject(this._exitBar);
    this._exitBar = null;
    super.dispose();
    GcManager.instance.execGC();
  }

  // Bars

  /** The gauge of the big skill shows anew how full it is. */
  protected addSkillPower(): void {
    DispatcherManager.dispatch(GEvent.MAP_SKILL_POWER, 0);
  }

  /** Bars that a boss has no use for. */
  protected barShow(isShown: boolean): void {
    if (!this._isboss) return;
    topBar.fightBoss(!isShown);
    for (const bar of [taskBar, rightBar]) {
      if (isShown) bar.show();
      else bar.hide();
    }
  }

  private createExitBar(exit: NonNullable<MapData['exit']>): void {
    this._exitBar = GObj.create(MapExitBar);
    const { exitText: asked } = App.scene.row;
    const exitText = typeof asked === 'function' ? asked() : asked;
    if (exitText) this._exitBar.changeAlertTxt(Language.getString(exitText));
    if (exit !== true) Object.assign(this._exitBar, exit);
    this._exitBar.setExitCall(this.exit, this);
  }
}

/** What the server hears of a hit. */
function reportOf(hit: DamageVO): HitReport {
  const { t, id, v, c, fere, pet, fire, emperor, knife, wing, dbdam, godwill, fereSkill, petSkill } = hit;
  return { t, id, v, c, fere, pet, fire, emperor, knife, wing, dbdam, godwill, fereSkill, petSkill };
}
