/*
 * Lists the pictures that are worth drawing ahead, the most urgent first. `firstPictures` picks
 * sheets, landscapes and damage from the full list of `art` by pattern, and spells out figures and
 * heads from the fixed lists here. `drawAhead` works through the result from the front, so the
 * order decides what is ready first.
 */
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { StaticData } from '#core/tables/StaticData';
import { chapterBossMapId, chapterMapId, FIRST_RUN_MAP } from '#scene/mapIds';
import { CAST } from '../art/heads.ts';
import type { GameWorld } from '../load.ts';
import { FIRST_ROBE } from '../looks.ts';
import type { Resources } from '../resources.ts';
import { art, valuesOf } from './addresses.ts';

const MAPS = [FIRST_RUN_MAP, chapterMapId(1), chapterBossMapId(1)];
/** New players with their swords, and the hero that they dream of. */
const PEOPLE = [
  ...[StaticData.SEX_BOY, StaticData.SEX_GIRL].map((sex) => `body/${FIRST_ROBE}${sex}`),
  'body/01',
  'body/02',
  'weapon/01',
  'weapon/02',
  'body/role1',
  'body/role2',
  'mount/mount_newbie1',
];
const ACTIONS = [
  AvatarConsts.ACTION_STAND,
  AvatarConsts.ACTION_WALK,
  AvatarConsts.ACTION_ATTACK,
  AvatarConsts.ACTION_DIE,
];
/** Beginners, and whoever talks to them. */
const HEADS = [
  ...Object.keys(CAST),
  ...[StaticData.SEX_BOY, StaticData.SEX_GIRL].flatMap((sex) => [2, 3, 4].map((head) => `${sex}_${head}`)),
];

const sheetsOf = (figure: string) => ACTIONS.map((action) => `avatar/${figure}/${action}.png`);

/** The pictures of a new player's first minutes, roughly as they come into sight. */
export function firstPictures(resources: Resources, game: GameWorld): string[] {
  const all = [...new Set(art(resources, game))];
  // The pattern is bound to the start only, so `map/(5)/` matches everything in that folder.
  const like = (pattern: string) => all.filter((address) => new RegExp(`^${pattern}`).test(address));
  const maps = MAPS.map((id) => resources.mapOf(id));
  // A map without a `resId` lies in the landscape of its own id. Landscapes 5 and 7 become `5|7`,
  // the alternatives inside the patterns below.
  const lands = maps.map(({ resId }, index) => resId ?? MAPS[index]).join('|');
  const foes = [...valuesOf(maps, new Set(['res', 'model']))];
  // The thumbs match the later landscape pattern again, so an address may occur twice here.
  return [
    ...like('sheets/.*png'),
    ...like(`map/(${lands})/thumb`),
    ...PEOPLE.flatMap(sheetsOf),
    ...HEADS.map((head) => `icons/head/${head}.png`),
    ...like('damage/.*png'),
    ...like(`map/(${lands})/`),
    ...foes.flatMap((model) => sheetsOf(`${AvatarConsts.PART_BODY}/${model}`)),
  ];
}
