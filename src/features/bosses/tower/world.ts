/*
 * Keeps the server's side of the tower: the floors each player has cleared, the day's raid, the
 * boxes and what they pay. A floor is won either in a room of TOWER_MAP or at once by far greater
 * power, and both ways end in `rise`, which counts it and tells the client. `climbTo` sets the
 * floor outright for start states and sends nothing. The boxes taken are kept apart, in the
 * player's counters.
 */
import { amountsOf } from '#core/goods/enough';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { Measure } from '#core/tasks/deeds';
import { give } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { foeOf } from '#server/core/foes';
import { attributesOf, counters, role, tellAttributes } from '#server/core/records';
import { roomOf } from '#server/core/rooms';
import { templates } from '#server/core/templates';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { paysTwice } from '../../campaign/hub/world.ts';
import { raidFrom, stageFloors, stageOf, winFrom } from './milestones.ts';
import { BOX, RAID, SUPERIOR, TOWER_MAP, TowerOp } from './rules.ts';
import { boxGoods, madeFor } from './sample.ts';

const { SocietyMsgProxy: Ask } = Outgoing;
const { SocietyMsgProxy: Tell } = Incoming;

const TAKEN = `seg_${BOX}`;
/** Players of a realm who have ever set foot in the tower. */
const CLIMBERS = 1200;

const climbOf = slice('demonTower', () => ({ gr: 0, sweepCount: 0 }));
const tell = (player: Player) => player.send(Tell.societyBossInfo, { info: climbOf(player) });

const floors = () => Object.values(templates.demontower ?? {});
/**
 * `gr` counts cleared floors and so is the index of the next one: after 14 it finds floor 15, and
 * after the last it finds nothing.
 */
const nextOf = (player: Player) => floors()[climbOf(player).gr];
const isOpen = (player: Player) => role(player).chapter >= StaticData.DEMON_SUP_TOWER_CH;

function rise(player: Player): void {
  climbOf(player).gr++;
  tell(player);
  deed(player, Deed.BOSS);
  // It strengthens the pets.
  tellAttributes(player);
}

/** A floor that the player is far above is won without a fight. */
function winAtOnce(player: Player): void {
  const next = nextOf(player);
  const power = Number(templates.attrtemp?.[next?.attrid ?? 0]?.p1) || 0;
  // With no floor left the power is 0 and this is true, so `!next` below is what stops a player at
  // the top.
  const isStrong = (attributesOf(player).cap ?? 0) >= SUPERIOR * power;
  if (!next || !isOpen(player) || !isStrong || climbOf(player).gr < winFrom() || roomOf(player)) {
    player.notice('35');
    return;
  }
  // Pays for the floor found before `rise` moves the climb on.
  give(player, next.reward);
  rise(player);
}

function raid(player: Player): void {
  const climb = climbOf(player);
  if (climb.gr < raidFrom()) player.notice('demonsuptower23', raidFrom());
  else if (climb.sweepCount) player.notice('demonsuptower22');
  else {
    climb.sweepCount = 1;
    // After 16 floors the gold is 16 * 15,000 = 240,000, or 480,000 where paysTwice holds.
    give(player, RAID, { show: true, times: climb.gr * (paysTwice(player) ? 2 : 1) });
    tell(player);
  }
}

/** The higher, the fewer; more come there every day. */
function passedBy(player: Player, floor: number): number {
  const highest = (20 + 30 * Math.sqrt(player.day)) / 2;
  // On day 1 `highest` is 25, so floor 10 has 1200 * 0.6² = 432 others. Without the lower limit of
  // 0 the square would grow again above `highest`.
  const others = Math.round(CLIMBERS * Math.max(0, 1 - floor / highest) ** 2);
  // The player counts as one more once he has cleared the floor himself.
  return others + Number(climbOf(player).gr >= floor);
}

export default defineWorld({
  login: { counters: tell },
  newDay: (player) => {
    climbOf(player).sweepCount = 0;
    tell(player);
  },

  requests: {
    [Ask.sendSocietyData]: (player, op, floor) => {
      if (op === TowerOp.PASSED) player.send(Tell.demonRewardInfo, { c: passedBy(player, whole(floor, 1)) });
      else if (op === TowerOp.RAID) raid(player);
      else if (op === TowerOp.WIN) winAtOnce(player);
    },
    /** The next box along the way. */
    [Ask.sendReceiveReward]: (player) => {
      const taken = counters(player)[TAKEN] ?? 0;
      if (!stageOf(stageFloors(), taken, climbOf(player).gr).isDue) player.notice('406');
      else {
        counters.change(player, { [TAKEN]: taken + 1 });
        // `taken` is still the old count and so the index of this box: the first pays 2,000 coins,
        // the third 18,000.
        give(player, boxGoods(taken), { show: true });
        player.send(Tell.societyRewardInfo);
      }
    },
  },

  measures: { [Measure.DEMON_TOWER]: (player) => climbOf(player).gr },
  ranks: { [RankType.rank_demonsupTower]: (player) => climbOf(player).gr },
  standing: { tower: (player) => climbOf(player).gr },

  rooms: {
    [TOWER_MAP]: {
      // Several floors share a map, so the id proves only that it fits; which floor is fought for
      // comes from the climb.
      refusal: (player, { mapId }) =>
        isOpen(player) && nextOf(player)?.mapid === mapId ? undefined : 'animal4',
      // Relies on `refusal` having turned away players without a next floor.
      foes: (player) => [foeOf(nextOf(player)!, madeFor(climbOf(player).gr + 1))],
      // Has to be asked before `rise`, or it would name the reward of the floor above.
      reward: (player) => amountsOf(nextOf(player)?.reward ?? ''),
      won: rise,
    },
  },

  // One floor for every three chapters since the opening; a negative result is raised to 0 by
  // climbTo.
  grown: (player) => climbTo(player, Math.floor((role(player).chapter - StaticData.DEMON_SUP_TOWER_CH) / 3)),
  /** `demons:12`: floors cleared. */
  starts: { demons: (player, count) => climbTo(player, whole(Number(count), 0, floors().length)) },
});

function climbTo(player: Player, floor: number): void {
  climbOf(player).gr = Math.max(0, Math.min(floor, floors().length));
  // At floor 20 the boxes of 3, 10 and 20 are reached; two count as taken and the third is due.
  const taken = stageFloors().filter((stage) => stage <= climbOf(player).gr).length;
  // The last box waits for whoever comes there.
  counters(player)[TAKEN] = Math.max(0, taken - 1);
}
