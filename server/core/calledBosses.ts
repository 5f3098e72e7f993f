import { parseNotation } from '#core/data/notation';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import type { Amount } from '#core/goods/enough';
import { type Rolls, seededRandom } from '#core/seededRandom';
import { StaticData } from '#core/tables/StaticData';
import type { TextKey } from '#core/text/TextTable';
import { refill } from '#core/time/refill';
import { slice } from '../defineWorld.ts';
import type { Player } from '../Player.ts';
import { pace } from '../pace.ts';
import type { Realm } from '../Realm.ts';
import { pay } from './bag.ts';
import { Deed, deed } from './deed.ts';
import { raisedPart } from './growthBook.ts';
import type { MadeUpPlayer } from './madeUpPlayers.ts';
import { sendLeft } from './mailBook.ts';
import type { Fighter } from './mapFighters.ts';
import type { Foe, RoomRow } from './mapRoom.ts';
import { ringAt } from './ringAt.ts';
import { roomOf } from './rooms.ts';

/** A boss that somebody has called. */
export interface Called {
  id: number;
  kind: number;
  caller: number;
  /** Who has called it. */
  name: string;
  /** The second at which it came. */
  since: number;
  /** All the life that it came with, and the share of it that is left. */
  life: number;
  left: number;
  /** The share that each has taken, by their ids. */
  hits: Record<number, number>;
  /** The second at which its caller last asked for help; 0 for never. */
  asked: number;
  /** Who has had his reward. */
  paid: number[];
}

interface Challenges {
  /** The most challenges that a player can hold, and the seconds until a spent one is back. */
  most: number;
  period: number;
  /** How many he can buy in a day, and the jade that each costs. */
  buys: number;
  price: number;
}

interface Options {
  /** Names its state. */
  name: string;
  /** Seconds that a boss stays, and that a fight lasts. */
  stays: number;
  lasts: number;
  /** How strong it is, and how it looks to the player: mostly by `foeOf`. */
  foe: (player: Player, kind: number) => Foe;
  challenges: () => Challenges;
  /** Made-up relatives who are there now. They call bosses themselves, and come when they are called. */
  folk: (player: Player) => readonly MadeUpPlayer[];
  /** One of them has called another one. */
  called?: (player: Player, boss: Called) => void;
  /** Tells the player of the bosses of others. Some have left, and relatives have called new ones. */
  tell: (player: Player) => void;
  /** The kind of boss that a made-up relative calls. It may depend on how far this player is. */
  kindOf: (player: Player, caller: MadeUpPlayer) => number;
  /** Whether a player can help this one. */
  isKin: (player: Player, uid: number) => boolean;
  /** Why nobody fights now. */
  refusal?: (player: Player) => TextKey | undefined;
  /** What a fight brings in which the player has taken this share of the boss. */
  reward: (player: Player, boss: Called, share: number) => Amount[];
  /** Its life or its end has changed, and all who see it must be told. The player is involved in it. */
  changed?: (player: Player, boss: Called) => void;
  /** It has fallen by somebody of this name, played or not. Right after that it has changed. */
  fell?: (player: Player, boss: Called, by: string) => void;
  /** A fight begins. */
  began?: (player: Player) => void;
  /** The player is in a fight, or back in it. It ends at this second. */
  isThere: (player: Player, until: number) => void;
  /** What a fallen one still has for somebody who hasn't fetched it. */
  left: (player: Player, boss: Called) => Amount[];
}

/** Made-up relatives stop striking when this share of a boss is left: its fall belongs to real players. */
const REST = 0.15;
/** Relatives who come when they are called: how many blows, how far apart, and how much each takes. */
const HELP = { blows: 6, apart: 7, least: 0.02, most: 0.06 } as const;
/** How many bosses called by made-up relatives stand at any time, and how many relatives join a player's fight. */
const THEIRS = 3;
const COMPANY = 2;
/** Milliseconds after which those who look on see again what a fight has taken of it. */
const GLANCE = 3000;
/** Fallen ones wait so much longer for those who claim late. Then what they have left goes by mail. */
const KEPT = 86_400;

