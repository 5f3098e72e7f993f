/*
 * Keeps the gods of a player: raises their steps, culture, pieces, masteries, skill and artifacts,
 * places them in battle, and runs the calls by which a god is won. Each book in `godBooks` pairs a
 * growth with a function that first stores the new numbers in the player's `gods` record and then
 * sends them, and `godRequests` joins the books with the requests for battle and calls. The
 * fighting power is summed afresh from that record, so a change has to be stored before it is
 * told. `tellGods` sends the whole state, and `growGods` fills it in directly.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { addAttributes, partsOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { give, pay } from '#server/core/bag';
import { growthBook, raiserOf } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { keyed } from '#server/core/keyed';
import { role } from '#server/core/records';
import { advanceTask, claimTask, isFinished, offerTasks, taskTemplate } from '#server/core/taskBook';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { CallOp, calledGods, callGates } from '../calls.ts';
import {
  artifactOf,
  calGodArtifactStepCap,
  freshGods,
  type GodRecord,
  godGives,
  type Numbers,
} from '../gods.ts';
import { artifactStars, artifactStarsAll, artifactSteps, LISTENS } from '../growth/artifacts.ts';
import {
  godCulture,
  godCultureAll,
  godGear,
  godMasters,
  godOfPiece,
  godSkill,
  godSteps,
  kindOfPiece,
} from '../growth/gods.ts';
import { sealOf, tasksOfCall } from './gods.ts';

const { GodWillMsgProxy: Tell } = Incoming;
const { GodWillMsgProxy: Ask } = Outgoing;

/** How far the gods of a player are. */
export const gods = slice('gods', freshGods);

type Write = (player: Player, grades: Numbers, points: Numbers) => void;

const everybody = (): readonly number[] => partsOf(godSteps);

/** What the gods give, with their artifacts; `cap` is the fighting power. */
export function godAttributes(player: Player): Numbers {
  const sum: Numbers = { cap: 0 };
  for (const god of everybody()) {
    const given = godGives(gods(player), god);
    // A god without `p1` counts as 0, since undefined would turn the whole sum into NaN.
    sum.cap += given.p1 ?? 0;
    addAttributes(sum, given);
  }
  return sum;
}

const power = (player: Player) => ({ god_will_cap: godAttributes(player).cap });
/** Activities ask how strong the gods are, whatever has made them so. */
const tellPower = (player: Player) => player.send(Tell.godWillInfo, power(player));

function tellArtifacts(player: Player, changes: Numbers): void {
  const caps = everybody().map((god) => calGodArtifactStepCap(gods(player), god));
  player.send(Tell.godArtifactInfo, { ...changes, cap: caps.reduce((sum, cap) => sum + cap, 0) });
}

const book = (growth: Growth<GodRecord>, write: Write, ways?: readonly Growth<GodRecord>[]) =>
  growthBook(growth, { state: gods, write, ways });

