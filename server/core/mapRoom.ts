import type { MapData } from '#content/define';
import type { Amount } from '#core/goods/enough';
import type { RankVO } from '#core/ranks/records';
import { type Rolls, seededRandom } from '#core/seededRandom';
import { Incoming } from '#core/tables/messages';
import { BattleAttr } from '#scene/battle/BattleAttr';
import { hurtNotRate } from '#scene/battle/damage/inner';
import type { GameServer } from '../GameServer.ts';
import type { Player } from '../Player.ts';
import { give } from './bag.ts';
import { madeUpPlayers } from './madeUpPlayers.ts';
import { type Attributes, companionOf, type Fighter, fighterOf } from './mapFighters.ts';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** Maps that the server runs, by their scene type. */
    rooms?: Record<number, RoomRow>;
  }
}

/** A boss as its room describes it. Where it stands may be left to the client. */
export interface Foe {
  name: string;
  model: string;
  attr: Attributes;
  x?: number;
  y?: number;
  /** The length of its life bar, in bars. */
  hpBars?: number;
}

/** What happens on a kind of map that the server runs. */
export interface RoomRow {
  /** Who waits there, for the first player who enters. */
  foes(player: Player, map: MapData): Foe[];
  /** The foes come only when the client has made room for them. */
  announced?: boolean;
  /** All players of a realm meet there; otherwise everybody has a room of his own. */
  shared?: boolean;
  /** How many made-up players fight along. */
  company?: number;
  /** Seconds until the fallen come back. Without them a player's fall ends the fight. */
  revival?: number;
  /** What a victory brings to somebody of this place in the ranking, from 1 on. */
  reward(player: Player, map: MapData, place: number): Amount[];
  /** What else a victory means. */
  won?(player: Player, map: MapData): void;
}

interface LivingFoe extends Omit<Foe, 'attr'> {
  id: number;
  attr: Attributes & { lefthp: number; maxhp: number };
}

const { MapMsgProxy: Tell } = Incoming;

const TICK = 1000;
/** Foes strike at every second tick, for as much as two blows. */
const FOE_STRIKES = 2;
/** Nobody sees how long a made-up player takes for each blow. */
const COMPANY_STRIKES = 0.7;
const ALIVE = 1;
const DEAD = 2;
/** A room where nobody is any more waits so many ticks for those who have lost their connection. */
const PATIENCE = 60;
/** Where fighters stand around a foe. */
const REACH = 150;
/** Skills of common attacks. */
const COMMON = 10_000;
const COMMON_LOOKS = 6;

/** One map that the server runs: its foes, those who fight them, the ranking and the end. */
export class MapRoom {
  private foes: LivingFoe[] = [];
  private readonly fighters = new Map<number, Fighter>();
  private readonly rolls: Rolls;
  private readonly stopClock: () => void;
  private ticks = 0;
  private empty = 0;
  private over = false;
  private isClosed = false;
  private readonly results = new Map<Player, object>();

  constructor(
    readonly game: GameServer,
    readonly map: MapData,
    private readonly row: RoomRow,
    private readonly closed: () => void,
  ) {
    this.rolls = seededRandom(game.clock.second());
    this.stopClock = game.clock.every(TICK, () => this.tick());
  }

  /** Whether there is something to come back to: the fight, or its end. */
  awaits(player: Player): boolean {
    return !this.over || this.results.has(player);
  }

  /** A player comes, or comes back. A place of 0, 0 says that the client has made room for the foes. */
  enter(player: Player, x: number, y: number): void {
    const result = this.results.get(player);
    if (result) {
      player.send(Tell.mapEnterOver, { mapid: this.map.mapId, x, y });
      player.send(Tell.mapResult, result);
      return;
    }
    const known = this.fighters.get(player.id);
    if (known) known.present = true;
    else this.welcome(fighterOf(player, { x, y }));
    player.send(Tell.mapEnterOver, { mapid: this.map.mapId, x, y });
    const others = [...this.fighters.values()].filter((one) => one.player !== player && one.present);
    if (others.length) player.send(Tell.mapAddRole, others.map(roleMessage));
    const isReady = !this.row.announced || !(x || y);
    if (!this.foes.length && isReady) this.begin(player);
    else if (this.foes.length) player.send(Tell.mapBossNodes, this.foes.map(nodeMessage));
    else player.send(Tell.mapMainBoss, this.map.mapId);
  }

