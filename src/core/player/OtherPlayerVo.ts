import { applyFields, type FieldRules } from '../net/applyFields.ts';
import { PlayerAttribute } from '../tables/PlayerAttribute.ts';
import { CpRingVO } from './CpRingVO.ts';

/** The ground of what others see of a player. */
export class OtherBasicVo {
  uid: number | string = 0;
  name = '';
  sex = 0;
  grade = 0;
  vip = 0;
  card = 0;
  friend = 0;
  cap = 0;

  b: string | number = '';
  m: string | number = '';
  w: string | number = '';
  wing: string | number = '';
  spirit: string | number = '';
  pet: string | number = '';
  fere: string | number = '';

  head = 0;
  hGrade = 1;
  hfrm = 0;
  hfGrade = 1;

  fid = 0;
  fgrade = 0;
  fsname = '';
  duty = '';
  within = 0;
  familyname = '';

  relife = 0;
  /** The realm. */
  rgrade = 0;
  /** The title; only some servers tell it. */
  apid?: number;
  apgrade = 0;
  chxx = 0;
  soulYear = 0;
  soulCap = 0;
  beastStage = 0;
  /** What the card lies on. */
  theme = 0;
}

/** The members that the sections of an answer fill. */
const SECTIONS = {
  player: 'basicInfo',
  attr: 'attrsInfo',
  equip: 'equipInfo',
  rank: 'rankInfo',
  super: 'superInfo',
  card: 'cardInfo',
  fabao: 'fabaoInfo',
  offspring: 'childInfo',
  xw: 'xwInfo',
  encircle: 'encircleInfo',
  nsw: 'nineInfo',
  twr: 'tenInfo',
  mxxx: 'practiceInfo',
  godwillstage: 'godwillInfo',
  zbjh: 'storeEvoInfo',
  equip_strengthen: 'storeInfInfo',
  equip_casting: 'storeSoulInfo',
  equip_star: 'storeStarInfo',
  gem: 'diamondInfo',
  eqp8: 'randomInfo',
} as const;

const rules: FieldRules<keyof OtherPlayerVo> = { dszbjh: { to: 'storeMasGrade', except: 'zero' } };
for (const [section, to] of Object.entries(SECTIONS)) rules[section] = { to, merge: true };

/** A part that a feature lays out and reads. */
type Part = Record<string, unknown>;

/**
 * Another player as far as the server was asked. Its answers bring sections, which add up; `updateTime` tells how
 * fresh each is.
 */
export class OtherPlayerVo {
  playerUid: number | string = 0;
  readonly basicInfo = new OtherBasicVo();
  readonly attrsInfo = new PlayerAttribute();
  readonly cpInfo = new CpRingVO();
  readonly equipInfo: Part = {};
  readonly rankInfo: Part = {};
  readonly superInfo: Part = {};
  readonly cardInfo: Part = {};
  readonly fabaoInfo: Part = {};
  readonly childInfo: Part = {};
  readonly xwInfo: Part = {};
  /** Passive skills by their sub types. */
  readonly encircleInfo: Part = {};
  readonly nineInfo: Part = {};
  readonly tenInfo: Part = {};
  readonly practiceInfo: Part = {};
  readonly godwillInfo: unknown[] = [];
  readonly storeEvoInfo: Part = {};
  readonly storeInfInfo: Part = {};
  readonly storeSoulInfo: Part = {};
  readonly storeStarInfo: Part = {};
  readonly diamondInfo: Part = {};
  readonly randomInfo: Part = {};
  storeMasGrade = 0;
  /** The server's second of each section. */
  readonly updateTime: Record<string, number> = {};

  /** Adds an answer of the server. */
  take(reply: Record<string, unknown> & { intime?: number; marry?: object }): void {
    const taken = applyFields(reply, this, rules);
    if (reply.marry) {
      this.cpInfo.take({ ...reply.marry });
      taken.push('marry');
    }
    for (const section of taken) {
      this.updateTime[section === 'offspring' ? 'child' : section] = reply.intime ?? 0;
    }
  }
}
