/*
 * Runs the camp hunt on the server: players pay to call bosses, relatives come to help, and fights
 * earn camp money, gold and points in a contest. Client requests arrive as a numbered operation
 * and go through `operations`, while `bosses` keeps the called bosses and calls back here when one
 * is fought, changes or falls. A player's slice holds his camp money, the calls of the day and the
 * day of his last gift; the log of deeds belongs to a realm. The trader takes the same camp money
 * for his wares.
 */
import { personOf } from '#core/chat/sample/people';
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { CAMP_MONEY } from '#core/goods/money';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { activityBook } from '#server/core/activityBook';
import { give, pay } from '#server/core/bag';
import { behindGate } from '#server/core/behindGate';
import { type Called, calledBosses, starShare } from '#server/core/calledBosses';
import { contest } from '#server/core/contest';
import { foeOf } from '#server/core/foes';
import { joinWorlds } from '#server/core/joinWorlds';
import { sendMail } from '#server/core/mailBook';
import { role } from '#server/core/records';
import { inTongueOf } from '#server/core/tongue';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { callRelatives, folkAround, isKin, relativesOnline } from '../../family/state/sample/families.ts';
import type { CampRecord } from './ActiveCampManager.ts';
import { activeBoss, activeGood } from './activities.ts';
import {
  BOSS_STAYS,
  BossState,
  CAMP_FRAME,
  CAMP_MAP,
  CAMP_PLACES,
  CAMP_RANK,
  CampOp,
  campBoss,
  campBosses,
  FIGHT_LASTS,
  limits,
  Preview,
} from './rules.ts';
import { beasts, DRUMSTICK, ended, fallen, PRICE, tiers, wares } from './sample.ts';

const { ActiveCampMsgProxy: Ask } = Outgoing;
const { ActiveCampMsgProxy: Tell, FunnyMsgProxy: TellFunny } = Incoming;

/**
 * Shared by the hunt and the trader, so the shop keeps the same days as the bosses.
 */
const runs = { first: 6, days: 3, every: 7 };
/** A bonus for pets, and for three companions that are raised elsewhere. */
const BONUS = '2,200|48001000001,3,50|31002000001,5,50|92001000001,5,50';
const MONEY_COUNTER = 20_144;
/** Drumsticks that each day of the hunt begins with. */
const DAILY = 3;
/** A boss has the life of so many ordinary ones. */
const LIVES = 6;
const HOUR = 3600;
const LOG = 20;
/**
 * Strikers who get a letter when a boss falls. The places of the contest are counted apart, by
 * CAMP_PLACES.
 */
const PLACES = 3;

/**
 * `day` is the day on which the drumsticks were last given, and `calls` counts the bosses called
 * since the last new day.
 */
const own = slice('camp', () => ({ money: 0, calls: 0, day: 0 }));
const log = slice('campLog', () => ({ lines: [] as CampRecord[] }));

const hunt = activityBook(activeBoss, {
  runs,
  describe: 'camp_title',
  detail: 'camp_detail',
  p4: BONUS,
  // Places win them when all is over; nobody claims.
  bags: tiers.map(([value, goods]) => ({ goods, need: 1, conditions: [{ value }] })),
  // `bosses` is declared further down, so it may only be read inside this function, once the
  // module has loaded.
  owes: (player) => bosses.unclaimed(player),
});

const trader = activityBook(activeGood, {
  runs,
  p1: PRICE,
  bags: wares.map(([goods, times]) => ({
    goods,
    times,
    cost: `${CAMP_MONEY},${PRICE}`,
    conditions: [{ value: PRICE, p1: CAMP_MONEY }],
  })),
});

const hunters = contest({
  name: CAMP_RANK,
  book: hunt,
  // Grows faster than strength: with strength 4 and share 0.5 it gives 2600 * 8 * 0.5 = 10400.
  rivals: ({ strength }, share) => 2600 * strength ** 1.5 * share,
  places: CAMP_PLACES,
  // Takes the first tier that reaches down to the place, so tiers must be sorted by their last
  // place. If they ended at 1, 3 and 10, place 2 would win the second, and place 11 nothing.
  prize: (place) => tiers.find(([last]) => place <= last)?.[1],
  letter: ended,
});

