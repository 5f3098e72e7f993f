/*
 * Runs both relics on the server with one class, whose two instances differ only in the Side they
 * are given. Players summon a boss with an item, call relatives to it, fight it and claim spoils
 * by their place in damage. calledBosses keeps the bosses, hits and challenges and calls back here
 * for the rules; this code adds the daily gift, the limit on rewards and the messages. Requests
 * enter through answer, while new days, family changes and the gates lead to come, which brings
 * the client up to date.
 */
import type { Activity } from '#activities/Activity';
import { personOf } from '#core/chat/sample/people';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import type { Amount } from '#core/goods/enough';
import { freeRolls, seededRandom } from '#core/seededRandom';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { BossTemp } from '#core/tables/templates';
import { type ActivityBook, activityBook } from '#server/core/activityBook';
import { give, pay } from '#server/core/bag';
import { behindGate } from '#server/core/behindGate';
import { type Called, calledBosses, starShare } from '#server/core/calledBosses';
import { foeOf } from '#server/core/foes';
import { joinWorlds } from '#server/core/joinWorlds';
import { attributesOf, role } from '#server/core/records';
import { inTongueOf } from '#server/core/tongue';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { callRelatives, folkAround, isKin, isMember } from '../../family/state/sample/families.ts';
import { lendForm } from '../../looks/dark/sample/books.ts';
import { higherRelic, higherRelicBonus, relic, relicBonus } from './activities.ts';
import {
  bonusOn,
  COMMON,
  HIGHER,
  HIGHER_MAP,
  RELIC_MAP,
  type RelicKind,
  RelicOp,
  STAR,
  spoilsOf,
} from './rules.ts';
import type { RelicBoss, RelicBosses, SouthRelicInfo } from './SouthRelicManager.ts';
import { BONUS, LEVELS, WEIGHTS } from './sample.ts';

const { SouthRelicMsgProxy: Tell, CampaignMsgProxy: TellCampaign } = Incoming;
const { SouthRelicMsgProxy: Ask } = Outgoing;

/** Seconds that a boss stays, and that a fight lasts. */
const STAYS = 7200;
const LASTS = 60;
/** Rewards that one can have in a day. */
const REWARDS = 10;

/**
 * What both relics tell of challenges, before each side shapes it for its own message.
 */
type Counts = Pick<SouthRelicInfo, 'count' | 'buyCount' | 'initCount' | 'haveCount' | 'time'>;

/**
 * Everything in which the two relics differ, so that the class needs few questions about the kind.
 */
interface Side {
  kind: RelicKind;
  row: Activity;
  bonus: Activity;
  first: number;
  bosses: () => readonly BossTemp[];
  item: number;
  /** Lights that each day begins with. */
  daily: number;
  /** A boss has the life of so many ordinary ones, and more with its level. */
  lives: number;
  /**
   * The lowest vipGrade that may enter.
   */
  vip: number;
  challenges: { most: number; period: number; buys: number; price: number };
  tell: Record<'bosses' | 'ranking' | 'end', number>;
  /**
   * A function, because the two messages differ in their fields.
   */
  counts: (player: Player, counts: Counts, helpTime: number) => void;
}

const luck = freeRolls();

/**
 * The fifth number of the setting; if it is missing, no power is needed.
 */
function powerNeeded(): number {
  return parseNotation(TemplateManager.getConfigValue('SOUTH_RELIC_COMMON_NUM'), 'numbers')[4] ?? 0;
}

/** The server's side of one of the relics. */
class Relic {
  readonly activities: ActivityBook[];
  readonly bosses: ReturnType<typeof calledBosses>;
  private readonly book: ActivityBook;
  private readonly own;
  /** The bosses of which a client knows: one that is gone leaves its place empty. */
  private readonly known = new WeakMap<Player, number[]>();

