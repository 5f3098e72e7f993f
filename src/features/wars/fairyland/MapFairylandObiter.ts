/*
 * Runs the battle on the map, from the countdown through the fight to the result. Messages about
 * roles, hits and towers arrive in overridden handlers, where the base class does its work and
 * this one keeps its own lists of robots, towers, drawn fighters and heads in step. The heartbeat
 * drives the countdown and then the robots, both held back by the waiting flag. Panels are made
 * only for a watched scene, so the other methods must expect them to be null. Camp and role
 * records are shared through App.fairyland, which is why init() empties the roles and dispose()
 * resets the camp.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { int, msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { GMath } from '#core/text/GMath';
import { Language } from '#core/text/Language';
import { approach, distanceOf } from '#scene/approach';
import type { AttackVO } from '#scene/battle/AttackVO';
import type { BossNodeRecord, RoleRecord } from '#scene/battle/records';
import { rolls } from '#scene/battle/rolls';
import type { BattleAvatarHandler } from '#scene/fighters/BattleAvatarHandler';
import { MonsterNodeHandler } from '#scene/fighters/MonsterNodeHandler';
import { RoleHandler } from '#scene/fighters/RoleHandler';
import type { BossNode } from '#scene/observers/bossNodes';
import { type MapAttack, type MapHit, type RoleLife, type RoleMessage, roleOf } from '#scene/observers/roles';
import { isSheltered, SidesObiter } from '#scene/observers/SidesObiter';
import { AutoRobotHandler } from './AutoRobotHandler.ts';
import { FairylandEvent, type MatchEnd, type SkillUse } from './FairylandMsgProxy.ts';
import { FairylandMapBar } from './hud/FairylandMapBar.ts';
import { FairylandPlayerView } from './hud/FairylandPlayerView.ts';
import { FairylandRateView } from './hud/FairylandRateView.ts';
import { FairylandTipsPopUi } from './hud/FairylandTipsPopUi.ts';
import { FairylandTowerView } from './hud/FairylandTowerView.ts';
import { FairylandWaitView } from './hud/FairylandWaitView.ts';
import { FairylandOverPopUi } from './results/FairylandOverPopUi.ts';
import { Code, Kind } from './rules.ts';
import './parts.ts';

/**
 * With the empty list given here openingWait() takes the beginning as 0, and the wait comes down
 * to LEAST once the server second is past 12.
 */
const invasion = neighbour('demonsInvade', { getTypeTime: (_type: number): readonly number[] => [] });

/** Seconds until the fight begins: for those who come with the others, and after the invasion has begun. */
const OPENING = 5;
const AFTER_INVASION = 15;
const LEAST = 3;
/** How many of each camp are drawn. */
const MAX_RENDER_NUM1 = 8;
const MAX_RENDER_NUM2 = 10;
/** Milliseconds that the fallen lie there, and seconds until they are back if nobody says so. */
const LIES = 600;
const REVIVAL = 40;
/** Who stands in for somebody who plays has his id below zero. */
const standIn = (id: number | string) => String(-Number(id));
/**
 * The type that marks a made-up player in a role message. createRole() replaces it by 1 after
 * choosing the handler.
 */
const ROBOT = 6;
/** How often they strike in a second, in percent: as often as those whom the server leads. */
const STRIKES = 65;
/**
 * Skill ids as __skillHandler() receives them; other ids change nothing there.
 */
const GALE = 1;
const NET = 3;
const FASTER = 1.5;

/** The fight of two camps for three towers. Made-up players are led by the clients of their camp. */
export class MapFairylandObiter extends SidesObiter {
  /** Slot 0 holds whoever let the player fall last, slot 2 the enemy to turn to. */
  readonly leftHeadList: (RoleRecord | null)[] = [null, null, null];
  isOver = false;
  result = 0;
  /**
   * Seconds left before the fight; 0 means that it may begin.
   */
  waitTime = 0;
  /** The second at which the player stops running faster. */
  private galeUntil = 0;
  /**
   * Filled in createRole() and cleared in __removeRoleHandler(). A robot left behind here would
   * still be led by checkRobotAction().
   */
  protected readonly _autoRobotDict: Record<string, AutoRobotHandler> = {};
  /**
   * Holds the same record objects as the nodes of the map, so a camp written by updateTowers() is
   * also the one that towerFor() compares.
   */
  protected readonly towerNodeDic: Record<string, BossNodeRecord> = {};
  /** Those who are drawn: of the own camp, and of the other one, of whom the last ones to matter come first. */
  protected _renderList1: RoleHandler[] = [];
  protected _renderList2: RoleHandler[] = [];
  private isInitPos = false;
  /**
   * The longest shift along one axis that keeps a point within the node range even when both axes
   * are shifted. For a range of 100 it is about 70, since a shift of 70 both ways is about 99
   * long.
   */
  private readonly _posRange = int(Math.sqrt(StaticData.FAIRYLAND_NODE_RANGE ** 2 * 0.5));
  private rateView: FairylandRateView | null = null;
  private playerView: FairylandPlayerView | null = null;
  private mapBar: FairylandMapBar | null = null;
  private towerView: FairylandTowerView | null = null;
  private waitView: FairylandWaitView | null = null;

