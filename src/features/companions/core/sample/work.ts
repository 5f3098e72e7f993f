import { familyOf } from '#core/companions/lines';
import { ImmortalSonType } from '#core/tables/ImmortalSonType';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { role, tellAttributes } from '#server/core/records';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { record, whole } from '#server/values';
import { BattleOp } from '../requests.ts';
import { openPlaces, WORKERS } from '../work.ts';
import { lineOf } from './lineBooks.ts';

const { ImmortalMsgProxy: Tell } = Incoming;
const { ImmortalMsgProxy: Ask } = Outgoing;
const { PARTNER, PET } = MasterType;

type Numbers = Record<string, number>;

/** How the client hears of those at work. */
const MESSAGES: Readonly<Record<number, number>> = {
  [PET]: Tell.godPetWorkInfo,
  [PARTNER]: Tell.godFereWorkInfo,
};

/** By companion type, who is in which place; and the god pet with whom the pet in use is merged. */
const work = slice('companionWork', () => ({ places: {} as Record<number, Numbers>, merged: 0 }));

/** Tells who is at work, and how strong each companion is. */
export function tellWork(player: Player, type: number, powers: Numbers): void {
  const each = Object.fromEntries(Object.entries(powers).map(([skin, power]) => [`onecap_${skin}`, power]));
  const { places, merged } = work(player);
  player.send(MESSAGES[type], {
    gbmk: places[type] ?? {},
    ...each,
    ...(type === PET && { fit: merged }),
  });
}

const owned = (player: Player, type: number, family: number) =>
  Object.keys(lineOf(player, type).sgradeDict).filter((skin) => familyOf(type, Number(skin)) === family);

/** Sends companions to their places: each once, and only where a place is open. */
function assign(player: Player, type: number, told: unknown): void {
  const who = { vip: role(player).vipGrade, godPets: owned(player, PET, ImmortalSonType.PET_GOD).length };
  const wanted = record(told);
  const open = openPlaces(type, who).filter((place) => wanted[place]);
  const entries = open.map((place) => [place, whole(wanted[place])] as const);
  const { sgradeDict } = lineOf(player, type);
  const mayWork = (skin: number) => sgradeDict[skin] > 0 && WORKERS[type].includes(familyOf(type, skin));
  const workers = entries.map(([, skin]) => skin);
  if (new Set(workers).size < workers.length || !workers.every(mayWork)) return;
  work(player).places[type] = Object.fromEntries(entries);
}

export type Powers = (player: Player, type: number) => Numbers;

/** The requests about work; `powers` tells how strong the companions of a line are. */
export const workRequests = (powers: Powers) => ({
  [Ask.sendGodPetWork]: (player: Player, merge: unknown, pet: unknown, places?: unknown) => {
    if (merge && owned(player, PET, ImmortalSonType.PET_GOD).includes(String(pet))) {
      work(player).merged = whole(pet);
      tellAttributes(player);
    } else if (!merge) assign(player, PET, places);
    tellWork(player, PET, powers(player, PET));
  },
  [Ask.sendImmBattle]: (player: Player, op: unknown, _subType: unknown, places?: unknown) => {
    if (op !== BattleOp.AID) return;
    assign(player, PARTNER, places);
    tellWork(player, PARTNER, powers(player, PARTNER));
  },
});

/** The god pet that shares its power with the pet in use; 0 for none. */
export const mergedGod = (player: Player): number => work(player).merged;

/** How many pets are at work. */
export const petsAtWork = (player: Player): number => Object.keys(work(player).places[PET] ?? {}).length;