  /**
   * The book and the slice are set before the bosses are made, though their callbacks reach them
   * through this only when called.
   */
  constructor(private readonly side: Side) {
    const { kind, challenges, first } = side;
    const runs = { first, days: 2, every: 7 };
    const { most, period, buys, price } = challenges;
    this.book = activityBook(side.row, {
      runs,
      describe: 'relic_title',
      p1: most,
      p2: period,
      p3: buys,
      p5: price,
      bags: [],
      // The bosses don't exist yet at this point, so they may only be read inside the function.
      owes: (player) => this.bosses.unclaimed(player),
    });
    this.activities = [this.book, activityBook(side.bonus, { runs, p4: BONUS[kind], bags: [] })];
    // The kind is part of the name, which keeps the days, rewards and calls of the two relics
    // apart.
    this.own = slice(`relic${kind}`, () => ({ day: 0, rewards: 0, helpTime: 0 }));
    this.bosses = this.makeBosses();
  }

  private makeBosses() {
    // Held in a constant because foe is a method of the options object and has another this.
    const { side } = this;
    return calledBosses({
      name: `relic${side.kind}`,
      stays: STAYS,
      lasts: LASTS,
      foe(player, level) {
        // Levels start at 1, the list at 0.
        const { name, res } = side.bosses()[level - 1];
        // A level 3 boss of the common relic counts 4 + 3 = 7 lives.
        return foeOf({ name, res }, role(player).chapter, side.lives + level);
      },
      challenges: () => side.challenges,
      folk: folkAround,
      tell: (player) => this.come(player),
      // The id is the seed, so asking again for the same boss gives the same level. WEIGHTS play
      // no part here, unlike in levelDrawn.
      kindOf: (_player, { id }) => 1 + seededRandom(id).index(LEVELS),
      isKin,
      refusal: (player) => (this.isOpen(player) ? undefined : 'public035'),
      // Whoever is there as it falls picks up a few coins; all else is claimed.
      reward: (_player, { left, kind: level }) =>
        left > 0 ? [] : [{ tid: StaticData.TID_GOLD_ID, count: 1000 * level }],
      // Everyone online whom the boss concerns sees its new life, but only the player's own counts
      // are sent again.
      changed: (player, boss) => {
        for (const one of player.game.players.online(player.realm.id))
          if (concerns(one, boss)) this.tellBosses(one);
        this.tellCounts(player);
      },
      began: (player) => this.tellCounts(player),
      isThere: (player, time) => player.send(side.tell.end, { time }),
      // This only shows what waits: nothing is given or marked as paid until claim does so.
      left: (player, boss) => (owes(player, boss) ? this.spoils(player, boss) : []),
    });
  }

  /**
   * Three conditions must hold together: the event runs, the power suffices and the grade is high
   * enough. A player without a cap counts as 0.
   */
  isOpen(player: Player): boolean {
    return (
      this.book.isRunning(player) &&
      (attributesOf(player).cap ?? 0) >= powerNeeded() &&
      role(player).vipGrade >= this.side.vip
    );
  }

  /**
   * Somebody who can't be found stays in the ranking with an empty name.
   */
  private strikers(player: Player, boss: Called) {
    return this.bosses.strikers(boss, (uid) => personOf(player, uid)?.name ?? '');
  }

  /**
   * Places start at 1. Somebody who hasn't struck isn't found, and -1 + 1 makes 0.
   */
  private placeOf(player: Player, boss: Called): number {
    return this.strikers(player, boss).findIndex(({ userId }) => userId === player.id) + 1;
  }

  // What the player is told

  private recordOf(player: Player, boss: Called): RelicBoss {
    // Life is rounded up, so a boss that still stands shows at least 1. The rank is the receiver's
    // own, which is why each player needs a separate record.
    return {
      tid: boss.id,
      userId: boss.caller,
      nickname: boss.name,
      level: boss.kind,
      initHp: boss.life,
      curHp: Math.ceil(boss.life * boss.left),
      // The end of the event drives away whoever is still there.
      endTime: Math.min(boss.since + STAYS, this.book.state(player).end),
      rank: this.placeOf(player, boss),
    };
  }