  protected override init(): void {
    super.init();
    const { fairyland } = App;
    Object.assign(App.skinManager.tenMountCampinfo, { damage: 0, stage: [] });
    // Emptied key by key, so that the object stays the same for everybody who holds it.
    for (const id of Object.keys(fairyland.roleDic)) delete fairyland.roleDic[id];
    // A refused match gets no countdown and no panels: the player is told and sent back to the
    // chapter. The code returns to idle first, so the refusal isn't told again on the next map.
    if (fairyland.code === Code.REFUSED) {
      msgTip(Language.getString('fairysland_msg_11'));
      fairyland.code = Code.IDLE;
      App.scene.enterChapter();
      return;
    }
    // Those of an invasion are none of the day's matches.
    const question = fairyland.myType === Kind.INVASION ? 'fairysland35' : 'fairyland_exit';
    this._exitBar?.changeAlertTxt(Language.getString(question));
    // Holds back both actionNext() and the robots as long as it is set.
    this.waiting = true;
    // Must be known before the panels are made, because showPanels() locks the towers and shows
    // the countdown by it.
    this.waitTime = this.openingWait();
    if (App.scene.watched) this.showPanels();
    // Without a wait this goes straight on to the fight; otherwise it writes the first number.
    this.waitStep();
  }

  private showPanels(): void {
    this.rateView = new FairylandRateView();
    this.playerView = new FairylandPlayerView();
    this.mapBar = new FairylandMapBar();
    this.towerView = new FairylandTowerView();
    this.waitView = new FairylandWaitView();
    this.towerView.touchChildren = this.waitTime === 0;
    this.rateView.show();
    this.towerView.show();
    // The wait view is made in any case but shown only for a real wait. With 0 seconds waitStep()
    // disposes of it unseen.
    if (this.waitTime) this.waitView.show();
  }

  private openingWait(): number {
    const { myType, code } = App.fairyland;
    if (myType === Kind.INVASION) {
      const [begins = 0] = invasion.getTypeTime(2);
      // If the invasion begins at second 1000, somebody who comes at 990 waits 1000 - 990 + 15 =
      // 25 seconds. At 1014 the sum would be 1, so LEAST makes it 3.
      return Math.max(LEAST, begins - App.clock.serverSecond + AFTER_INVASION);
    }
    // Whoever enters with another code than READY doesn't wait at all.
    return code === Code.READY ? OPENING : 0;
  }

  protected override addEvent(): void {
    super.addEvent();
    this.listen(GEvent.FAIRYLAND_OVER, this.__overHandler);
    this.listen(GEvent.FAIRYLAND_BATTLE_CLEAR, this.__initPlayerPos);
    this.listen(GEvent.FAIRYLAND_BATTLE_INFO_UPDATE, this.__battleInfoHandler);
    this.listen(GEvent.MAP_SELECTED_FOE, this.__selectedFoeHandler);
    this.listen(FairylandEvent.SKILL, this.__skillHandler);
    this.listen(FairylandEvent.NEWS, this.__newsHandler);
    this.listen(KsEvent.HEARTBEAT, this.__heartbeatHandler);
  }

  // Seconds

  private __heartbeatHandler(): void {
    // Each heartbeat counts as one second. The test for more than 0 keeps waitStep() from opening
    // the fight a second time.
    if (this.waiting && this.waitTime > 0) {
      this.waitTime--;
      this.waitStep();
    }
    this.checkRobotAction();
  }

  /** Everybody waits until all have come. */
  private waitStep(): void {
    this.waitView?.updateTime(this.waitTime);
    // What follows runs when the wait reaches 0: the wait view goes, and the list of towers can be
    // touched.
    if (this.waitTime > 0) return;
    GObj.disposeObject(this.waitView);
    this.waitView = null;
    if (this.towerView) this.towerView.touchChildren = true;
    // What the fight needs lies where everybody was seen until now.
    this.playerView?.show();
    this.mapBar?.show();
    this.__wait2Second();
  }

