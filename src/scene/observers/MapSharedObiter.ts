import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { distanceOf, moveTo } from '../approach.ts';
import type { BattleAvatarHandler } from '../fighters/BattleAvatarHandler.ts';
import { MonsterNodeHandler } from '../fighters/MonsterNodeHandler.ts';
import { RoleHandler } from '../fighters/RoleHandler.ts';
import type { PathPoint } from '../MapData.ts';
import { MapEvent } from '../MapMsgProxy.ts';
import { LianyaohuEffect } from '../presentation/banners/LianyaohuEffect.ts';
import { NpcHpView } from '../presentation/bars/NpcHpView.ts';
import { ShowAvatarBar } from '../presentation/bars/ShowAvatarBar.ts';
import { type BossAttack, type BossNode, bossOf, DEAD } from './bossNodes.ts';
import { MapObiter } from './MapObiter.ts';
import {
  dress,
  type MapAttack,
  type MapHit,
  type RoleLife,
  type RoleMessage,
  type RoleMove,
  roleOf,
} from './roles.ts';

/** So long the empty bar and the ranking of a fallen boss stay. */
export const FALLEN = 3000;

/**
 * Keeps what the server tells of a map: the other players, its bosses, and how they stand. Features decide in the hooks
 * what a fall means on their maps, and who is whose foe.
 */
export class MapSharedObiter extends MapObiter {
  /** The other players on the map, by id. */
  protected _roleDict: Record<string, RoleHandler> = {};
  /** Bosses and towers of the server, by id. */
  protected _nodeDict: Record<string, MonsterNodeHandler> = {};
  /** A pause in which nobody acts. */
  protected waiting = false;
  /** The player has fallen and waits to come back. */
  protected isRevival = false;
  /** The player whom this one has chosen as foe. */
  protected selectEnemyId: number | string = 0;
  /** Hides the others, or shows them again. It comes with the first of them. */
  protected avatarBar: ShowAvatarBar | null = null;
  private areHidden = false;

  get roleDict(): Readonly<Record<string, RoleHandler>> {
    return this._roleDict;
  }

  override update(): void {
    if (this.areHidden !== App.scene.avatarHide) this.__avatarStatusHandler();
  }

  /** Asks for the next step, once the map has begun. After whatever the player is doing the scene asks anyway. */
  checkNextAction(): void {
    if (this._start && this._playerHandler?.isIdle) this.actionNext();
  }

  /** Whoever has left or fallen meanwhile would stand there for good, and be fought for nothing. */
  override forgetOthers(): void {
    if (this._playerHandler) this._playerHandler.selectedFoe = null;
    this.__removeRoleHandler(Object.keys(this._roleDict));
    this.clearBosses();
  }

  override dispose(): void {
    for (const id of Object.keys(this._roleDict)) this.remove(id);
    this.clearBosses();
    GObj.disposeObject(this.avatarBar);
    this.avatarBar = null;
    this.waiting = this.isRevival = false;
    super.dispose();
  }

  protected addEvent(): void {
    this.listen(GEvent.MAP_ADD_ROLE, this.__addRoleHandler);
    this.listen(MapEvent.REMOVE_ROLE, this.__removeRoleHandler);
    this.listen(MapEvent.ROLE_HP, this.__roleHpHandler);
    this.listen(MapEvent.ROLE_MOVE, this.__roleMoveHandler);
    this.listen(GEvent.MAP_ATTACK, this.__mapAttackHandler);
    this.listen(GEvent.MAP_BOSS_NODES, this.__bossNodesHandler);
    this.listen(GEvent.MAP_BOSS_UPDATE, this.__bossUpdateHandler);
    this.listen(GEvent.MAP_BOSS_ATTACK, this.__bossAttackHandler);
    this.listen(GEvent.SETTING_SHIELD, this.__hidePet);
    this.listen(MapEvent.NOT_ADMITTED, this.__notAdmittedHandler);
  }

  protected __notAdmittedHandler(): void {
    App.scene.resultsReturn();
  }

  /** Somebody on the map by id; the player is none of them. */
  protected getSelected(id: number | string): BattleAvatarHandler | null {
    return this._roleDict[id] ?? this._nodeDict[id] ?? null;
  }

  protected isOwn(id: number | string): boolean {
    return String(id) === String(App.playerVo.uid);
  }

  // Who is there

  protected __addRoleHandler(messages: readonly RoleMessage[]): void {
    for (const message of messages) {
      if (!message.id || this.isOwn(message.id)) continue;
      const known = this._roleDict[message.id];
      if (known) {
        if (known.data) dress(known.data, message);
        known.updateModel();
        continue;
      }
      const role = this.createRole(message);
      role.showSkill = false;
      this._roleDict[message.id] = role;
      if (role.data!.attr.lefthp <= 0) role.die();
    }
    this.avatarBar ??= this.createAvatarBar();
    this.__avatarStatusHandler();
  }

  protected createRole(message: RoleMessage): RoleHandler {
    return GObj.create(RoleHandler, roleOf(message));
  }

  protected __removeRoleHandler(ids: readonly (number | string)[]): void {
    for (const id of ids) this.remove(id);
    this.__avatarStatusHandler();
  }

  /** Not more than so many are drawn, and none where the player wants to see nobody. */
  protected __avatarStatusHandler(): void {
    this.areHidden = App.scene.avatarHide;
    for (const [index, role] of Object.values(this._roleDict).entries()) {
      if (this.areHidden || index >= StaticData.MAX_AVATAR) role.hideAvatar();
      else role.showAvatar();
    }
  }

  /** The settings say whether followers are seen. */
  protected __hidePet(): void {
    for (const role of [this._playerHandler, ...Object.values(this._roleDict)]) role?.updateModel();
  }