  private tellBosses(player: Player): void {
    // What is left after the event goes by mail.
    const all = this.isOpen(player) ? this.bosses.seen(player) : [];
    // A fallen boss stays in the list until the player has claimed from it.
    const seen = all.filter((boss) => boss.left > 0 || owes(player, boss));
    // Every known boss starts as null, and the records that follow overwrite those still there.
    // Knowing 7 and 8 and seeing 8 and 9 sends null for 7 and records for 8 and 9.
    const gone = (this.known.get(player) ?? []).map((id) => [id, null]);
    const there = seen.map((boss) => [boss.id, this.recordOf(player, boss)]);
    // Replaced only after gone was built from the old list; the other way round, bosses that left
    // would stay on the client.
    this.known.set(
      player,
      seen.map(({ id }) => id),
    );
    player.send(this.side.tell.bosses, Object.fromEntries([...gone, ...there]) satisfies RelicBosses);
    if (!seen.length) player.send(Tell.southRelicDone, { op: RelicOp.STATE });
  }

  private tellCounts(player: Player): void {
    const { challenges, kind, counts: tell } = this.side;
    const { count, bought: buyCount, since: time } = this.bosses.counts(player);
    const { helpTime, rewards: curCount } = this.own(player);
    // With 2 of 5 challenges left, haveCount is 3.
    const counts = { count, buyCount, time, initCount: challenges.most, haveCount: challenges.most - count };
    tell(player, counts, helpTime);
    player.send(TellCampaign.rewardCount, { [kind]: { maxCount: REWARDS, curCount } });
  }

  come(player: Player): void {
    if (!this.isOpen(player)) {
      // For a closed relic tellBosses finds no bosses, so this sends null for each one the client
      // still knows. A client that knows none hears nothing.
      if (this.known.get(player)?.length) this.tellBosses(player);
      return;
    }
    // This method runs many times a day, so the stored day makes sure that the lights are given
    // once.
    if (this.own(player).day !== player.day) {
      this.own(player).day = player.day;
      give(player, { tid: this.side.item, count: this.side.daily });
    }
    this.tellCounts(player);
    this.tellBosses(player);
  }

  /**
   * The rewards go back to 0 first, because come sends their number to the client.
   */
  newDay(player: Player): void {
    this.own(player).rewards = 0;
    this.bosses.newDay(player);
    this.come(player);
  }

  // What the player does

  private ownBoss(player: Player): Called | undefined {
    return this.bosses
      .seen(player)
      .find((boss) => boss.caller === player.id && this.bosses.stands(player, boss));
  }

  private summon(player: Player): void {
    if (!this.isOpen(player)) player.notice('public035');
    else if (this.ownBoss(player)) player.notice('acboss25');
    else if (!pay(player, { tid: this.side.item, count: 1 })) player.notice('public015');
    else {
      this.bosses.call(player, levelDrawn());
      this.tellBosses(player);
      // Once it has left, the next one can be summoned.
      player.game.clock.after((STAYS + 1) * 1000, () => this.tellBosses(player));
      player.send(Tell.southRelicDone, { op: RelicOp.SUMMON });
    }
  }

