/*
 * Keeps the climb on the server: the counters of each player, the requests to sweep or go on, and
 * the fights on its maps. The same rules as in the client decide here, fed by infoOf with a record
 * built from the counters. A won fight raises the level; the chapter moves on only by request.
 */
import { Incoming, Outgoing } from '#core/tables/messages';
import { Measure } from '#core/tasks/deeds';
import { give } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { foeOf } from '#server/core/foes';
import { journey } from '#server/core/journey';
import { switches } from '#server/core/switches';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { FairySuitCamVo, LEVELS_SWITCH } from '../state/records/FairySuitCamVo.ts';
import { bossAt, type ClimbInfo, isChapterDone, isSweepOpen, sweepSpoils } from './rules.ts';
import { madeFor } from './sample.ts';
import { Climb, FAIRY_MAP } from './scene.ts';

/** How far players at the end of the road have come, in levels. */
const FURTHEST = 28;

export const climbs = mirror('fairyClimb', Incoming.CampaignMsgProxy.fairySuitCam, () => {
  const { level, sweep, reward, chapter } = new FairySuitCamVo();
  return { level, sweep, reward, chapter };
});

/** What the client reads in its record. How many levels are open says a switch, which only clients keep as a template. */
function infoOf(player: Player): ClimbInfo {
  // The counters are laid over a fresh record so that its derived values, such as currLevel, come
  // out as in the client.
  const { currLevel, openRideLevel, MaxLevel, MaxRide } = Object.assign(new FairySuitCamVo(), climbs(player));
  // A grade of 30 with 10 levels to a chapter makes 3 chapters.
  const MaxCharper = switches[LEVELS_SWITCH].grade / MaxLevel;
  return { ...climbs(player), currLevel, openRideLevel, MaxLevel, MaxRide, MaxCharper };
}

export default defineWorld({
  login: { counters: climbs.tell },
  newDay: (player) => climbs.change(player, { sweep: 0 }),

  requests: {
    [Outgoing.CampaignMsgProxy.fairySuitCam]: (player, operation) => {
      const info = infoOf(player);
      const op = whole(operation);
      if (op === Climb.NEXT_CHAPTER && isChapterDone(info))
        climbs.change(player, { chapter: info.chapter + 1 });
      else if (op === Climb.SWEEP && isSweepOpen(info)) {
        // Marked as used before the goods are given, so a repeated request finds the sweep closed.
        // The spoils depend on the level alone.
        climbs.change(player, { sweep: 1 });
        give(player, sweepSpoils(info), { show: true });
      } else player.notice('campaign71');
    },
  },

  rooms: {
    [FAIRY_MAP]: {
      // Undefined lets the player in, a text key turns him away. After level 10 in chapter 1 he
      // must first go on to chapter 2, even though level 11 has a map.
      refusal: (player, { mapId }) => {
        const { level, currLevel, MaxLevel } = infoOf(player);
        return currLevel < MaxLevel && bossAt(level + 1)?.mapid === mapId ? undefined : 'campaign68';
      },
      foes: (player) => {
        const level = climbs(player).level + 1;
        return [foeOf(bossAt(level)!, madeFor(level))];
      },
      // Counts on the level not being raised yet: with 19 cleared it pays level 20, and that one
      // alone.
      reward: (player) => sweepSpoils({ level: climbs(player).level + 1, MaxRide: 1 }),
      won: (player) => {
        climbs.change(player, { level: climbs(player).level + 1 });
        deed(player, Deed.BOSS);
        deed(player, Deed.RISE);
      },
    },
  },

  measures: { [Measure.FAIRY_CLIMB]: (player) => climbs(player).level },

  // The root makes early progress quick: a quarter of the journey gives 28 * 0.5, level 14.
  grown: (player) => climbTo(player, Math.round(FURTHEST * Math.sqrt(journey(player)))),
  /** `climb:19` */
  starts: { climb: (player, level) => climbTo(player, whole(Number(level), 0, 30)) },
});

/**
 * Level 20 starts chapter 3 with nothing cleared in it. The cap matters at the very end: of 3
 * chapters, level 30 would otherwise give a fourth.
 */
function climbTo(player: Player, level: number): void {
  const { MaxLevel, MaxCharper } = infoOf(player);
  climbs.change(player, { level, chapter: Math.min(MaxCharper, Math.floor(level / MaxLevel) + 1) });
}
