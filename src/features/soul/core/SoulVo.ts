import { StaticData } from '#core/tables/StaticData';
import { AttributeTemplate } from '#core/text/AttributeTemplate';

/** By sub type; what is missing counts as 0. */
type Numbers = Record<string, number>;

/** How far a soul is, as client and server both know it. */
export class SoulStanding {
  /** The years of all crystals that it has fused, and how often it has done so. */
  fuseYear = 0;
  fuseTimes = 0;
  /** Its force: the grade, and all experience so far. */
  grade = 0;
  gp = 0;
  /** Pills that it has taken, by their kinds. */
  pill1Num = 0;
  pill2Num = 0;
  pill3Num = 0;
  /** Its skills that are activated, by bits. */
  status = 0;
}

/** One of the player's souls. */
export class SoulVo extends SoulStanding {
  /** The fighting power of its crystals, and of its force. */
  souRingfightNum = 0;
  soulForceFightNum = 0;
  /** What its crystals give, worn and fused. */
  soulAttr = new AttributeTemplate();
  /** A second count of the same pills. */
  pill1 = 0;
  pill2 = 0;
  pill3 = 0;
}

export class SoulInfo {
  /** Soul by soul, the first one at 0. They are there before anything is known of them. */
  readonly soulListVO: readonly SoulVo[] = Array.from({ length: StaticData.SOUL_NUM }, () => new SoulVo());
  /** The souls on show: that of the crystals, and that of the force. */
  soulRingIndex = 0;
  soulForceIndex = 0;
  /** The years of all souls together, which activate one after the other. */
  soulYear = 0;
  /** The fighting power of all souls. */
  fightNum = 0;
}

/** The guides of the souls and the suits that they make up, by their sub types. */
export class SoulGuideInfo {
  gradeDic: Numbers = {};
  capDic: Numbers = {};
  skillCapDic: Numbers = {};
  suitGradeDic: Numbers = {};
  suitCapDic: Numbers = {};
}

/** The souls' armour and their rings, by sub types. */
export class SoulArwourInfo {
  /** The fighting power of all of it. */
  cap = 0;
  advanceGradeDic: Numbers = {};
  advanceCap = 0;
  evolveGradeDic: Numbers = {};
  evolveCap = 0;
  suitGrade = 0;
  suitCap = 0;
  ringGradeDic: Numbers = {};
  ringCapDic: Numbers = {};
  ringSuitGrade = 0;

  /** What parts and rings have from advancing. */
  get advanceAllCap(): number {
    return Object.values(this.ringCapDic).reduce((sum, cap) => sum + cap, this.advanceCap);
  }

  get evolveAllCap(): number {
    return this.evolveCap + this.suitCap;
  }
}

/** What the growths of the souls read: the player's own state, or the server's record. */
export interface SoulRecord {
  info: { soulListVO: readonly SoulStanding[]; soulYear: number };
  soulGuideInfo: Pick<SoulGuideInfo, 'gradeDic' | 'suitGradeDic'>;
  soulArwourInfo: Pick<
    SoulArwourInfo,
    'advanceGradeDic' | 'evolveGradeDic' | 'suitGrade' | 'ringGradeDic' | 'ringSuitGrade'
  >;
  /** How far guides have risen with the souls, and their suits evolved. */
  soulUpDic: Numbers;
  soulEvolutDic: Numbers;
  /** How many crystals a soul wears, counted from 1. */
  crystalsOf(soul: number): number;
}
