/*
 * Plays the server's part for the god suit: it answers casting requests, sets the boss drops and
 * equips roles that start further on. Casting is kept in the forge record through a growth book
 * built on godCasting, the same growth that the client uses. For a grown role, the pieces are put
 * on first, then casting and the masters follow. The item templates are grouped by slot once, when
 * the module loads.
 */
import { Bag } from '#core/goods/bags';
import { StaticData } from '#core/tables/StaticData';
import type { ItemTemp } from '#core/tables/templates';
import { discard, give, goodsTemplate, setInto, stacksOf } from '#server/core/bag';
import { type GrowthBook, growthBook } from '#server/core/growthBook';
import { eagerShare } from '#server/core/journey';
import { rebirth, role } from '#server/core/records';
import { templates } from '#server/core/templates';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import type { ForgeStanding } from '../../forge/core/ForgeRecord.ts';
import { forge, forgeStanding } from '../../forge/core/sample/forge.ts';
import { ALL_REACHED, masterBook } from '../../forge/core/sample/masterBook.ts';
import { COLOUR_SLOTS } from '../../forge/core/slots.ts';
import { godCasting } from './growth.ts';
import { GOD_METAL } from './sample.ts';

/**
 * A tid divided by this and rounded down gives the slot: 201,100,003 belongs to slot 2011.
 */
const KIND = 100_000;
/** Those of the pieces and of casting. */
const MASTERS = [4, 5];

const casting: GrowthBook<ForgeStanding> = growthBook(godCasting, {
  state: forgeStanding,
  // The new grades are laid over the stored ones, so slots that aren't among them keep their
  // grade.
  write: (player, grades) =>
    forge.change(player, { godSuitCast: Object.assign(forge(player).godSuitCast, grades) }),
});

export default defineWorld({
  requests: casting.requests,
  attributes: casting.attributes,

  drops: [
    { goods: [StaticData.TID_GOD_FRAGMENT], from: StaticData.GODSUIT_CH, boss: 100, count: 5 },
    { goods: [GOD_METAL], from: StaticData.GODSUIT_CH, boss: 60, count: 4 },
  ],

  grown: (player) => {
    if (role(player).chapter < StaticData.GODSUIT_CH) return;
    // The pieces go on before casting because the cap of casting is looked up by the step of the
    // slot's piece.
    for (const slot of COLOUR_SLOTS) wearBest(player, slot);
    casting.grown(player, undefined, eagerShare(player));
    masterBook.grown(player, MASTERS, ALL_REACHED);
  },
});

/** The pieces by their slots. */
const pieces = new Map<number, ItemTemp[]>();
for (const piece of Object.values(templates.itemtemp ?? {})) {
  const slot = Math.floor(piece.tid / KIND);
  const known = pieces.get(slot);
  if (known) known.push(piece);
  else pieces.set(slot, [piece]);
}

/** A role that starts further on has the best piece that it can wear. */
function wearBest(player: Player, slot: number): void {
  const { grade } = role(player);
  const rebirths = rebirth(player)[1];
  // A piece qualifies if its step is within the rebirths and its p3 within the role's grade;
  // without p3 the comparison fails. The highest step wins and a tie keeps the earlier piece: with
  // 3 rebirths and steps 1 to 5, step 3 is chosen if the grade allows.
  const best = (pieces.get(slot) ?? [])
    .filter(({ step = 0, p3 }) => step <= rebirths && Number(p3) <= grade)
    .reduce((tid, piece) => ((piece.step ?? 0) > (goodsTemplate(tid)?.step ?? 0) ? piece.tid : tid), 0);
  if (!best) return;
  // The old piece has to go first, since wornPiece takes the first one it finds in a slot. This
  // comes after the check for a best piece, so a role that can wear none keeps what it has.
  discard(
    player,
    stacksOf(player, Bag.COLOR_EQUIPMENT).filter(({ tid }) => Math.floor(tid / KIND) === slot),
  );
  give(player, { tid: best, count: 1 }, { used: true });
  setInto(player, best, Bag.COLOR_EQUIPMENT, {});
}
