import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { attributesAt, partsOf } from '#core/growth/attributes';
import { sum, times } from '#core/growth/gives';
import { rankingOf } from '#core/ranks/world';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { give, held } from '#server/core/bag';
import { drawBook } from '#server/core/drawBook';
import { growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { role } from '#server/core/records';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import {
  bonusOf,
  type Grades,
  MonsterOp,
  type MonsterRecord,
  monsterLevels,
  monsterStars,
  monstersOf,
  monsterTypes,
  PARADE_RANK,
  typeOf,
} from './growth.ts';
import type { Summon } from './MonsterManager.ts';
import { HONEY_CAKE, MASH, MONSTERS_FROM, MOON_CAKE, monsters } from './sample.ts';
import { paradesLeft, paradeWorld, startParade } from './sampleParades.ts';

const { monsterGradeUpdate } = Incoming.MonsterMsgProxy;
const { message31030 } = Outgoing.MonsterMsgProxy;

export const collection = slice(
  'monsters',
  (): MonsterRecord => ({ monsterUpInfo: {}, monsterStarInfo: {}, monsterTypeInfos: {} }),
);

const powerIn = ({ p1 = 0 }: Grades): number => Math.round(p1);

/** What a monster gives by its level and by its stars, with what its type adds. */
function givenBy(record: MonsterRecord, monster: number): [levels: Grades, stars: Grades] {
  const type = typeOf(monster);
  const share = 1 + bonusOf(type, monsterTypes.grade(record, type)) / 100;
  const ofLevels = attributesAt(monsterLevels, monster, monsterLevels.grade(record, monster));
  const ofStars = attributesAt(monsterStars, monster, monsterStars.grade(record, monster));
  return [times(sum(ofLevels), share), times(sum(ofStars), share)];
}

const everything = (player: Player): Grades =>
  sum(...partsOf(monsterLevels).flatMap((monster) => givenBy(collection(player), monster)));

/** Tells what has changed, and the powers that follow from it. */
function tell(player: Player, changes: Partial<MonsterRecord>): void {
  const record = collection(player);
  const stronger = [
    ...Object.keys({ ...changes.monsterUpInfo, ...changes.monsterStarInfo }).map(Number),
    ...Object.keys(changes.monsterTypeInfos ?? {}).flatMap((type) => monstersOf(Number(type))),
  ];
  const powers = stronger.map((monster) => [monster, givenBy(record, monster).map(powerIn)] as const);
  player.send(monsterGradeUpdate, {
    ...changes,
    monsterUpgardeCapInfo: Object.fromEntries(powers.map(([monster, [levels]]) => [monster, levels])),
    monsterStarCapInfo: Object.fromEntries(powers.map(([monster, [, stars]]) => [monster, stars])),
    cap: [powerIn(everything(player))],
    yRank: rankingOf(player, PARADE_RANK).place,
    parterCount: paradesLeft(player),
  });
}

const bookOf = <Table extends keyof MonsterRecord>(growth: typeof monsterLevels, table: Table) =>
  growthBook(growth, {
    state: collection,
    write(player, grades) {
      Object.assign(collection(player)[table], grades);
      tell(player, { [table]: grades });
    },
  });

const levels = bookOf(monsterLevels, 'monsterUpInfo');
const stars = bookOf(monsterStars, 'monsterStarInfo');
const types = bookOf(monsterTypes, 'monsterTypeInfos');

// The door

/** How often monsters of a quality come, compared with each other. */
const WEIGHTS: Readonly<Record<number, number>> = { 3: 34, 4: 36, 5: 20, 6: 8, 7: 2 };
const [SMALL, GREAT] = [4, 6];

const among = (least: number, most: number) =>
  monsters
    .filter(({ qua }) => qua >= least && qua <= most)
    .map(({ goods, qua }) => ({ goods, weight: WEIGHTS[qua], great: qua >= GREAT }));
const small = among(0, SMALL);
/** For a honey cake mostly a bowl is left before the door. */
const left = [3, 5, 8].map((count) => ({ goods: { tid: MASH, count }, weight: 160 }));

const log = slice('monsterDoor', () => ({ summons: [] as Summon[] }));
const KEPT = 12;

const bookOfDoor = (
  name: string,
  prizes: Parameters<typeof drawBook>[0]['prizes'],
  price: Parameters<typeof drawBook>[0]['price'],
) =>
  drawBook({
    ...{ name, prizes, price },
    won(player, places) {
      const all = prizes(player);
      const won = places.map((place) => {
        const { goods } = all[place];
        return typeof goods === 'number' ? { tid: goods, count: 1 } : (goods as { tid: number; count: number });
      });
      const { summons } = log(player.realm);
      summons.unshift(...won.map(({ tid }) => ({ name: player.name, gid: tid })));
      summons.splice(KEPT);
      player.send(monsterGradeUpdate, { monsterSummonInfo: summonsFor(player), won });
    },
  });

const lure = bookOfDoor(
  'monsterLure',
  () => [...small, ...left],
  (_, count) => ({ tid: HONEY_CAKE, count }),
);
const rare = bookOfDoor(
  'monsterSummon',
  () => among(0, 7),
  (player, count) => {
    if (held(player, MOON_CAKE) >= count) return { tid: MOON_CAKE, count };
    const jade = parseNotation(
      TemplateManager.getConfigValue(ConfigConst.MONSTER_LUCK_LOTTERY_REPLACE),
      'numbers',
    );
    return { tid: StaticData.TID_JADE_ID, count: jade[count > 1 ? 1 : 0] };
  },
);