/**
 * An event favours things that players raise elsewhere. Those that the player has raised far enough add to what it pays:
 * this is the sum, as a share. `favours` is the activity's `p4`, which the client reads by `bonusOf`.
 */
export function starShare(player: Player, favours: string): number {
  const [, ...stars] = parseNotation(favours, 'rows');
  const reached = stars.filter(([tid, need = 0]) => {
    const part = [UpgradeTemplate.getMasterTypeByTid(tid), UpgradeTemplate.getSubTypeByTid(tid)] as const;
    return (raisedPart(player, ...part)?.grade ?? 0) >= need;
  });
  return reached.reduce((sum, [, , bonus = 0]) => sum + bonus / 1000, 0);
}

const freshCalls = (most: number) => ({
  count: most,
  since: 0,
  bought: 0,
  /** The boss of the player's fight, or of his next one. */
  chosen: 0,
  /** What the player had taken of it when the fight began. */
  before: 0,
});

/**
 * Bosses that players call with an item: they keep their wounds, everybody's blows are counted, relatives help, and each
 * fight costs a challenge that comes back in time.
 *
 *     const relics = calledBosses({ name: 'relic', … });
 *     relics.call(player, level);
 *     export default defineWorld({ rooms: { [RELIC_MAP]: relics.room } });
 *
 * Before a player enters the map he `choose`s the boss.
 */
export const calledBosses = (options: Options): CalledBosses => new CalledBosses(options);

class CalledBosses {
  readonly room: RoomRow;
  private readonly registry;
  private readonly own;
  /** Who fights which boss. Its life is then counted in their room. */
  private readonly fights = new WeakMap<Realm, Map<number, Set<Player>>>();
  private readonly mayTell = pace<Called>(1, GLANCE);

  constructor(private readonly options: Options) {
    const { name } = options;
    this.registry = slice(`called_${name}`, () => ({ lastId: 0, all: {} as Record<string, Called> }));
    this.own = slice(`calls_${name}`, () => freshCalls(options.challenges().most), `called_${name}`);
    this.room = this.roomRow();
  }

  // The bosses

  find({ realm }: { realm: Realm }, id: number): Called | undefined {
    return this.registry(realm).all[id];
  }

  /** Whether somebody can still fight it. */
  stands(player: Player, { left, since }: Called): boolean {
    return left > 0 && since + this.options.stays > player.game.clock.second();
  }

  /** A boss comes because the player wants it to. What it costs is up to the feature. */
  call(player: Player, kind: number): Called {
    return this.add(player, {
      kind,
      caller: player.id,
      name: player.name,
      since: player.game.clock.second(),
    });
  }

  /** All that have to do with the player: his own, those whose callers want help, and those that he has struck. */
  seen(player: Player): Called[] {
    this.forgetOld(player);
    this.letRelativesCall(player);
    return Object.values(this.registry(player.realm).all).filter(
      ({ caller, asked, hits }) =>
        caller === player.id || player.id in hits || (asked > 0 && this.options.isKin(player, caller)),
    );
  }

  /** What all fallen ones still have for the player. They give it once. */
  unclaimed(player: Player): Amount[] {
    return Object.values(this.registry(player.realm).all).flatMap((boss) => this.takeLeft(player, boss));
  }

  /** Who has taken how much of its life, the most first. */
  strikers(
    { hits, life }: Called,
    nameOf: (uid: number) => string,
  ): { userId: number; nickname: string; damage: number }[] {
    return Object.entries(hits)
      .map(([uid, share]) => ({
        userId: Number(uid),
        nickname: nameOf(Number(uid)),
        damage: Math.round(share * life),
      }))
      .sort((a, b) => b.damage - a.damage);
  }

  private add(player: Player, boss: Pick<Called, 'kind' | 'caller' | 'name' | 'since'>): Called {
    const book = this.registry(player.realm);
    const id = ++book.lastId;
    const { hp: life } = this.options.foe(player, boss.kind).attr;
    book.all[id] = { id, ...boss, life, left: 1, hits: {}, asked: 0, paid: [] };
    return book.all[id];
  }

