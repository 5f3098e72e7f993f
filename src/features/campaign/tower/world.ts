/*
 * Keeps each player's progress through the towers and settles sweeps, purchases, instant wins and
 * fights on the tower map. Everything rests on one set of counters per player, from which the next
 * floor is derived as the cleared count plus one. Instant wins and map fights share the same
 * refusal rules and both end in rise, which moves the floor on. Foes and spoils must therefore be
 * worked out before rise runs, or they would belong to the floor after.
 */
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { SUPERIOR } from '#core/gates/howToFight';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { BossTemp } from '#core/tables/templates';
import type { TextKey } from '#core/text/TextTable';
import { give, pay } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { foeOf } from '#server/core/foes';
import { journey } from '#server/core/journey';
import { usedToday } from '#server/core/mapRoom';
import { attributesOf, role } from '#server/core/records';
import { roomOf } from '#server/core/rooms';
import { templates } from '#server/core/templates';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { fightingPartners } from '../../companions/core/sample/battle.ts';
import { towersBefore } from '../hub/towers.ts';
import {
  boughtIn,
  clearedIn,
  isCounted,
  isSwept,
  powerOf,
  purchaseOf,
  remainCount,
  spoilsOf,
  sweepSpoils,
  usedIn,
} from './rules.ts';
import { madeFor } from './sample.ts';
import { PAGE, TOWER_MAP } from './scene.ts';

const { CampaignMsgProxy: Ask } = Outgoing;
const { CampaignMsgProxy: Tell } = Incoming;

const JADE = 101201601;
/** The first tower of players at the end of the road. */
const FURTHEST = 56;

/**
 * Counters are named by prefix and tower: mc1_ for challenges used, cg_ for floors cleared, mc2_
 * for the sweep, mcb1_ for challenges bought.
 */
export const climbs = mirror('beastTowers', Tell.updateAnimalTowerData, () => ({}) as Record<string, number>);

const bosses = () => Object.values(templates.animalboss ?? {});
const floorOf = (tower: number, floor: number): BossTemp | undefined =>
  bosses().find(({ sonType, grade }) => sonType === tower && grade === floor);
/**
 * With 7 floors cleared this looks for grade 8; undefined means that the tower has no further
 * floor.
 */
const nextOf = (player: Player, tower: number) => floorOf(tower, clearedIn(climbs(player), tower) + 1);

/** Challenges that come with the VIP grade. */
function extraOf(player: Player): number {
  const rows = parseNotation(TemplateManager.getConfigValue(ConfigConst.VIP_EXTRA_COUNT_2), 'rows');
  // The last row within reach wins, so the rows must ascend by grade. With rows for grades 1, 4
  // and 7, a player of grade 5 gets the extra of row 4; below the first row it is 0.
  return rows.findLast(([grade]) => role(player).vipGrade >= grade)?.[1] ?? 0;
}

const triesOf = (player: Player, tower: number) => remainCount(climbs(player), tower, extraOf(player));

/** Those before it must be climbed; that of the partners is open to whoever has one that fights. */
function isOpen(player: Player, tower: number): boolean {
  const first = floorOf(tower, 1);
  if (!first || role(player).chapter < (first.conval ?? 0)) return false;
  if (tower === StaticData.FIGHT_FERE_A_INDEX) return fightingPartners(player) > 0;
  // A tower with none before it passes, because every holds for an empty list.
  return Array.from({ length: towersBefore(tower) }, (_, index) => index + 1).every(
    (before) => clearedIn(climbs(player), before) >= PAGE,
  );
}

function refusalOf(player: Player, tower: number): TextKey | undefined {
  if (!isOpen(player, tower) || !nextOf(player, tower)) return 'animal4';
  // Towers that aren't counted never run out of challenges.
  return isCounted(tower) && triesOf(player, tower) <= 0 ? 'animal6' : undefined;
}

/** One challenge is over. */
const use = (player: Player, tower: number, tries: number) =>
  climbs.change(player, {
    [`mc1_${tower}`]: usedIn(climbs(player), tower) + tries,
  });

/**
 * Counts the tries and the cleared floor in one change. An instant win costs the default of one
 * try.
 */