export const godBooks = {
  steps: book(godSteps, (player, steps) => {
    Object.assign(gods(player).gwStepDic, steps);
    player.send(Tell.godWillInfo, { ...keyed('s', steps), ...power(player) });
  }),
  culture: book(
    godCulture,
    (player, grades, points) => {
      const record = gods(player);
      Object.assign(record.gwGradeDic, grades);
      Object.assign(record.gwGpDic, points);
      player.send(Tell.godWillInfo, { ...keyed('g', grades), ...keyed('gp', points), ...power(player) });
    },
    [godCultureAll],
  ),
  pieces: book(godGear, (player, levels) => {
    const { gwEquipDic } = gods(player);
    for (const part of Object.keys(levels).map(Number)) {
      const god = godOfPiece(part);
      // The old pieces are copied first, so that one level changes and the others stay. For a god
      // who has no table yet, the spread adds nothing.
      gwEquipDic[god] = { ...gwEquipDic[god], [kindOfPiece(part)]: levels[part] };
      // Sends the god's whole table for each piece: two pieces of one god make two messages, the
      // second with both levels.
      player.send(Tell.godWillEquipInfo, { [god]: gwEquipDic[god] });
    }
    tellPower(player);
  }),
  masters: book(godMasters, (player, phases) => {
    Object.assign(gods(player).masterDic, phases);
    player.send(Tell.godWillEquipInfo, keyed('m', phases));
    tellPower(player);
  }),
  skill: book(godSkill, (player, grades) => {
    // The grade is the first value, whatever its key. The table has to hold one, or `skillgrade`
    // would become undefined.
    [gods(player).skillgrade] = Object.values(grades);
    player.send(Tell.skillUpdateInfo, { sg: gods(player).skillgrade });
  }),
  artifacts: book(artifactSteps, (player, steps) => {
    Object.assign(gods(player).grStepDic, steps);
    tellArtifacts(player, keyed('s', steps));
    tellPower(player);
  }),
  stars: book(
    artifactStars,
    (player, grades, points) => {
      Object.assign(gods(player).grGradeDic, grades);
      Object.assign(gods(player).grGpDic, points);
      // Stars go out under the bare number of the artifact, while steps and points pass through
      // `keyed`.
      tellArtifacts(player, { ...grades, ...keyed('gp', points) });
      tellPower(player);
    },
    [artifactStarsAll],
  ),
};

/** All of it, as a log-in does. */
export function tellGods(player: Player): void {
  const record = gods(player);
  player.send(Tell.godWillInfo, {
    ...keyed('s', record.gwStepDic),
    ...keyed('g', record.gwGradeDic),
    ...keyed('gp', record.gwGpDic),
    ...power(player),
  });
  player.send(Tell.godWillEquipInfo, { ...record.gwEquipDic, ...keyed('m', record.masterDic) });
  player.send(Tell.skillUpdateInfo, { sg: record.skillgrade, ...record.battleDic });
  tellArtifacts(player, {
    ...record.grGradeDic,
    ...keyed('s', record.grStepDic),
    ...keyed('gp', record.grGpDic),
  });
  tellCalls(player);
}

// Battle

/** Sends a god to a place in battle; he leaves the one that he had. The god 0 leaves a place vacant. */
function place(player: Player, position: number, god: number): void {
  const { battleDic, gwStepDic } = gods(player);
  const places = TemplateManager.getConfigValue3<Numbers>(ConfigConst.GODWILL_BATTLE) ?? {};
  // A place that the table does not have gives undefined, and a comparison with that is false.
  // Because the comparison is negated, such a place is refused; a plain `<` would let it through.
  // God 0 skips the check for a step, so a place can be emptied.
  if (!(role(player).vipGrade >= places[position]) || (god && !gwStepDic[god])) {
    player.notice('public032');
    return;
  }
  const changes: Numbers = { [position]: god };
  // A god who moves from place 1 to place 3 gives the changes 3: god and 1: 0. If he is sent to
  // the place that he already has, `??=` keeps him there, because that entry is already set.
  for (const other of Object.keys(battleDic)) if (god && battleDic[other] === god) changes[other] ??= 0;
  Object.assign(battleDic, changes);
  player.send(Tell.godBattleInfo, changes);
}

// Calls

function tellCalls(player: Player, call?: number): void {
  const { godwillCallInfo, gwCallStateInfo, godwillTaskInfo } = gods(player);
  // Without a call the whole tables go out; with one, just its entry, or 0 if it has none. The
  // tasks are sent in full either way.
  const of = (table: Numbers) => (call ? { [call]: table[call] ?? 0 } : table);
  player.send(Tell.godwillCall, {
    ...keyed('b', of(godwillCallInfo)),
    ...keyed('s', of(gwCallStateInfo)),
    ...godwillTaskInfo,
  });
}

function start(player: Player, call: number): void {
  const record = gods(player);
  // A god who cannot be called, or whose call has begun, is passed over without a notice. So tasks
  // are not offered twice.
  if (!calledGods().includes(call) || record.godwillCallInfo[call]) return;
  const closed = callGates(record, raiserOf(player), call).find(({ test }) => !test());
  if (closed) {
    player.notice('public032');
    return;
  }
  record.godwillCallInfo[call] = 1;
  offerTasks(player, 'godwillCall', tasksOfCall(call));
  tellCalls(player, call);
}

