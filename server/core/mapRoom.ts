import type { MapData } from '#content/define';
import type { Amount } from '#core/goods/enough';
import type { BodyOf } from '#core/net/bodies';
import type { RankVO } from '#core/ranks/records';
import { type Rolls, seededRandom } from '#core/seededRandom';
import { Incoming } from '#core/tables/messages';
import type { TextKey } from '#core/text/TextTable';
import { BattleAttr } from '#scene/battle/BattleAttr';
import { hurtNotRate } from '#scene/battle/damage/inner';
import { REGRET } from '#scene/dungeon/regret';
import type { MapResult } from '#scene/MapResult';
import { slice } from '../defineWorld.ts';
import type { GameServer } from '../GameServer.ts';
import type { Player } from '../Player.ts';
import { pace } from '../pace.ts';
import { give } from './bag.ts';
import { foeFor, leftOf, type Met, toldOf } from './equalFoes.ts';
import { type MadeUpPlayer, madeUpPlayers } from './madeUpPlayers.ts';
import {
  type Attributes,
  companionOf,
  type Fighter,
  fighterOf,
  hasNewLooks,
  regainedBy,
} from './mapFighters.ts';
import { reportFinds } from './news.ts';
import { inTongueOf } from './tongue.ts';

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
  /** The life that it has left as it comes; all of it without. */
  left?: number;
  /** Seconds after which it stands up again. With such a foe in the room the fight lasts until its time is over. */
  returns?: number;
}

/** How far a fight has come. */
export interface Run {
  /** The pass it is in, from 1 on. */
  pass: number;
  /** Since the first foes came. */
  seconds: number;
  /** The second at which it is over for the player; 0 for no end. */
  until: number;
}

/** Whether a fight began today. One that outlasts midnight has used a try of the day before. */
export const isOfToday = ({ game }: Player, { seconds }: Run): boolean =>
  game.clock.second() - seconds >= game.clock.today();

/** How many of today's tries a fight has used: one, or none. */
export const usedToday = (player: Player, run: Run): number => Number(isOfToday(player, run));

/** The fight that a player is in, where `brokenOff` asks for it, and the second at which he came. */
export const unfinished = slice('unfinishedFight', () => ({ map: 0, since: 0 }));

/** What happens on a kind of map that the server runs. */
export interface RoomRow {
  /** Whether a player may enter. The key of what he reads when he may not. */
  refusal?(player: Player, map: MapData): TextKey | undefined;
  /** Who waits there, for the first player who enters. */
  foes(player: Player, map: MapData, pass: number): Foe[];
  /** Each player fights them as if they had come for him: they are as hard to him as to whoever came first. */
  equal?: boolean;
  /** Other foes follow those that have fallen, until there are none. How far it came counts, however it ends. */
  passes?: boolean;
  /** Seconds after which the next pass begins even while foes stand. They stay. */
  passLasts?: number;
  /** A pass begins. */
  passed?(player: Player, map: MapData, run: Run): void;
  /** Seconds until it is over. In rows with `passes`, and where foes return, the player has won then. */
  lasts?(player: Player, map: MapData): number;
  /** Everybody has this time for himself, from when he comes: for attacks that are counted. */
  ownTime?: boolean;
  /** The foes come only when the client has made room for them. */
  announced?: boolean;
  /** All players of a realm meet there, or those with the same answer: a team. Otherwise everybody is by himself. */
  shared?: boolean | ((player: Player, map: MapData) => string | number);
  /** How many made-up players fight along, or who they are. */
  company?: number | ((player: Player, map: MapData) => readonly MadeUpPlayer[]);
  /** Whoever has lost his connection fights on as a made-up player would, until he is back. */
  playsOn?: boolean;
  /** How many times the blows of made-up players count, where a damage rule of the map raises those of real ones. */
  might?: number;
  /** How much of somebody's life counts there: as much as clients reckon with. */
  life?(hp: number): number;
  /** So many blows of a foe fell anybody, however strong both are. */
  blows?: number;
  /** Seconds until the fallen come back. Without them a player's fall ends the fight. */
  revival?: number;
  /**
   * The fallen lie there until `MapRoom.revive` helps them, or until they pay: then it takes the payment, and answers
   * whether there was enough. The fight is lost when nobody stands for a while.
   */
  paidRevival?: boolean | ((player: Player, map: MapData) => boolean);
  /** What a victory brings to somebody of this place in the ranking, from 1 on. */
  reward(player: Player, map: MapData, place: number, run: Run): Amount[];
  /** What else a victory means. */
  won?(player: Player, map: MapData, run: Run): void;
  /** A fight was lost, or left before its end. */
  lost?(player: Player, map: MapData, run: Run): void;
  /** A player comes for the first time. */
  came?(player: Player, map: MapData, run: Run): void;
  /** The server has begun anew in the middle of his fight. He gets back what `came` has taken, such as a try. */
  brokenOff?(player: Player, map: MapData, run: Run): void;
  /** A player is there, or there again: he is to hear how it stands. */
  isThere?(player: Player, map: MapData, run: Run): void;
  /**
   * Somebody, played or not, has taken life from a foe. The player is one who is there. `done` is the damage that the one who
   * struck has seen: where foes are equal, their life is another one for each.
   */
  struck?(player: Player, by: Fighter, foe: Foe & LivingAttr, taken: number, done: number): void;
  /** One of several foes has fallen. The place is that in the ranking of all. */
  fell?(player: Player, foe: Foe & { id: number }, place: number): void;
}

