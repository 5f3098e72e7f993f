import type { MapData } from '#content/define';
import type { Cost } from '#core/goods/enough';
import type { BodyOf } from '#core/net/bodies';
import { type Rolls, seededRandom } from '#core/seededRandom';
import { Incoming } from '#core/tables/messages';
import type { TextKey } from '#core/text/TextTable';
import type { GameServer } from '../GameServer.ts';
import type { Player } from '../Player.ts';
import { pace } from '../pace.ts';
import { give } from './bag.ts';
import { foeFor, leftOf, type Met, toldOf } from './equalFoes.ts';
import { type MadeUpPlayer, madeUpPlayers } from './madeUpPlayers.ts';
import { sendLeft } from './mailBook.ts';
import { type Attributes, regainedBy } from './mapFighters.ts';
import type { Foe, MapRoom } from './mapRoom.ts';
import { inTongueOf } from './tongue.ts';
import { targetOf } from './warMinds.ts';
import {
  blowOf,
  fairness,
  far,
  lifeMessage,
  madeUpWarrior,
  PACE,
  type Place,
  REACH,
  type Warrior,
  warriorMessage,
  warriorOf,
  woundOf,
} from './warriors.ts';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** Maps on which players fight each other, by their scene type. */
    wars?: Record<number, WarRow>;
  }
}

/** What the fighters want: a boss, or a tower. */
export interface Post extends Foe {
  /** Every blow takes one of its life. Whoever takes the last one takes the tower for his side. */
  tower?: boolean;
  /** It has fallen before the war began, and comes back at this second. */
  backAt?: number;
  /** The side that holds it at first; nobody without. */
  side?: number;
  /** What clients know its kind by. */
  nodeType?: number;
}

export interface Standing extends Omit<Post, 'attr' | 'x' | 'y'>, Place {
  id: number;
  attr: Attributes & { lefthp: number; maxhp: number };
  /** The side that holds a tower; 0 for none. */
  side: number;
  /** Whose the boss is. */
  owner: number;
  /** The second at which a fallen one stands up again. */
  backAt: number;
  /** Who has struck the boss since it stood up. */
  strikers: Set<number>;
}

/** What happens on a kind of map on which players fight each other. */
export interface WarRow {
  /** Whether a player may enter. The key of what he reads when he may not. */
  refusal?(player: Player, map: MapData): TextKey | undefined;
  /** All players of a realm meet there, or those with the same answer. Otherwise everybody has a war of his own. */
  shared?: boolean | ((player: Player, map: MapData) => string | number);
  /** How many sides there are, each with its place of birth. With 0 everybody fights for himself and his family. */
  sides: number;
  /** Members of one family fight each other, too. */
  strangers?: boolean;
  /** The side that a player joins. Without it he joins the one with the fewest real players. */
  sideOf?(player: Player): number | undefined;
  /** The same for a made-up player. Without it they are spread evenly. */
  sideOfMadeUp?(one: MadeUpPlayer, player: Player): number;
  /** How many fight there, most of them made up. They give way to players. */
  crowd: number;
  posts?(player: Player, map: MapData): Post[];
  /** Each player fights the bosses as if they had come for him: they are as hard to him as to whoever came first. */
  equal?: boolean;
  /** Seconds in which everybody waits, and until it is over. Without an end it goes on while somebody is there. */
  waits?(player: Player, map: MapData): number;
  lasts?(player: Player, map: MapData): number;
  /** It is fought to its end, whoever leaves, and whoever has left may come back to his place in it. */
  goesOn?: boolean;
  /** Whether a boss or a tower can be struck yet. */
  isExposed?(war: WarRoom, post: Standing): boolean;
  /** Seconds until the fallen stand up again, and in which nobody can strike them then. */
  revival: number | ((war: WarRoom, fallen: Warrior) => number);
  shelter?: number;
  /** Takes the payment of somebody who doesn't want to wait. Answers whether there was enough. */
  paidRevival?(player: Player): boolean;
  /** The clients play the made-up fighters of their side. */
  driven?: boolean;

  // What it means

