import { StaticData } from '#core/tables/StaticData';
import { give } from '#server/core/bag';
import { journey } from '#server/core/journey';
import { defineWorld } from '#server/defineWorld';

/** The monies of the stalls. */
const TOKENS = [
  101301601,
  StaticData.TID_GOODS_16,
  StaticData.TID_GOODS_20,
  301901619,
  StaticData.TIPS_GOODS_301901603,
  StaticData.TIPS_GOODS_302501601,
  StaticData.TIPS_GOODS_302502601,
];

export default defineWorld({
  /** A first look at two of the stalls. */
  welcome: `101301601,60|${StaticData.TID_GOODS_16},40`,

  /** What is left of the monies that the way has brought. */
  grown: (player) =>
    give(
      player,
      TOKENS.map((tid) => ({ tid, count: 80 + Math.round(1500 * journey(player)) })),
    ),
});
