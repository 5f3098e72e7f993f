/*
 * Runs the raids on the server: their activity, the lottery, teams, fights and the ranking of the
 * fastest. Counts of challenges and best times lie in two mirrors, `counts` and `best`, which the
 * fights change and the bags, the team rules and the ranking read. A fight passes `refusalOf`,
 * gets its foe from `foes`, and ends in `won` or `lost`, which both settle the challenge through
 * `fought`. The lottery keeps what was taken in `luckBook` and works out layer and stock from that
 * each time. `renew` has to come before anything that tells or changes a player's state for a new
 * run.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { type Amount, amountsOf } from '#core/goods/enough';
import { rankPlayers } from '#core/ranks/world';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import type { TextKey } from '#core/text/TextTable';
import { SceneType } from '#scene/SceneType';
import { ActivityBook, activityBook, type BagOffer } from '#server/core/activityBook';
import { held, pay } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { drawBook, type Prize } from '#server/core/drawBook';
import { foeOf } from '#server/core/foes';
import { madeUpPlayers } from '#server/core/madeUpPlayers';
import { type Run, usedToday } from '#server/core/mapRoom';
import { attributesOf, role } from '#server/core/records';
import { roomOf } from '#server/core/rooms';
import { isCaptain, type Team, TeamBook, type TeamRefusal } from '#server/core/teamBook';
import { templates } from '#server/core/templates';
import { VictoryCards } from '#server/core/victoryCards';
import { leaveWord } from '#server/core/word';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { gearTimes, isFaster, Play } from '../state/records/funnyCopy.ts';
import { funnyCopy, funnyCopyAddtion, funnyCopyLuck } from './activities.ts';
import { type FunnyNews, FunnyOp } from './FunnyCopyMsgProxy.ts';
import { hardOf, lottery, revivalPrice } from './rules.ts';
import { layers, raids, TOKEN } from './sample.ts';

const { FunnyCopyMsgProxy: Ask } = Outgoing;
const { FunnyCopyMsgProxy: Tell } = Incoming;

const SIZE = 3;
/** Challenges of a day, and those that can be bought. */
const FREE = 3;
const BUYS = 3;
const PRICE = 50;
const REVIVALS = 3;
/** How much more a team's victory brings. */
const TEAM_LOOT = 2;
const JADE = 101201601;

const limits = { teamMax: SIZE, challengeMax: FREE, price: PRICE, maxReliveTime: REVIVALS };

/**
 * `cc` is the challenges left, `bc` those bought today, `urc` the revivals used in the present
 * fight. `mpd` isn't among them, so a new day keeps the progress.
 */
const daily = () => ({ cc: FREE, bc: 0, urc: 0 });
/**
 * `mpd` counts the difficulties beaten in a row, and so is also the index of the hardest one that
 * is open: 0 opens the first, 3 opens the fourth.
 */
const counts = mirror('raids', Tell.funnyCopyChallengeInfo, () => ({ ...daily(), mpd: 0 }));
type Times = Record<number, number>;
const best = mirror('raidTimes', Tell.funnyCopySelfTeam, () => ({
  solo: {} as Times,
  team: {} as Times,
  /** The run of the activity that they belong to. */
  start: 0,
}));

const news = (player: Player, what: FunnyNews) => player.send(Tell.funnyCopyNews, what);

// The activity

const runs = { days: 4, every: 7, first: 2 };

const timeOf = (player: Player, play: Play, hard: number) =>
  best(player)[play === Play.SOLO ? 'solo' : 'team'][hard] ?? 0;

/** Each gear of each difficulty, alone and in a team. */
const speedBags = (): BagOffer[] =>
  Object.values(Play).flatMap((play) =>
    raids.flatMap((_, index) =>
      gearTimes(play, index + 1).map((limit, gear) => ({
        conditions: [{ value: play, p1: index + 1, p2: gear + 1 }],
        goods: `${StaticData.ENCHANT_STONE},${1 + index}|${StaticData.TID_GOLD_ID},${500 * (index + gear + 1)}`,
        isOwed: true,
        // Looked up when asked, so a better time counts for the bag without rebuilding the offers.
        allowed: (player: Player) => isFaster(timeOf(player, play, index + 1), limit),
      })),
    ),
  );