  /** A player is there, or there again: he is to hear how it stands. */
  came?(war: WarRoom, player: Player): void;
  struck?(war: WarRoom, by: Warrior, at: Warrior | Standing, taken: number): void;
  /** Somebody has fallen, by a boss when nobody is named. Helpers have struck him, too. */
  fell?(war: WarRoom, victim: Warrior, by: Warrior | undefined, helpers: readonly Warrior[]): void;
  /** A tower or a boss belongs to somebody else now, or to nobody. */
  taken?(war: WarRoom, post: Standing, by: Warrior | undefined): void;
  /** A boss has fallen, and its owner has won it. */
  beaten?(war: WarRoom, post: Standing, owner: Warrior | undefined): void;
  /** It stands again. */
  returned?(war: WarRoom, post: Standing): void;
  second?(war: WarRoom): void;
  /** The time is over. Nobody strikes any more; the row tells how it has ended. */
  over?(war: WarRoom): void;
  /** A player is no longer there: he has left, or lost his connection and may come back. */
  gone?(war: WarRoom, player: Player): void;
  /** A player has left for good. */
  left?(war: WarRoom, player: Player, warrior: Warrior): void;
}

const { MapMsgProxy: Tell } = Incoming;

const TICK = 1000;
/** Bosses strike at every second tick. */
const BOSS_STRIKES = 2;
/** How often a made-up player strikes in a second, in percent. */
const STRIKES = 70;
/** Seconds in which whoever has struck a fallen one has helped. */
const HELP = 10;
const ALIVE = 1;
const DEAD = 2;
/** A room where nobody is any more waits so many ticks for those who have lost their connection. */
const PATIENCE = 60;
/** Whoever is back within so many seconds still has his boss, and wins it if it falls meanwhile. */
const GRACE = 12;
/** Where people stand around a place. */
const SCATTER = 60;
/** The type of a fighter that a player's client leads. */
const ROBOT = 6;
/** Seconds in which a client may let one of its fighters do nothing. */
const SILENCE = 6;
/** Skills of common attacks. */
const COMMON = 10_000;
const COMMON_LOOKS = 6;
/** Nobody strikes faster than that, whatever his client says. */
const mayStrikeNow = pace<Player>(10, 4000);

const isPost = (one: Warrior | Standing): one is Standing => 'owner' in one;

/** One map on which players fight each other, and for what stands between them. */
export class WarRoom {
  readonly warriors = new Map<number, Warrior>();
  posts: Standing[] = [];
  /** The seconds at which the fight begins, and ends; 0 for no end. */
  opensAt = 0;
  endsAt = 0;
  isOver = false;
  private readonly rolls: Rolls;
  private readonly stopClock: () => void;
  private ticks = 0;
  private empty = 0;
  private isClosed = false;

  constructor(
    readonly game: GameServer,
    readonly map: MapData,
    private readonly row: WarRow,
    private readonly closed: () => void,
  ) {
    this.rolls = seededRandom(game.clock.second());
    this.stopClock = game.clock.every(TICK, () => this.tick());
  }

  get now(): number {
    return this.game.clock.second();
  }

  get isOpen(): boolean {
    return !this.isOver && this.now >= this.opensAt;
  }

  /** The real players who are there. */
  get players(): Player[] {
    return [...this.warriors.values()].flatMap(({ player, present }) => (player && present ? player : []));
  }

  /** All real players, also those who have left a war that goes on. */
  get fighters(): Player[] {
    return [...this.warriors.values()].flatMap(({ player }) => player ?? []);
  }

  /** The real players who have struck a boss, also those who have lost their connection since. */
  strikersOf({ strikers }: Standing): Player[] {
    return this.fighters.filter(({ id }) => strikers.has(id));
  }

  /** Hands out what a player has won. Whoever has lost his connection finds it in his mail. */
  reward(player: Player, goods: Cost, options?: { show?: boolean }): void {
    if (this.players.includes(player)) give(player, goods, options);
    else sendLeft(player, goods);
  }

  tell<Id extends number>(id: Id, body: BodyOf<Id>, but = 0): void {
    for (const player of this.players) if (player.id !== but) player.send(id, body);
  }

  private show(post: Standing): void {
    for (const player of this.players) player.send(Tell.mapBossNodes, this.postsFor(player, [post]));
  }

  /** Towers and bosses as a client sees them: their names in the player's language, and what they are to him. */
  private postsFor(player: Player, posts: readonly Standing[]): object[] {
    const own = this.warriors.get(player.id)!;
    return posts.map((standing) => {
      const { attr, side, strikers, ...post } = standing;
      return {
        ...post,
        name: inTongueOf(player, post.name),
        camp: side,
        rtime: post.backAt,
        state: attr.lefthp > 0 ? ALIVE : DEAD,
        attr: toldOf(this.asFor(own, standing), standing),
      };
    });
  }

