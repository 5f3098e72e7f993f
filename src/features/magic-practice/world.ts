/*
 * Runs the server's side of the magic practice: it keeps each player's record, answers requests,
 * and tells the client what has changed. The growth books carry out the raising of grades and pass
 * the result to a write function here, which stores it and sends the message. Besides these it
 * hands out reiki that gathers over time, and ranks real and made-up players by the power of each
 * branch stage. Made-up players have no stored record: theirs is worked out from strength and day
 * whenever it is needed. The export at the end ties all of this to requests, login, the new day
 * and the drops.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import type { RankVO } from '#core/ranks/records';
import { chapterOfRival, type Ranking, rankPlayers } from '#core/ranks/world';
import { ConfigConst } from '#core/tables/ConfigConst';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { give } from '#server/core/bag';
import { growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { eagerShare } from '#server/core/journey';
import { keyed } from '#server/core/keyed';
import { role } from '#server/core/records';
import { leaveWord } from '#server/core/word';
import { defineWorld, slice } from '#server/defineWorld';
import type { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { mainGives, practiceGives, stageGives } from './gives.ts';
import {
  getSkillCap,
  layerGrades,
  layerPart,
  layersOf,
  mainPath,
  practicePills,
  practiceSkills,
  separating,
  separations,
  stageAt,
  stageLayers,
  WHOLE,
} from './growth.ts';
import {
  branchStages,
  mainExperience,
  type PracticeRecord,
  type StageRecord,
} from './MagicPracticeManager.ts';
import { PILL, REIKI } from './sample.ts';

const { MagicPracticeMsgProxy: Tell, RankMsgProxy: TellRank } = Incoming;
const { MagicPracticeMsgProxy: Ask, ImmortalMsgProxy: AskWorship } = Outgoing;

type Numbers = Record<string, number>;

/**
 * `stageInfo` has an entry only for stages that were begun, so readers must expect undefined. The
 * fields of `info` go to the client under the same names.
 */
const practice = slice('magicPractice', () => ({
  info: { g_1: 0, gp_1: 0, reiki: 0, sepNum: 0, gat2_1: 0 },
  stageInfo: {} as Record<string, StageRecord | undefined>,
  passSkillDict: {} as Numbers,
}));

// The main path, its pills and separations

function change(player: Player, fields: Partial<PracticeRecord['info']>): void {
  const record = practice(player);
  Object.assign(record.info, fields);
  // Sends just the fields that changed, but always with the power worked out anew, after the
  // record has taken them.
  player.send(Tell.magicPracticeInfo, { ...fields, cap: mainGives(record).cap });
}

const main = growthBook(mainPath, {
  state: practice,
  // The old grade is read while the argument is built, before change() overwrites it. A `false`
  // spreads into nothing, so g_1 is then absent from the message.
  write(player, { [WHOLE]: g_1 }, { [WHOLE]: gp_1 }) {
    // The grade is news only when it has changed.
    change(player, { gp_1, ...(g_1 !== practice(player).info.g_1 && { g_1 }) });
  },
});
const pills = growthBook(practicePills, {
  state: practice,
  write: (player, { [WHOLE]: gat2_1 }) => change(player, { gat2_1 }),
});
const selves = growthBook(separating, {
  state: practice,
  write: (player, { [WHOLE]: sepNum }) => change(player, { sepNum }),
});

// Branch stages

function tellStage(player: Player, stage: number, upgrade = 0): void {
  const record = practice(player);
  const known = record.stageInfo[stage];
  // A stage that was never begun is passed over without a message.
  if (known)
    player.send(Tell.magicPracticeStageInfo, {
      upgrade,
      [stage]: { ...known, cap: stageGives(record, stage).cap },
    });
}

const stageOf = (player: Player, stage: number): StageRecord => {
  const { stageInfo } = practice(player);
  // Begins the record at the first write. Code that only wants to look, such as tellStage() and
  // wear(), reads stageInfo itself and so leaves no empty stage behind.
  stageInfo[stage] ??= { act: 0, use: 0, g: {}, gp: {} };
  return stageInfo[stage];
};

const layers = growthBook(stageLayers, {
  state: practice,
  write(player, active) {
    // Object keys are strings, while stageOf() and tellStage() take numbers.
    for (const stage of Object.keys(active).map(Number)) {
      const known = stageOf(player, stage);
      known.act = active[stage];
      // The first look is worn at once.
      known.use ||= 1;
      tellStage(player, stage);
    }
  },
});

