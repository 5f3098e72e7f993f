/*
 * Builds the tables for three bosses: templates, powers, prizes and maps. The position in `bosses`
 * ties them together, since ids, map numbers, attribute rows and prize keys are all computed from
 * it. Inserting a boss in the middle therefore renumbers those behind it.
 */
import { type MapData, type Row, reserveIds, sequence } from '#content/define';
import { arenaMap } from '#content/maps';
import { safePowerAt } from '#content/powers';
import { foeConstants } from '#content/world/foes';
import { StaticData } from '#core/tables/StaticData';
import { strengthAt } from '#server/core/foes';
import { PLACES, placePrize, stagePrize, TURNUP_MAP } from './scene.ts';

interface Boss {
  name: string;
  res: string;
  /** The grade of rebirth that it asks for, and the chapter whose players just beat it. */
  grade: number;
  chapter: number;
}

/**
 * Grades must rise down the list: the server picks the last boss whose grade the player's rebirth
 * reaches.
 */
const bosses: readonly Boss[] = [
  { name: 'Ashen Phoenix', res: 'boss_phoenix_2', grade: 1, chapter: 30 },
  { name: 'River Qilin', res: 'boss_qilin_3', grade: 4, chapter: 70 },
  { name: 'Rootless Dragon', res: 'boss_dragon_5', grade: 7, chapter: 130 },
];

const FIRST = 5601;
const REBIRTH = 4;
/**
 * Index 1 gives (5601 + 1) * 10 = 56020; templates and maps must both use this number.
 */
const mapOf = (index: number) => (FIRST + index) * 10;
const attributes = reserveIds('attrtemp', 'turn-up bosses');

/** Made for so many fighters at once. */
const LIVES = 3;
/**
 * The server takes the foe's attributes and the damage targets from here, too.
 */
export const strengthOf = (index: number) => strengthAt(bosses[index].chapter, LIVES, foeConstants);

export const turnupBosses: Row[] = sequence(FIRST, bosses.length, (index) => {
  const { name, res, grade } = bosses[index];
  return {
    name,
    res,
    con: REBIRTH,
    conval: grade,
    mapid: mapOf(index),
    attrid: attributes + index,
    pre: `403_${index + 101}`,
  };
});

/**
 * The client reads this hp for its stage targets, so it has to equal the server's strengthOf.
 */
export const turnupPowers: Row[] = sequence(attributes, bosses.length, (index) => ({
  hp: strengthOf(index).hp,
  p1: safePowerAt(bosses[index].chapter),
}));

const { TID_GOLD_ID, IMM_41, EUQIP_EVO, ENCHANT_STONE, FENG_HUANG_HUO } = StaticData;
/**
 * Prizes exist for stages 0 to 4; a longer stageScore needs a higher number here.
 */
const STAGES = 5;

/** A victory, the places of the ranking, and the stages of damage. */
export const turnupPrizes: Record<string, string> = Object.fromEntries(
  bosses.flatMap((_, boss) => [
    [
      `403_${boss + 101}`,
      `${EUQIP_EVO},${2 + boss}|${IMM_41},${2 + boss}|${TID_GOLD_ID},${8000 * (boss + 1)}`,
    ],
    ...Array.from({ length: PLACES }, (_none, index) => [
      placePrize(boss, index + 1),
      `${FENG_HUANG_HUO},${index ? 1 : 2}|${ENCHANT_STONE},${(5 - index) * (boss + 1)}`,
    ]),
    ...Array.from({ length: STAGES }, (_none, stage) => [
      stagePrize(boss, stage),
      `${ENCHANT_STONE},${(1 + stage) * (boss + 1)}|${TID_GOLD_ID},${1000 * (1 + stage)}`,
    ]),
  ]),
);

export const turnupMaps: Record<number, MapData> = Object.fromEntries(
  bosses.map((_, index) => [mapOf(index), arenaMap(mapOf(index), TURNUP_MAP)]),
);
