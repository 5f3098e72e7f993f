/*
 * Describes as data which skills the features of the game give the player. Each row couples an
 * event with functions that look up the skill's id, its cooldown and whether the fight may call
 * it. They mostly go from a manager's state to a template and from there to an id, and read
 * everything anew at each call, so a row keeps no state of its own. The values handed to
 * `neighbour` describe a player who owns nothing. An empty list and undefined are different
 * answers: with the first a skill is gone, with the second nothing is known of it.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { neighbour } from '#core/neighbours';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { type SkillInfo, StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import type { BattleSkillRow } from '../contributions.ts';
import { cooldown } from '../damage/inner.ts';
import { SkillFamily } from '../SkillAttackVO.ts';

/** Companion types whose skins have skills. */
const { ZEDLING: SWORD, ZEDLING_JIAN_ARRAY: SWORD_GROUP, SPIRIT } = MasterType;
/** A skin's template names its skill in the tenth field. */
const SKILL_FIELD = 9;
/**
 * No template is asked for these three ids. The rows that return them decide at most whether the
 * skill is there.
 */
const COUPLE_SKILL = 451;
const FLASH_SKILL = 951;
const ANIMALS_SKILL = 996;
/** Seconds of a dark form's cooldown, unless the configuration says otherwise. */
const DARK_COOLDOWN = 120;

/** One line of companions: the skin in use, and by skin the grades and first templates. */
interface Line {
  /**
   * Asked of the spirit line alone, which has no skill while this is 0 or missing.
   */
  grade?: number;
  /**
   * 0 or nothing means that no skin is in use.
   */
  use?: number;
  /**
   * A skin counts as owned from grade 1 on; an entry of 0 may be there and is passed over.
   */
  sgradeDict: Readonly<Record<string, number>>;
  /**
   * `p5` is a list parted by bars, which `skillOfSkin` takes apart.
   */
  stempDict: Readonly<Record<string, { p5?: string | number } | undefined>>;
}

const companions = neighbour('imm', {
  getImmInfoByType: (_line: number): Line | undefined => undefined,
  getCurHaveNum: (_line: number): number => 0,
  tenmountSkillGrade: 0,
  _immZedlingFettersGrade: 0,
  /** By formation, the skins in its places. */
  _jianDict: {} as Readonly<Record<string, Readonly<Record<string, number>> | undefined>>,
});
const skills = neighbour('skill', {
  realmGrade: 0,
  _skillmapActive: {} as Readonly<Record<string, number>>,
  // Of the three states the row of big skills accepts 2 alone.
  getStauasBySubType: (_skill: string | number): 0 | 1 | 2 => 0,
  isWarShipScene: false,
  getWarShipKillSubType: (): number => 0,
});
const godRank = neighbour('godRank', { info: { currPro: 0 } });
const talisman = neighbour('talisman', {
  combattalismenvo: { bigSkillDic: {} as Readonly<Record<number, number | undefined>> },
  skinActiveNum: 0,
});
const soul = neighbour('soul', {
  soulArwourInfo: { suitGrade: 0 },
  info: { soulYear: 0 },
  soulArmourEvolution: (_grade: number, _part: number): number => 0,
});
const family = neighbour('family', { shipInfo: { grade: 0 } });
const gods = neighbour('godwill', { skillgrade: 0, getBattleCount: (): number => 0 });
const couple = neighbour('cp', { checkCpTokenIsActive: (): boolean => false });
const darkSeries = neighbour('darkSeries', { getBattleInfoArr: (): readonly number[] => [] });
const animals = neighbour('ma', { getAllGoStatus: (): readonly ({ isNull?: boolean } | null)[] => [] });

/**
 * Gives undefined while the templates aren't loaded as well as for a grade that has none, so
 * callers treat both alike.
 */
function template(master: number, sub: number | string, grade: number): UpgradeTemp | undefined {
  return TemplateManager.upgradeTempCate?.getTempByParams(master, sub, grade);
}