  /** The connection is gone, but the player may come back. */
  lose(player: Player): void {
    const fighter = this.fighters.get(player.id);
    if (!fighter) return;
    fighter.present = false;
    this.tellOthers(player.id, Tell.message31019, [player.id]);
  }

  leave(player: Player): void {
    this.lose(player);
    this.fighters.delete(player.id);
    if (![...this.fighters.values()].some((one) => one.player)) this.close();
  }

  /** A player has hit a foe. */
  hit(player: Player, foeId: number, skill: number, damage: number): void {
    const fighter = this.fighters.get(player.id);
    const foe = this.foes.find(({ id, attr }) => id === foeId && attr.lefthp > 0);
    if (fighter && foe && fighter.life > 0 && !this.over) this.strike(fighter, foe, skill, damage);
  }

  /** Who has done how much, and the place of one of them. Nobody ranks alone. */
  ranking(player: Player): { list: RankVO[]; place: number; score: number } {
    const list = this.places().map(({ id, name, damage }, index) => ({
      uid: id,
      name,
      rank: index + 1,
      score: damage,
    }));
    const place = list.findIndex(({ uid }) => uid === player.id) + 1;
    return {
      list: this.fighters.size > 1 ? list : [],
      place,
      score: this.fighters.get(player.id)?.damage ?? 0,
    };
  }

  private places(): Fighter[] {
    return [...this.fighters.values()].filter(({ damage }) => damage > 0).sort((a, b) => b.damage - a.damage);
  }

  private welcome(fighter: Fighter): void {
    this.fighters.set(fighter.id, fighter);
    this.tellOthers(fighter.id, Tell.mapAddRole, [roleMessage(fighter)]);
  }

  private begin(player: Player): void {
    this.foes = this.row.foes(player, this.map).map((foe, index) => ({
      ...foe,
      id: this.map.mapId * 10 + index + 1,
      attr: { ...foe.attr, maxhp: foe.attr.hp, lefthp: foe.attr.hp },
    }));
    this.tell(Tell.mapBossNodes, this.foes.map(nodeMessage));
    const [{ x: cx = 0, y: cy = 0 }] = this.map.role.nodes[0]?.paths ?? [{}];
    const count = this.row.company ?? 0;
    for (const [index, one] of madeUpPlayers(player.realm, count).entries()) {
      const angle = (index / count) * Math.PI * 2;
      const place = { x: Math.round(cx + 130 * Math.cos(angle)), y: Math.round(cy + 90 * Math.sin(angle)) };
      this.welcome(companionOf(one, player, place));
    }
  }

  // The fight

  private tick(): void {
    const isSeen = [...this.fighters.values()].some((one) => one.player && one.present);
    this.empty = isSeen ? 0 : this.empty + 1;
    if (this.empty > PATIENCE) this.close();
    if (!isSeen || this.over || !this.foes.length) return;
    this.ticks++;
    for (const fighter of this.fighters.values()) this.revive(fighter);
    for (const fighter of this.fighters.values()) if (!fighter.player) this.helpOut(fighter);
    if (this.ticks % FOE_STRIKES === 0) for (const foe of this.foes) this.strikeBack(foe);
  }

  private strike(fighter: Fighter, foe: LivingFoe, skill: number, damage: number): void {
    this.goBeside(fighter, foe);
    const taken = Math.min(foe.attr.lefthp, damage);
    foe.attr.lefthp -= taken;
    fighter.damage += taken;
    this.tell(Tell.mapAttack, { u: fighter.id, s: skill, d: [{ id: foe.id, l: foe.attr.lefthp }] });
    if (foe.attr.lefthp > 0) return;
    this.tell(Tell.mapBossNodes, [nodeMessage(foe)]);
    if (this.foes.every(({ attr }) => attr.lefthp <= 0)) this.win();
  }