  // Who is there

  awaits(player: Player): boolean {
    return !this.isOver && this.warriors.has(player.id);
  }

  isFighting(player: Player): boolean {
    return this.awaits(player);
  }

  enter(player: Player): void {
    if (!this.warriors.size) this.begin(player);
    const known = this.warriors.get(player.id);
    const own = known ?? this.recruit(player);
    // The others have seen him go.
    if (!own.present) this.tell(Tell.mapAddRole, [this.messageOf(own)], player.id);
    Object.assign(own, { present: true, lostAt: 0 });
    const { x, y } = own;
    player.send(Tell.mapEnterOver, { mapid: this.map.mapId, x, y, own: warriorMessage(own) });
    const others = [...this.warriors.values()].filter((one) => one !== own && (!one.player || one.present));
    if (others.length)
      player.send(
        Tell.mapAddRole,
        others.map((one) => this.messageOf(one)),
      );
    if (this.posts.length) player.send(Tell.mapBossNodes, this.postsFor(player, this.posts));
    this.row.came?.(this, player);
  }

  /** The connection is gone, but the player may come back. */
  lose(player: Player): void {
    const own = this.warriors.get(player.id);
    if (!own?.present) return;
    Object.assign(own, { present: false, lostAt: this.now });
    this.tell(Tell.message31019, [player.id]);
    this.handOver();
    this.row.gone?.(this, player);
  }

  leave(player: Player): void {
    const own = this.warriors.get(player.id);
    if (!own) return;
    this.lose(player);
    this.giveUp(own);
    if (this.row.goesOn) return;
    this.warriors.delete(player.id);
    this.row.left?.(this, player, own);
    if (!this.fighters.length) this.close();
  }

  /** Somebody won't be back in time for his boss. */
  private giveUp(one: Warrior): void {
    one.lostAt = 0;
    this.disown(one, undefined);
  }

  /** Where a side comes from. */
  birthOf(side: number): Place {
    const { role, cx = 0, cy = 0 } = this.map;
    const births = role.birth ?? [];
    const { x, y } = births[Math.max(0, side - 1)] ?? births[0] ?? { x: cx, y: cy };
    return { x: this.about(x), y: this.about(y) };
  }

  private about(value: number): number {
    return Math.round(value + this.rolls.between(-SCATTER, SCATTER));
  }

  private begin(player: Player): void {
    const { row, map, now } = this;
    this.opensAt = now + (row.waits?.(player, map) ?? 0);
    const lasts = row.lasts?.(player, map);
    this.endsAt = lasts ? this.opensAt + lasts : 0;
    const places = map.role.nodes.flatMap(({ paths }) => paths.at(-1) ?? []);
    this.posts = (row.posts?.(player, map) ?? []).map((post, index) => {
      const { x, y } = places[index % places.length];
      const backAt = (post.backAt ?? 0) > now ? post.backAt! : 0;
      const { left, ...row } = post;
      const attr = { ...post.attr, maxhp: post.attr.hp, lefthp: backAt ? 0 : (left ?? post.attr.hp) };
      const state = { id: map.mapId * 10 + index + 1, attr, owner: 0, backAt, strikers: new Set<number>() };
      return { x, y, side: 0, ...row, ...state };
    });
    for (const [index, one] of madeUpPlayers(player.realm, row.crowd).entries()) {
      const side = row.sideOfMadeUp?.(one, player) ?? (row.sides && 1 + (index % row.sides));
      this.warriors.set(one.id, madeUpWarrior(one, player, side, this.birthOf(side)));
    }
  }

  /** A player takes the place of somebody made up. */
  private recruit(player: Player): Warrior {
    const { row } = this;
    const isMadeUp = ({ player: played }: Warrior) => !played;
    const played = (side: number) =>
      [...this.warriors.values()].filter((one) => one.side === side && !isMadeUp(one)).length;
    const sides = Array.from({ length: row.sides }, (_, index) => index + 1);
    const fewest = sides.sort((one, other) => played(one) - played(other) || this.rolls.roll() - 0.5)[0];
    const side = row.sideOf?.(player) ?? fewest ?? 0;
    const [spare] = [...this.warriors.values()].filter((one) => one.side === side && isMadeUp(one));
    if (spare) {
      this.disown(spare, undefined);
      this.warriors.delete(spare.id);
      this.tell(Tell.message31019, [spare.id]);
    }
    const own = warriorOf(player, side, this.birthOf(side));
    this.warriors.set(player.id, own);
    this.tell(Tell.mapAddRole, [this.messageOf(own)], player.id);
    return own;
  }