  private __battleInfoHandler(): void {
    this.__initPlayerPos();
    this.updateTowers();
  }

  // Who is there

  /** Once the camp is known, the player stands where it comes from. */
  private __initPlayerPos(): void {
    const player = this._playerHandler;
    const { camp } = App.fairyland;
    // Several events lead here, in no fixed order. Until the camp is set, which 0 says it isn't,
    // nothing happens; afterwards isInitPos keeps the player from being put back to the start in
    // the middle of the fight.
    if (this.isInitPos || !player?.data || !camp) return;
    this.isInitPos = true;
    Object.assign(player.data, { camp, head: App.playerVo.currentHead });
    const birth = this.birthOf(player);
    if (birth) player.initPos(birth.x, birth.y);
    player.updateModel();
    player.hideFollow();
    this.waitView?.preData(player.data);
  }

  protected override createRole(message: RoleMessage): RoleHandler {
    const record = Object.assign(roleOf(message), { pet: '', fire: '', fere: '', treasure: '' });
    // Read before the type is overwritten, or no robot would be recognised.
    const isRobot = record.type === ROBOT;
    record.type = 1;
    // The record is the same object that the handler gets, so a driver written to it later reaches
    // both.
    App.fairyland.roleDic[record.id] = record;
    if (!isRobot) return GObj.create(RoleHandler, record);
    const robot = GObj.create(AutoRobotHandler, record);
    this._autoRobotDict[record.id] = robot;
    return robot;
  }

  protected override __addRoleHandler(messages: readonly (RoleMessage & { driver?: number })[]): void {
    const { roleDic } = App.fairyland;
    const isThere = (id: number | string) => !!roleDic[id] || this.isOwn(id);
    const all = messages.filter(({ id }) => !this.isOwn(id) && !(Number(id) < 0 && isThere(standIn(id))));
    const replaced = all.map(({ id }) => standIn(id)).filter((id) => roleDic[id]);
    if (replaced.length) this.__removeRoleHandler(replaced);
    // Has to be worked out before the base class runs, because createRole() enters the newcomers
    // in roleDic and nobody would look new afterwards.
    const coming = all.filter(({ id }) => !roleDic[id]);
    super.__addRoleHandler(all);
    // Covers those already known as well, so that a change of driver reaches them too.
    for (const { id, driver } of all) if (roleDic[id]) roleDic[id].driver = driver;
    for (const { id } of coming) {
      // No role may have come of a message, and then there is nothing to draw.
      if (!roleDic[id]) continue;
      this.addToRender(this._roleDict[id]);
      this.waitView?.preData(roleDic[id]);
    }
    this.updateLeftList();
  }

  protected override __removeRoleHandler(ids: readonly (number | string)[]): void {
    for (const id of ids) {
      delete App.fairyland.roleDic[id];
      delete this._autoRobotDict[id];
      // Ids come as numbers or strings, so both sides are compared as strings. The handlers are
      // matched by their data, which is why the lists are cleared before the base class takes the
      // roles away.
      const isGone = ({ data }: RoleHandler) => String(data?.id) === String(id);
      this._renderList1 = this._renderList1.filter((one) => !isGone(one));
      this._renderList2 = this._renderList2.filter((one) => !isGone(one));
      this.forgetHead(id);
    }
    super.__removeRoleHandler(ids);
    this.updateLeftList();
  }

  private forgetHead(id: number | string): void {
    // Empties whichever slot holds the id. An empty slot 2 lets updateLeftList() look for an enemy
    // at any distance again.
    for (const [slot, record] of this.leftHeadList.entries())
      if (record && String(record.id) === String(id)) this.leftHeadList[slot] = null;
  }

  // Who is drawn

  private addToRender(one: RoleHandler): void {
    if (!this.isFoe(one)) {
      if (this._renderList1.includes(one)) return;
      // With eight of the own camp drawn the lists are built anew, and the newcomer is shielded if
      // he isn't among the first eight.
      if (this._renderList1.length >= MAX_RENDER_NUM1) {
        this.resetRender();
        return;
      }
      this._renderList1.push(one);
    } else if (!this._renderList2.includes(one)) {
      // A new enemy goes to the front. If ten were drawn already he makes eleven, and the one at
      // the end is shielded in the next step.
      this._renderList2.unshift(one);
      for (const last of this._renderList2.splice(MAX_RENDER_NUM2)) last.shield();
    }
    one.unshield();
  }

