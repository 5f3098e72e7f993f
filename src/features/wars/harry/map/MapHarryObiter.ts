/*
 * Steers the player through the war on the client: whom he turns to, which walls may be struck,
 * where he stands, and what the panels over the map show. Messages about the nodes set the next
 * defended node and the attackers' node, and targets, paths and the list of close enemies all
 * follow from these two. Nothing is attacked until the war has begun, by event or because it was
 * already running on arrival. A defender without a target rests, and the heartbeat or an attack on
 * the map makes him look again.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { int } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import type { PlainText } from '#core/text/TextTable';
import { now } from '#engine';
import type { BossNodeRecord, RoleRecord } from '#scene/battle/records';
import { rolls } from '#scene/battle/rolls';
import type { BattleAvatarHandler } from '#scene/fighters/BattleAvatarHandler';
import { MonsterNodeHandler } from '#scene/fighters/MonsterNodeHandler';
import type { RoleHandler } from '#scene/fighters/RoleHandler';
import type { BossNode } from '#scene/observers/bossNodes';
import type { MapAttack, MapHit, RoleLife } from '#scene/observers/roles';
import { SidesObiter } from '#scene/observers/SidesObiter';
import '../parts.ts';
import { isExposed, NodeType, nextWave, Side } from '../rules.ts';
import { HarryBottomMapFrame, HarryMapFrame, HarryPlateNoticeView, HarryRightMapFrame } from './hud.ts';

/**
 * The reach around a node: within it a wall can be struck and an enemy counts as close.
 */
const { HARRY_NODE_RANGE: RANGE } = StaticData;
/** Milliseconds between two looks around. */
const UPDATE_SPACE = 500;
/** Attackers so far from what is defended are on their way to it. */
const COMING = 3 * RANGE;

interface Spot {
  x: number;
  y: number;
}

const isClose = (one: Spot, { x, y }: Spot, range = RANGE) => Math.hypot(one.x - x, one.y - y) <= range;

/** The war of the sects: two of them storm what the third one holds. */
export class MapHarryObiter extends SidesObiter {
  /**
   * Settled once in init, from the sect that holds the throne at that time.
   */
  private _isDef = false;
  /** How far people stand apart around a place. */
  private _posRange = 0;
  /**
   * The wave from which gotoBirth counts on to the next one, in seconds of the server's clock.
   */
  private _lastReliveTime = 0;
  /**
   * The enemies now shown at the right, kept so that a death among them can be noticed.
   */
  private _rightList: RoleRecord[] = [];
  private _updateTime = 0;
  /** What is defended next, and what the attackers have. */
  private _defNode: MonsterNodeHandler | null = null;
  private _atkMainNode: MonsterNodeHandler | null = null;
  /** A defender who waits for somebody to come. */
  private _defRest = false;
  /**
   * Until this is true, actionNext does nothing.
   */
  private _startAtk = false;
  private mapFrame: HarryMapFrame | null = null;
  private rightFrame: HarryRightMapFrame | null = null;
  private bottomFrame: HarryBottomMapFrame | null = null;
  private noticeView: HarryPlateNoticeView | null = null;

  protected override init(): void {
    super.init();
    // The half side of a square whose corners still lie within RANGE, so that any spot picked by
    // besideOf is close enough to strike from. A RANGE of 100 gives 70, and the corner is then
    // about 99 away.
    this._posRange = int(Math.sqrt(RANGE ** 2 * 0.5));
    this._isDef = App.playerVo.fid === App.harry.defFid;
    this._lastReliveTime = App.harry.lastReliveTime;
    // It has begun for whoever comes back, but not if that was an earlier war.
    const { end = 0 } = App.harry.harryScoreVo;
    // Without an end no score has been told yet, and start alone decides. With an end of 500 the
    // war counts as running at 499, but not at 500.
    this._startAtk = App.harry.start && (!end || App.clock.serverSecond < end);
    // Only a watched scene gets panels. Otherwise their fields stay null, which is why they are
    // called with a question mark everywhere else.
    if (App.scene.watched) this.__mapLoadComplete();
  }

  private __mapLoadComplete(): void {
    this.mapFrame = new HarryMapFrame();
    this.rightFrame = new HarryRightMapFrame();
    this.bottomFrame = new HarryBottomMapFrame();
    this.noticeView = new HarryPlateNoticeView();
    for (const panel of [this.mapFrame, this.rightFrame, this.bottomFrame, this.noticeView]) panel.show();
  }

  protected override addEvent(): void {
    super.addEvent();
    this.listen(GEvent.HARRY_BATTLE_START, () => {
      this._startAtk = true;
      this.checkNextAction();
    });
    this.listen(GEvent.HARRY_RELIVE, () => {
      this._lastReliveTime = App.harry.lastReliveTime;
    });
    this.listen(GEvent.MAP_SELECTED_FOE, ({ id }: Pick<BossNodeRecord, 'id'>) => this.choose(id));
    this.listen(KsEvent.HEARTBEAT, this.__heartbeatHandler);
  }