  /** Made-up players come to help a real one. */
  join(people: readonly MadeUpPlayer[], player: Player): void {
    const side = this.warriors.get(player.id)?.side ?? 0;
    const coming = people
      .filter(({ id }) => !this.warriors.has(id))
      .map((one) => madeUpWarrior(one, player, side, this.birthOf(side)));
    if (!coming.length) return;
    for (const one of coming) this.warriors.set(one.id, one);
    this.tell(
      Tell.mapAddRole,
      coming.map((one) => this.messageOf(one)),
    );
  }

  /** The player whose client plays somebody made up; 0 when the server does. */
  driverOf({ player, side }: Warrior): number {
    if (!this.row.driven || player) return 0;
    return this.players.find(({ id }) => this.warriors.get(id)?.side === side)?.id ?? 0;
  }

  /** When a client is too slow, or its page is hidden, the server leads its fighters. */
  private isDriven(one: Warrior): boolean {
    const since = Math.max(one.drivenAt, this.opensAt);
    return !!this.driverOf(one) && this.now - since < SILENCE;
  }

  private messageOf(one: Warrior): object {
    const isDriven = this.row.driven && !one.player;
    return { ...warriorMessage(one), ...(isDriven && { type: ROBOT, driver: this.driverOf(one) }) };
  }

  /** The fighters that a player's client has led pass to another client. */
  private handOver(): void {
    const others = [...this.warriors.values()].filter(({ player }) => !player);
    // Once it is over the others are on their roads already.
    if (this.row.driven && !this.isOver && this.players.length)
      this.tell(
        Tell.mapAddRole,
        others.map((one) => this.messageOf(one)),
      );
  }

  // Who strikes whom

  mayStrike(one: Warrior, other: Warrior | Standing): boolean {
    if (isPost(other)) {
      const isOwn = other.tower && other.side === one.side;
      return other.attr.lefthp > 0 && !isOwn && (this.row.isExposed?.(this, other) ?? true);
    }
    const isKin = !this.row.strangers && !!one.family && one.family === other.family;
    const isFoe = one.side ? one.side !== other.side : one !== other && !isKin;
    return isFoe && other.life > 0 && other.safeUntil <= this.now && (!other.player || other.present);
  }

  /** A player's client tells of a blow: his own, or that of a fighter that it leads. */
  hit(player: Player, targetId: number, skill: number, damage: number, by = player.id): void {
    const striker = this.warriors.get(by);
    const target = this.warriors.get(targetId) ?? this.posts.find(({ id }) => id === targetId);
    if (!striker || !target || !this.mayAct(striker)) return;
    if (striker.player === player) {
      if (!mayStrikeNow(player, this.game.clock.now())) return;
      this.strike(striker, target, skill, damage);
      const life = this.isOver ? 0 : regainedBy(player, skill, striker.most - striker.life);
      if (life <= 0) return;
      striker.life += life;
      this.tell(Tell.message31020, lifeMessage(striker));
    } else if (this.driverOf(striker) === player.id) {
      striker.drivenAt = this.now;
      this.goBeside(striker, target);
      this.strike(striker, target, skill);
    }
  }

  /** A player has gone somewhere. */
  move(player: Player, x: number, y: number): void {
    const own = this.warriors.get(player.id);
    if (!own || own.life <= 0) return;
    Object.assign(own, { x, y });
    this.tell(Tell.message31021, { id: player.id, x, y }, player.id);
  }

  private mayAct({ life, heldUntil }: Warrior): boolean {
    return this.isOpen && life > 0 && heldUntil <= this.now;
  }

  /** Without a damage it is reckoned here. */
  private strike(by: Warrior, at: Warrior | Standing, skill: number, damage?: number): void {
    if (!this.mayStrike(by, at)) return;
    const blow = damage ?? blowOf(by.attr, at.attr, this.rolls.roll());
    if (isPost(at)) this.strikePost(by, at, skill, blow);
    else this.wound(at, woundOf(at, blow * fairness(by, at), this.now), { by, skill });
  }