interface LivingAttr {
  attr: Attributes & { lefthp: number; maxhp: number };
}

interface LivingFoe extends Omit<Foe, 'attr'>, LivingAttr {
  id: number;
  /** The one with which it came. */
  pass: number;
  /** The second at which a fallen one stands up again. */
  backAt?: number;
}

const { MapMsgProxy: Tell } = Incoming;

const TICK = 1000;
/** Foes strike at every second tick, for as much as two blows. */
const FOE_STRIKES = 2;
/** The chance that a made-up player strikes at a tick. */
const COMPANY_STRIKES = 0.7;
const ALIVE = 1;
const DEAD = 2;
/**
 * A room where nobody is any more waits so many ticks for those who have lost their connection, unless the fight has an end
 * of its own. So do the fallen for a friend.
 */
const PATIENCE = 60;
/** Damage is reckoned by the clients. No boss falls sooner than that, whoever says so. */
const mayWin = pace<Player>(3, 15_000);
/** Where fighters stand around a foe, and how far several foes stand from each other. */
const REACH = 150;
const APART = 330;
const COMPANY_BACK = 12;
/** Skills of common attacks. */
const COMMON = 10_000;
const COMMON_LOOKS = 6;

/** A real player who is there himself. */
const isPlayed = ({ player, present }: Fighter): boolean => !!player && present;

/** One map that the server runs: its foes, those who fight them, the ranking and the end. */
export class MapRoom {
  private foes: LivingFoe[] = [];
  private readonly fighters = new Map<number, Fighter>();
  private readonly rolls: Rolls;
  private readonly stopClock: () => void;
  private pass = 1;
  private began = 0;
  private passBegan = 0;
  /** The second at which it is over; 0 for none. */
  private endsAt = 0;
  /** The same for each player, where everybody has a time of his own. */
  private readonly ends = new Map<Player, number>();
  private ticks = 0;
  private empty = 0;
  /** For how many ticks nobody has stood. */
  private down = 0;
  private over = false;
  private isClosed = false;
  private readonly results = new Map<Player, MapResult>();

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

  /** Whether the player still fights. */
  isFighting(player: Player): boolean {
    return !this.over && !this.results.has(player);
  }

  /** It is over for the player, and has brought him nothing. */
  hasLost(player: Player): boolean {
    return this.results.get(player)?.win === 0;
  }

  /** Whoever comes only wants to rest. */
  get isPeaceful(): boolean {
    return !this.foes.length;
  }

