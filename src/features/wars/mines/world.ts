/*
 * Answers the players' requests about mines, artifacts and summons, and ties them to login, the
 * change of day and growth. The artifacts of a player live in one slice: the growth books read it
 * through stateOf, write their own field, and send the whole state back. Both summons draw from
 * the same prizes at different prices. Requests about the mines are sorted by operation and passed
 * on, while watchers holds those who are to see the floors anew until they leave.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf, type Cost } from '#core/goods/enough';
import { addAttributes, partsOf, templateOf } from '#core/growth/attributes';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { give } from '#server/core/bag';
import { behindGate } from '#server/core/behindGate';
import { drawBook } from '#server/core/drawBook';
import { growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { joinWorlds } from '#server/core/joinWorlds';
import { eagerShare } from '#server/core/journey';
import { role } from '#server/core/records';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { record, whole } from '#server/values';
import {
  type ArtifactRecord,
  artifactItems,
  artifactSkills,
  artifacts,
  artifactsFed,
  artifactWaking,
} from './artifacts/growth.ts';
import { ArtifactOp, type ArtifactState, AskOp, Attack, CareOp, FamilyOp, MineOp } from './protocol.ts';
import { floors, getValueFromConfig, PROTECTIONS, SCORE_REWARD, SUMMON_JADE, scoreTargets } from './rules.ts';
import { attack, buyAttack, endFight, endForsaken, find, giveUp, protect } from './sample/attacks.ts';
import {
  call,
  dayScore,
  familyFloors,
  familyLog,
  hours,
  liveOn,
  look,
  miner,
  ownLog,
  pendingScore,
  tell,
  tellAll,
  tellOwn,
  watchers,
} from './sample/mines.ts';
import { mineRankings, payRanks } from './sample/scores.ts';
import { prizes } from './summon/prizes.ts';

const { DragonMsgProxy: Ask } = Outgoing;
const Tell = Incoming.DragonMsgProxy.dragonArtifaceBig;
const { CROSS_CRAFT_OPEN_CHAPTER: FROM } = StaticData;

const isGrown = (player: Player) => role(player).chapter >= FROM;

// The artifacts

const household = slice('dragonArtifacts', () => ({
  states: {} as Record<number, ArtifactState>,
  items: {} as Record<number, number>,
}));

/**
 * An artifact whose p3 is missing or zero needs no waking: it starts with advan 1, the others with
 * 0.
 */
const isWhole = (artifact: number) => !Number(templateOf(artifacts, artifact)?.p3);

/** What the player has of each of them, also where he hasn't begun. */
function stateOf(player: Player): ArtifactRecord {
  const { states, items } = household(player);
  // Fills the gaps in place and leaves what is there, so it can run before each reading or
  // writing.
  for (const artifact of partsOf(artifacts))
    states[artifact] ??= { advan: Number(isWhole(artifact)), grade: 0, gp: 0, skillLv: 0 };
  return { _artifactsInfoDict: states, _artifactsItemDict: items };
}

const tellArtifacts = (player: Player): void => {
  const { _artifactsInfoDict: artifacts, _artifactsItemDict: items } = stateOf(player);
  player.send(Tell, { artifacts, items });
};

/** Writes a field of the artifacts that have changed. */
const writes =
  (field: keyof ArtifactState) =>
  (player: Player, grades: Record<number, number>, points: Record<number, number> = {}): void => {
    // Going through stateOf makes sure that each known artifact has an entry to write to.
    const { _artifactsInfoDict: all } = stateOf(player);
    for (const [artifact, grade] of Object.entries(grades)) {
      const gp = points[Number(artifact)];
      // Points are written just where some were given, so a missing value doesn't wipe the old gp.
      // With grades {3: 2} and points {3: 40}, artifact 3 gets 2 in the field and 40 in gp;
      // without points its gp stays. An unknown artifact is written to a throwaway object.
      Object.assign(all[Number(artifact)] ?? {}, { [field]: grade, ...(gp !== undefined && { gp }) });
    }
    tellArtifacts(player);
  };

