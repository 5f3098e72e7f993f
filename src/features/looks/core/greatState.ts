import { App } from '#core/App';
import type { RankVO } from '#core/ranks/records';

export type Numbers = Record<string, number>;

/** What is kept of the great looks beside their grades: at the client in its `SkinManager`, and by the server. */
export interface GreatState {
  /** Grades of the skills of knives and of wings. */
  ksgrade: number;
  ewgrade: number;
  /** By talent its grade, and by slot the look that lies in it. */
  knifeTalentDic: Numbers;
  wingTalentDic: Numbers;
  weaponSetDic: Numbers;
  wingSetDic: Numbers;
  tenmountSkillGrade: number;
  /** Medicines eaten, by look. Mounts eat two kinds. */
  mediansDic: Numbers;
  mountsnum1: Numbers;
  mountsnum2: Numbers;
  /** Worships received, by look. */
  nineWcount: Numbers;
  tenMountkWcount: Numbers;
}

export const freshState = (): GreatState => ({
  ksgrade: 0,
  ewgrade: 0,
  tenmountSkillGrade: 0,
  knifeTalentDic: {},
  wingTalentDic: {},
  weaponSetDic: {},
  wingSetDic: {},
  mediansDic: {},
  mountsnum1: {},
  mountsnum2: {},
  nineWcount: {},
  tenMountkWcount: {},
});

/** An owner in the ranking of a look. */
export interface LookOwner extends RankVO {
  /** The ranking: the mounts have one of their own. */
  type: string;
  spirit?: number | string;
}

export const greatState = (): GreatState => App.skinManager;
