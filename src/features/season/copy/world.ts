/*
 * Runs the climb on the server: it keeps the cleared levels, the chapter and the used tries in the
 * season's activity, and moves them on by fights, duels and requests. Room fights and duels share
 * refusalOf, prizeOf and rise, so both follow the same limits and pay the same. A new chapter
 * opens only through goOn or reach.
 */
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { SUPERIOR } from '#core/gates/howToFight';
import { amountsOf } from '#core/goods/enough';
import { ConfigConst } from '#core/tables/ConfigConst';
import type { BossTemp } from '#core/tables/templates';
import type { TextKey } from '#core/text/TextTable';
import { SceneType } from '#scene/SceneType';
import type { Claim } from '#server/core/activityBook';
import { give } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { foeOf } from '#server/core/foes';
import { usedToday } from '#server/core/mapRoom';
import { attributesOf, role } from '#server/core/records';
import { roomOf } from '#server/core/rooms';
import { templates } from '#server/core/templates';
import { vipPrivilege } from '#server/core/vip';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { seasonCopy } from '../core/activities.ts';
import { SeasonDeed } from '../core/deeds.ts';
import { daysSince, seasonBook } from '../core/sample.ts';
import { CHAPTER, CopyBag, levelPrize, MORE_CLIMBS, mayGoOn } from './rules.ts';
import { LEVELS, levelFor, madeFor } from './sample.ts';

/** Nobody earns these bags: they are doors. */
const NEVER = 10 ** 9;

const climb = seasonBook(seasonCopy, {
  name: 'season_copy',
  describe: 'season_copy',
  bags: [{ need: NEVER }, { need: NEVER }],
  // Requests for the two bags end up here, and the place tells which was meant: the first opens
  // the next chapter, the other is a duel.
  claim: ({ player, place }: Claim) => {
    if (place === CopyBag.CHAPTER) goOn(player);
    else duel(player);
  },
});

/**
 * The last day on which the tries were reset, so that a second login on that day doesn't bring new
 * ones.
 */
const days = slice('seasonCopy', () => ({ day: 0 }));

/**
 * Reads act as p1 for levels cleared, p2 for the chapter and p3 for tries used today. The config's
 * second number is the count of chapters, its fourth the daily tries, to which the privilege adds.
 */
function stateOf(player: Player) {
  const { p1: cleared = 0, p2: chapter = 1, p3: used = 0 } = climb.state(player).act;
  const [, chapters = 0, , challenges = 0] = parseNotation(
    TemplateManager.getConfigValue(ConfigConst.SEASON_COPY_CONFIG),
    'numbers',
  );
  return { cleared, chapter, chapters, left: challenges + vipPrivilege(player, MORE_CLIMBS) - used };
}

/**
 * Undefined beyond the last level, which is how refusalOf notices that the climb is finished.
 */
const levelOf = (level: number): BossTemp | undefined =>
  Object.values(templates.seasoncopyboss ?? {}).find(({ grade }) => grade === level);

const prizeOf = (level: number) => amountsOf(TemplateManager.getPreviewByKey(levelPrize(level)) ?? '');

function refusalOf(player: Player): TextKey | undefined {
  if (!climb.isRunning(player)) return 'public035';
  const { cleared, chapter, left } = stateOf(player);
  // With 20 levels cleared in chapter 1 no fight is allowed until goOn has set chapter 2.
  if (!levelOf(cleared + 1) || cleared >= chapter * CHAPTER) return 'animal4';
  return left > 0 ? undefined : 'animal6';
}

/**
 * Levels and tries are counted apart: a lost fight passes 0 levels and still uses its tries.
 */
function use(player: Player, levels: number, tries = 1): void {
  climb.change(player, ({ act }) => {
    act.p1 = (act.p1 ?? 0) + levels;
    act.p3 = (act.p3 ?? 0) + tries;
  });
}

function rise(player: Player, tries = 1): void {
  use(player, 1, tries);
  deed(player, Deed.BOSS);
  deed(player, SeasonDeed.LEVEL);
}

function goOn(player: Player): void {
  const { cleared, chapter, chapters } = stateOf(player);
  if (mayGoOn(cleared, chapter, chapters))
    climb.change(player, ({ act }) => {
      act.p2 = chapter + 1;
    });
  else player.notice('animal4');
}

/** Wins the next level at once, unless the player is fighting for it. */
function duel(player: Player): void {
  const { cleared } = stateOf(player);
  const power = Number(templates.attrtemp?.[levelOf(cleared + 1)?.attrid ?? 0]?.p1) || 0;
  const isThere = roomOf(player)?.map.type === SceneType.SEASON_COPY;
  const isStrong = (attributesOf(player).cap ?? 0) >= SUPERIOR * power;
  // After the last level the power is 0 and anyone counts as strong; refusalOf then stops the
  // duel, because levelOf finds no next level.
  const refusal = isThere || !isStrong ? 'animal4' : refusalOf(player);
  if (refusal) {
    player.notice(refusal);
    return;
  }
  // cleared was read before rise counts the level, so this is the prize of the level just won.
  give(player, prizeOf(cleared + 1));
  rise(player);
}

function reach(player: Player, levels: number): void {
  // A full chapter leads straight into the next, up to the last: 19 levels give chapter 1, 20 give
  // chapter 2, and 100 stay in chapter 5.
  const chapter = 1 + Math.min(Math.floor(levels / CHAPTER), LEVELS / CHAPTER - 1);
  climb.change(player, ({ act }) => Object.assign(act, { p1: levels, p2: chapter }));
}

function beginDay(player: Player): void {
  if (!climb.isRunning(player) || days(player).day === player.day) return;
  days(player).day = player.day;
  // Writes the chapter out as 1 if it was never set; cleared levels stay untouched.
  climb.change(player, ({ act }) => Object.assign(act, { p2: act.p2 ?? 1, p3: 0 }));
}

export default defineWorld({
  activities: [climb],
  login: { counters: beginDay },
  newDay: beginDay,
  rooms: {
    [SceneType.SEASON_COPY]: {
      refusal: refusalOf,
      foes: (player) => {
        const level = stateOf(player).cleared + 1;
        // The assertion rests on refusalOf, which turns away whoever has no next level.
        return [foeOf(levelOf(level)!, madeFor(level))];
      },
      // Counts on the level not being added yet: once won has called rise, this would name the
      // prize of the level after.
      reward: (player) => prizeOf(stateOf(player).cleared + 1),
      won: (player, _map, run) => rise(player, usedToday(player, run)),
      lost: (player, _map, run) => use(player, 0, usedToday(player, run)),
    },
  },
  /** As far as the days of the season and the player's strength have led. */
  grown: (player) => {
    // Three levels a day at most, held back by strength: after 10 days a player in chapter 62 gets
    // min(30, 20) = 20 levels.
    const levels = Math.min(3 * daysSince(player), levelFor(role(player).chapter));
    if (climb.isRunning(player)) reach(player, levels);
  },
  /** `seasonCopy:19`: levels that were cleared. */
  starts: {
    seasonCopy: (player, levels) => reach(player, whole(Number(levels), 0, LEVELS)),
  },
});