  /** Begins with those who have to do with the player. */
  private resetRender(): void {
    const all = Object.values(this._roleDict);
    const player = this._playerHandler;
    const matters = (one: RoleHandler) => player?.selectedFoe === one || one.selectedFoe === player;
    const enemies = all.filter((one) => this.isFoe(one));
    const near = enemies.filter(matters);
    // A set keeps the first place of each entry, so those who matter lead and nobody appears
    // twice: C before A, B, C gives C, A, B. The cut to ten then hits the others first.
    this._renderList2 = [...new Set([...near, ...enemies])].slice(0, MAX_RENDER_NUM2);
    this._renderList1 = all.filter((one) => !this.isFoe(one)).slice(0, MAX_RENDER_NUM1);
    for (const one of all) {
      if (this._renderList1.includes(one) || this._renderList2.includes(one)) one.unshield();
      else one.shield();
    }
  }

  protected override __avatarStatusHandler(): void {
    super.__avatarStatusHandler();
    this._playerHandler?.hideFollow();
    // With avatars hidden the lists aren't rebuilt, and just the player's chosen foe is shown.
    if (!App.scene.avatarHide) this.resetRender();
    else if (this._playerHandler?.selectedFoe instanceof RoleHandler)
      this._playerHandler.selectedFoe.showAvatar();
  }

  // The player's fight

  override actionNext(): boolean {
    const player = this._playerHandler;
    // Before the fight, after its end and while the player lies fallen, no step is taken.
    if (!player || this.waiting || this.isRevival || this._isend) return true;
    if (!this.leftHeadList[2]) this.updateLeftList();
    if (player.isMoving) return true;
    // Towers don't run away.
    const foe = player.selectedFoe;
    // As long as nothing was chosen by hand, an enemy within sprint distance takes the place of a
    // tower as the target. If none is close, the tower stays.
    if (this.chosen === null && foe instanceof MonsterNodeHandler)
      player.selectedFoe = this.getAtkObject(player) ?? foe;
    return super.actionNext();
  }

  /** An enemy who is close, else a tower that the camp doesn't hold, else whoever is nearest. */
  override getMonster(x: number, y: number): BattleAvatarHandler | null {
    const player = this._playerHandler;
    // The search for a close enemy starts from the player, not from x and y; these serve just the
    // base class when nobody is found.
    return (player && this.getAtkObject(player)) ?? super.getMonster(x, y);
  }

  /** Everybody comes to his own side of the foe. */
  override checkAttackDis(foe: BattleAvatarHandler | null): boolean {
    const player = this._playerHandler;
    const { _posRange: range } = this;
    const point = player && foe && approach(player, foe, StaticData.ROLE_ATTACK_DIS);
    // The slack of half a range is needed because the goal is shifted at random below. With an
    // attack distance of 100 and a range of 70, up to 135 counts as close enough; without it the
    // player might stop just outside and set off again and again.
    if (!point || distanceOf(player, foe) <= StaticData.ROLE_ATTACK_DIS + range / 2) return true;
    point.x += int(rolls.between(-range, range));
    point.y += int(rolls.between(1, range));
    player.paths = [point];
    return false;
  }

  override playerAttack(attack: AttackVO | null): void {
    super.playerAttack(attack);
    DispatcherManager.dispatch(GEvent.FAIRYLAND_ATK_UPDATE, this._playerHandler?.selectedFoe?.data ?? null);
  }

  /** The nearest enemy whom somebody can strike, if he is close enough. */
  protected getAtkObject(seeker: RoleHandler): RoleHandler | null {
    const { camp } = seeker.data ?? {};
    // The player isn't among the roles and is added, so that robots of the other camp can go for
    // him. When he is the seeker, his own camp rules him out.
    const all = [...Object.values(this._roleDict), ...(this._playerHandler ? [this._playerHandler] : [])];
    const far = (one: RoleHandler) => GMath.distance(seeker.x, seeker.y, one.x, one.y);
    const [near] = all
      .filter(({ data, isDie }) => data && !isDie && data.camp !== camp && !isSheltered(data))
      .sort((one, other) => far(one) - far(other));
    return near && far(near) <= StaticData.FAIRYLAND_SPRINT_DIS ? near : null;
  }