const grades = growthBook(layerGrades, {
  state: practice,
  write(player, reached, points) {
    // Sums up the grades gained by stage, so that a stage with several changed layers is told
    // once. A stage that gained only points stays in the map with 0 and is told without the
    // upgrade mark.
    const risen = new Map<number, number>();
    for (const stage of branchStages())
      for (const layer of layersOf(stage)) {
        const part = layerPart(stage, layer);
        // `reached` may hold just some of the parts, and the others keep their grade and points.
        if (!(part in reached)) continue;
        const known = stageOf(player, stage);
        // Has to come before the next line, which overwrites the old grade. From 4 to 5 it adds 1,
        // and a layer without an entry counts from 0.
        risen.set(stage, (risen.get(stage) ?? 0) + reached[part] - (known.g[layer] ?? 0));
        known.g[layer] = reached[part];
        known.gp[layer] = points[part];
      }
    for (const [stage, more] of risen) tellStage(player, stage, more > 0 ? 1 : 0);
  },
});

const skills = growthBook(practiceSkills, {
  state: practice,
  write(player, learnt) {
    // Merged, so skills that are not part of this write stay learnt.
    Object.assign(practice(player).passSkillDict, learnt);
    player.send(Tell.passSkillInfo, keyed('g', learnt));
  },
});

/** Shows another look. */
function wear(player: Player, stage: number, layer: number): void {
  const known = practice(player).stageInfo[stage];
  // Layers are activated in order, so `act` is both their count and the highest one that may be
  // worn.
  if (!known || layer > known.act) {
    player.notice('public010');
    return;
  }
  known.use = layer;
  tellStage(player, stage);
}

// Transmission: friends who practise leave some reiki behind.

const PERIOD = 20 * 60;
/**
 * With twenty minutes for each portion, nothing more gathers after 100 minutes.
 */
const MOST = 5;
const PORTION = 100;
const PERCENT = 100;
/** How often it is looked for new portions. */
const LOOK_MS = 60_000;

/**
 * `since` is the second from which portions are counted, with 0 for not yet begun. `told` is the
 * number last sent, which spares the regular look a message when nothing has changed.
 */
const leftBehind = slice('magicTransmission', () => ({ since: 0, told: 0 }));

function portions(player: Player): number {
  const now = player.game.clock.second();
  const { since } = leftBehind.seen(player);
  // The first one waits already. A clock that was set back begins anew.
  if (!since || since > now) leftBehind(player).since = since ? now : now - PERIOD;
  // A new player's start was set one period back, which makes 1 at once. After nine hours 32,400 /
  // 1200 gives 27, cut to 5.
  return Math.min(Math.floor((now - leftBehind.seen(player).since) / PERIOD), MOST);
}

function tellPortions(player: Player): void {
  const rtn = portions(player);
  leftBehind(player).told = rtn;
  player.send(Tell.transmitInfo, { rtn });
}

/**
 * Checked here as well, since requests and the regular look do not pass through the client's door.
 */
const hasBegun = (player: Player) => role.seen(player).chapter >= StaticData.MAGIC_PRACITIVE;

function collect(player: Player): void {
  const waiting = hasBegun(player) ? portions(player) : 0;
  if (waiting) {
    // Without a separation the index is -1, which finds nothing and leaves the bonus at 0. With a
    // bonus of 20, five portions bring 600 reiki.
    const { bonus = 0 } = separations()[practice(player).info.sepNum - 1] ?? {};
    // Counting starts afresh from now, so a period already begun is lost. It must happen before
    // tellPortions(), which then reports 0.
    leftBehind(player).since = player.game.clock.second();
    give(
      player,
      { tid: REIKI, count: Math.round((waiting * PORTION * (PERCENT + bonus)) / PERCENT) },
      { show: true },
    );
  }
  tellPortions(player);
}

function lookForPortions(game: GameServer): void {
  for (const player of game.players.online())
    if (hasBegun(player) && portions(player) !== leftBehind.seen(player).told) tellPortions(player);
  // Sets itself up again after each look. It is started once, by `setup`.
  game.clock.after(LOOK_MS, () => lookForPortions(game));
}

// Rankings: one for each branch stage, whose first player is worshipped.

const rankOf = (stage: number) => `rank_mxxxmain_${branchStages().indexOf(stage) + 1}`;
const PRIZE = { tid: REIKI, count: 100 };
/** Made-up players have this many grades in a hundred days. */
const FURTHEST = 60;
const SLOWEST_DAYS = 100;

/** Whom the player has worshipped today, by stage. */
const worships = slice('magicWorships', () => ({ made: {} as Record<string, number | undefined> }));
/** How often somebody was worshipped, by stage. */
const honours = slice('magicHonours', () => ({ had: {} as Numbers }));

