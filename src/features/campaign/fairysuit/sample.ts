import { type MapData, type Row, reserveIds, sequence } from '#content/define';
import { arenaMap } from '#content/maps';
import { safePowerAt } from '#content/powers';
import { StaticData } from '#core/tables/StaticData';
import { FAIRY_MAP } from './scene.ts';

const CHAPTERS = 3;
const LEVELS = 10;

/**
 * The stops of a chapter on the land of a road, from below to above: who stands there looks out between the two above him.
 * Every other chapter is the mirror of it.
 */
const ROAD: readonly (readonly [x: number, y: number])[] = [
  [70, 490],
  [226, 482],
  [382, 490],
  [304, 405],
  [148, 405],
  [70, 320],
  [226, 312],
  [382, 320],
  [304, 236],
  [150, 222],
];
const MIRRORED = 472;
export const stops = [ROAD.map(([x, y]) => [MIRRORED - x, y]), ROAD.map(([x, y]) => [x, y])];

const CLIMBERS = [
  'slime_2',
  'fox_3',
  'boar_4',
  'crane_2',
  'golem_5',
  'snake_3',
  'tiger_2',
  'ghost_4',
  'turtle_2',
];
const MASTERS = ['boss_phoenix_2', 'boss_qilin_3', 'boss_dragon_5'];
const NAMES = [
  'Dew Slime',
  'Mist Fox',
  'Moss Boar',
  'Reed Crane',
  'Jade Golem',
  'Silk Snake',
  'Storm Tiger',
  'Lantern Ghost',
  'Old Turtle',
];
const GREAT = ['Ember Phoenix', 'Cloud Qilin', 'Dusk Dragon'];

const FIRST = 5401;
const mapOf = (chapter: number) => 54_000 + 10 * chapter;

/** Each level is made for players of a later chapter of the game. */
export const madeFor = (level: number) => 10 + 3 * level;

const attributes = reserveIds('attrtemp', 'fairy climb');

export const fairyBosses: Row[] = sequence(FIRST, CHAPTERS * LEVELS, (index) => {
  const chapter = Math.floor(index / LEVELS);
  const isMaster = index % LEVELS === LEVELS - 1;
  const which = (index + chapter) % CLIMBERS.length;
  return {
    name: isMaster ? GREAT[chapter] : NAMES[which],
    res: isMaster ? MASTERS[chapter] : CLIMBERS[which],
    mapid: mapOf(chapter),
    attrid: attributes + index,
    pre: `403_${index + 1}`,
  };
});

export const fairyPowers: Row[] = sequence(attributes, CHAPTERS * LEVELS, (index) => ({
  hp: 20_000 + 1500 * index,
  p1: safePowerAt(madeFor(index + 1)),
}));

const { TID_GOLD_ID, ENCHANT_STONE, EUQIP_EVO } = StaticData;

/** The last level of a chapter pays best. */
export const fairySpoils = Object.fromEntries(
  Array.from({ length: CHAPTERS * LEVELS }, (_, index) => {
    const isMaster = index % LEVELS === LEVELS - 1;
    const great = isMaster ? `|${EUQIP_EVO},${2 + Math.floor(index / LEVELS)}` : '';
    return [
      `403_${index + 1}`,
      `${ENCHANT_STONE},${1 + Math.floor(index / 4)}|${TID_GOLD_ID},${1000 + 200 * index}${great}`,
    ];
  }),
);

export const fairyMaps: Record<number, MapData> = Object.fromEntries(
  Array.from({ length: CHAPTERS }, (_, chapter) => [mapOf(chapter), arenaMap(mapOf(chapter), FAIRY_MAP)]),
);