const raidBook = activityBook(funnyCopy, {
  name: 'raids',
  runs,
  describe: 'raids_title',
  detail: 'raids_detail',
  p1: BUYS,
  p2: TEAM_LOOT,
  bags: speedBags,
  // They depend on the best times, which the book isn't told.
  ripens: true,
});

/** Another run of the activity begins anew. */
function renew(player: Player): void {
  // The stored start tells the runs apart. While it is the same nothing happens, so this can be
  // called at each login and each new day. When it differs, times, counts and progress go
  // together; otherwise old times would earn the bags of the new run.
  const { start } = raidBook.state(player);
  if (best(player).start === start) return;
  best.change(player, { solo: {}, team: {}, start });
  counts.change(player, { ...daily(), mpd: 0 });
}

// The lottery

const prizes = layers.flatMap((layer, index) => layer.map((prize) => ({ ...prize, layer: index + 1 })));

const luckBook: ActivityBook = activityBook(funnyCopyLuck, {
  name: 'raidLottery',
  runs,
  describe: 'raids_luck',
  p1: layers.length,
  // One bag for each entry of `prizes`, in the same order. `taken`, `leftFor` and the ids sent in
  // `won` go by that position, so filtering or sorting here would credit the wrong prizes.
  bags: () =>
    prizes.map(({ goods, times, layer, great }) => ({
      goods,
      times,
      cost: `${lottery().tid},${lottery().cost}`,
      conditions: [{ value: layer, p1: Number(!!great), p3: times }],
    })),
  // All that a client claims here are new prizes for its layer.
  claim: ({ player }) => {
    const layer = layerFor(player);
    // Positions in the whole list, not within the layer, as `taken` is kept by them. On the second
    // layer they run from 12 to 23.
    const places = prizes.flatMap((prize, place) => (prize.layer === layer ? place : []));
    const { taken } = luckBook.state(player);
    // Payment stands last in the chain, so a refusal for another reason costs nothing. A layer
    // whose great prize is gone can't be refilled; it has to be emptied before the next one opens.
    if (places.some((place) => prizes[place].great && taken[place])) player.notice('funnyCopy24');
    else if (!places.some((place) => taken[place])) player.notice('raids_untouched');
    else if (!pay(player, { tid: JADE, count: lottery().refresh })) player.notice('moneyType6');
    else
      luckBook.change(player, (state) => {
        // Zero puts the whole stock of the layer back; what was taken on other layers stays as it
        // is.
        for (const place of places) state.taken[place] = 0;
      });
  },
});

/** The places of all that is left, in the order of the bags. */
function leftFor(player: Player): number[] {
  const { taken } = luckBook.state(player);
  return prizes.flatMap(({ times }, place) => ((taken[place] ?? 0) < times ? place : []));
}

/**
 * The layer is that of the first prize with something left, so it moves on by itself once a layer
 * is empty. With nothing left at all the last layer stands in, and `prizesFor` then finds 0 of
 * everything.
 */
const layerFor = (player: Player) => prizes[leftFor(player)[0] ?? prizes.length - 1].layer;

/** All prizes in the order of the bags. Only those of the player's layer can be won. */
function prizesFor(player: Player): Prize[] {
  const { taken } = luckBook.state(player);
  const layer = layerFor(player);
  // Prizes of other layers stay in the list with 0 left, rather than being dropped, so that a
  // place means the same here as in `taken`.
  return prizes.map((prize, place) => ({
    ...prize,
    left: prize.layer === layer ? Math.max(0, prize.times - (taken[place] ?? 0)) : 0,
  }));
}

const luck = drawBook({
  name: 'raids',
  prizes: prizesFor,
  price: (_player, count) => `${lottery().tid},${lottery().cost * count}`,
  taken: (player, places) =>
    luckBook.change(player, ({ taken }) => {
      // Counts up place by place, so a prize won twice in one draw of ten counts twice.
      for (const place of places) taken[place] = (taken[place] ?? 0) + 1;
    }),
  won: (player, places) => {
    const bags = luckBook.record(player).bagList;
    news(player, { won: places.map((place) => bags[place].id) });
  },
});