/** A made-up player of some strength, as he practises. */
function recordOfRival(strength: number, day: number): PracticeRecord {
  // The factor is capped at 1. With strength 1 the grade is 27 on day 0, 45 on day 9, and 60 from
  // day 31 on.
  const grade = Math.round(FURTHEST * Math.min((day / SLOWEST_DAYS) ** 0.5 + 0.45, 1) * strength);
  const open = branchStages().filter((stage) => stage <= stageAt(grade));
  const stageInfo = Object.fromEntries(
    open.map((stage) => {
      // The stage reached last has ceil(1.4) = 2 active layers, the one before it ceil(2.8) = 3,
      // and earlier ones as many as exist.
      const act = Math.min(Math.ceil((stageAt(grade) - stage + 1) * 1.4), layersOf(stage).length);
      const g = Object.fromEntries(
        layersOf(stage).map((layer) => [layer, layer > act ? 0 : Math.round(12 * strength)]),
      );
      return [stage, { act, use: act, g, gp: {} }];
    }),
  );
  return {
    info: { g_1: grade, gp_1: 0, reiki: 0, sepNum: 0, gat2_1: 0 },
    stageInfo,
    passSkillDict: {},
  };
}

const stagePower = (record: PracticeRecord, stage: number) =>
  record.stageInfo[stage] ? Math.round(stageGives(record, stage).cap + getSkillCap(record, stage)) : 0;

function ranking(player: Player, stage: number): Ranking {
  const { game, day } = player;
  // The entries that come back are looked up by uid alone, so the strengths are noted while the
  // made-up players are scored. Their records can then be worked out a second time.
  const strengths = new Map<number, number>();
  const found = rankPlayers(
    player,
    rankOf(stage),
    (one) => stagePower(practice(one), stage),
    ({ id, strength }) => {
      strengths.set(id, strength);
      return stagePower(recordOfRival(strength, day), stage);
    },
  );
  const list = found.list.map((entry): RankVO => {
    const uid = Number(entry.uid);
    const known = game.players.get(uid);
    // A uid that the server's players do not contain belongs to a made-up one.
    const record = known ? practice(known) : recordOfRival(strengths.get(uid) ?? 0, day);
    const looks = branchStages().map((one) => [`mxxx_${one}`, record.stageInfo[one]?.use ?? 0]);
    const worshipped = worships(player).made[stage];
    // Real players have a stored count. For made-up ones it is a number from 0 to 39 that shifts
    // with the day, plus one if this player worshipped them today.
    const bwc = known
      ? (honours(known).had[stage] ?? 0)
      : Number(worshipped === uid) + ((7 * uid + day) % 40);
    return {
      ...entry,
      mxxx_1: record.info.g_1,
      ...Object.fromEntries(looks),
      bwc,
      // Once a day in each ranking, also when somebody else leads it by now.
      use: worshipped ? 1 : 0,
    };
  });
  return { ...found, list };
}

/**
 * Each ranking allows one worship a day, so the number of stages in `made` is the number of
 * worships.
 */
const tellWorships = (player: Player) =>
  player.send(Tell.worshipInfo, { wc: Object.keys(worships(player).made).length });

/** Worships the first of a ranking, once a day. */
function worship(player: Player, stage: number, uid: number): void {
  if (!branchStages().includes(stage)) return;
  const { made } = worships(player);
  const [first] = ranking(player, stage).list;
  const most = Number(TemplateManager.getConfigValue(ConfigConst.god_worship_count));
  const isSpent = Object.keys(made).length >= most;
  // Refused when the day's worships are used up, when this ranking had its worship, or when
  // players choose themselves. The first case has a notice of its own.
  if (isSpent || made[stage] || uid === player.id) {
    player.notice(isSpent ? 'nineimmortal13' : 'nineimmortal15');
    return;
  }
  // The client may show an old ranking. It gets the present one and its count back, and nothing is
  // spent.
  if (Number(first?.uid) !== uid) {
    player.notice('rank_has_changed');
    tellPlaces(player, stage);
    tellWorships(player);
    return;
  }
  // Noted before the ranking is told again below, since that message reads it to mark the day's
  // worship as done.
  made[stage] = uid;
  const honoured = player.game.players.get(uid);
  // Made-up players are not found here: they keep no count and get no word.
  if (honoured) {
    honours(honoured).had[stage] = (honours(honoured).had[stage] ?? 0) + 1;
    leaveWord(honoured, 'practice_honoured', player.name);
    if (honoured.session) tellPlaces(honoured, stage);
  }
  give(player, PRIZE, { show: true });
  tellPlaces(player, stage);
  tellWorships(player);
}

