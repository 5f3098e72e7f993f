/*
 * Keeps each player's collection on the server and works out the power it gives. The three books
 * at the end write new grades into the record and then call `tellCollection`, which sends the
 * changes with the powers and the rank that follow from them. Powers are computed from the record
 * each time and not stored, so the record must be up to date before anything is told.
 */
import { attributesAt, partsOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { sum, times } from '#core/growth/gives';
import { rankingOf } from '#core/ranks/world';
import { Incoming } from '#core/tables/messages';
import { growthBook } from '#server/core/growthBook';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import {
  bonusOf,
  type Grades,
  type MonsterRecord,
  monsterLevels,
  monsterStars,
  monstersOf,
  monsterTypes,
  PARADE_RANK,
  typeOf,
} from '../growth.ts';

export const { monsterGradeUpdate: COLLECTION } = Incoming.MonsterMsgProxy;

export const collection = slice(
  'monsterCollection',
  (): MonsterRecord => ({ monsterUpInfo: {}, monsterStarInfo: {}, monsterTypeInfos: {} }),
);

const powerIn = ({ p1 = 0 }: Grades): number => Math.round(p1);

/** What a monster gives by its level and by its stars, with what its type adds. */
function givenBy(record: MonsterRecord, monster: number): [levels: Grades, stars: Grades] {
  const type = typeOf(monster);
  // A bonus of 5 percent makes the share 1.05, for levels and stars alike.
  const share = 1 + bonusOf(type, monsterTypes.grade(record, type)) / 100;
  const by = (growth: Growth<MonsterRecord>) =>
    times(sum(attributesAt(growth, monster, growth.grade(record, monster))), share);
  return [by(monsterLevels), by(monsterStars)];
}

export const givenByAll = (player: Player): Grades =>
  sum(...partsOf(monsterLevels).flatMap((monster) => givenBy(collection(player), monster)));

/**
 * Rounds once, after adding everything up, so it can differ slightly from the sum of the rounded
 * powers of the single monsters.
 */
export const powerOfAll = (player: Player): number => powerIn(givenByAll(player));

/** Tells what has changed, with the powers and the place that follow from it. */
export function tellCollection(player: Player, changes: Partial<MonsterRecord> = collection(player)): void {
  const { monsterUpInfo, monsterStarInfo, monsterTypeInfos = {} } = changes;
  // A raised type strengthens all its monsters, so they are told too. A monster listed twice does
  // no harm, as both entries carry the same power.
  const stronger = [
    ...Object.keys({ ...monsterUpInfo, ...monsterStarInfo }).map(Number),
    ...Object.keys(monsterTypeInfos).flatMap((type) => monstersOf(Number(type))),
  ];
  const powers = stronger.map((monster) => givenBy(collection(player), monster).map(powerIn));
  const tableOf = (place: number) =>
    Object.fromEntries(stronger.map((monster, index) => [monster, powers[index][place]]));
  player.send(COLLECTION, {
    ...changes,
    monsterUpgardeCapInfo: tableOf(0),
    monsterStarCapInfo: tableOf(1),
    cap: [powerOfAll(player)],
    yRank: placeOf(player),
  });
}

export const placeOf = (player: Player): number => rankingOf(player, PARADE_RANK).place;

const bookOf = (growth: Growth<MonsterRecord>, table: keyof MonsterRecord) =>
  growthBook(growth, {
    state: collection,
    write(player, grades) {
      // Must come before the telling, which reads the powers from the record. The grades are
      // merged in, so monsters not mentioned keep theirs.
      Object.assign(collection(player)[table], grades);
      tellCollection(player, { [table]: grades });
    },
  });

export const levels = bookOf(monsterLevels, 'monsterUpInfo');
export const stars = bookOf(monsterStars, 'monsterStarInfo');
export const types = bookOf(monsterTypes, 'monsterTypeInfos');
