import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { MonsterVO } from '../battle/MonsterVO.ts';
import type { NpcRecord } from '../battle/records.ts';
import { MonsterHandler } from '../fighters/MonsterHandler.ts';
import { NpcHandler } from '../fighters/NpcHandler.ts';
import type { PlayerHandler } from '../fighters/PlayerHandler.ts';
import { BattleManager } from '../formulas/BattleManager.ts';
import type { MapNode, MonsterEntry, NpcEntry, RouteNode } from '../MapData.ts';
import { MapEffectAction } from '../MapEffectAction.ts';
import { MapMsgProxy } from '../MapMsgProxy.ts';
import { NpcHpView } from '../presentation/bars/NpcHpView.ts';
import type { MapEffectView } from '../presentation/MapEffectView.ts';
import { SceneType } from '../SceneType.ts';
import { type DropEntry, DroppedGoods } from './DroppedGoods.ts';
import { MapRobotObiter } from './MapRobotObiter.ts';
import { MapSharedObiter } from './MapSharedObiter.ts';
import { NodeType } from './nodeTypes.ts';

interface Place {
  x: number;
  y: number;
}

const bag = neighbour('goods', { playInBagEffect: (): void => {} });

/** Goods fly to the player's head. */
const HEAD = 60;

/** The road of a map: its groups of foes, stretch by stretch, and the goods that lie there. */
export class MapRoadObiter extends MapSharedObiter {
  protected _playerNodes: readonly RouteNode[] = [];
  protected _nodeLen = 0;
  /** The node that the player goes to next, and the one whose foes are there. */
  protected _nodeIndex = 0;
  protected _currentNode = -1;
  /** The living foes of the node, in the order they came. */
  protected _monsterDict: MonsterHandler[] = [];
  protected _npcList: NpcHandler[] = [];
  protected readonly drops = new DroppedGoods();
  /** Animations by the node that they belong to. Those that have played hold their pictures until they are disposed. */
  private readonly mapEffects = new Map<MapNode['id'], (MapEffectView | null)[]>();
  /** Made-up players who keep the player company. */
  private robots: MapRobotObiter | null = null;
  /** Where the last foe of a group fell, as long as its goods may still come. */
  protected lastKill: Place | null = null;

  protected override init(): void {
    const { role, robots = 0 } = this._data!;
    this._type ??= SceneType.CHAPTER;
    this._playerNodes = role?.nodes ?? [];
    this._nodeLen = this._playerNodes.length;
    if (!robots) return;
    this.robots = new MapRobotObiter();
    this.robots.setBattleObiter(this);
    this.robots.start(this._playerNodes, robots);
  }

  protected override addEvent(): void {
    super.addEvent();
    this.listen(GEvent.MAP_DROP_GOODS, this.__mapDropHandler);
    this.listen(GEvent.MAP_DROP_ELITE_GOODS, this.__mapDropEliteHandler);
  }

  override dispose(): void {
    this._playerNodes = [];
    this._nodeLen = 0;
    this._playerHandler = null;
    this.drops.dispose();
    this.robots?.dispose();
    this.clearMonsters();
    this.createNpcs([]);
    for (const view of [...this.mapEffects.values()].flat()) GObj.disposeObject(view);
    this.mapEffects.clear();
    super.dispose();
  }

  /** A foe of a stretch of the road: one that the player has no hands free for. There are some only where he is. */
  getMonsterByNode(index: number): MonsterHandler | null {
    if (index !== this._currentNode) return null;
    const { x, y } = this._playerHandler ?? { x: 0, y: 0 };
    const far = (foe: MonsterHandler) => Math.hypot(foe.x - x, foe.y - y);
    const foes = this._monsterDict.filter((foe) => !foe.isDie);
    return foes.sort((one, other) => far(other) - far(one))[0] ?? null;
  }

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
    // Whoever is on his way to a fight isn't called back.
    if (!App.scene.isCanSwitc(false)) return true;
    App.scene.enterChapter();
    return false;
  }

  private createMonsters({ id, name = '', type = NodeType.PLAIN, monsters = [] }: MapNode): void {
    if (!monsters.length) return;
    if (type === NodeType.PLAIN) MapMsgProxy.mapDrop(id);
    else if (type === NodeType.REALM) MapMsgProxy.realmDrop();
    // What comes now belongs to these, and waits until one of them falls.
    if (type === NodeType.PLAIN || type === NodeType.REALM) this.lastKill = null;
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

  /** Starts the animations of a place. Whoever comes by again sees them begin anew. */
  protected createMapEffect({ id, effects = [] }: MapNode): void {
    for (const view of this.mapEffects.get(id) ?? []) GObj.disposeObject(view);
    this.mapEffects.set(id, effects.map(MapEffectAction.do));
  }

  protected clearMonsters(): void {
    for (const monster of this._monsterDict.splice(0)) GObj.disposeObject(monster);
  }

  // Goods

  /** Scatters goods that the server has granted: so many of them, or all (0). Answers how long a burst takes. */
  dropOnceGoods(x: number, y: number, num = 1, elite = false): number | undefined {
    return this.drops.scatter({ x, y }, this._playerHandler ?? { x, y }, num, elite);
  }

  /** Lets what lies on the ground fly to the player, and from there into the bag. */
  pickupGoods(): boolean {
    const player = this._playerHandler;
    if (!player || !this.drops.gather(player.x, player.y - HEAD)) return false;
    bag.playInBagEffect();
    return true;
  }

  /** Waits until everything has landed, and gathers it. */
  protected collect(player: PlayerHandler): boolean {
    if (!this.drops.lies) return false;
    if (!this.drops.isFlying) {
      player.pickup();
      this.pickupGoods();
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
}