  /** An enemy or a tower was chosen in a list. */
  private __selectedFoeHandler(record: RoleRecord | BossNodeRecord): void {
    this.choose(record.id);
    const foe = this._playerHandler?.selectedFoe;
    // The one chosen may be shielded at the moment, so he is brought into the drawn list.
    if (foe instanceof RoleHandler) this.addToRender(foe);
  }

  // Made-up players

  protected checkRobotAction(): void {
    if (this.waiting || this._isend) return;
    for (const robot of Object.values(this._autoRobotDict)) {
      const { id } = robot.data ?? {};
      // A robot on its way is left alone until it arrives, and getAffiliation() tells whether this
      // client leads it.
      if (id && !robot.isDie && !robot.isMoving && App.fairyland.getAffiliation(id)) this.lead(robot);
    }
  }

  private lead(robot: AutoRobotHandler): void {
    // The target is chosen anew each time, so a robot leaves a tower as soon as an enemy comes
    // close.
    const foe = this.getAtkObject(robot) ?? this.towerFor(robot);
    robot.selectedFoe = foe;
    if (!foe) return;
    const { _posRange: range } = this;
    const point = approach(robot, foe, StaticData.ROLE_ATTACK_DIS);
    // No point to walk to means that the foe is in reach. The robot then strikes in about 65 of
    // 100 heartbeats and lets the others pass.
    if (!point) {
      if (rolls.chance(STRIKES)) robot.attack(foe);
    } else {
      point.x += int(rolls.between(-range, range) / 2);
      point.y += int(rolls.between(-range, range) / 2);
      robot.paths = [point];
    }
  }

  /** Each has a tower of his own in mind, so that they don't all run to the same one. */
  private towerFor(robot: AutoRobotHandler): BattleAvatarHandler | null {
    const { camp, id } = robot.data!;
    // Towers that nobody holds have camp 0 and are targets for both sides.
    const towers = Object.values(this._nodeDict).filter(({ data }) => data?.camp !== camp);
    return towers[Number(id) % towers.length] ?? null;
  }

  // How all stand

  protected override gotoBirth(): void {
    // Noted before the base class runs, so that another call during the same revival doesn't stop
    // the player and start the timer again.
    const isNew = !this.isRevival;
    super.gotoBirth();
    const player = this._playerHandler;
    if (!player || !isNew) return;
    player.paths = null;
    App.scene.later(LIES, () => {
      const birth = this.birthOf(player);
      // Asked again after the delay, since the player may be back on his feet by then. The place
      // is copied, so the mark d stays off the original.
      if (birth && this.isRevival) player.paths = [{ ...birth, d: true }];
    });
  }

  protected override __roleHpHandler(life: RoleLife): void {
    const falls = this.isOwn(life.id) && !life.h;
    const until = App.clock.serverSecond + REVIVAL;
    // If the message names no time for the own revival, 40 seconds from now are put into a copy of
    // it: a fall at second 1000 gives 1040.
    super.__roleHpHandler(falls && !life.rtime ? { ...life, rtime: until } : life);
    if (!life.h) this.forgetHead(life.id);
    this.updateLeftList();
  }

  protected override takeHit(hit: MapHit, by: number | string): void {
    super.takeHit(hit, by);
    if (!this.isOwn(hit.id)) return;
    const striker = this._roleDict[by];
    // Whoever strikes the player should be seen, even if he was shielded before.
    if (striker) this.addToRender(striker);
    const killer = hit.k === undefined ? undefined : this._roleDict[hit.k];
    // Slot 0 changes when hit.l is 0 or absent and the one named by hit.k is known on this map.
    if (!hit.l && killer) this.leftHeadList[0] = killer.data;
  }

  protected override __mapAttackHandler(attack: MapAttack): void {
    // For a striker who isn't among the roles the camp is 0, and then no hit is sorted out.
    const { camp = 0 } = this._roleDict[attack.u]?.data ?? {};
    const isOwnTower = ({ id }: MapHit) => !!camp && this.towerNodeDic[id]?.camp === camp;
    const hits = (attack.d ?? []).filter((hit) => !isOwnTower(hit));
    // An attack that struck nothing but towers of its own camp is dropped whole. One that came
    // without any hits goes through.
    if (!hits.length && attack.d?.length) return;
    super.__mapAttackHandler({ ...attack, d: hits });
    this.updateLeftList();
  }

