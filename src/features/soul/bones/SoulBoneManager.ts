/** By sub type; what is missing counts as 0. */
type Numbers = Record<string, number>;

/** The player's soul bones, and the groups that they make up. */
export class SoulBoneInfo {
  /** The stage of a bone; 0 for one that isn't there. */
  stepGradeDic: Numbers = {};
  stepCapDic: Numbers = {};
  /** Its grade, and what it was fed since. */
  gradeDic: Numbers = {};
  gradeCapDic: Numbers = {};
  gradeExpDic: Numbers = {};
  groupGradeDic: Numbers = {};
  groupCapDic: Numbers = {};
}

/** What client and server keep of the bones. */
export interface SoulBoneRecord {
  readonly soulBoneInfo: Omit<SoulBoneInfo, `${string}CapDic`>;
}

export class SoulBoneManager implements SoulBoneRecord {
  readonly soulBoneInfo = new SoulBoneInfo();
}