  private takeLeft(player: Player, boss: Called): Amount[] {
    if (boss.left > 0 || boss.paid.includes(player.id)) return [];
    const goods = this.options.left(player, boss);
    if (goods.length) boss.paid.push(player.id);
    return goods;
  }

  /** A boss that is being fought stays until the fight is over. */
  private forgetOld(player: Player): void {
    const { all } = this.registry(player.realm);
    const now = player.game.clock.second();
    for (const boss of Object.values(all)) {
      const isGone = boss.left > 0 && !this.stands(player, boss) && !this.isFought(player, boss.id);
      if (!isGone && boss.since + this.options.stays + KEPT >= now) continue;
      this.sendLeft(player, boss);
      delete all[boss.id];
    }
  }

  /** What a fallen one still has for anybody goes by mail. */
  private sendLeft({ game }: Player, boss: Called): void {
    for (const uid of new Set([boss.caller, ...Object.keys(boss.hits).map(Number)])) {
      const one = game.players.get(uid);
      if (one) sendLeft(one, this.takeLeft(one, boss));
    }
  }

  // Made-up relatives

  private letRelativesCall(player: Player): void {
    const { folk, stays, kindOf, called } = this.options;
    const now = player.game.clock.second();
    const relatives = folk(player);
    const busy = new Set(Object.values(this.registry(player.realm).all).map(({ caller }) => caller));
    const idle = relatives.filter(({ id }) => !busy.has(id));
    const lacking = Math.max(0, THEIRS - (relatives.length - idle.length));
    const rolls = seededRandom(now);
    for (const one of idle.slice(0, lacking)) {
      const since = now - rolls.index(stays / 2);
      const boss = this.add(player, { kind: kindOf(player, one), caller: one.id, name: one.name, since });
      boss.asked = since;
      take(boss, one.id, 0.1 + 0.5 * rolls.roll());
      called?.(player, boss);
    }
    this.awaitNext(player, new Set(relatives.map(({ id }) => id)));
  }

  /** As soon as one of theirs leaves, another one is called. */
  private awaitNext(player: Player, relatives: ReadonlySet<number>): void {
    const ends = Object.values(this.registry(player.realm).all)
      .filter((boss) => relatives.has(boss.caller) && this.stands(player, boss))
      .map(({ since }) => since + this.options.stays);
    if (!ends.length) return;
    ringAt(player, `called_${this.options.name}`, Math.min(...ends), () => {
      if (player.session) this.options.tell(player);
    });
  }

  /** Has made-up relatives come and strike the boss. Real ones are told by the feature. */
  askHelp(player: Player, boss: Called): void {
    const now = player.game.clock.second();
    boss.asked = now;
    this.comeToHelp(player, boss.id, HELP.blows, seededRandom(now));
  }

  /** One after the other strikes. */
  private comeToHelp(player: Player, id: number, blows: number, rolls: Rolls): void {
    if (!blows) return;
    player.game.clock.after(HELP.apart * 1000, () => {
      const boss = this.find(player, id);
      const folk = this.options.folk(player);
      if (!boss || !folk.length || !this.stands(player, boss)) return;
      const share = Math.min(HELP.least + (HELP.most - HELP.least) * rolls.roll(), boss.left - REST);
      if (share <= 0 || this.isFought(player, id)) return;
      take(boss, folk[rolls.index(folk.length)].id, share);
      this.options.changed?.(player, boss);
      this.comeToHelp(player, id, blows - 1, rolls);
    });
  }

  // Challenges

  counts(player: Player) {
    const { most, period, buys } = this.options.challenges();
    const { count, since, bought } = this.own(player);
    const now = player.game.clock.second();
    const { left, ...state } = refill({ count, most, since, period }, now);
    Object.assign(this.own(player), state);
    return { count: state.count, bought, buys, most, since: state.since, nextAt: left ? now + left : 0 };
  }

  /** Sells a challenge. Answers why not. */
  buyChallenge(player: Player): TextKey | undefined {
    const { count, bought, buys, most } = this.counts(player);
    if (count >= most) return 'southrelic15';
    if (bought >= buys) return '304';
    const { price } = this.options.challenges();
    if (!pay(player, { tid: StaticData.TID_JADE_ID, count: price })) return 'moneyType6';
    this.own(player).count++;
    this.own(player).bought++;
    return undefined;
  }

