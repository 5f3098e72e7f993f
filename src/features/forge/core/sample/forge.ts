import { Bag } from '#core/goods/bags';
import { Incoming } from '#core/tables/messages';
import { goodsTemplate, stacksOf } from '#server/core/bag';
import { mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { ForgeRecord, type ForgeStanding } from '../ForgeRecord.ts';
import { COLOUR_SLOTS } from '../slots.ts';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** The years of all of a player's souls, which one of the masters counts. */
    soulYears?: (player: Player) => number;
  }
}

type Grades = Record<string, number>;
type Named<Value> = {
  [Field in keyof ForgeRecord]: ForgeRecord[Field] extends Value ? Field : never;
}[keyof ForgeRecord];

/** The forge of a player at the server. */
export const forge = mirror('forge', Incoming.StoreMsgProxy.intensifyUpdate, () => ({
  ...new ForgeRecord(),
}));

/** The same with what masters look at. */
export function forgeStanding(player: Player): ForgeStanding {
  const worn = stacksOf(player, Bag.COLOR_EQUIPMENT).map(({ tid }) => goodsTemplate(tid));
  return {
    ...forge(player),
    gemGrades: stacksOf(player, Bag.GEMS)
      .filter(({ p1 }) => Number(p1) > 0)
      .reduce((sum, { tid }) => sum + (tid % 1000), 0),
    suitSteps: COLOUR_SLOTS.map(
      (slot) => worn.find((piece) => Math.floor((piece?.tid ?? 0) / 100_000) === slot)?.step ?? 0,
    ),
    soulYears: player.game.contributions('soulYears').reduce((sum, years) => sum + years(player), 0),
  };
}

/** Writes new grades of one way, and the power that it adds now. For the `write` of a `growthBook`. */
export function writeWay(field: Named<Grades>, cap: Named<number>, power: (player: Player) => number) {
  return (player: Player, grades: Grades): void => {
    const all = Object.assign(forge(player)[field], grades);
    forge.change(player, { [field]: all, [cap]: power(player) });
  };
}
