import { neighbour } from '../neighbours.ts';
import { MaxLevel } from '../tables/MaxLevel.ts';

const playerVo = neighbour('playerVo', { chapter: 0, grade: 0 });
const player = neighbour('player', {
  revolveLifeInfo: { grade: 0, turnupNum: 0 },
  turnupInfo: { grade: 0 },
  totalCap: 0,
});
const vip = neighbour('vip', { vipInfo: { vipGrade: 0 } });
const godScript = neighbour('godScript', { godLv: 0 });
const hijacking = neighbour('hijacking', { serverLv: 0 });
const society = neighbour('society', { gr: 0 });
const campaign = neighbour('campaign', { godPetAnimalLevel: 0 });
const couple = neighbour('cp', { isMarried: false as boolean, ringInfo: { goodmanValue: 0 } });
const wealthDish = neighbour('wealthDish', {
  getWealthdishVO: (): { jpCount?: number } | undefined => undefined,
});

/** How far the player is, as gates compare it. What the server has not told yet counts 0. */
export const standing = {
  chapter: () => playerVo.chapter || 0,
  level: () => playerVo.grade || 0,
  realm: () => player.turnupInfo.grade || 0,
  rebirth: () => player.revolveLifeInfo.grade || 0,
  rebirths: () => player.revolveLifeInfo.turnupNum || 0,
  power: () => player.totalCap || 0,
  vip: () => vip.vipInfo.vipGrade || 0,
  godScript: () => godScript.godLv || 0,
  hijacking: () => hijacking.serverLv || 0,
  /** Floors of the demon tower. */
  tower: () => society.gr || 0,
  /** Floors of the god pets' tower. */
  petTower: () => campaign.godPetAnimalLevel || 0,
  /** 1 for whoever is married, or has worn a ring. */
  vows: () => Number(couple.isMarried || couple.ringInfo.goodmanValue > 0),
  /** Great prizes that the wealth dish has brought. */
  greatPrizes: () => wealthDish.getWealthdishVO()?.jpCount || 0,
};

const GRADES_PER_TURN = 3;

/** The rebirth turn that a rebirth grade belongs to. Beyond the peak, every grade is a turn. */
export function turnOf(grade: number): number {
  const peak = MaxLevel.REVOLVE_LIFE_NORMAL_LEVEL;
  if (grade > peak) return grade - peak + MaxLevel.REVOLVE_LEFE_NORMAL_STEP;
  return Math.ceil(Math.max(grade, 0) / GRADES_PER_TURN);
}

/** The rebirth grade with which a turn begins. */
export function firstGradeOf(turn: number): number {
  return GRADES_PER_TURN * (turn - 1) + 1;
}