/** The skill that a feature's template names; nothing is known of it while there is no template. */
function skillIn(field: 'p1' | 'p2' | 'p3', temp: UpgradeTemp | undefined): number | undefined {
  // A missing field becomes NaN and an empty one 0; both end as undefined, so 0 never passes for
  // an id.
  return Number(temp?.[field]) || undefined;
}

/** The cooldown shortened by another attribute than the common one. */
const shortenedBy =
  (rate: string): BattleSkillRow['cooldown'] =>
  ({ cd }) =>
    cooldown(cd, App.player.playerAttrsInfo[rate] ?? 0);

/** Flying swords return sooner by whole seconds. */
const ofSwords: BattleSkillRow['cooldown'] = ({ cd }) => {
  // The whole seconds go off before the rate is applied. With a `cd` of 30, a `bladecd` of 5 and a
  // `cdrate` of 500, half of 25 seconds is left, 12,500 milliseconds. The other order would give
  // 10,000.
  const { bladecd = 0, cdrate = 0 } = App.player.playerAttrsInfo;
  return cooldown(cd - bladecd, cdrate);
};

/**
 * From 'a|b|c|d|e|f|g|h|i|301' it takes 301. A missing line, an unknown skin or a list with fewer
 * than ten fields yields undefined instead of an error.
 */
function skillOfSkin(line: Line | undefined, skin: number | string): number | undefined {
  return Number(String(line?.stempDict[skin]?.p5 ?? '').split('|')[SKILL_FIELD]) || undefined;
}

/** The skill of the skin in use. */
function skillInUse(type: number): number | undefined {
  const line = companions.getImmInfoByType(type);
  // A negative `use` is truthy and so counts as skin 1, while 0 ends here without a skill.
  return line?.use ? skillOfSkin(line, Math.max(1, line.use)) : undefined;
}

/** The sword formations that the player owns. */
function formations(): string[] {
  if (companions.getCurHaveNum(SWORD_GROUP) <= 0) return [];
  const { sgradeDict = {} } = companions.getImmInfoByType(SWORD_GROUP) ?? {};
  // Grades { 4: 1, 5: 0 } give ['4']. The keys stay strings, as the dictionaries are read with
  // them.
  return Object.keys(sgradeDict).filter((formation) => sgradeDict[formation] > 0);
}

/**
 * Formations whose template names no skill drop out here, so the list may be shorter than that of
 * `formations`.
 */
function formationSkills(): number[] {
  const line = companions.getImmInfoByType(SWORD_GROUP);
  return formations().flatMap((formation) => skillOfSkin(line, formation) ?? []);
}

/** How each sword of a formation looks; a formation with a free place has none. */
function getSwordArr(formation: string): SkillInfo[] {
  // The places hold skins of single swords, so their skills come from that line and not from the
  // line of formations.
  const line = companions.getImmInfoByType(SWORD);
  const places = Object.values(companions._jianDict[formation] ?? {});
  // One 0 among the places empties the whole result. A formation without any places passes this
  // check and ends with an empty list all the same.
  if (!line || !places.every((skin) => skin > 0)) return [];
  return places.flatMap((skin) => StaticData.SKILL_INFO[skillOfSkin(line, skin) ?? 0] ?? []);
}

/**
 * Goes from the fetter's grade to its template and on to the attributes that the template names.
 * If a step is missing, or the bonus is 0, `bladetoboss` is undefined, while the count is given in
 * any case.
 */
function swordAttributes(): Record<string, number | undefined> {
  const fetter = template(MasterType.ZEDLING_FETTER, 1, companions._immZedlingFettersGrade);
  const toBoss = fetter?.attrid && TemplateManager.getAttriTempsById(fetter.attrid)?.bladetoboss;
  return { swordCount: companions.getCurHaveNum(SWORD), bladetoboss: Number(toBoss) || undefined };
}