/** Takes the rewards of all that is done. With the last one, the god sends his seal. */
function claim(player: Player, call: number): void {
  const record = gods(player);
  if (!record.godwillCallInfo[call]) return;
  const tasks = tasksOfCall(call).flatMap((tid) => taskTemplate(tid) ?? []);
  for (const { tid, p2, p3, maxValue } of tasks) {
    // A task is marked by its `p2`. Without this skip, the goods of a rewarded task would be taken
    // again with the next claim.
    if (record.godwillTaskInfo[String(p2)]) continue;
    // Some ask for goods, which are taken now.
    if (p3 && pay(player, { tid: Number(p3), count: maxValue })) advanceTask(player, tid, maxValue);
    if (isFinished(player, tid) && claimTask(player, tid)) record.godwillTaskInfo[String(p2)] = 1;
  }
  // The state makes the seal come once, however often a claim is sent. `every` holds for an empty
  // list, so a begun call without tasks ends with its first claim.
  if (!record.gwCallStateInfo[call] && tasks.every(({ p2 }) => record.godwillTaskInfo[String(p2)])) {
    record.gwCallStateInfo[call] = 1;
    give(player, { tid: sealOf(call), count: 1 }, { show: true });
  }
  tellCalls(player, call);
}

export const godRequests = {
  ...joinRequests(...Object.values(godBooks)),
  [Ask.sendGodWillBattle]: (player: Player, position: unknown, god: unknown) =>
    place(player, whole(position, 1), whole(god)),
  [Ask.sendGodWillCall]: (player: Player, op: unknown, call: unknown) => {
    if (op === CallOp.START) start(player, whole(call));
    else if (op === CallOp.CLAIM) claim(player, whole(call));
  },
};

/** A seal that is used out of the bag. The raise pays by itself. */
export function useSeal(player: Player, utid: number, count: number): boolean {
  const god = UpgradeTemplate.getSubTypeByTid(utid);
  // Stops at the first raise that fails: with a count of 3 and a failure on the third, two steps
  // are gained.
  for (let left = count; left && godBooks.steps.raise(player, god); left--);
  return false;
}

/** Gods as players of a chapter have them, who have called them one after the other. */
export function growGods(player: Player, called: readonly number[]): void {
  const record = gods(player);
  for (const god of called) {
    // A step that the player already has is kept.
    record.gwStepDic[god] ||= 1;
    record.godwillCallInfo[god] = record.gwCallStateInfo[god] = 1;
    for (const tid of tasksOfCall(god)) record.godwillTaskInfo[String(taskTemplate(tid)?.p2)] = 1;
  }
  if (!called.length) return;
  godBooks.steps.grown(player, called);
  godBooks.culture.grown(player, called);
  godBooks.pieces.grown(
    player,
    partsOf(godGear).filter((part) => called.includes(godOfPiece(part))),
  );
  // Has to wait until the steps have grown, as it reads them: whoever has reached `LISTENS` brings
  // his artifact. Gods without one fall out through the empty list.
  const owned = called
    .filter((god) => record.gwStepDic[god] >= LISTENS)
    .flatMap((god) => artifactOf(god) || []);
  for (const artifact of owned) record.grStepDic[artifact] ||= 1;
  if (owned.length) godBooks.stars.grown(player, owned);
  godBooks.masters.grown(player, called);
  godBooks.skill.grown(player);
  const places = TemplateManager.getConfigValue3<Numbers>(ConfigConst.GODWILL_BATTLE) ?? {};
  const open = Object.keys(places).filter((position) => role(player).vipGrade >= places[position]);
  // Open places are filled in the order of `called`. Two gods and three open places leave 0, a
  // vacant place, in the third.
  for (const [index, position] of open.entries()) record.battleDic[position] = called[index] ?? 0;
}
