/*
 * Keeps the player's side of the script and the manual: active levels, taken rewards, the chosen
 * river and the manual's count. Claiming a task pays its goods and marks it in `taken`; once the
 * tasks of the next level are marked, a request may activate it, and the deed that follows makes
 * `begin` offer the next ones. Manual tasks add to `g` instead, which brings the rewards of the
 * manual within reach. `readTo` takes the short way through the same records when levels are
 * granted.
 */
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { Measure } from '#core/tasks/deeds';
import { give } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { role } from '#server/core/records';
import { rewardBook } from '#server/core/rewardBook';
import { offerTasks, passTasks, tasksOf, taskTemplate, tellTasks } from '#server/core/taskBook';
import { templates } from '#server/core/templates';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { hasTenPrivileges } from '../../shops/privilege/ten/world.ts';
import { LEVEL_CHAPTERS, RIVERS, TOP_LEVEL } from './levels.ts';
import { rewardLevels, rewardOf, statusOf, WAITING } from './manualPopVo.ts';
import { manualTasks, tasksOfLevel } from './sample/tasks.ts';

const { GodScriptMsgProxy: Tell } = Incoming;
const { GodScriptMsgProxy: Ask } = Outgoing;

type Numbers = Record<string, number>;

/** Levels that are active, by their numbers. */
const levels = mirror('godScript', Tell.godScriptActivityInfo, (): Numbers => ({}));
/** Tasks whose reward was taken, by their keys. */
const taken = mirror('godScriptTasks', Tell.godScriptTaskInfo, (): Numbers => ({}));
const river = mirror('river', Tell.riverModInfo, () => ({ use: 0 }));
const manual = mirror('manual', Tell.summitInfo, (): Numbers => ({ g: 0 }));

/** How far somebody has read the script. */
export const scriptLevel = (player: Player): number => Object.keys(levels(player)).length;

const hasScript = (player: Player) => role(player).chapter >= StaticData.GODSCRIPT_OPEN_CHAPTER;
const MANUAL = manualTasks.map(({ tid }) => Number(tid));

const rewards = rewardBook<number>({
  // Without the ten privileges nothing can be claimed, though `g` goes on growing.
  claimable: (player) =>
    hasTenPrivileges(player)
      ? rewardLevels().filter((level) => statusOf(manual(player), level) === WAITING)
      : [],
  goods: (_player, level) => rewardOf(level),
  // These keys are the ones that `statusOf` reads, so a claimed level no longer waits.
  claimed: (player, all) =>
    manual.change(player, Object.fromEntries(all.map((level) => [`status_${level}`, 1]))),
  refusal: 'godscript_27',
});

/** The tasks of the next level, once there is a script to read. */
function begin(player: Player): void {
  if (!hasScript(player)) return;
  const next = tasksOfLevel(scriptLevel(player) + 1);
  const held = tasksOf(player, 'godScript');
  // Offers again only if a task is lacking, so calling `begin` repeatedly does no harm to tasks in
  // hand. Past the last level `next` is empty and nothing is offered.
  if (next.some((tid) => !held.includes(tid))) offerTasks(player, 'godScript', next);
  if (!tasksOf(player, 'manual').length) offerTasks(player, 'manual', MANUAL);
}

/** All that leads to a level lies behind the player. */
function readTo(player: Player, level: number): void {
  // Starts above the present level, so a lower `level` changes nothing and takes nothing away.
  for (let past = scriptLevel(player) + 1; past <= Math.min(level, TOP_LEVEL); past++) {
    const tids = tasksOfLevel(past);
    passTasks(player, 'godScript', tids);
    // Marks the rewards as taken without giving any goods.
    for (const tid of tids) taken(player)[String(taskTemplate(tid)?.p2)] = 1;
    levels(player)[past] = 1;
  }
  begin(player);
}

export default defineWorld({
  requests: {
    [Ask.sendGodScriptActivity]: (player, _op, level) => {
      const next = scriptLevel(player) + 1;
      const tasks = tasksOfLevel(next).map(taskTemplate);
      // The check of the length matters: `every` is true for an empty list, and past the last
      // level there are no tasks.
      const isDone = tasks.length > 0 && tasks.every((task) => taken(player)[String(task?.p2)]);
      if (whole(level) !== next || !isDone) return player.notice('script_tasks_first');
      // Has to come before the deed, because `begin` counts the recorded levels to find the next
      // tasks.
      levels.change(player, { [next]: 1 });
      deed(player, Deed.RISE);
    },
    [Ask.sendRiverMod]: (player, _op, asked) => {
      // The bounds are those of `RIVERS`, as the result is used to index it. River 2, the maple,
      // asks for level 6.
      const use = whole(asked, 0, RIVERS.length - 1);
      const { level } = RIVERS[use];
      if (scriptLevel(player) < level) player.notice('godscript_25', level);
      else river.change(player, { use });
    },
    [Ask.sendManual]: (player, _op, level) => rewards.claim(player, (one) => one === level),
  },

  login: {
    tasks: (player) => {
      // Comes before the records are told, so the tasks are on offer by then.
      begin(player);
      for (const record of [levels, taken, river, manual]) record.tell(player);
    },
  },

  deeds: (player, kind) => {
    if (kind === Deed.RISE) begin(player);
  },

  claimed: {
    godScript: (player, { tid, p2, p3 }) => {
      give(player, templates.previewtemp?.[String(p3)], { show: true });
      tellTasks(player, [tid]);
      taken.change(player, { [String(p2)]: 1 });
    },
    manual: (player, { tid, p1, p2, p3 }) => {
      give(player, templates.previewtemp?.[String(p3)], { show: true });
      tellTasks(player, [tid]);
      const own = manual(player);
      const count = `sc_${p1}`;
      // A task with a `p2` of 5 in category 2 takes `g` from 10 to 15 and raises `sc_2` by one.
      manual.change(player, { g: own.g + Number(p2), [count]: (own[count] ?? 0) + 1 });
    },
  },

  measures: { [Measure.GOD_SCRIPT]: scriptLevel },

  // A chapter counts once it lies behind: in chapter 32 two entries are smaller, which gives level
  // 2, and chapter 33 gives level 3.
  grown: (player) => readTo(player, LEVEL_CHAPTERS.filter((behind) => behind < role(player).chapter).length),

  starts: {
    /** `godScript:4`: the level of the script. */
    godScript: (player, level) => readTo(player, whole(Number(level), 0, TOP_LEVEL)),
    /** `manual:25`: the level of the manual. */
    manual: (player, level) => {
      manual(player).g = whole(Number(level));
    },
  },
});
