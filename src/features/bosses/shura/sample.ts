import { type MapData, type Row, reserveIds, sequence } from '#content/define';
import { arenaMap } from '#content/maps';
import { safePowerAt } from '#content/powers';
import { StaticData } from '#core/tables/StaticData';
import { SHURA_MAP, SPOILS } from './rules.ts';

interface Tale {
  name: string;
  res: string;
  /** The grade of rebirth that it asks for, and the chapter whose players just beat it. */
  grade: number;
  chapter: number;
}

const REBIRTH = 4;
const tales: readonly Tale[] = [
  { name: 'Nine-Tailed Fox', res: 'boss_fox_6', grade: 1, chapter: 52 },
  { name: 'Drowned General', res: 'boss_golem_6', grade: 7, chapter: 66 },
  { name: 'Silk Mother', res: 'boss_spider_6', grade: 13, chapter: 108 },
  { name: 'Lantern Ghost', res: 'boss_ghost_4', grade: 19, chapter: 150 },
  { name: 'Bone Empress', res: 'boss_demon_6', grade: 25, chapter: 195 },
  { name: 'Blood Phoenix', res: 'boss_phoenix_6', grade: 29, chapter: 240 },
];
/** Each has a second one behind it, for players who are so much further on. */
const HARDER = { grade: 3, chapter: 20 } as const;

const FIRST = 61;
const GROUP = 1000;
const attributes = reserveIds('attrtemp', 'bosses of tales');

interface Fighter extends Tale {
  tid: number;
}

const fighters: readonly Fighter[] = tales.flatMap((tale, index) =>
  [0, 1].map((level) => ({
    ...tale,
    grade: tale.grade + level * HARDER.grade,
    chapter: tale.chapter + level * HARDER.chapter,
    tid: (FIRST + index) * GROUP + level + 1,
  })),
);

const mapOf = (tid: number) => 10 * tid;

export const chapterOf = (tid: number): number => fighters.find((one) => one.tid === tid)?.chapter ?? 1;

export const taleBosses: Row[] = [
  ...tales.map(({ name, res, grade }, index) => ({
    tid: (FIRST + index) * GROUP,
    name,
    res,
    con: REBIRTH,
    conval: grade,
  })),
  ...fighters.map(({ tid, name, res, grade }, index) => ({
    tid,
    name,
    res,
    con: REBIRTH,
    conval: grade,
    mapid: mapOf(tid),
    attrid: attributes + index,
  })),
];

export const talePowers: Row[] = sequence(attributes, fighters.length, (index) => ({
  p1: safePowerAt(fighters[index].chapter),
}));

export const taleMaps: Record<number, MapData> = Object.fromEntries(
  fighters.map(({ tid }) => [mapOf(tid), arenaMap(mapOf(tid), SHURA_MAP)]),
);

const { TID_GOLD_ID: COINS, ENCHANT_STONE, EUQIP_EVO, FENG_HUANG_HUO, IMM_41 } = StaticData;

/** The harder a boss, the more he leaves. Those of every second tale have something beside it. */
export const taleSpoils: Record<string, string> = Object.fromEntries(
  fighters.map(({ tid }, index) => {
    const more = (index >> 1) % 2 ? `${IMM_41},2|` : '';
    return [
      `${SPOILS}_${tid}`,
      `${more}${EUQIP_EVO},${index ? 2 : 1}|${ENCHANT_STONE},${2 + index}|${COINS},${2000 + 1000 * index}`,
    ];
  }),
);

/** What drops there for a while. */
export const limited = `${FENG_HUANG_HUO},1|${EUQIP_EVO},1`;