/**
 * A frame without an entry in the table asks for chapter 0, so then the running hunt alone
 * decides.
 */
const isOpen = (player: Player) =>
  hunt.isRunning(player) && role(player).chapter >= (StaticData.FRAME_CHAPTER_CHECK?.[CAMP_FRAME] ?? 0);
const qualityOf = ({ kind }: Pick<Called, 'kind'>) => campBoss(kind)?.grade ?? 1;

const bosses = calledBosses({
  name: 'camp',
  stays: BOSS_STAYS,
  lasts: FIGHT_LASTS,
  foe: (_player, kind) => {
    const { name = '', res } = campBoss(kind) ?? {};
    // Kinds count from 1 and the list from 0, so a kind must lie between 1 and the length of
    // `beasts`.
    return foeOf({ name, res }, beasts[kind - 1].chapter, LIVES);
  },
  challenges() {
    // Limits are read by position. The first, skipped here, is the number of calls a day, which
    // `call` and `tellCounts` use.
    const [, most, buys, price] = limits();
    return { most, buys, price, period: HOUR };
  },
  folk: folkAround,
  // None that the player could only look at.
  kindOf: (player, { id }) => {
    const reached = beasts.filter(({ chapter }) => chapter <= role(player).chapter).length;
    // The same id keeps its kind while the player's reach stays the same: with 4 beasts reached,
    // id 10 gives 1 + 10 % 4 = 3. The 1 in `max` prevents a remainder by zero when none is
    // reached.
    return 1 + (id % Math.max(1, reached));
  },
  isKin,
  called: (player, boss) => write(player, boss, 'call', boss.name),
  tell: (player) => void (isOpen(player) && tellHelp(player)),
  refusal: (player) => (isOpen(player) ? undefined : 'public035'),
  reward(player, boss, share) {
    // For grade 2 and a share of 0.25 the worth is 0.5: 200 points, 5 + 30 = 35 camp money before
    // the bonus, and 1000 + 4000 = 5000 gold. The bonus for companions raises the camp money but
    // not the gold.
    const worth = qualityOf(boss) * share;
    hunters.earn(player, Math.ceil(400 * worth));
    return [
      { tid: CAMP_MONEY, count: Math.round((5 + 60 * worth) * (1 + starShare(player, BONUS))) },
      { tid: StaticData.TID_GOLD_ID, count: 1000 + Math.round(8000 * worth) },
    ];
  },
  fell(player, boss, by) {
    write(player, boss, 'fell', by);
    // No names are needed here, so `String` just turns the ids into text. A striker who is skipped
    // below doesn't move the others up, because the place comes from his index in the list.
    for (const [index, { userId }] of bosses.strikers(boss, String).slice(0, PLACES).entries()) {
      const striker = player.game.players.get(userId);
      const goods = TemplateManager.getPreviewByKey(`${Preview.PLACES}_${qualityOf(boss)}_${index + 1}`);
      if (!striker || !goods) continue;
      // In the language of the one who gets the letter, not of the one who struck last.
      const name = inTongueOf(striker, campBoss(boss.kind)?.name ?? '');
      const [title, text] = [String(fallen.title), String(fallen.text)];
      sendMail(striker, { title, text, params: [name, index + 1], goods });
    }
  },
  changed(player, boss) {
    for (const one of relativesOnline(player)) tellHelp(one);
    // The help list leaves out a player's own boss, so the caller has to be told of it separately.
    const caller = player.game.players.get(boss.caller);
    if (caller) tellBoss(caller, boss.kind);
    tellCounts(player);
  },
  began: (player) => {
    const boss = bosses.chosen(player);
    // Fighting one's own boss is no help and leaves no line in the log.
    if (boss && boss.caller !== player.id) write(player, boss, 'help', player.name);
    tellCounts(player);
  },
  isThere: (player, time) => player.send(Tell.activecampEnd, { time }),
  // The box belongs to the caller alone; helpers get nothing from it.
  left: (player, boss) => (boss.caller === player.id ? boxOf(boss) : []),
});