  newDay(player: Player): void {
    this.own(player).bought = 0;
  }

  // Fights

  /** The boss of the player's fight. */
  chosen(player: Player): Called | undefined {
    return this.find(player, this.own(player).chosen);
  }

  /** The boss of the player's next fight. Answers whether there is one: whoever fights stays with his. */
  choose(player: Player, id: number): boolean {
    const { chosen } = this.own(player);
    const isFighting = this.fightersOf(player, chosen).has(player) && roomOf(player)?.isFighting(player);
    if (isFighting && id !== chosen) return false;
    const boss = this.find(player, id);
    this.own(player).chosen = boss ? id : 0;
    return !!boss && this.stands(player, boss);
  }

  private fightersOf({ realm }: Player, id: number): Set<Player> {
    const known = this.fights.get(realm) ?? new Map<number, Set<Player>>();
    this.fights.set(realm, known);
    const fighters = known.get(id) ?? new Set();
    known.set(id, fighters);
    return fighters;
  }

  private isFought(player: Player, id: number): boolean {
    return !!this.fights.get(player.realm)?.get(id)?.size;
  }

  private over(player: Player): void {
    const boss = this.chosen(player);
    if (!boss) return;
    this.fightersOf(player, boss.id).delete(player);
    this.options.changed?.(player, boss);
  }

  private struck(
    player: Player,
    { id, name }: Fighter,
    { lefthp, maxhp }: { lefthp: number; maxhp: number },
    taken: number,
  ) {
    const boss = this.chosen(player);
    if (!boss) return;
    boss.hits[id] = (boss.hits[id] ?? 0) + taken / maxhp;
    boss.left = lefthp / maxhp;
    if (boss.left <= 0) {
      this.options.fell?.(player, boss, name);
      // After the last midnight nobody can claim any more.
      if (this.options.refusal?.(player)) this.sendLeft(player, boss);
      this.over(player);
    } else if (this.mayTell(boss, player.game.clock.now())) this.options.changed?.(player, boss);
  }

  private roomRow(): RoomRow {
    const { options } = this;
    return {
      // A fight that ends with its time counts as won, and pays for the life taken, though the boss may still stand.
      passes: true,
      lasts: () => options.lasts,
      ownTime: true,
      equal: true,
      revival: 8,
      shared: (player) => this.own(player).chosen,
      company: (player) => (this.chosen(player)?.asked ? options.folk(player).slice(0, COMPANY) : []),
      refusal: (player) => {
        const boss = this.chosen(player);
        if (!boss || !this.stands(player, boss)) return 'southrelic26';
        return options.refusal?.(player) ?? (this.counts(player).count > 0 ? undefined : 'boss4');
      },
      foes: (player, _map, pass) => {
        const boss = this.chosen(player);
        if (pass > 1 || !boss) return [];
        const foe = options.foe(player, boss.kind);
        return [{ ...foe, left: Math.ceil(foe.attr.hp * boss.left) }];
      },
      came: (player) => {
        const { count } = this.counts(player);
        const book = this.own(player);
        book.count = count - 1;
        book.before = this.chosen(player)?.hits[player.id] ?? 0;
        this.fightersOf(player, book.chosen).add(player);
        options.began?.(player);
      },
      brokenOff: (player) => {
        this.own(player).count = this.counts(player).count + 1;
      },
      isThere: (player, _map, { until }) => options.isThere(player, until),
      struck: (player, by, { attr }, taken) => this.struck(player, by, attr, taken),
      reward: (player) => {
        const boss = this.chosen(player);
        return boss
          ? options.reward(player, boss, (boss.hits[player.id] ?? 0) - this.own(player).before)
          : [];
      },
      won: (player) => {
        this.over(player);
        deed(player, Deed.BOSS);
      },
      lost: (player) => this.over(player),
    };
  }
}

function take(boss: Called, uid: number, share: number): void {
  const taken = Math.min(share, boss.left);
  boss.hits[uid] = (boss.hits[uid] ?? 0) + taken;
  boss.left -= taken;
}