/** The skills that features give the player, in the order in which they are built. */
export const battleSkills: BattleSkillRow[] = [
  {
    // Big skills wait for the power that the attacks gather, not for a cooldown.
    event: GEvent.BIG_SKILL_NEW,
    skill: () =>
      Object.keys(skills._skillmapActive)
        .map(Number)
        .filter((id) => skills.getStauasBySubType(id) === 2),
    master: MasterType.BIG_SKILL,
    cooldown: () => 0,
    flags: { isMapSkill: true },
  },
  {
    event: GEvent.GOD_RANK_UPDATE,
    skill() {
      const { GOD_RANK_GRADE, GODSKILL_MIX_NUM, GODSKILL_MAX_NUM } = StaticData;
      // With a `currPro` of 3 the ranks 0, 1 and 2 are asked. The cap keeps a higher progress from
      // asking for ranks beyond the table.
      const reached = Math.min(godRank.info.currPro, GOD_RANK_GRADE);
      // A rank without a template gives NaN, which fails both comparisons and drops out. The two
      // bounds themselves are no skills of this row.
      return Array.from({ length: reached }, (_, rank) =>
        Number(template(MasterType.GOD_RANK_SKILL, rank, 1)?.p3),
      ).filter((id) => id > GODSKILL_MIX_NUM && id < GODSKILL_MAX_NUM);
    },
    flags: { isGodSkill: true },
    atOnce: true,
    stays: true,
  },
  {
    event: GEvent.IMM_INFO_UPDATE,
    of: [SWORD, SWORD_GROUP],
    // Swords in formation take the place of the single one.
    skill: () => (formations().length ? [] : skillInUse(SWORD)),
    cooldown: ofSwords,
    flags: { specialSkillType: SkillFamily.SWORD },
    atOnce: true,
    gives: swordAttributes,
  },
  {
    event: GEvent.IMM_INFO_UPDATE,
    of: [SWORD, SWORD_GROUP],
    // Without a skill of the single sword the answer is undefined, even if formations are owned.
    // With one, it is a list, which may be empty.
    skill: () => (skillInUse(SWORD) ? formationSkills() : undefined),
    cooldown: ofSwords,
    flags: { specialSkillType: SkillFamily.SWORD_GROUP },
    atOnce: true,
    // The row hands out bare ids, so the formation has to be found again by its skill. If two name
    // the same skill, the first one gives the looks; if none does any more, the looks are cleared.
    prepare(skill) {
      const line = companions.getImmInfoByType(SWORD_GROUP);
      const formation = formations().find((known) => skillOfSkin(line, known) === skill.id);
      skill.swordArr = formation ? getSwordArr(formation) : [];
    },
  },
  {
    event: GEvent.SKILL_REALM_UPDATE,
    skill: () => skillIn('p1', template(MasterType.PASSIVE_REALM, 1, skills.realmGrade)),
    flags: { specialSkillType: SkillFamily.REALM },
    atOnce: true,
  },
  {
    event: GEvent.TENMOUNT_SKILL_INFO,
    skill: () => skillIn('p2', template(MasterType.TEN_MOUNT_SKILL, 1, companions.tenmountSkillGrade)),
    cooldown: shortenedBy('rideatkcd'),
    flags: { specialSkillType: SkillFamily.MOUNT },
    atOnce: true,
  },
  {
    event: GEvent.COMBAT_SKILL_UPDATE,
    skill: () =>
      skillIn('p1', template(MasterType.COMBAT_BIG_SKILL, 1, talisman.combattalismenvo.bigSkillDic[1] ?? 0)),
    cooldown: shortenedBy('funnelcd'),
    flags: { specialSkillType: SkillFamily.COMBAT },
    atOnce: true,
    gives: () => ({ spiritTreasureCount: talisman.skinActiveNum }),
  },
  {
    event: GEvent.SOUL_ARMOU_SUITUPGRADE,
    skill() {
      // Either a graded suit or enough evolved parts will do. In the second case `suitGrade` may
      // still be 0, and the template of grade 0 names the skill.
      const { suitGrade } = soul.soulArwourInfo;
      const isWhole = soul.soulArmourEvolution(0, 1) >= StaticData.SOUL_ARMOUR_MAXCOUNT;
      return suitGrade > 0 || isWhole
        ? skillIn('p1', template(MasterType.SOUL_ARMOUR_SUIT, 1, suitGrade))
        : undefined;
    },
    // Passes no rate, so neither `cdrate` nor another attribute of the player enters here.
    cooldown: ({ cd }) => cooldown(cd),
    flags: { specialSkillType: SkillFamily.SOUL },
    atOnce: true,
    gives: () => ({ soulYear: soul.info.soulYear }),
  },
  {
    event: GEvent.IMM_INFO_UPDATE,
    of: [SPIRIT],
    skill: () => (companions.getImmInfoByType(SPIRIT)?.grade ? skillInUse(SPIRIT) : undefined),
    cooldown: shortenedBy('origincd'),
    flags: { specialSkillType: SkillFamily.SPIRIT },
    atOnce: true,
  },
  {
    event: GEvent.FAMILY_WAR_SHIP_INFO,
    // Falls back to 1 when the manager names no skill, so this row has an id even outside the
    // ship's scene. It is `called` that keeps it from being used there.
    skill: () => skills.getWarShipKillSubType() || 1,
    flags: { isWarShipSkill: true, specialSkillType: SkillFamily.WAR_SHIP },
    called: () => skills.isWarShipScene && family.shipInfo.grade > 0,
    prepare(skill) {
      skill.grade = family.shipInfo.grade;
    },
  },
  {
    event: GEvent.GOD_WILL_SKILL_INFO,
    skill: () => skillIn('p2', template(MasterType.GOD_WILL_SKILL, 1, gods.skillgrade)),
    flags: { isGodWillSkill: true, specialSkillType: SkillFamily.GOD_WILL },
    // The grade alone isn't enough: the count of the battle has to be above 0, too.
    called: () => gods.skillgrade > 0 && gods.getBattleCount() > 0,
  },
  {
    event: GEvent.FLASH_MAIN_SKILL,
    skill: () => FLASH_SKILL,
    flags: { isFlashSkill: true, specialSkillType: SkillFamily.FLASH },
    called: () => false,
  },
  {
    event: GEvent.CP_PARTNER_UPINFO,
    // It ends with the marriage.
    skill: () => (couple.checkCpTokenIsActive() ? COUPLE_SKILL : []),
    flags: { isCpTokenSkill: true, specialSkillType: SkillFamily.COUPLE },
    // Needs no condition of its own, since `skill` gives an empty list as soon as the token is
    // inactive.
    called: () => true,
  },
  {
    event: GEvent.DARK_SUIT_RETURN,
    // Zeros in the list are free places and are skipped, as are suits without a template. Each
    // suit left gives a skill of its own, looked up at grade 1.
    skill: () =>
      darkSeries
        .getBattleInfoArr()
        .flatMap((suit) => (suit ? (skillIn('p1', template(MasterType.DARK_SUIT, suit, 1)) ?? []) : [])),
    // The third value of the entry counts seconds. If it is 0 or missing, the result is 120 times
    // 1000, thus 120,000 milliseconds.
    cooldown: () => 1000 * (App.config.getDataByName(ConfigConst.UMBRA_COMMON)?.[2] || DARK_COOLDOWN),
    flags: { specialSkillType: SkillFamily.DARK },
    // The server knows how long the form lasts and cools down, and tells everybody its body.
    called: () => false,
  },
  {
    event: GEvent.MYTHICAL_UPG,
    // One filled place is enough. Entries may be null, or objects marked `isNull`, and neither
    // counts.
    skill: () => (animals.getAllGoStatus().some((place) => place && !place.isNull) ? ANIMALS_SKILL : []),
    flags: { specialSkillType: SkillFamily.MYTHICAL },
    called: () => true,
    lasts: ({ p3 }) => p3,
    // `Number.MAX_VALUE` is a time that never comes, so it is turned into 0, which is due at once.
    // Other times are left alone, or a running cooldown would be lost whenever the row is built
    // again.
    prepare(skill) {
      // They are there while its ready time lies ahead.
      if (skill.atkTime === Number.MAX_VALUE) skill.atkTime = 0;
    },
  },
];