  /**
   * Needs a family, a standing boss of one's own and a finished wait, in this order. Only then is
   * the time noted, so a refused call doesn't start a new wait.
   */
  private callHelp(player: Player): void {
    const boss = this.ownBoss(player);
    const now = player.game.clock.second();
    // The wait must fall below 0, as untilCall has it on the client: at exactly 0 the call is
    // still refused.
    const wait = this.own(player).helpTime + StaticData.SOUTH_RELIC_CD - now;
    if (!isMember(player)) player.notice('dragoncraft52');
    else if (!boss) player.notice('southrelic26');
    // A new page doesn't know of the last call.
    else if (wait >= 0) player.notice('southrelic33', wait);
    else {
      this.own(player).helpTime = now;
      const place = inTongueOf(player, this.side.bosses()[boss.kind - 1].name);
      callRelatives(player, { words: '{} came to my light. Bring yours!', place });
      // This must come before the loop: relatives who haven't struck see a boss only once help was
      // asked for.
      this.bosses.askHelp(player, boss);
      for (const one of player.game.players.online(player.realm.id))
        if (one !== player && isKin(one, player.id)) this.tellBosses(one);
      this.tellCounts(player);
    }
  }

  /**
   * The boss is chosen here and the client is told that it may go on. No challenge is taken at
   * this point; the op is sent back so that the client knows which request was answered.
   */
  private fight(player: Player, id: number, op: RelicOp): void {
    const stands = this.bosses.choose(player, id);
    if (!stands) player.notice('southrelic26');
    else if (this.bosses.counts(player).count <= 0) player.notice('boss4');
    else {
      if (this.side.kind === HIGHER) lendForm(player);
      player.send(Tell.southRelicDone, { op });
    }
  }

  /** What a fallen boss has for somebody, stars with his bonus. */
  private spoils(player: Player, boss: Called): Amount[] {
    const { kind } = this.side;
    const share = starShare(player, BONUS[kind]);
    const found = spoilsOf(kind, boss.kind, this.placeOf(player, boss), boss.caller === player.id);
    // A count of 11 with a share of 0.15 gains 2, since 1.65 is rounded up, and makes 13. Other
    // goods stay as they are.
    return found.map(({ tid, count }) => ({
      tid,
      count: tid === STAR ? count + bonusOn(count, share) : count,
    }));
  }

  private claim(player: Player, id: number): void {
    const boss = this.bosses.find(player, id);
    // Covers an unknown boss, one that still stands, one the player had no part in and one already
    // claimed.
    if (!boss || !owes(player, boss)) player.notice('public127');
    else if (this.own(player).rewards >= REWARDS) player.notice('relic_enough');
    else {
      // Marked as paid before giving, so a second claim finds nothing owed. The spoils don't
      // depend on this mark.
      boss.paid.push(player.id);
      this.own(player).rewards++;
      give(player, this.spoils(player, boss), { show: true });
      this.tellBosses(player);
      this.tellCounts(player);
      player.send(Tell.southRelicDone, { op: RelicOp.CLAIM });
    }
  }

  answer(player: Player, value: unknown, boss: unknown): void {
    // The ops that have no branch below, HELP and FIGHT among them, end in fight.
    const op = whole(value, 1, RelicOp.CLAIM) as RelicOp;
    // While the event isn't shown, asking for the state brings no notice, but the list is sent in
    // either case so that old bosses vanish.
    if (!this.book.isShown(player)) {
      if (op !== RelicOp.STATE) player.notice('public035');
      this.tellBosses(player);
    } else if (op === RelicOp.STATE) {
      this.tellCounts(player);
      this.tellBosses(player);
    } else if (op === RelicOp.SUMMON) this.summon(player);
    else if (op === RelicOp.ASK_HELP) this.callHelp(player);
    else if (op === RelicOp.BUY) {
      const refusal = this.bosses.buyChallenge(player);
      if (refusal) player.notice(refusal);
      // Sent after a refusal too, so the client's counts are right either way.
      this.tellCounts(player);
    } else if (op === RelicOp.RANK) {
      const called = this.bosses.find(player, whole(boss));
      // A boss that can't be found gives an empty ranking.
      player.send(this.side.tell.ranking, called ? this.strikers(player, called) : []);
    } else if (op === RelicOp.CLAIM) this.claim(player, whole(boss));
    else this.fight(player, whole(boss), op);
  }
}

/**
 * The caller, those who struck it, and relatives of the caller once help was asked for.
 */