  protected __roleMoveHandler({ id, x, y }: RoleMove): void {
    const role = this._roleDict[id];
    if (role && !role.isDie) role.paths = [moveTo(x, y, distanceOf(role, { x, y }))];
  }

  // How they stand

  protected __roleHpHandler({ id, h = 0, rtime, buffType, buffTime }: RoleLife): void {
    const role = this.isOwn(id) ? this._playerHandler : this._roleDict[id];
    if (!role?.data) return;
    const wasDead = role.isDie;
    if (rtime !== undefined) role.data.rtime = rtime;
    if (buffType) Object.assign(role.data, { buffType, buffTime });
    role.updateHp(h);
    if (role !== this._playerHandler) {
      if (wasDead && !role.isDie) this.gotoRobotBirth(role);
      this.checkRoleWait();
    } else if (role.isDie && !wasDead) this.gotoBirth();
    else if (h > 0 && this.isRevival) this.__revivalCallBack(0);
  }

  /** Somebody has struck. Each target takes what the server says; its own hits the player has seen already. */
  protected __mapAttackHandler(attack: MapAttack): void {
    const hits = attack.d ?? [];
    const striker = this._roleDict[attack.u];
    if (striker && hits.length) striker.skillShow(attack, this.getSelected(hits[0].id));
    for (const hit of hits) this.takeHit(hit, attack.u);
  }

  protected takeHit(hit: MapHit, by: number | string): void {
    const target = this.isOwn(hit.id) ? this._playerHandler : this.getSelected(hit.id);
    const wasDead = target?.isDie;
    if (this.isOwn(by) && target instanceof RoleHandler) target.updateHp(hit.l ?? 0);
    else target?.bruiseSyn(hit);
    if (target === this._playerHandler && target?.isDie && !wasDead) this.gotoBirth();
  }

  /** Whoever fought somebody who has fallen has nothing left to do. */
  protected checkRoleWait(): void {
    for (const role of [this._playerHandler, ...Object.values(this._roleDict)]) {
      if (role?.selectedFoe?.isDie) role.selectedFoe = null;
    }
  }

  /** The player has fallen, and lies there until the server gives him life again. */
  protected gotoBirth(): void {
    this.isRevival = true;
    if (this._playerHandler) this._playerHandler.selectedFoe = null;
  }

  /** Counts the seconds until the player comes back: at a place of birth, and into the fight. */
  protected __revivalCallBack(seconds: number): void {
    if (seconds > 0 || !this.isRevival) return;
    this.isRevival = false;
    const birth = this._playerHandler && this.birthOf(this._playerHandler);
    if (birth && this._playerHandler) this._playerHandler.paths = [{ ...birth, d: true }];
    else this.checkNextAction();
  }

  /** Another player, or a robot, comes back at a place of birth as well. */
  protected gotoRobotBirth(role: RoleHandler): void {
    const birth = this.birthOf(role);
    if (birth) role.paths = [{ ...birth, d: true }];
  }

  /** Where somebody comes back, if the map has such a place. */
  protected birthOf(_role: RoleHandler): PathPoint | undefined {
    return this._data?.role?.birth?.[0];
  }

  /** Ends a pause. */
  protected __wait2Second(): void {
    this.waiting = false;
    this.checkNextAction();
  }

  // Bosses

  protected __bossNodesHandler(nodes: readonly BossNode[]): void {
    const place = this.getNearbyBossPos();
    let hasNew = false;
    for (const node of nodes) {
      if (!node.id) continue;
      const known = this._nodeDict[node.id];
      if (node.state === DEAD) this.bossFalls(known);
      else if (known) this.__bossUpdateHandler(node);
      else {
        this._nodeDict[node.id] = GObj.create(MonsterNodeHandler, bossOf({ ...node, ...place }));
        hasNew = true;
      }
    }
    if (hasNew) this.checkNextAction();
  }

  /** A boss has another life than before. */
  protected __bossUpdateHandler({ id, attr }: BossNode): void {
    const boss = this._nodeDict[id];
    if (!boss?.data || !attr) return;
    boss.data.attr.take(attr);
    NpcHpView.instance.progress(boss.data);
  }

  protected __bossAttackHandler({ u, d = [] }: BossAttack): void {
    const [first] = d;
    const target = first && !this.isOwn(first.id) ? this.getSelected(first.id) : this._playerHandler;
    this._nodeDict[u]?.attack(target);
    for (const hit of d) this.takeHit(hit, u);
  }

  /** Where new bosses stand; nothing where the server says so itself. */
  protected getNearbyBossPos(): { x: number; y: number } | null {
    return null;
  }

  /** Nobody fights them here any longer. */
  protected clearBosses(): void {
    for (const boss of Object.values(this._nodeDict)) {
      NpcHpView.instance.hide(boss.data);
      GObj.disposeObject(boss);
    }
    this._nodeDict = {};
  }

  private bossFalls(boss: MonsterNodeHandler | undefined): void {
    const record = boss?.data;
    if (!record) return;
    const { id, attr } = record;
    attr.lefthp = 0;
    NpcHpView.instance.progress(record);
    App.scene.later(FALLEN, () => NpcHpView.instance.hide(record));
    const { x, y } = this._playerHandler ?? boss;
    LianyaohuEffect.show(x, y, boss.x + 50, boss.y + 80);
    boss.toDie();
    delete this._nodeDict[id];
  }

  private createAvatarBar(): ShowAvatarBar | null {
    if (!App.scene.watched) return null;
    const bar = GObj.create(ShowAvatarBar);
    bar.show();
    return bar;
  }

  private remove(id: number | string): void {
    const role = this._roleDict[id];
    if (!role) return;
    delete this._roleDict[id];
    role.dispose();
    this.checkRoleWait();
  }
}