/**
 * These three books share one record for each artifact and differ in the field they write, so none
 * overwrites the level of another.
 */
const waking = growthBook(artifactWaking, { state: stateOf, write: writes('advan') });
const feeding = growthBook(artifacts, { state: stateOf, write: writes('grade'), ways: [artifactsFed] });
const teaching = growthBook(artifactSkills, { state: stateOf, write: writes('skillLv') });
const mending = growthBook(artifactItems, {
  state: stateOf,
  // Pieces are kept as bare numbers beside the states, so the grades can be merged in as they are.
  write(player, grades) {
    Object.assign(household(player).items, grades);
    tellArtifacts(player);
  },
});
/**
 * These add to the player's attributes. Waking is left out here and joined to the requests on its
 * own.
 */
const books = [feeding, teaching, mending];

// The summon

const attic = (name: string, price: (count: number) => Cost) =>
  drawBook({
    name,
    prizes: () => prizes,
    price: (_player, count) => price(count),
    // A place is an index into prizes, so the draw and this lookup must use the same list in the
    // same order.
    won: (player, places) =>
      player.send(Tell, { won: places.map((place) => amountsOf(prizes[place].goods)[0]) }),
  });

const byIngots = attic('dragonAttic', (count) =>
  amountsOf(TemplateManager.getConfigValue('ARTIFACT_LOTTERY_COST'), count),
);
const byJade = attic('dragonAtticJade', (count) => ({
  tid: StaticData.TID_JADE_ID,
  count: SUMMON_JADE * count,
}));

// The mines

function claimScore(player: Player, target: number): void {
  const own = miner(player);
  // The target must exist, be unclaimed and be reached: with a score of 350, a target of 300
  // passes and one of 600 is ignored.
  if (!scoreTargets().includes(target) || own.status.includes(target) || dayScore(player) < target) return;
  // Noted before the goods are given, so a second claim of the same target stops at the check
  // above.
  own.status = [...own.status, target];
  give(player, amountsOf(TemplateManager.getPreviewByTypeId(SCORE_REWARD, target) ?? ''), { show: true });
  tellOwn(player);
}

const floorOf = (value: unknown) => whole(value, 1, floors().length);

const operations: Record<number, (player: Player, ...values: unknown[]) => void> = {
  [MineOp.ATTACK](player, floor, index, _nothing, target) {
    // A request may come without a target. A missing def then counts as holder 0, while a missing
    // atktype stays undefined, so that attack can tell it from a chosen kind.
    const { def, atktype } = record(target ?? {});
    attack(player, {
      floor: floorOf(floor),
      index: whole(index, 1),
      holder: whole(Number(def ?? 0)),
      kind: atktype === undefined || atktype === null ? undefined : whole(atktype, Attack.MOVE, Attack.RAID),
    });
  },
  [MineOp.GIVE_UP]: (player, floor, index) => giveUp(player, whole(floor), whole(index)),
  [MineOp.FIND]: (player) => find(player, false),
  [MineOp.SEIZE]: (player) => find(player, true),
};