function draw(player: Player, count: 1 | 10): void {
  // What is left on this layer limits a draw, since the other layers count 0. After 11 of its 20
  // prizes, a draw of ten is refused for the 9 that remain, while single draws still go on.
  const left = prizesFor(player).reduce((sum, prize) => sum + (prize.left ?? 0), 0);
  const { tid, cost } = lottery();
  if (!luckBook.isShown(player)) player.notice('auction14');
  else if (left < count) player.notice('funny_copy14', count);
  else if (held(player, tid) < cost * count) player.notice('public015');
  else {
    // The tokens are told after the draw, so that the number sent has the price taken off.
    luck.draw(player, count);
    tellTokens(player);
  }
}

const TOKENS = 20137;
const tellTokens = (player: Player) =>
  player.send(Incoming.FunnyMsgProxy.goldBeanCode, { type: TOKENS, value: held(player, lottery().tid) });

// Teams

/** Those who can be invited, and invitations that can be refused at once. */
const GUESTS = 12;
const REFUSED = 20;

const bosses = () => Object.values(templates.akushondanjonboss ?? {});
/**
 * Gives -1 for a map that is no raid; `refusalOf` turns that away. The same index picks the entry
 * in `raids`, so the table and that list must keep one order.
 */
const indexOf = (mapId: number) => bosses().findIndex(({ mapid }) => mapid === mapId);

/**
 * Undefined means that the player may fight. Teams ask this through `mayFight` and the room asks
 * it again as `refusal`, so both go by the same rules.
 */
function refusalOf(player: Player, mapId: number): TextKey | undefined {
  const index = indexOf(mapId);
  if (!raidBook.isRunning(player)) return 'auction14';
  // With `mpd` at 1 the indexes 0 and 1 pass, and 2 is refused.
  if (index < 0 || index > counts(player).mpd) return 'campaign52';
  return counts(player).cc > 0 ? undefined : 'funny_copy5';
}

const REFUSALS: Record<TeamRefusal, TextKey> = {
  gone: 'campaign38',
  full: 'campaign41',
  started: 'campaign40',
  closed: 'campaign42',
  inTeam: 'campaign23',
  notCaptain: 'campaign48',
  taken: 'teammsg5',
  away: 'teammsg9',
};

function tellTeam(player: Player, team?: Team): void {
  const own = team && {
    teamId: team.id,
    mapId: team.mapId,
    captain: Number(isCaptain(player, team)),
    isGone: team.isGone,
    playerList: team.members,
  };
  // Having no team is told as an explicit null, which sets it apart from news that doesn't speak
  // of teams.
  news(player, { myTeam: own ?? null });
}

const offers = (open: readonly Team[]) =>
  Object.fromEntries(open.map((team) => [team.id, teams.offer(team)]));

const tellInvitations = (player: Player): void =>
  news(player, { invites: offers(teams.invitations(player)) });

const teams: TeamBook = new TeamBook({
  size: SIZE,
  // The beaten raids and the next one: with `mpd` at 0 that is a single map.
  maps: (player) =>
    bosses()
      .slice(0, counts(player).mpd + 1)
      .map(({ mapid = 0 }) => mapid),
  mayFight: (player, mapId) => !refusalOf(player, mapId),
  changed: (player, team) => tellTeam(player, team),
  // Whoever leads it is there already.
  started: (player) => {
    // Members who are in a room already aren't called in again.
    if (!roomOf(player)) news(player, { enter: 1 });
  },
  invited: tellInvitations,
  declined: (captain, { name }) => leaveWord(captain, 'team_declined', name),
  uninvited: tellInvitations,
  hasPage: true,
  listed: (player) =>
    news(player, { teams: offers(teams.open(player)), guests: teams.free(player).slice(0, GUESTS) }),
  refused: (player, why) => player.notice(REFUSALS[why]),
});