  /** The weakest enemy, as long as he is near, is the one to turn to. */
  private updateLeftList(): void {
    const player = this._playerHandler;
    if (!this.playerView || !player) return;
    const [killer, , known] = this.leftHeadList;
    const isNear = ({ x, y }: RoleHandler) =>
      GMath.distance(player.x, player.y, x, y) <= StaticData.FAIRYLAND_SPRINT_DIS;
    // Whoever is in slot 0 is passed over, so one head doesn't fill two slots. With slot 2 empty
    // distance doesn't matter: of a near enemy with 300 life and a far one with 100 the far one is
    // taken. Once it is filled, only near ones can replace the entry, here the one with 300.
    const [weakest] = Object.values(this._roleDict)
      .filter((one) => !one.isDie && this.isFoe(one) && one.data !== killer && (!known || isNear(one)))
      .sort((one, other) => one.data!.attr.hp - other.data!.attr.hp);
    // If nobody fits, the enemy known so far stays in the slot.
    if (weakest?.data?.attr.hp) this.leftHeadList[2] = weakest.data;
    this.playerView.preData(this.leftHeadList);
  }

  // Towers

  protected override __bossNodesHandler(nodes: readonly BossNode[]): void {
    super.__bossNodesHandler(nodes);
    for (const { id } of nodes) {
      const { data } = this._nodeDict[id] ?? {};
      if (data) this.towerNodeDic[id] = data;
    }
    this.updateTowers();
  }

  private updateTowers(): void {
    const { fairylandInfo, own } = App.fairyland;
    for (const [id, tower] of Object.entries(this.towerNodeDic))
      tower.camp = Math.trunc(Number(fairylandInfo[`npc_${id}`])) || 0;
    this.towerView?.updateTower(this.towerNodeDic);
    // The info also names who felled the player; he takes slot 0 if he is known here and still
    // stands.
    const killer = own?.lk ? this._roleDict[own.lk] : undefined;
    if (killer && !killer.isDie) this.leftHeadList[0] = killer.data;
    this.playerView?.preData(this.leftHeadList);
  }

  // Skills, news, the end

  private __skillHandler({ id, until, on }: SkillUse): void {
    const player = this._playerHandler;
    if (!player?.data || !on.some((one) => this.isOwn(one))) return;
    // The message counts in seconds, the attribute gets milliseconds.
    if (id === NET) player.data.attr.kssz = until * 1000;
    if (id !== GALE) return;
    // Multiplied only if no gale is blowing, so a second use lengthens it without adding speed:
    // 200 becomes 300 and stays 300.
    if (!this.galeUntil) player.speed *= FASTER;
    this.galeUntil = until;
    // Each use has its own timer. If the end moves from 110 to 120, the first timer finds another
    // value in galeUntil and leaves the speed to the second.
    App.scene.later((until - App.clock.serverSecond) * 1000, () => {
      // Used again meanwhile, it lasts longer.
      if (this.galeUntil !== until) return;
      this.galeUntil = 0;
      player.speed /= FASTER;
    });
  }

  private __newsHandler({ uid, kind }: { uid: number; kind: number }): void {
    // The player's own record isn't among the roles and is taken from his handler.
    const record = this.isOwn(uid) ? this._playerHandler?.data : this._roleDict[uid]?.data;
    if (!record || !App.scene.watched) return;
    const text = Language.getString(kind === 1 ? 'fairyland_first' : 'fairyland_streak');
    const notice = new FairylandTipsPopUi();
    notice.preData(record, record.camp, text);
    notice.show();
  }

  private __overHandler(end: MatchEnd): void {
    // Setting _isend stops both actionNext() and the robots. The targets are cleared as well, so
    // nobody keeps a foe after the end.
    this.isOver = this._isend = true;
    this.result = end.win;
    for (const one of [this._playerHandler, ...Object.values(this._roleDict)])
      if (one) one.selectedFoe = null;
    // Without anybody watching there is no result window, and the scene returns at once.
    if (!App.scene.watched) App.scene.resultsReturn();
    else App.ui.popup(null, FairylandOverPopUi, null, end);
  }

  override dispose(): void {
    for (const view of [this.rateView, this.playerView, this.mapBar, this.towerView, this.waitView])
      GObj.disposeObject(view);
    // A gale may still be blowing, so the speed is set to the table's value and not divided.
    if (this._playerHandler) this._playerHandler.speed = StaticData.ROLE_SPEED;
    this._renderList1 = this._renderList2 = [];
    // Makes __initPlayerPos() on the next map wait for a new camp instead of using this one.
    App.fairyland.camp = 0;
    App.barrage.changType(0);
    super.dispose();
  }
}