function tellPlaces(player: Player, stage: number): void {
  const { list, place, score } = ranking(player, stage);
  player.send(TellRank.rankUpdateData, { type: rankOf(stage), list, order: place, score });
}

/** What others see of it. */
const shown = (record: PracticeRecord) => ({
  mxxx: { g_1: record.info.g_1, cap: Math.round(practiceGives(record).cap) },
});

const { MAGIC_PRACITIVE: OPENS } = StaticData;

export default defineWorld({
  requests: {
    ...joinRequests(main, pills, selves, layers, grades, skills),
    [Ask.sendIllusion]: (player, stage, layer) => wear(player, whole(stage, 1), whole(layer, 1)),
    [Ask.sendTransmit]: collect,
  },
  joins: {
    // Other features use the same request, told apart by `master`, and theirs are ignored here.
    [AskWorship.sendWorshipInfo](player, master, stage, uid) {
      if (master === MasterType.MAGIC_PRACTICE_STAGE) worship(player, whole(stage, 1), whole(Number(uid)));
    },
  },
  purses: {
    [REIKI]: {
      // Reiki lies in the practice record. Through this purse give() reaches it like other goods,
      // and the client hears of it with the practice info.
      held: (player) => practice(player).info.reiki,
      add: (player, amount) => change(player, { reiki: practice(player).info.reiki + amount }),
    },
  },
  rankings: Object.fromEntries(
    [4, 5, 6, 7].map((stage, index) => [
      `rank_mxxxmain_${index + 1}`,
      (player: Player) => ranking(player, stage),
    ]),
  ),
  ranks: { [RankType.rank_magic]: (player) => Math.round(practiceGives(practice(player)).cap) },
  attributes: (player) => practiceGives(practice(player)),
  shown: (player) => shown(practice(player)),
  // Made-up players who have not reached the opening chapter are shown with strength 0, and so at
  // grade 0.
  shownOfMadeUp: ({ strength }, _level, { day }) =>
    shown(recordOfRival(chapterOfRival(strength, day) < OPENS ? 0 : strength, day)),
  login: {
    counters(player) {
      const { info, stageInfo, passSkillDict } = practice(player);
      // Writing `info` onto itself changes nothing, but sends all its fields together with the
      // power.
      change(player, info);
      for (const stage of Object.keys(stageInfo).map(Number)) tellStage(player, stage);
      player.send(Tell.passSkillInfo, keyed('g', passSkillDict));
      tellWorships(player);
      if (hasBegun(player)) tellPortions(player);
    },
  },
  newDay(player) {
    // Opens each ranking for worship again. What others have received in honours is kept.
    worships(player).made = {};
    tellWorships(player);
  },
  setup: lookForPortions,
  starts: {
    /** `practice:29`: the grade of the main path. */
    practice: (player, text) => {
      const g_1 = whole(Number(text), 0, mainPath.top(WHOLE));
      // The experience is set along with the grade, since the two have to agree.
      change(player, { g_1, gp_1: mainExperience(g_1) });
    },
    /** `reiki:5000` gives so much of it, and some pills. */
    reiki: (player, text) =>
      give(player, [
        { tid: REIKI, count: whole(Number(text), 1, 9_999_999) },
        { tid: PILL, count: 5 },
      ]),
  },
  grown(player) {
    if (role(player).chapter <= OPENS) return;
    // The order counts: the grade of the main path decides which stages are open, and the layers
    // activated there decide which of them can gain grades.
    main.grown(player, undefined, eagerShare(player));
    const open = branchStages().filter((stage) => stage <= stageAt(practice(player).info.g_1));
    layers.grown(player, open, eagerShare(player));
    for (const stage of open) {
      const { act } = stageOf(player, stage);
      grades.grown(
        player,
        layersOf(stage)
          .filter((layer) => layer <= act)
          .map((layer) => layerPart(stage, layer)),
        eagerShare(player),
      );
    }
    // Chapter 60, for example, brings 1200 reiki on top.
    give(player, { tid: REIKI, count: 20 * role(player).chapter });
  },
  drops: [
    { goods: [REIKI], from: OPENS, to: 59, boss: 100, road: 8, count: 100 },
    { goods: [REIKI], from: 60, to: 149, boss: 100, road: 8, count: 300 },
    { goods: [REIKI], from: 150, boss: 100, road: 8, count: 800 },
    { goods: [PILL], from: OPENS, boss: 10 },
  ],
});