/** Seconds until somebody invites a player who looks around. */
const NOTICED = 8;
/** The day on which somebody last did. */
const invitedOn = new WeakMap<Player, number>();

function notice(player: Player): void {
  if (invitedOn.get(player) === player.day) return;
  // Marked before the wait, so opening the page again within the eight seconds starts no second
  // timer.
  invitedOn.set(player, player.day);
  player.game.clock.after(NOTICED * 1000, () => {
    // Looked up after the wait, not before: meanwhile the player may have joined a team or used up
    // the challenges, or the team may be gone.
    const [team] = teams.open(player);
    if (team && !teams.teamOf(player) && counts(player).cc > 0 && raidBook.isRunning(player))
      teams.ask(player, team);
  });
}

/**
 * The arguments come from the client as unknown values, so each entry turns them into whole
 * numbers itself. An operation without an entry does nothing.
 */
const operations: Record<number, (player: Player, first: unknown, last: unknown) => void> = {
  [FunnyOp.FOUND]: (player, mapId) => teams.found(player, whole(mapId)),
  [FunnyOp.JOIN]: (player, _mapId, team) => teams.join(player, whole(Number(team))),
  [FunnyOp.LEAVE]: (player) => teams.leave(player),
  [FunnyOp.REFUSE]: (player, _none, list) => {
    // Takes one team or a list of them; `flat` makes both a list, and the rest beyond 20 is
    // dropped.
    for (const team of [list].flat().slice(0, REFUSED)) teams.refuse(player, whole(Number(team)));
  },
  [FunnyOp.OPEN]: notice,
  [FunnyOp.CLOSE]: (player) => teams.hide(player),
  [FunnyOp.LIST]: (player) => teams.show(player),
  [FunnyOp.INVITE]: (player, uid) => void teams.invite(player, whole(Number(uid))),
};

// The fight

const sizeOf = (player: Player) => teams.teamOf(player)?.members.length ?? 1;

/** With how many somebody has come. The boss is made for them, whoever leaves before it falls. */
const sizes = new WeakMap<Player, number>();

/** Clients reckon with that much of a life there. */
const lifeThere = (hp: number) => Math.round(20 * Math.sqrt(hp / 20));

/** A victory in a team brings more of everything. */
function loot(player: Player, mapId: number): Amount[] {
  const { pre = '' } = bosses()[indexOf(mapId)];
  // Goes by the size at arrival, so somebody whose partners left during the fight still gets the
  // loot of a team.
  const times = (sizes.get(player) ?? 1) > 1 ? TEAM_LOOT : 1;
  return amountsOf(TemplateManager.getPreviewByKey(String(pre)) ?? '', times);
}

function fought(player: Player, run: Run): void {
  // Both outcomes spend the challenge here, at the end of the fight, and never below 0. Revivals
  // start again from 0, so their limit holds for one fight.
  counts.change(player, { cc: Math.max(0, counts(player).cc - usedToday(player, run)), urc: 0 });
  tellRewards(player);
}

/** Each victory of a day pays, also those of bought challenges. */
const REWARDS = 20135;
function tellRewards(player: Player): void {
  const { cc, bc } = counts(player);
  const maxCount = FREE + BUYS;
  // Challenges used today: with one bought and two left, 3 + 1 - 2 = 2, out of at most 6.
  const curCount = FREE + bc - cc;
  player.send(Incoming.CampaignMsgProxy.rewardCount, { [REWARDS]: { maxCount, curCount } });
}

const cards = new VictoryCards(
  [
    { tid: StaticData.TID_GOLD_ID, count: 3000 },
    { tid: StaticData.TID_GOODS_2, count: 4 },
    { tid: StaticData.TID_GOODS_1, count: 3 },
    { tid: TOKEN, count: 1 },
  ],
  (player, uid, award) => news(player, { card: { uid, award } }),
);

// Who was fastest

const RIVALS = 24;
const SECOND = 1000;
const FASTEST = 20;
/** Nobody fights that long: whoever was faster has more seconds left of it. */
const LONGEST = 86_400;

/** The time of a made-up player. */
const rivalTime = (strength: number, id: number, hard: number) =>
  Math.round(38 + 14 * hard + 120 * (1 - strength) + (id % 9));