function rise(player: Player, tower: number, tries = 1): void {
  climbs.change(player, {
    [`mc1_${tower}`]: usedIn(climbs(player), tower) + tries,
    [`cg_${tower}`]: clearedIn(climbs(player), tower) + 1,
  });
  deed(player, Deed.BOSS);
  deed(player, Deed.RISE);
}

const towerAt = (mapId: number) => bosses().find(({ mapid }) => mapid === mapId)?.sonType ?? 0;

export default defineWorld({
  login: { counters: climbs.tell },
  standing: { petTower: (player) => clearedIn(climbs(player), StaticData.GOD_PET_A_INDEX) },
  newDay: (player) => {
    // Only cg_ outlasts the day. A counter added under another prefix would be zeroed here as
    // well.
    const spent = Object.keys(climbs(player)).filter((name) => !name.startsWith('cg_'));
    climbs.change(player, Object.fromEntries(spent.map((name) => [name, 0])));
  },

  requests: {
    [Ask.animalMop]: (player, value) => {
      const tower = whole(value);
      const cleared = clearedIn(climbs(player), tower);
      // The sweep needs a whole page of floors cleared and is granted once, until newDay clears
      // its mark.
      if (!isOpen(player, tower) || cleared < PAGE) player.notice('anima21', PAGE);
      else if (isSwept(climbs(player), tower)) player.notice('animal6');
      else {
        const won = sweepSpoils(tower, cleared);
        give(player, won);
        climbs.change(player, { [`mc2_${tower}`]: 1 });
        player.send(Tell.updateAnimalTowerMopReward, won);
      }
    },

    [Ask.buyAnimalMop]: (player, value) => {
      const tower = whole(value);
      const { price, max } = purchaseOf(tower);
      const bought = boughtIn(climbs(player), tower);
      // A finished or uncounted tower sells nothing, and this is checked before pay takes the
      // jade.
      if (bought >= max || !isCounted(tower) || !nextOf(player, tower)) player.notice('martialart124');
      else if (!pay(player, { tid: JADE, count: price })) player.notice('moneyType6');
      else climbs.change(player, { [`mcb1_${tower}`]: bought + 1 });
    },

    /** Wins the next floor at once, unless the player is fighting for it. Bosses elsewhere go by their ids. */
    [Ask.message31043]: (player, value) => {
      const tower = whole(value);
      if (!floorOf(tower, 1)) return;
      const next = nextOf(player, tower);
      // A win at once during a fight would move the counter, and the room would then reward the
      // following floor.
      const isThere = roomOf(player)?.map.type === TOWER_MAP;
      const refusal = isThere ? 'animal4' : refusalOf(player, tower);
      if (refusal) player.notice(refusal);
      else if ((attributesOf(player).cap ?? 0) < SUPERIOR * powerOf(next)) player.notice('animal4');
      else {
        // The spoils come first: after rise, cleared plus one would name the next floor.
        give(player, spoilsOf(tower, clearedIn(climbs(player), tower) + 1));
        rise(player, tower);
      }
    },
  },

  rooms: {
    [TOWER_MAP]: {
      refusal: (player, { mapId }) => refusalOf(player, towerAt(mapId)),
      foes: (player, { mapId }) => {
        const tower = towerAt(mapId);
        // The assertion leans on refusal, which turns down a tower without a next floor.
        return [foeOf(nextOf(player, tower)!, madeFor(tower, clearedIn(climbs(player), tower) + 1))];
      },
      reward: (player, { mapId }) => {
        const tower = towerAt(mapId);
        return spoilsOf(tower, clearedIn(climbs(player), tower) + 1);
      },
      won: (player, { mapId }, run) => rise(player, towerAt(mapId), usedToday(player, run)),
      lost: (player, { mapId }, run) => use(player, towerAt(mapId), usedToday(player, run)),
    },
  },

  // At a journey of 0.25 the root is 0.5, which gives 56 * 0.5 = 28 floors.
  grown: (player) => climbTo(player, Math.round(FURTHEST * Math.sqrt(journey(player)))),
  /** `tower:19`: floors cleared of the first one. */
  starts: { tower: (player, floors) => climbTo(player, whole(Number(floors), 0, 60)) },
});

function climbTo(player: Player, floors: number): void {
  // The second tower starts to fill only once the first has two pages, and never falls below 0.
  climbs.change(player, { cg_1: floors, cg_2: Math.max(0, floors - 2 * PAGE) });
}