function write(
  { realm, game }: Player,
  { kind: tid, name: caller, since }: Called,
  type: CampRecord['type'],
  name: string,
) {
  const { lines } = log(realm);
  lines.unshift({ type, name, caller, tid, time: type === 'call' ? since : game.clock.second() });
  // A call is stamped with the second at which the boss came, which may be earlier than lines
  // already written, so putting it in front isn't enough. Lines of the same second keep the later
  // written one first.
  lines.sort((one, other) => other.time - one.time);
  lines.splice(LOG);
}

/** The player's boss of a kind: one that stands, or that has left a box. */
function ownBoss(player: Player, kind: number): Called | undefined {
  // Finds nothing once the box is paid, nor for a boss that no longer stands but still has life.
  // `claim` and `call` both rely on this.
  return bosses
    .seen(player)
    .find(
      (boss) =>
        boss.caller === player.id &&
        boss.kind === kind &&
        (bosses.stands(player, boss) || (!boss.left && !boss.paid.includes(player.id))),
    );
}

/**
 * `left` is a fraction of the whole life. Rounding up keeps a living boss from showing 0: life
 * 1000 with 0.0004 left is sent as 1.
 */
const fieldsOf = ({
  id,
  kind: tid,
  caller: userId,
  name: summonerName,
  since: time,
  life,
  left,
}: Called) => ({
  id,
  tid,
  userId,
  summonerName,
  time,
  initHp: life,
  hp: Math.ceil(life * left),
  state: left > 0 ? BossState.ALIVE : BossState.FALLEN,
});

function tellBoss(player: Player, kind: number): void {
  const boss = ownBoss(player, kind);
  // Sent when there is no boss of this kind, so that the client drops the one it may still show.
  const none = { tid: kind, state: BossState.NONE, hp: 0, time: 0 };
  player.send(Tell.acbossCall, { myNpcInfos: boss ? fieldsOf(boss) : none });
}

function tellHelp(player: Player): void {
  const others = bosses
    .seen(player)
    .filter((boss) => boss.caller !== player.id && bosses.stands(player, boss));
  player.send(Tell.acBossHelplist, { npcListInfos: others.map(fieldsOf) });
}

function tellCounts(player: Player): void {
  const { count, bought, nextAt } = bosses.counts(player);
  player.send(Tell.acCountUpdate, {
    time: nextAt,
    atk_count: count,
    atk_count_buy: bought,
    summon_count: limits()[0] - own(player).calls,
  });
}

const tellMoney = (player: Player) =>
  player.send(TellFunny.goldBeanCode, { type: MONEY_COUNTER, value: own(player).money });

/** Every day of the hunt begins with a few drumsticks. */
function join(player: Player): void {
  // Both `newDay` and the gate are given this function, so the stored day keeps a second run on
  // the same day from giving drumsticks again.
  if (own(player).day !== player.day) {
    own(player).day = player.day;
    give(player, { tid: DRUMSTICK, count: DAILY });
  }
  tellCounts(player);
  for (const { tid } of campBosses()) tellBoss(player, tid);
  tellHelp(player);
}

function settle(player: Player): void {
  hunters.settle(player);
  tellMoney(player);
}

function call(player: Player, kind: number): void {
  const { price } = campBoss(kind)!;
  // The count comes first and the good second, the other way round than in the trader's cost:
  // '3,700' would be 3 of good 700.
  const [count, tid] = price.split(',').map(Number);
  // One boss at a time over all kinds. A fallen one whose box is still closed counts too, so the
  // box must be opened before the next call.
  const hasOne = campBosses().some((boss) => ownBoss(player, boss.tid));
  if (!isOpen(player)) player.notice('public035');
  else if (own(player).calls >= limits()[0]) player.notice('acboss10');
  else if (hasOne) player.notice('acboss25');
  else if (!pay(player, { tid, count })) player.notice('public015');
  else {
    own(player).calls++;
    write(player, bosses.call(player, kind), 'call', player.name);
    tellCounts(player);
    tellBoss(player, kind);
  }
}

/** The family hears of it, and some come at once. */
function askHelp(player: Player, kind: number): void {
  const boss = ownBoss(player, kind);
  // A fallen boss may still be found because of its box, but there is nothing left to help with.
  if (!boss?.left) return;
  const place = inTongueOf(player, campBoss(kind)?.name ?? '');
  callRelatives(player, { words: '{} stands before our camp. Help me!', place });
  bosses.askHelp(player, boss);
  for (const one of relativesOnline(player)) if (one !== player) tellHelp(one);
}