function tellFastest(player: Player, hard: number): void {
  // The slowest limit is the zero point of the scores. With a limit of 180 seconds, 150 would
  // score 30000 and 200 would score -20000. Exactly 180 would give 0, which means no time, so it
  // becomes -1.
  const base = gearTimes(Play.SOLO, hard).at(-1) ?? 0;
  /** Clients reckon the time from the last limit on, also that of somebody slower. 0 is nobody's. */
  const scoreOf = (time: number | undefined) => (time ? (base - time) * SECOND || -1 : 0);
  const { start } = raidBook.state(player);
  // Whoever hasn't come since another run began still has the times of the former one.
  const timesOf = (one: Player) => (best.seen(one).start === start ? best.seen(one).solo : {});
  // Ranks want the greater number first, so a short time becomes a large lead: 60 seconds give
  // 86340. No time gives 0, below the 1 that any real time gets at least.
  const lead = (time: number | undefined) => (time ? Math.max(1, LONGEST - time) : 0);
  const { list, place } = rankPlayers(
    player,
    `${RankType.AKUSHON_DANJON_RACING} ${hard}`,
    (one) => lead(timesOf(one)[hard]),
    ({ strength, id }) => lead(rivalTime(strength, id, hard)),
  );
  // Rows carry just a uid, so the strength of a made-up player is found again here. `rivalTime`
  // has no chance in it, which makes the times shown agree with the ones ranked.
  const strengths = new Map(madeUpPlayers(player.realm, RIVALS).map(({ id, strength }) => [id, strength]));
  const rank = list.slice(0, FASTEST).map((entry) => {
    const uid = Number(entry.uid);
    const one = player.game.players.get(uid);
    const times = raids.map((_, index) =>
      one ? timesOf(one)[index + 1] : rivalTime(strengths.get(uid) ?? 0, uid, index + 1),
    );
    const score = scoreOf(times[hard - 1]);
    // The lead in `entry` served for sorting; the score for the client replaces it. `d1` to `d4`
    // are the times on each difficulty.
    return { ...entry, score, ...Object.fromEntries(times.map((time, index) => [`d${index + 1}`, time])) };
  });
  player.send(Incoming.RankMsgProxy.generalRankUpdate, {
    rankType: RankType.AKUSHON_DANJON_RACING,
    aid: raidBook.id,
    rank,
    myrank: place,
    myscore: scoreOf(timesOf(player)[hard]),
  });
}