  override dispose(): void {
    for (const panel of [this.mapFrame, this.rightFrame, this.bottomFrame, this.noticeView])
      GObj.disposeObject(panel);
    // Emptied so that an update that still arrives finds no disposed panel.
    this.mapFrame = this.rightFrame = this.bottomFrame = this.noticeView = null;
    App.barrage.changType(0);
    super.dispose();
  }

  private __heartbeatHandler(): void {
    this.updateRightList();
    // Nothing else has to happen for a resting defender to look around again.
    if (this._defRest) this.checkNextAction();
  }

  // What is fought for

  override mayStrike(foe: BattleAvatarHandler): boolean {
    // Only walls depend on being exposed. For people the inherited rule decides alone.
    const exposed = !(foe instanceof MonsterNodeHandler) || this.isExposed(foe);
    return exposed && super.mayStrike(foe);
  }

  protected override whySafe(foe: BattleAvatarHandler): PlainText {
    if (!(foe instanceof MonsterNodeHandler)) return super.whySafe(foe);
    // A wall that is exposed and still can't be struck belongs to the player's own side. Any other
    // has a gate before it.
    return this.isExposed(foe) ? 'harry_own_wall' : 'harry_gate_first';
  }

  override choose(id: number | string): void {
    super.choose(id);
    // Forced, so that the mark moves to the new choice at once and not up to half a second later.
    this.updateRightList(true);
  }

  private isExposed({ data }: MonsterNodeHandler): boolean {
    // Whether a node is exposed depends on who holds the others, so all of them are handed to the
    // rule each time.
    const all = Object.values(this._nodeDict).map((node) => sideOf(node.data as BossNodeRecord));
    return isExposed(sideOf(data as BossNodeRecord), all);
  }

  private heldBy(side: number): MonsterNodeHandler[] {
    // Keeps the order of the dictionary, which matters: getNearNode takes the first match and
    // getAtkMainNode the last.
    return Object.values(this._nodeDict).filter(({ data }) => data?.camp === side);
  }

  /** Of what the defenders hold that which can be struck first: the gate stands before the throne. */
  private getNearNode(): MonsterNodeHandler | null {
    return this.heldBy(Side.DEFEND).find((node) => !isBanner(node) && this.isExposed(node)) ?? null;
  }

  /** What the attackers have taken must come back. Otherwise there is their banner. */
  private getAtkMainNode(): MonsterNodeHandler | null {
    return this.heldBy(Side.ATTACK).at(-1) ?? null;
  }

  private findNodes(): void {
    this._defNode = this.getNearNode();
    this._atkMainNode = this.getAtkMainNode();
  }

  protected override __bossNodesHandler(nodes: readonly BossNode[]): void {
    super.__bossNodesHandler(nodes);
    // Comes after super has taken in the nodes and before checkNextAction, which would otherwise
    // choose a target by the old holders.
    this.findNodes();
    for (const { data } of Object.values(this._nodeDict)) if (data) this.rightFrame?.updateGuard(data);
    this.bottomFrame?.updateList(this._nodeDict);
    this.checkNextAction();
  }

  // Whom the player turns to

  override actionNext(): boolean {
    const player = this._playerHandler;
    // The call counts as dealt with, though nothing is done before the start, while the player
    // waits to rise, and after the end.
    if (!player || !this._startAtk || this.isRevival || this._isend) return true;
    this._defRest = false;
    // Walls don't run away.
    const foe = player.selectedFoe;
    // Unless something was chosen by hand, an enemy who can be struck nearby takes the place of a
    // wall. This has to happen before super acts on the target.
    if (this.chosen === null && foe instanceof MonsterNodeHandler)
      player.selectedFoe = this.getAtkObject(player.x, player.y) ?? foe;
    super.actionNext();
    // Looked at only after super has had its chance to find a target.
    if (this._isDef && !player.selectedFoe && !this.waiting) this.defToRest();
    this.updateRightList();
    return true;
  }

  /** Somebody close; else attackers go for the walls, and defenders for whoever comes near these. */
  override getMonster(x: number, y: number): BattleAvatarHandler | null {
    const { _defNode: held } = this;
    const near = this.getAtkObject(x, y);
    if (near) return near;
    if (!this._isDef) return this.lostBanner() ?? held;
    const intruder = held && this.getAtkObject(held.x, held.y);
    // With attackers on their way the answer is null, which leaves the defender without a target
    // so that actionNext can send him to rest. With nobody coming he goes for what the attackers
    // hold.
    return intruder || (this._atkCount > 0 ? null : this._atkMainNode);
  }

  /** Those who pass their lost banner take it back first. */
  private lostBanner(): MonsterNodeHandler | undefined {
    const { x = 0, y = 0 } = this._playerHandler ?? {};
    return this.heldBy(Side.DEFEND).find((node) => isBanner(node) && isClose(node, { x, y }, COMING));
  }

