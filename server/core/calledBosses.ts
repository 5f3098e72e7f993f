import { parseNotation } from '#core/data/notation';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import type { Amount } from '#core/goods/enough';
import { type Rolls, seededRandom } from '#core/seededRandom';
import { StaticData } from '#core/tables/StaticData';
import { refill } from '#core/time/refill';
import { slice } from '../defineWorld.ts';
import type { Player } from '../Player.ts';
import type { Realm } from '../Realm.ts';
import { pay } from './bag.ts';
import { raisedPart } from './growthBook.ts';
import type { MadeUpPlayer } from './madeUpPlayers.ts';
import type { Foe, RoomRow } from './mapRoom.ts';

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
  /** So many one holds at most; each comes back after so many seconds. */
  most: number;
  period: number;
  /** So many are sold in a day, for so much jade each. */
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
  /** Relatives whom nobody plays, and who are there now. They call bosses themselves, and come when they are called. */
  folk: (player: Player) => readonly MadeUpPlayer[];
  /** One of them has called another one. */
  called?: (player: Player, boss: Called) => void;
  /** What such a relative calls, in a world with this player. */
  kindOf: (player: Player, caller: MadeUpPlayer) => number;
  /** Whether a player can help this one. */
  isKin: (player: Player, uid: number) => boolean;
  /** Why nobody fights now. */
  refusal?: (player: Player) => string | undefined;
  /** What a fight brings in which the player has taken this share of the boss. */
  reward: (player: Player, boss: Called, share: number) => Amount[];
  /** Its life or its end are others: whoever sees it should hear of it. The player is one who has to do with it. */
  changed?: (player: Player, boss: Called) => void;
  /** It has fallen. Right after that it has changed. */
  fell?: (player: Player, boss: Called) => void;
  /** The fight begins, and ends at this second. */
  began?: (player: Player, until: number) => void;
}

/** Whom nobody plays leaves the last part to those who are played. */
const REST = 0.15;
/** Relatives who come when they are called: how many blows, how far apart, and how much each takes. */
const HELP = { blows: 6, apart: 7, least: 0.02, most: 0.06 } as const;
/** Bosses that relatives have standing at any time, and who of them fights along. */
const THEIRS = 3;
const COMPANY = 2;
/** Fallen ones are remembered so much longer, for those who claim late. */
const KEPT = 86_400;

/**
 * What the things add that an event favours and the player has raised far enough, as a share. The favours are those of its
 * `p4`, which the client reads by `bonusOf`.
 */
