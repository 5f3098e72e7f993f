import { type Row, reserveIds } from '#content/define';
import { instead, wholeWorth } from '#content/worth';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { MATERIALS } from './growths.ts';

/**
 * What partners wear, part by part. Each piece becomes the next one: the last two digits of its id are its level. Fine ones
 * make her blows harder, by so much a level.
 */
const PARTS: readonly (readonly [noun: string, icon: string, own?: string])[] = [
  ['Hairpin', 'hairpin', 'ferepietodampre'],
  ['Veil', 'veil'],
  ['Earrings', 'earrings'],
  ['Cape', 'cape'],
  ['Silk Sleeves', 'gloves', 'fereatkp'],
  ['Girdle', 'belt-buckles'],
  ['Anklet', 'ring'],
  ['Dancing Shoes', 'high-heel', 'feretoweakdampre'],
];
const LEVELS = 20;
const QUALITIES = [3, 4, 5, 6, 7];
/** The first level of a fine quality. */
const FINE = 9;
const COMPOSE = 1;

const attributes = reserveIds('attrtemp', 'partner suits');

/** The piece of a part, from 0 on, at a level from 1 on. */
export const pieceAt = (part: number, level: number): number =>
  GoodsSonList.IMMORTAL_EQUIP_TYPE_ARRAY[part] * 100_000 + level;

const pieces = PARTS.flatMap(([noun, icon, own], part) =>
  Array.from({ length: LEVELS }, (_, index) => {
    const level = index + 1;
    const given = instead(wholeWorth(0.6 * level), own && level >= FINE ? { [own]: 2 * level } : undefined);
    const [tid, attribute, name] = [pieceAt(part, level), attributes + 30 * part + level, `${noun} ${level}`];
    return {
      attribute: { tid: attribute, ...given },
      item: {
        tid,
        name,
        icon,
        qua: QUALITIES[Math.floor(index / 4)],
        p1: attribute,
        p2: Number(given.p1),
        desc: 'Whoever follows you wears it with pride.',
      },
      recipe: {
        tid,
        name,
        sort: level,
        mtype: COMPOSE,
        p1: 0,
        nmat: tid,
        nct: 1,
        ...(index && { mat1: pieceAt(part, index), ct1: 1 }),
        mat2: MATERIALS.jadeSilk,
        ct2: 2 + 2 * level,
      },
    };
  }),
);

export const suitPieces: Row[] = pieces.map(({ item }) => item);
export const suitAttributes: Row[] = pieces.map(({ attribute }) => attribute);
export const suitRecipes: Row[] = pieces.map(({ recipe }) => recipe);
