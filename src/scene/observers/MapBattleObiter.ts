import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { StaticData } from '#core/tables/StaticData';
import { approach } from '../approach.ts';
import type { AttackVO } from '../battle/AttackVO.ts';
import { MonsterVO } from '../battle/MonsterVO.ts';
import type { BattleAvatarHandler } from '../fighters/BattleAvatarHandler.ts';
import { MonsterHandler } from '../fighters/MonsterHandler.ts';
import type { RoleHandler } from '../fighters/RoleHandler.ts';
import { BattleManager } from '../formulas/BattleManager.ts';
import type { RouteNode } from '../MapData.ts';
import { MapObiter } from './MapObiter.ts';

/** Leads the player along the road from one group of foes to the next, and through the fights with them. */
export class MapBattleObiter extends MapObiter {
  /** The map has ended; there are no more steps. */
  protected _isend = false;
  /** The main boss has come. */
  protected _isboss = false;
  protected _playerNodes: readonly RouteNode[] = [];
  protected _nodeLen = 0;
  /** The node that the player goes to next. */
  protected _nodeIndex = 0;
  /** The living foes of the node, in the order they came. */
  protected _monsterDict: MonsterHandler[] = [];
  /** Boss nodes of the server, by id. */
  protected _nodeDict: Record<string, BattleAvatarHandler> = {};
  /** The other players on the map, by id. */
  protected _roleDict: Record<string, RoleHandler> = {};

  get roleDict(): Readonly<Record<string, RoleHandler>> {
    return this._roleDict;
  }

  protected override init(): void {
    this._playerNodes = this._data?.role?.nodes ?? [];
    this._nodeLen = this._playerNodes.length;
  }

  override actionNext(goOn = true): boolean {
    const player = this._playerHandler;
    if (!this._nodeLen || this._isend || !player) return false;
    if (!player.selectedFoe || player.selectedFoe.isDie)
      player.selectedFoe = this.getMonster(player.x, player.y);
    const foe = player.selectedFoe;
    if (foe) {
      const point = approach(
        player,
        foe,
        player.getPreAttack().skillaction?.atkDis ?? StaticData.ROLE_ATTACK_DIS,
      );
      if (point) player.paths = [point];
      else this.playerAttack(player.attack(foe));
      return true;
    }
    if (!goOn || (this._nodeIndex >= this._nodeLen && !this._loop)) return false;
    this.toNode(this._nodeIndex++);
    return true;
  }

  /** A living foe for somebody who stands at this point. */
  getMonster(x: number, y: number): BattleAvatarHandler | null {
    const distance = (foe: MonsterHandler) => Math.hypot(foe.x - x, foe.y - y);
    return this._monsterDict.reduce<MonsterHandler | null>(
      (near, foe) => (near && distance(near) <= distance(foe) ? near : foe),
      null,
    );
  }

  /** Applies one attack of the player. */
  playerAttack(attack: AttackVO | null): void {
    const player = this._playerHandler;
    if (!attack || !player) return;
    const reach = attack.skillaction?.atkrange ?? 1;
    for (const foe of [...this._monsterDict]) {
      if (Math.hypot(foe.x - player.x, foe.y - player.y) > reach) continue;
      foe.bruise(attack);
      foe.selectedFoe = player;
      if (foe.isDie) this._monsterDict.splice(this._monsterDict.indexOf(foe), 1);
    }
  }

  /** Sends the player along a stretch of the road, and lets its foes appear. */
  toNode(index: number): void {
    const { id, paths } = this._playerNodes[index % this._nodeLen];
    if (paths) this._playerHandler!.paths = paths;
    const node = this._data?.nodes?.[String(id)];
    for (const entry of node?.monsters ?? []) {
      const record = Object.assign(
        new MonsterVO(),
        { atkdis: StaticData.NPC_ATTACK_DIS },
        entry,
        entry.paths?.[0],
        { attr: BattleManager.instance.attrOf(entry) },
      );
      this._monsterDict.push(GObj.create(MonsterHandler, record));
    }
  }

  override exit(): void {
    App.scene.enterChapter();
  }

  override dispose(): void {
    for (const foe of this._monsterDict.splice(0)) GObj.disposeObject(foe);
    super.dispose();
  }
}