export function starShare(player: Player, favours: string): number {
  const [, ...stars] = parseNotation(favours, 'rows');
  const reached = stars.filter(([tid, need = 0]) => {
    const part = [UpgradeTemplate.getMasterTypeByTid(tid), UpgradeTemplate.getSubTypeByTid(tid)] as const;
    return (raisedPart(player, ...part)?.grade ?? 0) >= need;
  });
  return reached.reduce((sum, [, , bonus = 0]) => sum + bonus / 1000, 0);
}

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
export function calledBosses(options: Options) {
  const { name, stays, lasts, challenges } = options;
  const registry = slice(`called_${name}`, () => ({ lastId: 0, all: {} as Record<string, Called> }));
  const fresh = () => ({
    count: challenges().most,
    since: 0,
    bought: 0,
    chosen: 0,
    /** What the player had taken of the boss when the fight began. */
    before: 0,
  });
  const own = slice(`calls_${name}`, fresh, `called_${name}`);

  const find = ({ realm }: { realm: Realm }, id: number): Called | undefined => registry(realm).all[id];
  const isGone = ({ since, left }: Called, now: number) => left > 0 && since + stays <= now;
  const stands = (boss: Called, now: number) => boss.left > 0 && !isGone(boss, now);

  function add(player: Player, boss: Pick<Called, 'kind' | 'caller' | 'name' | 'since'>): Called {
    const book = registry(player.realm);
    const id = ++book.lastId;
    const { hp: life } = options.foe(player, boss.kind).attr;
    book.all[id] = { id, ...boss, life, left: 1, hits: {}, asked: 0, paid: [] };
    return book.all[id];
  }

  /** Forgets what is long gone, and lets relatives call some of their own. */
  function liveOn(player: Player): void {
    const { all } = registry(player.realm);
    const now = player.game.clock.second();
    for (const boss of Object.values(all))
      if (isGone(boss, now) || boss.since + stays + KEPT < now) delete all[boss.id];
    const folk = options.folk(player);
    const busy = new Set(Object.values(all).map(({ caller }) => caller));
    const theirs = folk.filter(({ id }) => busy.has(id)).length;
    const rolls = seededRandom(now);
    for (const one of folk.filter(({ id }) => !busy.has(id)).slice(0, Math.max(0, THEIRS - theirs))) {
      const since = now - rolls.index(stays / 2);
      const boss = add(player, { kind: options.kindOf(player, one), caller: one.id, name: one.name, since });
      boss.asked = since;
      take(boss, one.id, 0.1 + 0.5 * rolls.roll());
      options.called?.(player, boss);
    }
  }

  function take(boss: Called, uid: number, share: number): void {
    const taken = Math.min(share, boss.left);
    boss.hits[uid] = (boss.hits[uid] ?? 0) + taken;
    boss.left -= taken;
  }

  /** One relative after the other comes by and strikes. */
  function comeToHelp(player: Player, id: number, blows: number, rolls: Rolls): void {
    if (!blows) return;
    player.game.clock.after(HELP.apart * 1000, () => {
      const boss = find(player, id);
      const folk = options.folk(player);
      if (!boss || !folk.length || !stands(boss, player.game.clock.second())) return;
      const share = Math.min(HELP.least + (HELP.most - HELP.least) * rolls.roll(), boss.left - REST);
      if (share <= 0 || fought(player, id)) return;
      take(boss, folk[rolls.index(folk.length)].id, share);
      options.changed?.(player, boss);
      comeToHelp(player, id, blows - 1, rolls);
    });
  }

  /** Those who fight it have its life in their room. */
  const inFight = new WeakMap<Realm, Set<number>>();
  const fought = ({ realm }: Player, id: number) => !!inFight.get(realm)?.has(id);
  const fighting = ({ realm }: Player) => {
    const known = inFight.get(realm) ?? new Set();
    inFight.set(realm, known);
    return known;
  };

  const counts = (player: Player) => {
    const { most, period, buys } = challenges();
    const { count, since, bought } = own(player);
    const now = player.game.clock.second();
    const { left, ...state } = refill({ count, most, since, period }, now);
    Object.assign(own(player), state);
    return { count: state.count, bought, buys, most, since: state.since, nextAt: left ? now + left : 0 };
  };

  const room: RoomRow = {
    // Whatever is left of it, the fight was worth something.
    passes: true,
    lasts: () => lasts,
    revival: 8,
    shared: (player) => own(player).chosen,
    company: (player) =>
      find(player, own(player).chosen)?.asked ? options.folk(player).slice(0, COMPANY) : [],
    refusal(player) {
      const boss = find(player, own(player).chosen);
      if (!boss || !stands(boss, player.game.clock.second())) return 'southrelic26';
      return options.refusal?.(player) ?? (counts(player).count > 0 ? undefined : 'boss4');
    },
    foes(player, _map, pass) {
      const boss = find(player, own(player).chosen);
      if (pass > 1 || !boss) return [];
      fighting(player).add(boss.id);
      const foe = options.foe(player, boss.kind);
      return [{ ...foe, left: Math.ceil(foe.attr.hp * boss.left) }];
    },
    came(player, _map, { seconds }) {
      const { count } = counts(player);
      const book = own(player);
      book.count = count - 1;
      book.before = find(player, book.chosen)?.hits[player.id] ?? 0;
      options.began?.(player, player.game.clock.second() + lasts - seconds);
    },
    struck(player, { id }, { attr }, taken) {
      const boss = find(player, own(player).chosen);
      if (!boss) return;
      boss.hits[id] = (boss.hits[id] ?? 0) + taken / attr.maxhp;
      boss.left = attr.lefthp / attr.maxhp;
      if (boss.left > 0) return;
      options.fell?.(player, boss);
      over(player, boss);
    },
    reward(player) {
      const boss = find(player, own(player).chosen);
      if (!boss) return [];
      return options.reward(player, boss, (boss.hits[player.id] ?? 0) - own(player).before);
    },
    won: (player) => over(player, find(player, own(player).chosen)),
    lost: (player) => over(player, find(player, own(player).chosen)),
  };

  function over(player: Player, boss: Called | undefined): void {
    if (!boss) return;
    fighting(player).delete(boss.id);
    options.changed?.(player, boss);
  }

  return {
    room,
    find,
    counts,

    /** Whether somebody can still fight it. */
    stands: (player: Player, boss: Called) => stands(boss, player.game.clock.second()),

    /** A boss comes because the player wants it to. What it costs is up to the feature. */
    call: (player: Player, kind: number): Called =>
      add(player, { kind, caller: player.id, name: player.name, since: player.game.clock.second() }),

    /** All that have to do with the player: his own, those whose callers want help, and those that he has struck. */
    seen(player: Player): Called[] {
      liveOn(player);
      return Object.values(registry(player.realm).all).filter(
        ({ caller, asked, hits }) =>
          caller === player.id || player.id in hits || (asked > 0 && options.isKin(player, caller)),
      );
    },

    /** The boss of the player's fight. */
    chosen: (player: Player): Called | undefined => find(player, own(player).chosen),

    /** The boss of the player's next fight. Answers whether there is one. */
    choose(player: Player, id: number): boolean {
      const boss = find(player, id);
      own(player).chosen = boss ? id : 0;
      return !!boss && stands(boss, player.game.clock.second());
    },

    /** Relatives whom nobody plays come by. Those who are played are told by the feature. */
    askHelp(player: Player, boss: Called): void {
      const now = player.game.clock.second();
      boss.asked = now;
      comeToHelp(player, boss.id, HELP.blows, seededRandom(now));
    },

    /** Sells a challenge. Answers why not. */
    buyChallenge(player: Player): string | undefined {
      const { count, bought, buys, most } = counts(player);
      if (count >= most) return 'southrelic15';
      if (bought >= buys) return '304';
      if (!pay(player, { tid: StaticData.TID_JADE_ID, count: challenges().price })) return 'moneyType6';
      own(player).count++;
      own(player).bought++;
      return undefined;
    },

    newDay(player: Player): void {
      own(player).bought = 0;
    },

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
    },
  };
}