  /** How many attackers are on their way to what is defended. */
  private get _atkCount(): number {
    // Includes those who have already arrived. With nothing left to defend the count is zero, and
    // a defender is free to strike back.
    const { _defNode: held } = this;
    const isComing = (role: RoleHandler) => !role.isDie && this.isFoe(role);
    return held
      ? Object.values(this._roleDict).filter((role) => isComing(role) && isClose(role, held, COMING)).length
      : 0;
  }

  /** The first enemy close to a place. */
  getAtkObject(x: number, y: number): RoleHandler | null {
    return (
      Object.values(this._roleDict).find((role) => this.mayStrike(role) && isClose(role, { x, y })) ?? null
    );
  }

  /** A defender waits behind the wall. */
  private defToRest(): void {
    const { _defNode: held, _playerHandler: player } = this;
    this._defRest = true;
    // He walks only if he is too far off, since a new random spot at each look would keep him
    // pacing.
    if (held && player && !isClose(player, held)) player.paths = [this.besideOf(held)];
  }

  /** Defenders stand below a wall, attackers above it. */
  private besideOf({ x, y }: Spot): Spot {
    const { _posRange: range } = this;
    // With a range of 70 and a wall at y 500, a defender gets a y from 501 to at most 570, an
    // attacker one from 430 to at most 501.
    const aside = this._isDef ? rolls.between(1, range) : rolls.between(-range, 1);
    return { x: int(x + rolls.between(-range, range)), y: int(y + aside) };
  }

  override checkAttackDis(foe: BattleAvatarHandler | null): boolean {
    const player = this._playerHandler;
    // A wall too far away isn't left to the inherited check: the player is sent to a spot beside
    // it, and false says that he can't strike yet. Once he is there, super decides.
    if (!player || !(foe instanceof MonsterNodeHandler) || isClose(player, foe))
      return super.checkAttackDis(foe);
    player.paths = [this.besideOf(foe)];
    return false;
  }

  protected override answerStrike(by: number | string): void {
    const before = this._playerHandler?.selectedFoe;
    super.answerStrike(by);
    // Told only if striking back has really changed the target, not at every blow.
    if (this._playerHandler?.selectedFoe !== before) DispatcherManager.dispatch(GEvent.HARRY_ATK_COM, false);
  }

  // Who is close to what is fought for

  updateRightList(force = false): void {
    const { _defNode: held, _atkMainNode: banner, _playerHandler: player, rightFrame } = this;
    // Heartbeats and actions may call often, but unforced updates keep UPDATE_SPACE between them.
    // A call that stops here leaves the time alone and so doesn't put off the next one.
    if ((!force && now() - this._updateTime < UPDATE_SPACE) || !rightFrame || !held) return;
    // The enemies are counted around the attackers' node while the player stands close to it,
    // otherwise around what is defended.
    const centre = banner && player && isClose(player, banner) ? banner : held;
    const enemies = Object.values(this._roleDict).filter(
      (role) => !role.isDie && this.isFoe(role) && isClose(role, centre),
    );
    this._rightList = enemies.flatMap(({ data }) => data ?? []);
    rightFrame.updateData(this._rightList, player?.selectedFoe?.data?.id);
    this._updateTime = now();
  }

  protected override __roleHpHandler(life: RoleLife): void {
    super.__roleHpHandler(life);
    const isListed = this._rightList.some(({ id }) => String(id) === String(life.id));
    // A life of zero takes a listed enemy off at once. Others who fall don't matter to the list,
    // and the ids are compared as strings because they may come as either kind.
    if (!life.h && isListed) this.updateRightList(true);
  }

  protected override __mapAttackHandler(attack: MapAttack): void {
    // An attack somewhere on the map wakes a resting defender, who looks for a target before the
    // attack itself is handled.
    if (this._defRest && !this._playerHandler?.selectedFoe) this.actionNext();
    super.__mapAttackHandler(attack);
  }

  protected override takeHit(hit: MapHit, by: number | string): void {
    super.takeHit(hit, by);
    // The one hit may also be a person, who has no entry among the nodes and doesn't concern these
    // panels.
    const node = this._nodeDict[hit.id]?.data;
    if (!node) return;
    this.bottomFrame?.updateData(node);
    this.rightFrame?.updateGuard(node);
  }

  /** The fallen rise together, in waves. */
  protected override gotoBirth(): void {
    super.gotoBirth();
    // With the last wave at 100, a fall at 114 leads to 115 and a fall at 115 to 130, so the
    // stored time always lies ahead.
    this._lastReliveTime = nextWave(this._lastReliveTime, App.clock.serverSecond);
    this._rightList = [];
    this.rightFrame?.updateData(null);
  }
}

/**
 * The rules speak of a side where the records have a camp.
 */
const sideOf = ({ nodeType, camp: side }: BossNodeRecord) => ({ nodeType, side });
const isBanner = ({ data }: MonsterNodeHandler) => Number(data?.nodeType) === NodeType.BANNER;
