/*
 * Builds the sample content of both relics from one table of dwellers: boss rows, previews of
 * spoils, maps and translations. A dweller's place in its list is its level less one, and map ids,
 * preview keys and rows all derive from that, so reordering the table changes levels everywhere.
 * The keys of the previews come from spoilsKey, which spoilsOf uses to look them up again.
 */
import { type MapData, type Row, reserveIds, sequence } from '#content/define';
import { arenaMap } from '#content/maps';
import { StaticData } from '#core/tables/StaticData';
import { COMMON, HIGHER, HIGHER_MAP, RELIC_MAP, type RelicKind, STAR, spoilsKey } from './rules.ts';

interface Dweller {
  name: string;
  german: string;
  res: string;
}

const dweller = (name: string, german: string, res: string): Dweller => ({ name, german, res });

/** By levels: who comes to a light. */
const dwellers: Record<RelicKind, readonly Dweller[]> = {
  [COMMON]: [
    dweller('Silt Keeper', 'Schlickhüter', 'slime_3'),
    dweller('Bell Turtle', 'Glockenschildkröte', 'turtle_4'),
    dweller('Drowned Clerk', 'Ertrunkener Schreiber', 'ghost_5'),
    dweller('Walking Wall', 'Wandernde Wand', 'golem_6'),
    dweller('King of the Tide', 'König der Flut', 'boss_dragon_5'),
  ],
  [HIGHER]: [
    dweller('Weaver of Nets', 'Netzweberin', 'spider_5'),
    dweller('Coil of Echoes', 'Schlange der Echos', 'snake_6'),
    dweller('Moon in the Well', 'Mond im Brunnen', 'ghost_7'),
    dweller('Last Pillar', 'Letzte Säule', 'golem_7'),
    dweller('The One Below', 'Der von ganz unten', 'boss_dragon_7'),
  ],
};
/**
 * Taken from the common list but used for both relics, so the two lists must be equally long, and
 * WEIGHTS needs a weight for each level.
 */
export const LEVELS = dwellers[COMMON].length;
/** Great ones seldom come. */
export const WEIGHTS = [32, 28, 20, 13, 7] as const;

const MAPS: Record<RelicKind, number> = { [COMMON]: RELIC_MAP, [HIGHER]: HIGHER_MAP };
/**
 * Level 2 of the common relic gives 43 * 1000 + 2 = 43002.
 */
const mapOf = (kind: RelicKind, level: number) => MAPS[kind] * 1000 + level;
const attributes = reserveIds('attrtemp', 'relic bosses');
const kinds = [COMMON, HIGHER] as const;

/**
 * Index 0 is level 1. Bosses of the same level share an attrid across both relics.
 */
const rowsOf = (kind: RelicKind): Row[] =>
  sequence(mapOf(kind, 1), LEVELS, (index) => {
    const { name, res } = dwellers[kind][index];
    return { name, res, icon: res, mapid: mapOf(kind, index + 1), attrid: attributes + index };
  });
export const commonBosses = rowsOf(COMMON);
export const higherBosses = rowsOf(HIGHER);

const { ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID: GOLD, TID_JADE_ID: JADE } = StaticData;
/**
 * Tier 1 is the summoner's, and 2 to 5 belong to the places.
 */
const TIERS = 5;

/** For the one who has summoned it, then for the places among those who have struck it. */
function spoils(kind: RelicKind, level: number, tier: number): string {
  // The higher relic starts where level 4 of the common one is: its level 1 has worth 4, so its
  // summoner gets 12 stars and 20 jade.
  const worth = kind === HIGHER ? level + 3 : level;
  if (tier === 1) return `${STAR},${4 + 2 * worth}|${JADE},${5 * worth}`;
  // Better tiers have larger parts: tier 2 has 4, tier 5 has 1. At worth 1 that makes 11 stars and
  // 6000 gold against 5 stars and 1500 gold.
  const part = TIERS + 1 - tier;
  const stars = `${STAR},${3 + part * (1 + worth)}|${GOLD},${1500 * part * worth}`;
  if (tier > 3) return stars;
  return `${stars}|${ENCHANT_STONE},${worth}${tier === 2 ? `|${EUQIP_EVO},${Math.ceil(worth / 2)}` : ''}`;
}

export const previews: Record<string, string> = Object.fromEntries(
  kinds.flatMap((kind) =>
    dwellers[kind].flatMap((_, index) =>
      Array.from({ length: TIERS }, (_none, tier) => [
        spoilsKey(kind, index + 1, tier + 1),
        spoils(kind, index + 1, tier + 1),
      ]),
    ),
  ),
);

export const maps: Record<number, MapData> = Object.fromEntries(
  kinds.flatMap((kind) =>
    dwellers[kind].map((_, index) => {
      const map = mapOf(kind, index + 1);
      return [map, arenaMap(map, MAPS[kind])];
    }),
  ),
);

/** Favoured damage, and three things from the water that are raised elsewhere. */
export const BONUS: Record<RelicKind, string> = {
  [COMMON]: '2,150|159001000001,4,50|46002000001,6,50|31005000001,8,80',
  [HIGHER]: '3,200|92002000001,8,60|129002000001,6,60|159002000001,8,100',
};

/**
 * The English name is the key, so two dwellers of one name would share a translation.
 */
export const phrases: Record<string, string> = Object.fromEntries(
  kinds.flatMap((kind) => dwellers[kind].map(({ name, german }) => [name, german])),
);
