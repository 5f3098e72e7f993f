/*
 * Packs loose arguments into the plain records that tips popups are opened with, and finds the
 * titles of modules. The makers check nothing and keep nothing: an omitted argument becomes a
 * field holding undefined, and templates are passed on by reference. The popup bases take their
 * record as unknown and cast it, so the compiler won't notice a record handed to the wrong popup.
 */
import type { AttrTemp, UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';

type Key = number | string;

/** One of the player's skills, or the master tier of a growth by its key. */
export interface TipsVo {
  skillType?: Key;
  immType?: Key;
  skillTemp?: UpgradeTemp;
  index?: number;
}

export interface TipsAdvancedVo {
  skillAttrTemp?: AttrTemp;
  skinTemp?: UpgradeTemp;
  skillAttrId?: number;
  index?: number;
  isActive?: boolean;
}

export interface SoulTipVo {
  skillTemp?: UpgradeTemp;
  soulIndex?: number;
  index?: number;
}

export interface BigSkillTipVo {
  needLv?: number;
  attributeId?: number;
  starGrade?: number;
}

export interface BigSkillPTipVo {
  skillType?: Key;
  currentSelectedIndex?: number;
  tid?: number;
  skillSubType?: Key;
}

/**
 * `fight` and `grade` are required because `WildTipsPopUI` prints the one and calculates with the
 * other. Without `currTemp` that popup leaves its texts unfilled.
 */
export interface WildTipVo {
  fight: number;
  grade: number;
  currTemp?: UpgradeTemp;
}

/** Attribute pills: the goods, and how many the player may take. */
export interface AttrMediansVo {
  type?: Key;
  goodsId?: number;
  maxPill?: number;
  subType?: Key;
}

export interface QuaMediansVo {
  type?: Key;
}

export interface BigSkillVo {
  goodsId?: number;
  maxPill?: number;
  currTemp?: UpgradeTemp;
}

export interface MediansVo {
  currTemp?: UpgradeTemp;
  mType?: Key;
}

export interface GodWillSkillVo {
  step: number;
  subType: number;
  /** The grade of the skill that all gods share. */
  sg: number;
}

export interface SkinTalentVo {
  mastype?: number;
  subtype?: number;
}

/**
 * The values are language keys, not titles. The undefined in the type makes a reader handle an id
 * that isn't listed, and a new key has to join the union before it can be used.
 */
const modules: Record<number, 'rank45' | 'rank42' | 'imm139' | 'imm158' | 'spirit2' | undefined> = {
  52: 'rank45',
  53: 'rank42',
  93: 'imm139',
  125: 'imm158',
  158: 'spirit2',
};

/** Makes the records that screens hand to the tips popups. */
export class TipManager {
  createTipsVo(skillType?: Key, immType?: Key, skillTemp?: UpgradeTemp, index?: number): TipsVo {
    return { skillType, immType, skillTemp, index };
  }

  /**
   * The order of arguments matters: `skillAttrId` and `index` are both plain numbers, so swapping
   * them still compiles. The same holds for the numeric arguments of the other makers.
   */
  createTAdvanVo(
    skillAttrTemp?: AttrTemp,
    skinTemp?: UpgradeTemp,
    skillAttrId?: number,
    index?: number,
    isActive?: boolean,
  ): TipsAdvancedVo {
    return { skillAttrTemp, skinTemp, skillAttrId, index, isActive };
  }

  createSoulVo(skillTemp?: UpgradeTemp, soulIndex?: number, index?: number): SoulTipVo {
    return { skillTemp, soulIndex, index };
  }

  createBigSkillVo(needLv?: number, attributeId?: number, starGrade?: number): BigSkillTipVo {
    return { needLv, attributeId, starGrade };
  }

  createBigPSkillVo(
    skillType?: Key,
    currentSelectedIndex?: number,
    tid?: number,
    skillSubType?: Key,
  ): BigSkillPTipVo {
    return { skillType, currentSelectedIndex, tid, skillSubType };
  }

  createWildSkillVo(fight: number, grade: number, currTemp?: UpgradeTemp): WildTipVo {
    return { fight, grade, currTemp };
  }

  /**
   * `subType` stands last, apart from `type`, though both accept the same values; a caller without
   * a subtype can simply leave it off.
   */
  createAttrMedian(type?: Key, goodsId?: number, maxPill?: number, subType?: Key): AttrMediansVo {
    return { type, goodsId, maxPill, subType };
  }

  createAttrQua(type?: Key): QuaMediansVo {
    return { type };
  }

  createBigAttr(goodsId?: number, maxPill?: number, currTemp?: UpgradeTemp): BigSkillVo {
    return { goodsId, maxPill, currTemp };
  }

  createMount(currTemp?: UpgradeTemp, mType?: Key): MediansVo {
    return { currTemp, mType };
  }

  createBattleVo(step: number, subType: number, sg: number): GodWillSkillVo {
    return { step, subType, sg };
  }

  createSkinVo(mastype?: number, subtype?: number): SkinTalentVo {
    return { mastype, subtype };
  }

  /** The title of a module; '' for one that has none. */
  getModuleName(id: number): string {
    // The text is looked up on each call, so nothing is read from the language table while this
    // module loads. For example, 52 leads to the text of 'rank45', while 60 isn't listed and gives
    // ''.
    const key = modules[id];
    return key ? Language.getString(key) : '';
  }
}
