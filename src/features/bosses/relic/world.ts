import type { Activity } from '#activities/Activity';
import { personOf } from '#core/chat/sample/people';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { freeRolls, seededRandom } from '#core/seededRandom';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { BossTemp } from '#core/tables/templates';
import { activityBook } from '#server/core/activityBook';
import { give, pay } from '#server/core/bag';
import { type Called, calledBosses, starShare } from '#server/core/calledBosses';
import { Deed, deed } from '#server/core/deed';
import { foeOf } from '#server/core/foes';
import { attributesOf, role } from '#server/core/records';
import { inTongueOf } from '#server/core/tongue';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { callRelatives, folkAround, isKin, isMember } from '../../family/state/sample/families.ts';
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

type Counts = Pick<SouthRelicInfo, 'count' | 'buyCount' | 'initCount' | 'haveCount' | 'time'>;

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
  vip: number;
  challenges: { most: number; period: number; buys: number; price: number };
  tell: Record<'bosses' | 'ranking' | 'end', number>;
  counts: (player: Player, counts: Counts, helpTime: number) => void;
}

const luck = freeRolls();

function powerNeeded(): number {
  return parseNotation(TemplateManager.getConfigValue('SOUTH_RELIC_COMMON_NUM'), 'numbers')[4] ?? 0;
}

