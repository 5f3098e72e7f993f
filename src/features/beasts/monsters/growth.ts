import { App } from '#core/App';
import { growthCurve } from '#core/data/growthCurve';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { grownAttributes, partsOf, templateOf } from '#core/growth/attributes';
import { thePart } from '#core/growth/Growth';
import { type Master, masterGrowth } from '#core/growth/masterGrowth';
import { reached } from '#core/growth/membersAbove';
import { starCards } from '#core/growth/starCards';
import { ownNumber } from '#core/reserve';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';

const { sendMonsterGrade, sendMonsterStar, message31030 } = Outgoing.MonsterMsgProxy;

export type Grades = Record<string, number>;

/** What client and server keep: levels and stars by monster, and levels by type. */
export interface MonsterRecord {
  monsterUpInfo: Grades;
  monsterStarInfo: Grades;
  monsterTypeInfos: Grades;
}

/** What the general request of monsters is about. */
export const MonsterOp = { LURE: 1, SUMMON: 2, TYPE: 3, PARADE: 4 } as const;

/** Raises all monsters at once, in stars or levels: it names their master type. */
export const RAISE_ALL = ownNumber('message', 'all monsters raised');
/** How far that goes. */
export const AT_ONCE = { each: 20, past: true } as const;

/** The frame of all their pages. */
export const MONSTER_FRAME = 'MonsterFrame';

export const MONSTER_EVENTS = [
  GEvent.MONSTER_GRADE_UPDATE,
  GEvent.MONSTER_STAR_UPDATE,
  GEvent.MONSTER_GROUP_UPDATE,
];

const { MONSTER_COLLECTION_LEVEL: LEVELS, MONSTER_COLLECTION_STAR: STARS } = MasterType;

const starTemp = (monster: number): UpgradeTemp | undefined => templateOf({ master: STARS }, monster);

const state = (): MonsterRecord => App.monster;

export const { levels: monsterLevels, stars: monsterStars } = starCards<MonsterRecord>({
  master: LEVELS,
  starMaster: STARS,
  state,
  levels: ({ monsterUpInfo }) => monsterUpInfo,
  stars: ({ monsterStarInfo }) => monsterStarInfo,
  starAttributes: (monster, star) => grownAttributes(starTemp(monster)?.attrid, (value) => value * star),
  rules: {
    lastStar: (monster) => starTemp(monster)?.maxgrade ?? 0,
    cap: (monster, star) => star * (Number(starTemp(monster)?.p2) || 0),
    starCost: (monster) => starTemp(monster)?.cost,
    levelCost(monster, level) {
      const [tid = 0, base = 1] = parseNotation(templateOf({ master: LEVELS }, monster)?.cost, 'numbers');
      return { tid, count: growthCurve('cost', level, base) };
    },
  },
  gates: (who) => {
    const from = StaticData.FRAME_CHAPTER_CHECK[MONSTER_FRAME] ?? 0;
    return [gate(() => who.chapter() >= from, 'public044', from)];
  },
  send: { level: sendMonsterGrade, star: sendMonsterStar },
  event: MONSTER_EVENTS,
  texts: { limit: 'monster13' },
});

// Types

export const typeOf = (monster: number): number => Number(templateOf(monsterLevels, monster)?.p4) || 0;

export const monstersOf = (type: number): number[] =>
  partsOf(monsterLevels).filter((monster) => typeOf(monster) === type);

export const levelsIn = ({ monsterUpInfo }: MonsterRecord, type: number): number =>
  monstersOf(type).reduce((sum, monster) => sum + (monsterUpInfo[monster] ?? 0), 0);

/** The total of its monsters' levels that each level of a type asks for. */
const limitsOf = (type: number): Grades => parseNotation(templateOf(monsterTypes, type)?.p6, 'table');

/** Each type rises with the levels of its monsters, and makes all of them stronger. */
export const monsterTypes: Master<MonsterRecord> = masterGrowth<MonsterRecord>({
  master: MasterType.MONSTER_COLLECTION_TYPE,
  state,
  grade: ({ monsterTypeInfos }, type) => monsterTypeInfos[type] ?? 0,
  top: (type) => Object.keys(limitsOf(type)).length,
  asks: (type, level) => limitsOf(type)[level],
  reach: (record, type, need) => reached(levelsIn(record, type), need),
  attributes: (type, level) =>
    TemplateManager.getAttriTempsById((templateOf(monsterTypes, type)?.attrid ?? 0) + level),
  behind: 'beasties_behind',
  send: [message31030, MonsterOp.TYPE, thePart],
  event: MONSTER_EVENTS,
});

const BONUSES: Readonly<Record<number, string>> = { 1: 'rndsdresist', 2: 'rndcdresist', 3: 'furydodge' };

/** In percent, what a type of a level adds to its monsters. */
export const bonusOf = (type: number, level: number): number =>
  level > 0 ? (Number(monsterTypes.attributes?.(type, level)?.[BONUSES[type]]) || 0) / 10 : 0;

/** The ranking of all collectors. */
export const PARADE_RANK = 'monster_rank';