  /** The fight takes place on the player's road, where its foes come to him. */
  get isOnRoad(): boolean {
    return !!this.row.announced;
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
    if (known?.player) {
      // The others have seen him go.
      if (!known.present) this.tellOthers(player.id, Tell.mapAddRole, [roleMessage(known)]);
      known.present = true;
    } else {
      // A made-up fighter stood in for him until now, such as the image of a partner.
      if (known) this.tellOthers(player.id, Tell.message31019, [player.id]);
      this.welcome(fighterOf(player, { x, y }));
      if (this.row.ownTime)
        this.ends.set(player, this.game.clock.second() + (this.row.lasts?.(player, this.map) ?? 0));
      this.row.came?.(player, this.map, this.runOf(player));
      if (this.row.brokenOff)
        Object.assign(unfinished(player), { map: this.map.mapId, since: this.game.clock.second() });
    }
    player.send(Tell.mapEnterOver, { mapid: this.map.mapId, x, y });
    const others = [...this.fighters.values()].filter((one) => one.player !== player && this.isThere(one));
    if (others.length) player.send(Tell.mapAddRole, others.map(roleMessage));
    // He may have fallen or stood up again meanwhile, and his page has not heard of it.
    if (known?.player) player.send(Tell.message31020, this.lifeOf(known));
    const isReady = !this.row.announced || !(x || y);
    if (!this.foes.length && isReady) this.begin(player);
    else if (this.foes.length) this.showTo(player, this.foes);
    else player.send(Tell.mapMainBoss, this.map.mapId);
    if (this.began) this.row.isThere?.(player, this.map, this.runOf(player));
    // A new page doesn't know yet that he lies there.
    if (known?.player && known.life <= 0) player.send(Tell.message31020, this.lifeOf(known));
  }

  /** The connection is gone, but the player may come back. */
  lose(player: Player): void {
    const fighter = this.fighters.get(player.id);
    if (!fighter) return;
    Object.assign(fighter, { present: false, lostAt: this.game.clock.second() });
    if (!this.isThere(fighter)) this.tellOthers(player.id, Tell.message31019, [player.id]);
  }

  /** The others see him and fight beside him, whether he is played or not. */
  private isThere({ present }: Fighter): boolean {
    return present || !!this.row.playsOn;
  }

  private remove({ id }: Player): void {
    if (this.fighters.delete(id)) this.tellOthers(id, Tell.message31019, [id]);
  }

  leave(player: Player): void {
    const wasFighting = this.fighters.has(player.id) && !this.over && this.foes.length > 0;
    this.remove(player);
    this.settle(player);
    if (wasFighting && !this.results.has(player)) this.row.lost?.(player, this.map, this.runOf(player));
    // Whoever comes again with another try fights anew, while others may still be there.
    this.results.delete(player);
    const other = this.somebody;
    if (!other) this.close();
    else if (!this.over && this.foes.length) this.standIn(player, other);
  }

  /** Whoever stood in for a player until he came does so again, beside those who stay. */
  private standIn({ id }: Player, other: Player): void {
    const image = this.companyOf(other).find((one) => one.id === id);
    if (image) this.welcome(companionOf(image, other, this.middle));
  }

  private companyOf(player: Player): readonly MadeUpPlayer[] {
    const { company = 0 } = this.row;
    return typeof company === 'number' ? madeUpPlayers(player.realm, company) : company(player, this.map);
  }

  /** A player goes over to others on the same map, as he is and with what he has done. */
  moveTo(room: MapRoom, player: Player): void {
    const fighter = this.fighters.get(player.id);
    if (!fighter) return;
    this.remove(player);
    player.send(Tell.message31019, [...this.fighters.keys()]);
    if (![...this.fighters.values()].some((one) => one.player)) this.close();
    room.fighters.set(player.id, Object.assign(fighter, { present: true, beside: undefined }));
    room.enter(player, 0, 0);
    room.tellOthers(player.id, Tell.mapAddRole, [roleMessage(fighter)]);
  }

  /** A player has hit a foe. */
  hit(player: Player, foeId: number, skill: number, damage: number): void {
    const fighter = this.fighters.get(player.id);
    const foe = this.foes.find(({ id, attr }) => id === foeId && attr.lefthp > 0);
    if (!fighter || !foe || fighter.life <= 0 || !this.isFighting(player)) return;
    this.strike(fighter, foe, skill, damage);
    const life = this.over ? 0 : regainedBy(player, skill, fighter.attr.hp - fighter.life);
    if (life <= 0) return;
    fighter.life += life;
    this.tell(Tell.message31020, this.lifeOf(fighter));
  }

  /** A fallen player stands up again. Answers whether there was anybody to help. */
  revive(player: Player): boolean {
    const fighter = this.fighters.get(player.id);
    if (!fighter || fighter.life > 0 || this.over) return false;
    this.standUp(fighter);
    return true;
  }

  /** A fallen player wants to pay for it. */
  buyRevival(player: Player): void {
    const { paidRevival } = this.row;
    const lies = (this.fighters.get(player.id)?.life ?? 1) <= 0 && !this.over;
    if (lies && typeof paidRevival === 'function' && paidRevival(player, this.map)) this.revive(player);
  }