const own = {
  requests: {
    [Ask.sendKuangOperator](player: Player, op: unknown, ...values: unknown[]) {
      // An operation without an entry is passed over silently, as is a player below the chapter.
      if (isGrown(player)) operations[whole(op)]?.(player, ...values);
    },
    [Ask.getDragonInfo](player: Player, op: unknown) {
      // Runs before any answer is put together, so the logs and the player's own mines are told
      // from the state it leaves.
      liveOn(player);
      if (op === AskOp.LEFT) watchers.delete(player);
      if (op === AskOp.OWN) tellOwn(player);
      if (op === AskOp.LOGS) tell(player, { ownLog: ownLog(player), famLog: familyLog(player) });
    },
    [Ask.getFamillyInfo](player: Player, op: unknown) {
      liveOn(player);
      // A call concerns more than the caller, so all are told; any other operation answers the
      // asker alone.
      if (op === FamilyOp.CALL) {
        call(player);
        tellAll(player);
      } else tell(player, { points: familyFloors(player) });
    },
    [Ask.getDayScore]: (player: Player, score: unknown) => claimScore(player, whole(score, 1)),
    [Ask.message31040](player: Player, op: unknown, value: unknown) {
      if (!isGrown(player)) return;
      // Looking at the floors also signs the player up as a watcher, until AskOp.LEFT takes him
      // off again. Forsaken fights are ended first, so that the look comes after them.
      if (op === CareOp.FLOORS) {
        endForsaken(player);
        watchers.add(player);
        look(player);
      } else if (op === CareOp.PROTECT) protect(player, whole(value, 1, PROTECTIONS.length));
      else if (op === CareOp.BUY) buyAttack(player);
      else if (op === CareOp.FOUGHT) endFight(player, whole(value, 0, 1) === 1);
    },
    [Ask.message31041](player: Player, op: unknown, value: unknown) {
      // Ten or one: any count other than 10 is drawn as a single, so a value of 3 gives one draw.
      if (op === ArtifactOp.SUMMON) byIngots.draw(player, whole(value) === 10 ? 10 : 1);
      else if (op === ArtifactOp.SUMMON_JADE) byJade.draw(player);
    },
  },
};

/** How often those who look on see others come and go, in milliseconds. */
const GLANCE = 60_000;

const mines = defineWorld({
  windows: hours.windows,
  setup: ({ clock, players }) =>
    void clock.every(GLANCE, () => {
      // Watchers who are offline are skipped but stay on the list.
      for (const player of players.online()) if (watchers.has(player)) look(player);
    }),
  requests: joinRequests(own, waking, ...books),
  familied(player) {
    if (watchers.has(player)) look(player);
  },
  // The books add into one sum, so an attribute given by several of them is counted together.
  attributes(player) {
    const sum: Record<string, number> = {};
    for (const book of books) addAttributes(sum, book.attributes(player));
    return sum;
  },
  rankings: mineRankings(pendingScore),
  login: {
    counters(player) {
      hours.tell(player);
      tellArtifacts(player);
    },
  },
  lapses: {
    mineScores: {
      name: 'mines_title',
      // Tries each target through the same checks as a request, so those already claimed or not
      // reached are passed over.
      claim(player) {
        for (const target of scoreTargets()) claimScore(player, target);
      },
    },
  },
  dayEnds(player) {
    // Has to come before the payment, which then works with the state it leaves.
    liveOn(player);
    payRanks(player);
  },
  newDay(player) {
    // Emptying status is what lets the score targets be claimed again.
    Object.assign(miner(player), { left: getValueFromConfig(1), bought: 0, status: [], income: {} });
    tellOwn(player);
  },
  starts: {
    /** `ingots:50` gives so many, and essence. */
    ingots(player, text) {
      const count = whole(Number(text), 1, 9999);
      give(player, [
        { tid: StaticData.DRAGON_GSYB, count },
        { tid: StaticData.DRAGON_YGJH, count },
      ]);
    },
  },
  /** `mines:1` opens them now. */
  powers: { mines: ({ game }) => hours.open(game, '1') },
  grown(player) {
    // Stricter than isGrown: at exactly the opening chapter the requests work, but nothing has
    // been grown yet.
    if (role(player).chapter <= FROM) return;
    mending.grown(player, undefined, eagerShare(player));
    waking.grown(player);
    // Waking comes before this, because feeding takes just the artifacts whose advan is no longer
    // 0.
    feeding.grown(
      player,
      partsOf(artifacts).filter((artifact) => stateOf(player)._artifactsInfoDict[artifact]?.advan),
      eagerShare(player),
    );
    teaching.grown(player);
  },
});

export default defineWorld(joinWorlds(mines, behindGate(isGrown, look)));
