/*
 * Keeps the furnace of each player on the server: smelted pieces become points, fed works these
 * into a new furnace state, and the grade reached adds to the player's attributes. Both smelted
 * and grown store what fed returns through furnace.change, and login tells the client the state.
 */
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { goodsTemplate, type Stack } from '#server/core/bag';
import { journey } from '#server/core/journey';
import { role, tellAttributes } from '#server/core/records';
import { defineWorld, mirror } from '#server/defineWorld';
import { type Furnace, fed, furnaceAttributes } from './furnace.ts';

const furnace = mirror(
  'furnace',
  Incoming.GoodsMsgProxy.furnaceUpdate,
  (): Furnace => ({ furnaceGrade: 0, furnaceCurrentGp: 0, furnaceCap: 0 }),
);

/** What players have fed it by the end of the road. */
const ALL_POINTS = 1_200_000;

/**
 * Goods without a template or without revgp count for 0 points.
 */
const pointsOf = ({ tid, count }: Stack) => (goodsTemplate(tid)?.revgp ?? 0) * count;

export default defineWorld({
  login: { counters: (player) => furnace.tell(player) },

  smelted: (player, pieces) => {
    // Read before the change, so that attributes are told again only when the grade has risen.
    const before = furnace(player).furnaceGrade;
    const points = pieces.reduce((sum, piece) => sum + pointsOf(piece), 0);
    furnace.change(player, fed(furnace(player), points));
    if (furnace(player).furnaceGrade > before) tellAttributes(player);
  },

  // At grade 0 no attributes are looked up, and the three values fall back to 0.
  attributes: (player) => {
    const { furnaceGrade, furnaceCap } = furnace(player);
    const { atk = 0, atkmax = 0, hp = 0 } = furnaceGrade ? furnaceAttributes(furnaceGrade) : {};
    return { cap: furnaceCap, atk: Number(atk), atkmax: Number(atkmax), hp: Number(hp) };
  },

  grown: (player) => {
    if (role(player).chapter < StaticData.SMELTING_CH) return;
    // The exponent holds early progress back: a journey of 0.25 gives 0.125 of the points, which
    // is 150,000.
    furnace.change(player, fed(furnace(player), Math.round(ALL_POINTS * journey(player) ** 1.5)));
  },
});