  /** How far the fight has come for a player. */
  private runOf(player: Player): Run {
    const seconds = this.began ? this.game.clock.second() - this.began : 0;
    return { pass: this.pass, seconds, until: this.ends.get(player) ?? this.endsAt };
  }

  /** Who has done how much, and the place of one of them. Nobody ranks alone. */
  ranking(player: Player): { list: RankVO[]; place: number; score: number } {
    const list = this.places().map(({ id, name, damage, looks, attr }, index) => ({
      ...facesOf(looks),
      ...('cap' in attr && { cap: attr.cap }),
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
    const life = this.row.life?.(fighter.attr.hp);
    if (life) Object.assign(fighter, { life, attr: { ...fighter.attr, hp: life } });
    this.fighters.set(fighter.id, fighter);
    this.tellOthers(fighter.id, Tell.mapAddRole, [roleMessage(fighter)]);
  }

  private begin(player: Player): void {
    const { row, map } = this;
    const now = this.game.clock.second();
    this.began = this.passBegan = now;
    const lasts = row.ownTime ? 0 : row.lasts?.(player, map);
    this.endsAt = lasts ? now + lasts : 0;
    this.call(row.foes(player, map, this.pass));
    row.passed?.(player, map, this.runOf(player));
    const people = this.companyOf(player);
    const { x: cx, y: cy } = this.middle;
    for (const [index, one] of people.entries()) {
      const angle = (index / people.length) * Math.PI * 2;
      const place = { x: Math.round(cx + 130 * Math.cos(angle)), y: Math.round(cy + 90 * Math.sin(angle)) };
      this.welcome(companionOf(one, player, place));
    }
  }

  /** Foes come. Those without a place of their own stand around the middle, unless the client leads them there. */
  private call(foes: readonly Foe[]): void {
    const { x, y } = this.middle;
    const first = this.map.mapId * 10 + (this.pass - 1) * foes.length + 1;
    const coming = foes.map((foe, index) => ({
      ...(!this.row.announced && {
        x: Math.round(x + (index - (foes.length - 1) / 2) * APART),
        y: y - (index % 2) * REACH,
      }),
      ...foe,
      id: first + index,
      pass: this.pass,
      attr: { ...foe.attr, maxhp: foe.attr.hp, lefthp: Math.min(foe.left ?? foe.attr.hp, foe.attr.hp) },
    }));
    this.foes = [...this.foes.filter(({ attr }) => attr.lefthp > 0), ...coming];
    this.show(coming);
  }

  /** Any real player of this fight. */
  private get somebody(): Player | undefined {
    return [...this.fighters.values()].find((one) => one.player)?.player;
  }

  private get middle(): { x: number; y: number } {
    const { x = 0, y = 0 } = this.map.role.nodes[0]?.paths.at(-1) ?? {};
    return { x, y };
  }

  // The fight

  private tick(): void {
    const isSeen = [...this.fighters.values()].some(isPlayed);
    this.empty = isSeen ? 0 : this.empty + 1;
    // Also while nobody is connected: a lost connection neither averts a defeat nor costs a reward that was reached.
    this.endInTime();
    if (this.empty > PATIENCE && !this.endsAt && !this.ends.size) {
      if (this.foes.length) this.finish(false);
      else this.close();
    }
    for (const fighter of this.fighters.values())
      if (fighter.present && hasNewLooks(fighter))
        this.tellOthers(fighter.id, Tell.mapAddRole, [roleMessage(fighter)]);
    if (!isSeen || this.over || !this.foes.length) return;
    this.ticks++;
    const now = this.game.clock.second();
    const { passLasts } = this.row;
    if (passLasts && now >= this.passBegan + passLasts) this.goOn(undefined);
    for (const foe of this.foes) if (foe.backAt && now >= foe.backAt) this.comeBack(foe);
    for (const fighter of this.fighters.values())
      if (fighter.life <= 0 && fighter.backAt && now >= fighter.backAt) this.standUp(fighter);
    for (const fighter of this.fighters.values())
      if (!isPlayed(fighter) && this.isThere(fighter)) this.helpOut(fighter);
    if (this.ticks % FOE_STRIKES === 0) for (const foe of this.foes) this.strikeBack(foe);
    this.giveUp();
  }

  /** The time is over, for all or for some. */
  private endInTime(): void {
    if (this.over || !this.foes.length) return;
    const now = this.game.clock.second();
    const counts = !!this.row.passes || this.foes.some(({ returns }) => returns);
    if (this.endsAt && now >= this.endsAt) this.finish(counts);
    for (const [player, end] of this.ends) {
      if (now < end) continue;
      this.ends.delete(player);
      if (this.fighters.has(player.id) && this.isFighting(player)) this.end(player, counts);
    }
    if (this.row.ownTime && !this.ends.size) this.close();
  }

  /** Nobody has paid to stand up again. A friend who has lost his connection may still come back to help. */
  private giveUp(): void {
    const since = this.game.clock.second() - PATIENCE;
    const stands = [...this.fighters.values()].some(
      ({ player, life, present, lostAt }) => player && life > 0 && (present || lostAt >= since),
    );
    const wereDown = this.down > 0;
    this.down = stands ? 0 : this.down + 1;
    if (!this.row.paidRevival || this.over) return;
    if (this.down > REGRET) this.finish(false);
    // The time runs only while none of them stands.
    else if (stands === wereDown)
      for (const fighter of this.fighters.values())
        if (fighter.player && fighter.life <= 0) this.tell(Tell.message31020, this.lifeOf(fighter));
  }

  /** How somebody stands. A fallen one hears when he is back, or until when he may pay for it. */
  private lifeOf({ id, life, backAt }: Fighter) {
    const lost = this.row.paidRevival && this.down && this.game.clock.second() + REGRET + 1 - this.down;
    return { id, h: life, rtime: backAt || (life <= 0 && lost) || 0 };
  }

  /** The ranking counts what somebody has done to the foe as it is to him. */
  private strike(fighter: Fighter, foe: LivingFoe, skill: number, damage: number): void {
    this.goBeside(fighter, foe);
    const ease = foe.attr.maxhp / this.asFor(fighter, foe).maxhp;
    const taken = Math.min(foe.attr.lefthp, Math.ceil(damage * ease));
    foe.attr.lefthp -= taken;
    const done = Math.round(taken / ease);
    fighter.damage += done;
    const player = fighter.player ?? this.somebody;
    if (player) this.row.struck?.(player, fighter, foe, taken, done);
    for (const one of this.fighters.values())
      if (one.player && one.present) {
        const left = leftOf(this.asFor(one, foe), foe);
        one.player.send(Tell.mapAttack, { u: fighter.id, s: skill, d: [{ id: foe.id, l: left }] });
      }
    if (foe.attr.lefthp > 0) return;
    this.show([foe]);
    if (foe.returns) foe.backAt = this.game.clock.second() + foe.returns;
    for (const { player } of this.fighters.values())
      if (player) this.row.fell?.(player, foe, this.ranking(player).place);
    if (this.foes.every(({ attr, returns }) => attr.lefthp <= 0 && !returns)) this.goOn(fighter.player);
  }

  /** The next foes come, if there are any; otherwise the fight is won. */
  private goOn(striker: Player | undefined): void {
    const player = striker ?? this.somebody;
    const next = player && this.row.passes ? this.row.foes(player, this.map, this.pass + 1) : [];
    if (!next.length) {
      this.finish(true);
      return;
    }
    this.pass++;
    this.passBegan = this.game.clock.second();
    for (const fighter of this.fighters.values()) {
      fighter.beside = undefined;
      if (fighter.player) this.row.passed?.(fighter.player, this.map, this.runOf(fighter.player));
    }
    this.call(next);
  }

  private comeBack(foe: LivingFoe): void {
    foe.attr.lefthp = foe.attr.maxhp;
    foe.backAt = undefined;
    this.show([foe]);
  }

  /** Made-up players choose the first foe that stands. */
  private helpOut(fighter: Fighter): void {
    const foe = this.foes.find(({ attr }) => attr.lefthp > 0);
    if (!foe || this.over || fighter.life <= 0) return;
    if (fighter.beside !== foe.id) this.goBeside(fighter, foe);
    else if (this.rolls.chance(100 * COMPANY_STRIKES))
      this.strike(
        fighter,
        foe,
        COMMON + this.rolls.index(COMMON_LOOKS),
        this.might * this.blow(fighter.attr, this.asFor(fighter, foe)),
      );
  }

  /** How many times each blow counts there. */
  get might(): number {
    return this.row.might ?? 1;
  }

  private strikeBack(foe: LivingFoe): void {
    const standing = [...this.fighters.values()].filter(
      (one) => one.life > 0 && this.isThere(one) && !(one.player && this.results.has(one.player)),
    );
    if (foe.attr.lefthp <= 0 || this.over || !standing.length) return;
    const victim = standing[this.rolls.index(standing.length)];
    const { blows } = this.row;
    const from = this.asFor(victim, foe);
    const taken = blows ? Math.ceil(victim.attr.hp / blows) : FOE_STRIKES * this.blow(from, victim.attr);
    victim.life = Math.max(0, victim.life - taken);
    this.tell(Tell.mapBossAttack, { u: foe.id, d: [{ id: victim.id, l: victim.life }] });
    if (victim.life > 0) return;
    const { paidRevival, revival = paidRevival && !victim.player ? COMPANY_BACK : 0 } = this.row;
    if (revival || paidRevival) {
      victim.backAt = revival && this.game.clock.second() + revival;
      this.tell(Tell.message31020, this.lifeOf(victim));
    } else if (victim.player) this.end(victim.player, false);
  }

  private standUp(fighter: Fighter): void {
    fighter.life = fighter.attr.hp;
    fighter.beside = undefined;
    fighter.backAt = 0;
    this.tell(Tell.message31020, this.lifeOf(fighter));
  }

  /** A foe as it is to somebody. */
  private asFor(fighter: Fighter, foe: LivingFoe): Met {
    const { player } = fighter;
    if (!player || !this.row.equal) return foe.attr;
    return foeFor(fighter, foe, () => this.row.foes(player, this.map, foe.pass));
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

  private finish(won: boolean): void {
    // Whoever fell has had the answer already.
    for (const { player } of this.fighters.values())
      if (player && !this.results.has(player)) this.end(player, won);
    this.close();
  }

  private end(player: Player, won: boolean): void {
    const { row, map } = this;
    const run = this.runOf(player);
    const counts = won || (!!row.passes && run.pass > 1);
    const win = counts && mayWin(player, this.game.clock.now());
    const { place } = this.ranking(player);
    const goods = win ? row.reward(player, map, place, run) : [];
    give(player, goods);
    reportFinds(player, goods);
    const result: MapResult = { win: win ? 1 : 0, goods };
    // Whoever has lost the connection hears of it later.
    this.results.set(player, result);
    this.settle(player);
    if (win) row.won?.(player, map, run);
    else row.lost?.(player, map, run);
    player.send(Tell.mapResult, result);
  }

  /** Nothing of the fight is owed to the player any more. */
  private settle(player: Player): void {
    if (unfinished.seen(player).map) unfinished(player).map = 0;
  }

  /** Closes the room once. The last player may leave later, when a new room already has its place. */
  private close(): void {
    if (this.isClosed) return;
    this.isClosed = this.over = true;
    this.stopClock();
    this.closed();
  }

  private show(foes: readonly LivingFoe[]): void {
    for (const { player, present } of this.fighters.values())
      if (player && present) this.showTo(player, foes);
  }

  /** Everybody reads their names in his own language, and his client reckons with what they are to him. */
  private showTo(player: Player, foes: readonly LivingFoe[]): void {
    const fighter = this.fighters.get(player.id)!;
    const nodes = foes.map((foe) => ({
      ...foe,
      name: inTongueOf(player, foe.name),
      state: foe.attr.lefthp > 0 ? ALIVE : DEAD,
      attr: toldOf(this.asFor(fighter, foe), foe),
    }));
    player.send(Tell.mapBossNodes, nodes);
  }

  private tell<Id extends number>(id: Id, body: BodyOf<Id>): void {
    this.tellOthers(0, id, body);
  }

  private tellOthers<Id extends number>(but: number, id: Id, body: BodyOf<Id>): void {
    for (const { player, present } of this.fighters.values())
      if (player && present && player.id !== but) player.send(id, body);
  }
}

/** What rankings show beside a name. */
const facesOf = ({ sex, head }: Partial<RankVO>): Partial<RankVO> => ({ sex, head });

function roleMessage({ id, name, looks, attr, life }: Fighter): object {
  return { id, name, ...looks, attr: { hp: attr.hp, maxhp: attr.hp, lefthp: life } };
}