export default defineWorld({
  activities: [
    raidBook,
    luckBook,
    activityBook(funnyCopyAddtion, {
      name: 'raidTheme',
      runs,
      describe: 'raids_theme',
      p4: '2,100',
      bags: [],
    }),
  ],

  login: {
    counters: (player) => {
      // Comes first, so that the messages below don't tell counts and times of a former run.
      renew(player);
      player.send(Tell.funnyCopySelfTeam, limits);
      best.tell(player);
      counts.tell(player);
      tellRewards(player);
      tellTokens(player);
      tellTeam(player, teams.teamOf(player));
      tellInvitations(player);
    },
  },
  newDay: (player) => {
    // Before the daily counts, as a new run may begin with this day and resets the progress too.
    renew(player);
    counts.change(player, daily());
    tellRewards(player);
  },
  leave: (player) => teams.lost(player),

  requests: {
    [Ask.teamOperation]: (player, op, first, _none, last) => operations[whole(op)]?.(player, first, last),
    [Ask.teamBuyCount]: (player) => {
      const { cc, bc } = counts(player);
      // A challenge can be bought once one of the three is spent, and paying is the last test, so
      // no refusal takes money. With 2 left and none bought, the player ends with 3 left and 1
      // bought.
      if (!raidBook.isRunning(player)) player.notice('auction14');
      else if (cc >= FREE) player.notice('arena7');
      else if (bc >= BUYS) player.notice('arena8');
      else if (!pay(player, { tid: StaticData.TID_POINT_ID, count: PRICE })) player.notice('moneyType6');
      else counts.change(player, { cc: cc + 1, bc: bc + 1 });
    },
    [Ask.rollOperation]: (player) => cards.open(player),
    [Ask.sendRankList]: (player, hard) => tellFastest(player, whole(hard, 1, raids.length)),
    [Outgoing.PlayerMsgProxy.sendFunnyCopyLuck]: (player, count, bag) => {
      // A bag of another activity draws nothing. Each count other than 10 is one draw.
      if (ActivityBook.of([luckBook], whole(bag))) draw(player, whole(count) === 10 ? 10 : 1);
    },
  },

  rooms: {
    [SceneType.ACTIVITY_TEAM]: {
      refusal: (player, { mapId }) => refusalOf(player, mapId),
      foes: (player, { mapId }) => {
        const team = teams.teamOf(player);
        // Tells the rest of the team to enter, but not again for a team that has set out.
        if (team && !team.isGone) teams.start(player);
        const index = indexOf(mapId);
        const { ahead, lives } = raids[index];
        // Lives grow more slowly than the team: one player meets 0.4 + 0.6 = 1 times the lives,
        // two meet 1.6 and three 2.2. The second raid has 5, 8 or 11.
        const foe = foeOf(
          bosses()[index],
          role(player).chapter + ahead,
          lives * (0.4 + 0.6 * sizeOf(player)),
        );
        const { hp = 1 } = attributesOf(player);
        // Life is pressed together in this room, so the boss's attack shrinks by the same share. A
        // player with 2000 life has 20 × √100 = 200 there, which leaves a tenth of the attack.
        const share = lifeThere(hp) / hp;
        const { atk = 0, atkmax = 0 } = foe.attr;
        return [{ ...foe, attr: { ...foe.attr, atk: atk * share, atkmax: atkmax * share } }];
      },
      life: lifeThere,
      came: (player) => void sizes.set(player, sizeOf(player)),
      // Members of a team get one key and so one room. The word in front keeps a lone player's id
      // from matching the id of a team.
      shared: (player) => teams.teamOf(player)?.id ?? `alone ${player.id}`,
      company: (player) => teams.company(player),
      paidRevival: (player) => {
        const { urc } = counts(player);
        // The limit is tested before paying, so a fourth revival costs nothing.
        if (urc >= REVIVALS || !pay(player, { tid: JADE, count: revivalPrice() })) return false;
        counts.change(player, { urc: urc + 1 });
        return true;
      },
      reward: (player, { mapId }) => loot(player, mapId),
      won: (player, { mapId }, run) => {
        const hard = hardOf(mapId);
        const field = (sizes.get(player) ?? 1) > 1 ? 'team' : 'solo';
        const times = best(player)[field];
        // At least 1, because 0 reads as no time in the ranking.
        const time = Math.max(1, run.seconds);
        // The other difficulties are copied along, since the new object replaces the whole field.
        if (time < (times[hard] ?? Infinity)) best.change(player, { [field]: { ...times, [hard]: time } });
        const { mpd } = counts(player);
        // Progress moves on just for the hardest open raid. With `mpd` at 1, map 58002 gives
        // `hard` 2 and sets it to 2; beating the first raid again changes nothing. The last raid
        // leaves it at 3, the index of the last boss.
        if (hard - 1 === mpd && hard < raids.length) counts.change(player, { mpd: hard });
        fought(player, run);
        // The loot can hold lottery tokens.
        tellTokens(player);
        cards.deal(player, teams.teamOf(player));
        deed(player, Deed.BOSS);
      },
      lost: (player, _map, run) => fought(player, run),
    },
  },

  /** `raids:2` has beaten the first two. */
  starts: {
    raids: (player, text) => {
      const mpd = whole(Number(text), 0, raids.length - 1);
      // First, so that the run's start is stored; a later `renew` would otherwise wipe what is set
      // here. `raids:2` gives the solo times 50 and 90.
      renew(player);
      const solo = Object.fromEntries(raids.slice(0, mpd).map((_, index) => [index + 1, 50 + 40 * index]));
      best.change(player, { solo });
      counts.change(player, { mpd });
    },
  },
});