  private wound(victim: Warrior, taken: number, { by, skill = 0 }: { by?: Warrior; skill?: number }): void {
    victim.life -= taken;
    if (by) {
      victim.strikers.delete(by.id);
      victim.strikers.set(by.id, this.now);
      const k = victim.life <= 0 ? { k: by.id } : {};
      this.tell(Tell.mapAttack, { u: by.id, s: skill, d: [{ id: victim.id, l: victim.life, ...k }] });
      this.row.struck?.(this, by, victim, taken);
    }
    if (victim.life <= 0) this.fall(victim, by);
  }

  private fall(victim: Warrior, by?: Warrior): void {
    const { now, row } = this;
    const helpers = [...victim.strikers].flatMap(([id, second]) =>
      id !== by?.id && second + HELP > now ? (this.warriors.get(id) ?? []) : [],
    );
    victim.falls++;
    victim.streak = 0;
    victim.killer = by?.id ?? 0;
    victim.backAt = now + (typeof row.revival === 'number' ? row.revival : row.revival(this, victim));
    victim.strikers.clear();
    if (by) {
      by.kills++;
      by.streak++;
    }
    for (const helper of helpers) helper.helps++;
    this.tell(Tell.message31020, lifeMessage(victim));
    this.disown(victim, by);
    row.fell?.(this, victim, by, helpers);
  }

  private standUp(warrior: Warrior): void {
    const { shelter = 0 } = this.row;
    const place = this.birthOf(warrior.side);
    Object.assign(warrior, { life: warrior.most, backAt: 0, target: 0, goal: undefined, ...place });
    warrior.safeUntil = shelter && this.now + shelter;
    this.tell(Tell.message31020, lifeMessage(warrior));
  }

  /** A fallen player stands up again. Answers whether there was anybody to help. */
  revive(player: Player): boolean {
    const own = this.warriors.get(player.id);
    if (!own || own.life > 0 || this.isOver) return false;
    this.standUp(own);
    return true;
  }

  /** A fallen player wants to pay for it. */
  buyRevival(player: Player): void {
    const lies = (this.warriors.get(player.id)?.life ?? 1) <= 0 && !this.isOver;
    if (lies && this.row.paidRevival?.(player)) this.revive(player);
  }

  // Towers and bosses

  private strikePost(by: Warrior, post: Standing, skill: number, damage: number): void {
    const ease = post.attr.maxhp / this.asFor(by, post).maxhp;
    const taken = Math.min(post.attr.lefthp, post.tower ? 1 : Math.ceil(damage * ease));
    post.attr.lefthp -= taken;
    post.strikers.add(by.id);
    // Nobody is ranked by blows on towers.
    if (!post.tower) by.damage += Math.round(taken / ease);
    for (const player of this.players) {
      const left = leftOf(this.asFor(this.warriors.get(player.id)!, post), post);
      player.send(Tell.mapAttack, { u: by.id, s: skill, d: [{ id: post.id, l: left }] });
    }
    this.row.struck?.(this, by, post, taken);
    if (post.tower) {
      if (post.attr.lefthp <= 0) this.capture(post, by);
      return;
    }
    if (!post.owner) this.give(post, by);
    if (post.attr.lefthp <= 0) this.beat(post);
  }

  /** A boss as it is to somebody. */
  private asFor(warrior: Warrior, post: Standing): Met {
    const { player } = warrior;
    if (!player || !this.row.equal) return post.attr;
    return foeFor(warrior, post, () => this.row.posts?.(player, this.map) ?? []);
  }

  private capture(post: Standing, by: Warrior): void {
    post.side = by.side;
    post.attr.lefthp = post.attr.maxhp;
    this.show(post);
    this.row.taken?.(this, post, by);
  }

  private give(post: Standing, to: Warrior | undefined): void {
    post.owner = to?.id ?? 0;
    this.row.taken?.(this, post, to);
  }

  /** What the fallen owned goes to the one who struck him down, if any. */
  private disown({ id }: Warrior, by: Warrior | undefined): void {
    for (const post of this.posts) if (post.owner === id && post.attr.lefthp > 0) this.give(post, by);
  }

  private beat(post: Standing): void {
    post.backAt = post.returns ? this.now + post.returns : 0;
    this.show(post);
    this.row.beaten?.(this, post, this.warriors.get(post.owner));
  }

  private comeBack(post: Standing): void {
    post.attr.lefthp = post.attr.maxhp;
    post.backAt = 0;
    post.strikers.clear();
    this.show(post);
    this.give(post, undefined);
    this.row.returned?.(this, post);
  }