const concerns = (player: Player, { caller, hits, asked }: Called) =>
  caller === player.id || player.id in hits || (asked > 0 && isKin(player, caller));

/** Whether it has left something for the player. */
const owes = (player: Player, { left, caller, hits, paid }: Called) =>
  left <= 0 && (caller === player.id || player.id in hits) && !paid.includes(player.id);

/** Nobody knows who will come. */
function levelDrawn(): number {
  // The sums of the weights are 32, 60, 80, 93 and 100. A roll of 61 first fits under 80, the
  // third, so level 3 comes. The weights must reach 100, or a high roll would find no level and
  // give 0.
  const roll = luck.between(1, 100);
  const upTo = (level: number) => WEIGHTS.slice(0, level + 1).reduce((sum, weight) => sum + weight, 0);
  return WEIGHTS.findIndex((_, level) => roll <= upTo(level)) + 1;
}

const south = new Relic({
  kind: COMMON,
  row: relic,
  bonus: relicBonus,
  first: 2,
  bosses: TemplateManager.getSouthRelicBossList,
  item: StaticData.SOUTH_RELIC_SOMMON,
  daily: 2,
  lives: 4,
  vip: 0,
  challenges: { most: 5, period: 1800, buys: 5, price: 30 },
  tell: {
    bosses: Tell.southRelicInfo,
    ranking: Tell.southRelicDamageRank,
    end: Tell.southRelicEnd,
  },
  // The time of the last call for help isn't in this message, so the third argument is left out.
  counts: (player, counts) => player.send(Tell.southRelicPlayerInfo, counts),
});

const deep = new Relic({
  kind: HIGHER,
  row: higherRelic,
  bonus: higherRelicBonus,
  first: 4,
  bosses: TemplateManager.getSouthRelicHigherBossList,
  item: StaticData.SOUTH_RELIC_HIGHER,
  daily: 1,
  lives: 6,
  vip: StaticData.SOUTH_ELICH_HIGHER_VIP,
  challenges: { most: 3, period: 7200, buys: 3, price: 60 },
  tell: {
    bosses: Tell.southRelicInfo3,
    ranking: Tell.southRelicDamageRank2,
    end: Tell.southRelicEnd2,
  },
  // The same counts as for the common relic, but the time goes out as addTime and helpTime comes
  // along.
  counts: (player, { time: addTime, ...counts }, helpTime) =>
    player.send(Tell.southRelicInfo2, { ...counts, addTime, helpTime }),
});

const sides = [south, deep];

/**
 * Only the first and the fifth value of a request are used: what is asked and the id of the boss.
 */
const answerOf =
  (relic: Relic) =>
  (player: Player, op: unknown, _place: unknown, _none: unknown, boss: unknown): void =>
    relic.answer(player, op, boss);

const relics = defineWorld({
  activities: sides.flatMap(({ activities }) => activities),
  rooms: { [RELIC_MAP]: south.bosses.room, [HIGHER_MAP]: deep.bosses.room },
  requests: { [Ask.southRelicBoss]: answerOf(south), [Ask.southRelicHigherInfo]: answerOf(deep) },
  newDay: (player) => {
    for (const relic of sides) relic.newDay(player);
  },
  // Relatives help each other.
  familied: (player) => {
    // A change of family changes whose bosses concern the player, so both lists are sent anew.
    for (const relic of sides) relic.come(player);
  },
  drops: [{ goods: [StaticData.SOUTH_RELIC_SOMMON], from: 50, boss: 12 }],
});

/** Each opens to those who are strong and noble enough. */
const doors = sides.map((relic) =>
  behindGate(
    (player) => relic.isOpen(player),
    (player) => relic.come(player),
  ),
);

/**
 * Each relic has its own gate, so the common one can open while the higher one stays shut.
 */
export default defineWorld(joinWorlds(relics, ...doors));