  /** Made-up players choose the first foe that stands. */
  private helpOut(fighter: Fighter): void {
    const foe = this.foes.find(({ attr }) => attr.lefthp > 0);
    if (!foe || this.over || fighter.life <= 0) return;
    if (fighter.beside !== foe.id) this.goBeside(fighter, foe);
    else if (this.rolls.chance(100 * COMPANY_STRIKES))
      this.strike(fighter, foe, COMMON + this.rolls.index(COMMON_LOOKS), this.blow(fighter.attr, foe.attr));
  }

  private strikeBack(foe: LivingFoe): void {
    const standing = [...this.fighters.values()].filter(({ life, present }) => life > 0 && present);
    if (foe.attr.lefthp <= 0 || this.over || !standing.length) return;
    const victim = standing[this.rolls.index(standing.length)];
    victim.life = Math.max(0, victim.life - FOE_STRIKES * this.blow(foe.attr, victim.attr));
    this.tell(Tell.mapBossAttack, { u: foe.id, d: [{ id: victim.id, l: victim.life }] });
    if (victim.life > 0) return;
    const { revival } = this.row;
    if (revival) {
      victim.backAt = this.game.clock.second() + revival;
      this.tell(Tell.message31020, { id: victim.id, h: 0, rtime: victim.backAt });
    } else if (victim.player) this.end(victim.player, false);
  }

  private revive(fighter: Fighter): void {
    if (fighter.life > 0 || !fighter.backAt || this.game.clock.second() < fighter.backAt) return;
    fighter.life = fighter.attr.hp;
    fighter.beside = undefined;
    this.tell(Tell.message31020, { id: fighter.id, h: fighter.life });
  }

  private blow(from: Attributes, to: Attributes): number {
    const attacker = new BattleAttr().setAttrTemp(from);
    const strength = this.rolls.between(attacker.atk, attacker.atkmax);
    return Math.ceil(strength * (1 - hurtNotRate(attacker, new BattleAttr().setAttrTemp(to))));
  }

  /** Everybody has a side of his own. */
  private goBeside(fighter: Fighter, { id, x = 0, y = 0 }: LivingFoe): void {
    if (fighter.beside === id) return;
    fighter.beside = id;
    const index = [...this.fighters.keys()].indexOf(fighter.id);
    const angle = (index / Math.max(3, this.fighters.size)) * Math.PI * 2;
    const place = {
      x: Math.round(x + Math.cos(angle) * REACH),
      y: Math.round(y + Math.sin(angle) * REACH * 0.8),
    };
    Object.assign(fighter.looks, place);
    this.tellOthers(fighter.id, Tell.message31021, { id: fighter.id, ...place });
  }

  // The end

  private win(): void {
    this.over = true;
    // Whoever fell has had the answer already.
    for (const { player } of this.fighters.values())
      if (player && !this.results.has(player)) this.end(player, true);
    this.close();
  }

  private end(player: Player, win: boolean): void {
    const { place } = this.ranking(player);
    const goods = win ? this.row.reward(player, this.map, place) : [];
    give(player, goods);
    if (win) this.row.won?.(player, this.map);
    const result = { win: Number(win), goods };
    // Whoever has lost the connection hears of it later.
    this.results.set(player, result);
    player.send(Tell.mapResult, result);
  }

  /** Once: by the time the last player leaves, another room may stand in its place. */
  private close(): void {
    if (this.isClosed) return;
    this.isClosed = this.over = true;
    this.stopClock();
    this.closed();
  }

  private tell(id: number, body: unknown): void {
    this.tellOthers(0, id, body);
  }

  private tellOthers(but: number, id: number, body: unknown): void {
    for (const { player, present } of this.fighters.values())
      if (player && present && player.id !== but) player.send(id, body);
  }
}

function roleMessage({ id, name, looks, attr, life }: Fighter): object {
  return { id, name, ...looks, attr: { hp: attr.hp, maxhp: attr.hp, lefthp: life } };
}

function nodeMessage({ attr, ...foe }: LivingFoe): object {
  return { ...foe, state: attr.lefthp > 0 ? ALIVE : DEAD, attr };
}
