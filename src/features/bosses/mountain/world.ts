/*
 * Runs the server side of a road of boss lords, each tied to a day and grouped into periods by
 * `pre`. Two records per player carry it: the days of the beaten lords, which newDay leaves alone,
 * and the defeats of today, which it empties. The map room and the message handler both ask
 * refusalOf about a lord, and both end in spoilsOf and beat. Changes go into the slice first and
 * tell follows, so that the client receives the new state.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { type Amount, amountsOf } from '#core/goods/enough';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { BossTemp } from '#core/tables/templates';
import type { TextKey } from '#core/text/TextTable';
import { give } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { foeOf } from '#server/core/foes';
import { isOfToday } from '#server/core/mapRoom';
import { role } from '#server/core/records';
import { roomOf } from '#server/core/rooms';
import { templates } from '#server/core/templates';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { lifeOf, vipOf } from '../core/strength.ts';
import { dayOf, greatReward, MOUNTAIN_MAP, SPOILS } from './rules.ts';
import { madeFor } from './sample.ts';

const climb = slice('mountain', () => ({
  /** The days of the lords who were beaten. */
  beaten: [] as number[],
  /** Lost today, by the days of the lords. */
  lost: {} as Record<number, number>,
}));

const lords = () => Object.values(templates.ffmountainboss ?? {}).filter(dayOf);
const groupOf = ({ pre }: BossTemp) => lords().filter((lord) => lord.pre === pre);

/** The lords of a period stay until its last day. */
function groupAt(day: number): readonly BossTemp[] {
  // A day that belongs to no lord gives an empty group, and refusalOf then turns every lord away
  // with 'shura3'.
  const lord = lords().find((one) => dayOf(one) === day);
  return lord ? groupOf(lord) : [];
}

const isBeaten = (player: Player, lord: BossTemp) => climb(player).beaten.includes(dayOf(lord));
/**
 * With an atkCo of 3 and one defeat today, 2 tries are left; without an atkCo there is a single
 * one. Only defeats are counted, as a beaten lord is refused before its tries are looked at.
 */
const triesOf = (player: Player, lord: BossTemp) =>
  Math.max(0, (lord.atkCo ?? 1) - (climb(player).lost[dayOf(lord)] ?? 0));

function tell(player: Player): void {
  const states = lords().map((lord) => ({
    tid: lord.tid,
    h: isBeaten(player, lord) ? 0 : lifeOf(lord),
    atkno: triesOf(player, lord),
  }));
  player.send(Incoming.CampaignMsgProxy.bossCampInfo, states);
  const beaten = climb(player).beaten.map((day) => [`die_${day}`, 1]);
  player.send(Incoming.CommonMsgProxy.ffmInfo, Object.fromEntries(beaten));
}

function refusalOf(player: Player, lord: BossTemp | undefined): TextKey | undefined {
  // The lord's day must have come and its period must be the present one, so a lord of an earlier
  // period is refused even with tries left.
  if (!lord || dayOf(lord) > player.day || !groupAt(player.day).includes(lord)) return 'shura3';
  if (isBeaten(player, lord)) return '214';
  return triesOf(player, lord) > 0 ? undefined : '215';
}

/** Whoever has beaten all of a period has its great reward, too. */
function spoilsOf(player: Player, lord: BossTemp): Amount[] {
  // The lord itself counts as beaten, because the message handler works out the spoils before beat
  // records the victory.
  const isLast = groupOf(lord).every((other) => other === lord || isBeaten(player, other));
  return amountsOf([
    ...amountsOf(TemplateManager.getPreviewByTypeId(SPOILS, lord.tid) ?? ''),
    ...(isLast ? greatReward(Number(lord.pre)) : []),
  ]);
}

function beat(player: Player, lord: BossTemp): void {
  climb(player).beaten.push(dayOf(lord));
  tell(player);
  deed(player, Deed.BOSS);
}

const lordAt = (mapId: number) => lords().find(({ mapid }) => mapid === mapId);

export default defineWorld({
  login: { counters: tell },
  newDay(player) {
    climb(player).lost = {};
    tell(player);
  },
  // The towers hear the same request.
  joins: {
    [Outgoing.CampaignMsgProxy.message31043]: (player, tid) => {
      const lord = lords().find((one) => one.tid === tid);
      if (!lord) return;
      const isThere = roomOf(player)?.map.type === MOUNTAIN_MAP;
      // Inside the mountain room the request is turned down; otherwise a lord could be settled
      // here while the fight against it still runs.
      const refusal = isThere ? '35' : refusalOf(player, lord);
      if (refusal) player.notice(refusal);
      else if (role(player).vipGrade < vipOf(lord)) player.notice('507', vipOf(lord));
      else {
        give(player, spoilsOf(player, lord));
        beat(player, lord);
      }
    },
  },
  rooms: {
    [MOUNTAIN_MAP]: {
      // A map without a lord passes undefined on and gets 'shura3'. The handlers below assert that
      // the lord exists and lean on this answer.
      refusal: (player, { mapId }) => refusalOf(player, lordAt(mapId)),
      // Whoever comes late to the road meets lords of his own strength.
      foes(player, { mapId }) {
        const lord = lordAt(mapId)!;
        return [foeOf(lord, Math.min(role(player).chapter, madeFor(dayOf(lord))))];
      },
      reward: (player, { mapId }) => spoilsOf(player, lordAt(mapId)!),
      won: (player, { mapId }) => beat(player, lordAt(mapId)!),
      lost(player, { mapId }, run) {
        // A run begun on an earlier day must not use up a try of the new day, whose count newDay
        // has already emptied.
        if (!isOfToday(player, run)) return;
        const { lost } = climb(player);
        const day = dayOf(lordAt(mapId)!);
        lost[day] = (lost[day] ?? 0) + 1;
        tell(player);
      },
    },
  },
  /** `mountain:3`: so many of its lords beaten. */
  starts: {
    mountain(player, count) {
      // Replaces the record instead of adding to it: a count of 3 leaves just the first three
      // lords of the present period beaten.
      climb(player).beaten = groupAt(player.day)
        .map(dayOf)
        .slice(0, whole(Number(count), 0, 7));
    },
  },
});
