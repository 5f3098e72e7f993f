import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { int, msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import type { PlainText } from '#core/text/TextTable';
import { now } from '#engine';
import { approach } from '../approach.ts';
import type { RoleRecord } from '../battle/records.ts';
import { rolls } from '../battle/rolls.ts';
import type { BattleAvatarHandler } from '../fighters/BattleAvatarHandler.ts';
import { RoleHandler } from '../fighters/RoleHandler.ts';
import { isDue } from '../isDue.ts';
import type { PathPoint } from '../MapData.ts';
import { MapMsgProxy } from '../MapMsgProxy.ts';
import { NpcHpView } from '../presentation/bars/NpcHpView.ts';
import { RoleHpView } from '../presentation/bars/RoleHpView.ts';
import type { BossNode } from './bossNodes.ts';
import { DungeonObiter } from './DungeonObiter.ts';
import { FALLEN } from './MapSharedObiter.ts';
import type { MapAttack, MapHit, RoleLife, RoleMessage } from './roles.ts';

/** What a map has on which players are each other's foes. */
export interface SidesRow {
  /** Whether somebody is the player's foe. Without it, whoever has another camp; without camps, another family. */
  isFoe?: (role: RoleRecord) => boolean;
  /** The player goes for other players first. Otherwise he does so when no boss or tower is left. */
  hunts?: boolean;
  /** Milliseconds that he looks around before he turns to the next foe. */
  pause?: number;
  /** Names of the events that panels of the map hear. */
  events?: {
    /** Players have come (their records), or left (their ids). */
    come?: string;
    leave?: string;
    /** Somebody has risen or fallen (his id). */
    rise?: string;
    fall?: string;
    /** Bosses or towers have changed (their records). */
    bosses?: string;
    /** Somebody has struck. */
    hit?: string;
  };
  /** The player himself has fallen, or stands again. */
  fell?: () => void;
  rose?: () => void;
}

/** The player's own record, when he enters. */
interface Arrival {
  mapid?: number;
  own?: RoleMessage;
}

const family = neighbour('family', { info: { familyId: 0 as number | string } });

/** Others hear where the player goes, at most so often (ms), and only when it is some way (px). */
const TELL_EVERY = 800;
const SOME_WAY = 50;
/** Bars and boards lie over the lower half of the stage. */
const TARGET_TOP = 100;
/** At the right maps have a panel of their own. */
const TARGET_ASIDE = -46;
/** People come back around a place of birth, not all on the same spot. */
const SCATTER = 50;
const INVULNERABLE = 3;

/** Nobody can strike somebody like that now. */
export function isSheltered({ buffType, buffTime = 0 }: Pick<RoleRecord, 'buffType' | 'buffTime'>): boolean {
  return buffType === INVULNERABLE && App.clock.serverSecond < buffTime;
}

/**
 * A map on which players fight each other, alone or in camps, and for what stands between them:
 * `maps: { [type]: { server: true, observer: () => import('#scene/observers/SidesObiter'), dungeon: { revival }, sides: { … } } }`.
 * The place of birth of camp 1 is the map's first one.
 */
export class SidesObiter extends DungeonObiter {
  protected readonly roleHpView = Object.assign(GObj.create(RoleHpView), {
    bottom: undefined,
    top: TARGET_TOP,
    horizontalCenter: TARGET_ASIDE,
  });
  /** The player has turned to somebody here. From then on he looks around first. */
  private hasFought = false;
  /** His whole life, as it counts here. */
  private ownLife = 0;
  private readonly told = { x: 0, y: 0, at: 0 };

  protected get sides(): SidesRow {
    return App.scene.row.sides ?? {};
  }

  override get canFall(): boolean {
    return true;
  }

  protected override init(): void {
    super.init();
    // Found goods can wait: their card would lie over the panels and buttons of a contest, in and between its fights.
    App.specialTips.isMapFull = true;
  }

  protected override addEvent(): void {
    super.addEvent();
    this.listen(GEvent.MAP_ENTER_OVER, this.__arrivalHandler);
    this.listen(GEvent.PLAYER_ATTR_UPDATE, this.keepLife);
  }

  override update(): void {
    super.update();
    this.tellPlace();
  }

  override dispose(): void {
    GObj.disposeObject(this.roleHpView);
    App.specialTips.isMapFull = false;
    const { data } = this._playerHandler ?? {};
    if (data) Object.assign(data, { camp: 0, buffType: 0 });
    super.dispose();
  }

  // The player's place

  private __arrivalHandler({ own }: Arrival = {}): void {
    const player = this._playerHandler;
    if (!own || !player?.data) return;
    const { camp = 0, x = 0, y = 0, attr, rtime = 0 } = own;
    Object.assign(player.data, { camp, rtime });
    this.ownLife = attr?.maxhp ?? 0;
    player.initPos(x, y);
    player.updateModel();
    this.keepLife();
    // He may have fallen or stood up again while the connection was gone.
    this.__roleHpHandler({ id: App.playerVo.uid, h: attr?.lefthp ?? this.ownLife, rtime });
  }

  /** Whoever grows during the fight is no nearer to his end, and no further from it. */
  private keepLife(): void {
    const { attr } = this._playerHandler?.data ?? {};
    if (!attr || !this.ownLife) return;
    attr.lefthp = Math.ceil((attr.lefthp / attr.maxhp) * this.ownLife);
    attr.maxhp = this.ownLife;
  }

  private tellPlace(): void {
    const { _playerHandler: player, told } = this;
    if (!player || player.isDie || !isDue(told.at)) return;
    const [x, y] = [int(player.x), int(player.y)];
    told.at = now() + TELL_EVERY;
    if (Math.hypot(x - told.x, y - told.y) < SOME_WAY) return;
    Object.assign(told, { x, y });
    MapMsgProxy.mapMove(x, y);
  }

  protected override birthOf(role: RoleHandler): PathPoint | undefined {
    const births = this._data?.role?.birth ?? [];
    const birth = births[Math.max(0, (role.data?.camp ?? 0) - 1)] ?? births[0];
    const about = (value: number) => Math.trunc(value + rolls.between(-SCATTER, SCATTER));
    return birth && { x: about(birth.x), y: about(birth.y) };
  }

  // Who is whose foe

  isFoe(role: RoleHandler): boolean {
    const { data } = role;
    if (!data || role === this._playerHandler) return false;
    const { isFoe } = this.sides;
    if (isFoe) return isFoe(data);
    const camp = this._playerHandler?.data?.camp;
    if (camp && data.camp) return camp !== data.camp;
    return !data.familyid || data.familyid !== family.info.familyId;
  }

  /** Whether the player may strike somebody now. */
  mayStrike(foe: BattleAvatarHandler): boolean {
    if (foe.isDie) return false;
    if (foe instanceof RoleHandler) return this.isFoe(foe) && !isSheltered(foe.data!);
    const { camp = 0 } = (foe.data ?? {}) as { camp?: number };
    return !camp || camp !== this._playerHandler?.data?.camp;
  }

  override getMonster(x: number, y: number): BattleAvatarHandler | null {
    const players = Object.values(this._roleDict);
    const bosses = Object.values(this._nodeDict);
    const groups: BattleAvatarHandler[][] = this.sides.hunts ? [players, bosses] : [bosses, players];
    for (const group of groups) {
      const far = (foe: BattleAvatarHandler) => Math.hypot(foe.x - x, foe.y - y);
      const foes = group.filter((foe) => this.mayStrike(foe));
      if (foes.length) return foes.sort((one, other) => far(one) - far(other))[0];
    }
    return null;
  }

  /** What is said of somebody who can't be struck now. */
  protected whySafe(_foe: BattleAvatarHandler): PlainText {
    return 'fairysland42';
  }

  /** Turns to a boss or a player. The fallen have other worries. */
  override choose(id: number | string): void {
    const foe = this.getSelected(id);
    if (this.isRevival) msgTip(Language.getString('214'));
    else if (foe && !this.mayStrike(foe)) msgTip(Language.getString(this.whySafe(foe)));
    else if (foe) {
      msgTip(Language.getString(foe instanceof RoleHandler ? 'moncamp34_1' : 'moncamp34'));
      super.choose(id);
      if (this.waiting) this.__wait2Second();
    }
  }

  // The fight

  override actionNext(): boolean {
    const player = this._playerHandler;
    if (!player || !this._nodeLen || this._isend || this.isRevival || this.waiting) return true;
    if (!player.selectedFoe || !this.mayStrike(player.selectedFoe)) {
      player.selectedFoe = this.getCurrMonster(player.x, player.y);
      if (this.lookAround()) return true;
    }
    if (player.selectedFoe) super.actionNext();
    return true;
  }

  /** The first foe of a visit is attacked at once. */
  private lookAround(): boolean {
    const { pause = 0 } = this.sides;
    const isFirst = !this.hasFought;
    this.hasFought = true;
    if (isFirst || !pause) return false;
    this.waiting = true;
    App.scene.later(pause, () => this.__wait2Second());
    return true;
  }

  /** Whoever strikes can be struck: nobody stays out of the other's reach. */
  override checkAttackDis(foe: BattleAvatarHandler | null): boolean {
    const player = this._playerHandler;
    const point = player && foe && approach(player, foe, StaticData.ROLE_ATTACK_DIS);
    if (point) player.paths = [point];
    return !point;
  }

  /** Players leave nothing behind, and the server says what bosses do. */
  protected override groupOver(): void {}

  /** Players and bosses have bars of their own. */
  protected override updateBossInfo(): void {
    const foe = this._playerHandler?.selectedFoe;
    if (foe instanceof RoleHandler && foe.data) {
      NpcHpView.instance.hide();
      this.roleHpView.show(foe.data);
      this.roleHpView.progress(foe.data);
    } else {
      this.roleHpView.hide();
      super.updateBossInfo();
    }
  }

  protected override takeHit(hit: MapHit, by: number | string): void {
    super.takeHit(hit, by);
    if (this.isOwn(hit.id) && !this.isOwn(by)) this.answerStrike(by);
  }

  /** Whoever strikes the player has his attention, unless another one has it. */
  protected answerStrike(by: number | string): void {
    const [player, striker] = [this._playerHandler, this._roleDict[by]];
    const foe = player?.selectedFoe;
    const isBusy = this.chosen !== null || (foe instanceof RoleHandler && this.mayStrike(foe));
    if (player && striker && !player.isDie && !isBusy && this.mayStrike(striker))
      player.selectedFoe = striker;
  }

  // What the panels hear

  private tellPanels(event: keyof NonNullable<SidesRow['events']>, value?: unknown): void {
    const name = this.sides.events?.[event];
    if (name) DispatcherManager.dispatch(name, value);
  }

  protected override __addRoleHandler(messages: readonly RoleMessage[]): void {
    // Those who are known are told again when another client leads them, with the life that they have now.
    for (const { id, attr } of messages) this._roleDict[id]?.updateHp(attr?.lefthp ?? 0);
    super.__addRoleHandler(messages);
    this.tellPanels('come', messages);
  }

  protected override __removeRoleHandler(ids: readonly (number | string)[]): void {
    for (const id of ids) this.roleHpView.hide(this._roleDict[id]?.data ?? null);
    super.__removeRoleHandler(ids);
    this.tellPanels('leave', ids);
  }

  protected override __roleHpHandler(life: RoleLife): void {
    const { isRevival } = this;
    super.__roleHpHandler(life);
    this.showLife(life.id);
    const stands = (life.h ?? 0) > 0;
    if (this.isOwn(life.id) && stands && isRevival) this.sides.rose?.();
    this.tellPanels(stands ? 'rise' : 'fall', life.id);
  }

  protected override gotoBirth(): void {
    const isNew = !this.isRevival;
    super.gotoBirth();
    this.chosen = null;
    this.roleHpView.hide();
    NpcHpView.instance.hide();
    if (isNew) this.sides.fell?.();
  }

  protected override __mapAttackHandler(attack: MapAttack): void {
    super.__mapAttackHandler(attack);
    for (const { id } of attack.d ?? []) this.showLife(id);
    this.tellPanels('hit', attack);
  }

  /** The bar of somebody who has fallen goes soon, though nobody else is there to be fought. */
  private showLife(id: number | string): void {
    const role = this._roleDict[id];
    if (!role?.data) return;
    this.roleHpView.progress(role.data);
    if (role.isDie) App.scene.later(FALLEN, () => role.isDie && this.roleHpView.hide(role.data));
  }

  protected override __bossNodesHandler(nodes: readonly BossNode[]): void {
    super.__bossNodesHandler(nodes);
    for (const { id, camp } of nodes)
      if (camp !== undefined) Object.assign(this._nodeDict[id]?.data ?? {}, { camp });
    this.tellPanels('bosses', nodes);
  }
}