/** The server's side of one of the relics. */
function relicOf(side: Side) {
  const { kind, item, challenges, tell } = side;
  const runs = { first: side.first, days: 2, every: 7 };
  const { most, period, buys, price } = challenges;
  const book = activityBook(side.row, {
    runs,
    describe: 'relic_title',
    p1: most,
    p2: period,
    p3: buys,
    p5: price,
    bags: [],
  });
  const bonus = activityBook(side.bonus, { runs, p4: BONUS[kind], bags: [] });
  const own = slice(`relic${kind}`, () => ({ day: 0, rewards: 0, helpTime: 0 }));

  const isOpen = (player: Player) =>
    book.isRunning(player) &&
    (attributesOf(player).cap ?? 0) >= powerNeeded() &&
    role(player).vipGrade >= side.vip;

  const bosses = calledBosses({
    name: `relic${kind}`,
    stays: STAYS,
    lasts: LASTS,
    foe(player, level) {
      const { name, res } = side.bosses()[level - 1];
      return foeOf({ name, res }, role(player).chapter, side.lives + level);
    },
    challenges: () => challenges,
    folk: folkAround,
    kindOf: (_player, { id }) => 1 + seededRandom(id).index(LEVELS),
    isKin,
    refusal: (player) => (isOpen(player) ? undefined : 'public035'),
    // Whoever is there as it falls picks up a few coins; all else is claimed.
    reward: (_player, { left, kind: level }) =>
      left > 0 ? [] : [{ tid: StaticData.TID_GOLD_ID, count: 1000 * level }],
    changed(player, boss) {
      for (const one of player.game.players.online(player.realm.id)) if (concerns(one, boss)) tellBosses(one);
      tellCounts(player);
    },
    began(player, time) {
      player.send(tell.end, { time });
      tellCounts(player);
      deed(player, Deed.BOSS);
    },
  });

  const concerns = (player: Player, { caller, hits, asked }: Called) =>
    caller === player.id || player.id in hits || (asked > 0 && isKin(player, caller));

  const strikers = (player: Player, boss: Called) =>
    bosses.strikers(boss, (uid) => personOf(player, uid)?.name ?? '');
  const placeOf = (player: Player, boss: Called) =>
    strikers(player, boss).findIndex(({ userId }) => userId === player.id) + 1;

  /** Whether it has left something for the player. */
  const owes = (player: Player, { left, caller, hits, paid }: Called) =>
    left <= 0 && (caller === player.id || player.id in hits) && !paid.includes(player.id);

  const recordOf = (player: Player, boss: Called): RelicBoss => ({
    tid: boss.id,
    userId: boss.caller,
    nickname: boss.name,
    level: boss.kind,
    initHp: boss.life,
    curHp: Math.ceil(boss.life * boss.left),
    endTime: boss.since + STAYS,
    rank: placeOf(player, boss),
  });

  /** Those of which the client knows: one that is gone leaves its place empty. */
  const known = new WeakMap<Player, number[]>();

  function tellBosses(player: Player): void {
    const seen = bosses.seen(player).filter((boss) => boss.left > 0 || owes(player, boss));
    const gone = (known.get(player) ?? []).map((id) => [id, null]);
    const there = seen.map((boss) => [boss.id, recordOf(player, boss)]);
    known.set(
      player,
      seen.map(({ id }) => id),
    );
    player.send(tell.bosses, Object.fromEntries([...gone, ...there]) satisfies RelicBosses);
    if (!seen.length) player.send(Tell.southRelicDone, { op: RelicOp.STATE });
  }

  function tellCounts(player: Player): void {
    const { count, bought: buyCount, since: time } = bosses.counts(player);
    const { helpTime, rewards: curCount } = own(player);
    const counts = { count, buyCount, time, initCount: challenges.most, haveCount: challenges.most - count };
    side.counts(player, counts, helpTime);
    player.send(TellCampaign.rewardCount, { [kind]: { maxCount: REWARDS, curCount } });
  }

  function come(player: Player): void {
    if (!isOpen(player)) return;
    if (own(player).day !== player.day) {
      own(player).day = player.day;
      give(player, { tid: item, count: side.daily });
    }
    tellCounts(player);
    tellBosses(player);
  }

  const ownBoss = (player: Player) =>
    bosses.seen(player).find((boss) => boss.caller === player.id && bosses.stands(player, boss));

  /** Nobody knows who will come. */
  function levelDrawn(): number {
    const roll = luck.between(1, 100);
    const upTo = (level: number) => WEIGHTS.slice(0, level + 1).reduce((sum, weight) => sum + weight, 0);
    return WEIGHTS.findIndex((_, level) => roll <= upTo(level)) + 1;
  }

  function summon(player: Player): void {
    if (!isOpen(player)) player.notice('public035');
    else if (ownBoss(player)) player.notice('acboss25');
    else if (!pay(player, { tid: item, count: 1 })) player.notice('public015');
    else {
      bosses.call(player, levelDrawn());
      tellBosses(player);
      // Once it has left, the next one can be summoned.
      player.game.clock.after((STAYS + 1) * 1000, () => tellBosses(player));
      player.send(Tell.southRelicDone, { op: RelicOp.SUMMON });
    }
  }

  function callHelp(player: Player): void {
    const boss = ownBoss(player);
    const now = player.game.clock.second();
    if (!boss || !isMember(player)) player.notice('dragoncraft52');
    else if (own(player).helpTime + StaticData.SOUTH_RELIC_CD < now) {
      own(player).helpTime = now;
      const place = inTongueOf(player, side.bosses()[boss.kind - 1].name);
      callRelatives(player, { words: '{} came to my light. Bring yours!', place });
      bosses.askHelp(player, boss);
      for (const one of player.game.players.online(player.realm.id))
        if (one !== player && isKin(one, player.id)) tellBosses(one);
      tellCounts(player);
    }
  }

  function fight(player: Player, id: number, op: RelicOp): void {
    const stands = bosses.choose(player, id);
    if (!stands) player.notice('southrelic26');
    else if (bosses.counts(player).count <= 0) player.notice('boss4');
    else player.send(Tell.southRelicDone, { op });
  }

  function claim(player: Player, id: number): void {
    const boss = bosses.find(player, id);
    if (!boss || !owes(player, boss)) player.notice('public127');
    else if (own(player).rewards >= REWARDS) player.notice('relic_enough');
    else {
      boss.paid.push(player.id);
      own(player).rewards++;
      const share = starShare(player, BONUS[kind]);
      const found = spoilsOf(kind, boss.kind, placeOf(player, boss), boss.caller === player.id);
      const goods = found.map(({ tid, count }) => ({
        tid,
        count: tid === STAR ? count + bonusOn(count, share) : count,
      }));
      give(player, goods, { show: true });
      tellBosses(player);
      tellCounts(player);
      player.send(Tell.southRelicDone, { op: RelicOp.CLAIM });
    }
  }

  function answer(player: Player, value: unknown, boss: unknown): void {
    const op = whole(value, 1, RelicOp.CLAIM) as RelicOp;
    if (!book.isShown(player)) return;
    if (op === RelicOp.STATE) {
      tellCounts(player);
      tellBosses(player);
    } else if (op === RelicOp.SUMMON) summon(player);
    else if (op === RelicOp.ASK_HELP) callHelp(player);
    else if (op === RelicOp.BUY) {
      const refusal = bosses.buyChallenge(player);
      if (refusal) player.notice(refusal);
      tellCounts(player);
    } else if (op === RelicOp.RANK) {
      const called = bosses.find(player, whole(boss));
      player.send(tell.ranking, called ? strikers(player, called) : []);
    } else if (op === RelicOp.CLAIM) claim(player, whole(boss));
    else fight(player, whole(boss), op);
  }

  return {
    activities: [book, bonus],
    room: bosses.room,
    answer: (player: Player, op: unknown, _place: unknown, _none: unknown, boss: unknown) =>
      answer(player, op, boss),
    come,
    newDay(player: Player): void {
      own(player).rewards = 0;
      bosses.newDay(player);
      come(player);
    },
  };
}

const south = relicOf({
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
  counts: (player, counts) => player.send(Tell.southRelicPlayerInfo, counts),
});

const deep = relicOf({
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
  counts: (player, { time: addTime, ...counts }, helpTime) =>
    player.send(Tell.southRelicInfo2, { ...counts, addTime, helpTime }),
});

const sides = [south, deep];

export default defineWorld({
  activities: sides.flatMap(({ activities }) => activities),
  rooms: { [RELIC_MAP]: south.room, [HIGHER_MAP]: deep.room },
  requests: { [Ask.southRelicBoss]: south.answer, [Ask.southRelicHigherInfo]: deep.answer },
  login: {
    counters: (player) => {
      for (const { come } of sides) come(player);
    },
  },
  newDay: (player) => {
    for (const { newDay } of sides) newDay(player);
  },
  drops: [{ goods: [StaticData.SOUTH_RELIC_SOMMON], from: 50, boss: 12 }],
});