  /** Bosses strike somebody who fights them. */
  private strikeBack(post: Standing): void {
    const near = [...this.warriors.values()].filter(
      (one) => one.life > 0 && (!one.player || one.present) && far(one, post) < 2 * REACH,
    );
    if (post.tower || post.attr.lefthp <= 0 || !near.length) return;
    const victim = near[this.rolls.index(near.length)];
    const blow = blowOf(this.asFor(victim, post), victim.attr, this.rolls.roll());
    const taken = woundOf(victim, blow, this.now);
    this.tell(Tell.mapBossAttack, { u: post.id, d: [{ id: victim.id, l: victim.life - taken }] });
    this.wound(victim, taken, {});
  }

  // The seconds

  private tick(): void {
    this.empty = this.players.length || this.row.goesOn ? 0 : this.empty + 1;
    // Where there is an end, they may come back until then, and are paid.
    if (this.empty > PATIENCE && !this.endsAt) {
      // They don't come back.
      for (const player of this.fighters) this.leave(player);
      this.close();
    }
    if (this.isOver) return;
    if (this.endsAt && this.now >= this.endsAt) {
      this.isOver = true;
      this.row.over?.(this);
      this.close();
      return;
    }
    if (this.empty || !this.isOpen) return;
    this.ticks++;
    for (const post of this.posts) if (post.backAt && this.now >= post.backAt) this.comeBack(post);
    for (const warrior of this.warriors.values()) {
      if (warrior.lostAt && this.now >= warrior.lostAt + GRACE) this.giveUp(warrior);
      if (warrior.life <= 0) {
        if (this.now >= warrior.backAt) this.standUp(warrior);
      } else if (!warrior.player && !this.isDriven(warrior)) this.act(warrior);
    }
    if (this.ticks % BOSS_STRIKES === 0) for (const post of this.posts) this.strikeBack(post);
    this.row.second?.(this);
  }

  /** A made-up player goes to his foe, or strikes. */
  private act(one: Warrior): void {
    if (!this.mayAct(one)) return;
    const target = targetOf(this, one, this.rolls);
    one.target = target?.id ?? 0;
    if (!target) return;
    if (far(one, target) > REACH) this.goTo(one, target);
    else if (this.rolls.chance(STRIKES)) this.strike(one, target, COMMON + this.rolls.index(COMMON_LOOKS));
  }

  /** Everybody has a side of his own beside somebody. */
  private besideOf(one: Warrior, { x, y }: Place): Place {
    const angle = one.id * 2.4;
    const reach = REACH * 0.8;
    return { x: Math.round(x + Math.cos(angle) * reach), y: Math.round(y + Math.sin(angle) * reach * 0.8) };
  }

  private goTo(one: Warrior, target: Place): void {
    const goal = this.besideOf(one, target);
    if (!one.goal || far(one.goal, goal) > REACH / 2) {
      one.goal = goal;
      this.tell(Tell.message31021, { id: one.id, ...goal });
    }
    const way = far(one, one.goal);
    const part = way > PACE ? PACE / way : 1;
    one.x = Math.round(one.x + (one.goal.x - one.x) * part);
    one.y = Math.round(one.y + (one.goal.y - one.y) * part);
    if (part === 1) one.goal = undefined;
  }

  private goBeside(one: Warrior, target: Place): void {
    if (far(one, target) <= REACH) return;
    Object.assign(one, this.besideOf(one, target));
    this.tell(Tell.message31021, { id: one.id, x: one.x, y: one.y }, this.driverOf(one));
  }

  /** Who has taken how much life from the bosses. */
  ranking(player: Player): ReturnType<MapRoom['ranking']> {
    const places = [...this.warriors.values()]
      .filter(({ damage }) => damage > 0)
      .sort((one, other) => other.damage - one.damage);
    const list = places.map(({ id: uid, name, damage: score }, index) => ({
      uid,
      name,
      rank: index + 1,
      score,
    }));
    const place = list.findIndex(({ uid }) => uid === player.id) + 1;
    return { list, place, score: this.warriors.get(player.id)?.damage ?? 0 };
  }

  /** Closes the room once. The last player may leave later, when a new room already has its place. */
  close(): void {
    if (this.isClosed) return;
    this.isClosed = this.isOver = true;
    this.stopClock();
    this.closed();
  }
}