/**
 * Two rewards for the boss's grade put together, one for the kill and one for having called it.
 */
const boxOf = (boss: Called) =>
  [Preview.KILL, Preview.CALLER].flatMap((preview) =>
    amountsOf(TemplateManager.getPreviewByTypeId(preview, qualityOf(boss))),
  );

/** Opens the box of the player's fallen boss. */
function claim(player: Player): void {
  for (const { tid } of campBosses()) {
    const boss = ownBoss(player, tid);
    if (!boss || boss.left > 0) continue;
    // Must come before `tellBoss` below: once paid, the boss is no longer found and the client is
    // told that there is none. One request opens one box.
    boss.paid.push(player.id);
    const items = boxOf(boss);
    give(player, items);
    player.send(Tell.acRewardeGet, { items });
    tellBoss(player, tid);
    return;
  }
}

function tellStrikers(player: Player, caller: number): void {
  // If several bosses of this caller are in the list, the last one counts.
  const boss = bosses.seen(player).findLast((one) => one.caller === caller);
  const rank = boss ? bosses.strikers(boss, (uid) => personOf(player, uid)?.name ?? '') : [];
  const myScore = rank.find(({ userId }) => userId === player.id)?.damage;
  // `myScore` is left out altogether when the player hasn't struck or his damage is 0.
  player.send(Tell.acbossDamageRank, { summoner: caller, rank, ...(myScore && { myScore }) });
}

const operations: Record<number, ((player: Player, value: unknown) => void) | undefined> = {
  [CampOp.BOSSES]: (player) => {
    for (const { tid } of campBosses()) tellBoss(player, tid);
  },
  [CampOp.CALL]: (player, kind) => call(player, whole(kind, 1, beasts.length)),
  [CampOp.HELP_LIST]: tellHelp,
  [CampOp.RANK]: (player, caller) => tellStrikers(player, whole(Number(caller))),
  [CampOp.REWARD]: claim,
  [CampOp.BUY]: (player) => {
    // Asks only whether the hunt is running, not for the chapter. The counts go out even after a
    // refusal.
    const refusal = hunt.isRunning(player) ? bosses.buyChallenge(player) : 'public035';
    if (refusal) player.notice(refusal);
    tellCounts(player);
  },
  // Only picks the boss. The fight itself belongs to the room, and `began` then reads the choice;
  // helping works the same way.
  [CampOp.FIGHT]: (player, boss) => void bosses.choose(player, whole(boss)),
  [CampOp.ASK_HELP]: (player, kind) => askHelp(player, whole(kind, 1, beasts.length)),
  [CampOp.HELP]: (player, boss) => void bosses.choose(player, whole(boss)),
  [CampOp.COUNTS]: tellCounts,
  [CampOp.RECORD]: (player) => player.send(Tell.acRecord, log(player.realm).lines),
};

const camp = defineWorld({
  activities: [hunt, trader],
  rooms: { [CAMP_MAP]: bosses.room },
  rankings: { [CAMP_RANK]: hunters.ranking },
  purses: {
    [CAMP_MONEY]: {
      held: (player) => own(player).money,
      // Changes of the balance go through here so that the client's counter follows at once.
      add: (player, amount) => {
        own(player).money += amount;
        tellMoney(player);
      },
    },
  },
  login: { counters: settle },
  newDay: (player) => {
    // Reset before `join`, which sends the number of calls that remain.
    own(player).calls = 0;
    bosses.newDay(player);
    settle(player);
    if (isOpen(player)) join(player);
  },
  familied: (player) => {
    if (isOpen(player)) tellHelp(player);
  },
  requests: {
    // RECORD is the upper bound here, so an operation with a higher number would need this bound
    // raised too. A number without a handler does nothing.
    [Ask.getCountInfo]: (player, operation, value) =>
      operations[whole(operation, 1, CampOp.RECORD)]?.(player, value),
  },
});

export default defineWorld(joinWorlds(camp, behindGate(isOpen, join)));
