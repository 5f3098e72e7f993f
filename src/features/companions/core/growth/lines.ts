import { App } from '#core/App';
import { familyOf, LINES, skinsIn } from '#core/companions/lines';
import { isOrdinary, starsOf } from '#core/companions/stars';
import { growthCurve } from '#core/data/growthCurve';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { grownAttributes, partsOf } from '#core/growth/attributes';
import { type Growth, type Raiser, thePart, theTimes } from '#core/growth/Growth';
import { SHARED } from '#core/growth/Look';
import { pillCap } from '#core/growth/pillCap';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { ImmortalSonType } from '#core/tables/ImmortalSonType';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { PlayerAttribute } from '#core/tables/PlayerAttribute';
import { SoundIds } from '#core/tables/SoundIds';
import { StaticData } from '#core/tables/StaticData';
import type { AttrTemp, UpgradeTemp } from '#core/tables/templates';
import { AttributeUtil } from '#core/text/AttributeUtil';
import type { TextKey } from '#core/text/TextTable';
import { PILL_REQUESTS, PillOp } from '../requests.ts';
import { goddessGate } from '../spirits.ts';
import { ranked } from './ranks.ts';

type Numbers = Record<string, number>;

/** What is kept of a companion line, at the client in its `ImmortalVO`. */
export interface LineState {
  grade: number;
  gp: number;
  use: number;
  /** Ordinary pills, and those that strengthen in percent. */
  snum: number;
  pctPills: number;
  sgradeDict: Numbers;
  advanceDict: Numbers;
  /** How far the nodes of the evolution are. */
  evoInfo: Numbers;
  /** What the player has done for partners who fight by themselves, by the keys of their tasks. */
  studies: Numbers;
}

const { ImmortalMsgProxy: Ask } = Outgoing;
const { IMM_INFO_UPDATE, IMM_ADVANCE, IMMORTAL_BATTLE_INFO, REVOLVELIFE_UPDATE } = GEvent;

/** Experience that one of the goods brings. */
export const EXPERIENCE = 10;
const EACH_LEVEL = 6;
/** A companion is worth as many more stars as it comes. */
const WELCOME = 4;
/** One request covers as many. */
const MOST = 1000;
/** What is carried rises beyond its first grade only where its `needgp` says so. */
const RISES = -2;
/** Ten more pills for each step of stars. */
const PILLS_A_STEP = 10;

/** What somebody who follows gives, and by which share more where something strengthens it. Most comes at once. */
export function followerGives(master: number, skin: number, stars: number, more = 0): AttrTemp | undefined {
  const { attrid = -1, p7 } = templateOf(master, skin) ?? {};
  const grow = (value: number) => (value * (stars + WELCOME)) / (1 + WELCOME);
  const own = grownAttributes(attrid + 1, (value) => grow(value) * (1 + more));
  // Some name further attributes, which grow alike, and which nothing strengthens.
  const talents = grownAttributes(Number(p7), grow);
  return talents ? AttributeUtil.multiAttrAdd2([own, talents] as AttrTemp[]) : own;
}

/** A line before anything is known of it. */
export const blankLine = (): LineState => ({
  grade: 0,
  gp: 0,
  use: 0,
  snum: 0,
  pctPills: 0,
  sgradeDict: {},
  advanceDict: {},
  evoInfo: {},
  studies: {},
});

/** All that can be raised along a companion line. */
export interface LineGrowths {
  /** The companion itself, to its next level or as far as the goods go. Like pills it has one part, `SHARED`. */
  level: Growth<LineState>;
  levels: Growth<LineState>;
  soulPills: Growth<LineState>;
  pctPills: Growth<LineState>;
  /** Its skins: their goods activate them, and raise their stars. */
  raise: Growth<LineState>;
  advance?: Growth<LineState>;
}

export function growthsOf(type: number): LineGrowths {
  const { skins: master, advance: advanceMaster = 0, fetters, pctPill } = LINES[type] ?? { skins: 0 };
  const state = () => App.imm.getImmInfoByType(type) ?? blankLine();
  const skinOf = (skin: number) => templateOf(master, skin);
  const itself = () => templateOf(type, 1);
  const isCarried = type === MasterType.WEAPON || type === MasterType.WINGS;
  const isSpirit = type === MasterType.SPIRIT;

  const raise: Growth<LineState> = {
    master,
    // Of what is carried, all that stands above the ordinary ones has rows of its own.
    get parts() {
      return isCarried ? skinsIn(master, 0) : undefined;
    },
    state,
    grade: ({ sgradeDict }, skin) => sgradeDict[skin] ?? 0,
    top: (skin) => skinOf(skin)?.maxgrade ?? 0,
    limit: (who, skin) => Math.min(raise.top(skin), starLimit(master, who.rebirth())),
    // Whoever has been studied comes by herself.
    cost: (skin, stars) =>
      !stars && isStudent(type, skin) ? undefined : { tid: Number(skinOf(skin)?.cost), count: 1 },
    gates: (who, skin, stars) => [
      !stars && isStudent(type, skin) && gate(() => isStudied(who.stateOf(raise), skin), 'imm147'),
      !stars && ranked(type, who, skinOf(skin)),
      isSpirit && goddessGate(skin, who),
    ],
    ...(isCarried && {
      top(skin: number) {
        const { needgp, maxgrade = 0 } = skinOf(skin) ?? {};
        return Number(needgp) <= RISES ? maxgrade : 1;
      },
      /** A weapon gives the same in percent at every grade. */
      attributes(skin: number, grade: number) {
        const isEven = (name: string) =>
          type === MasterType.WEAPON && name in PlayerAttribute.ATTR_RATE_NAMES;
        return grownAttributes((skinOf(skin)?.attrid ?? -1) + 1, (value, name) =>
          isEven(name) ? value : growthCurve('attribute', grade, value),
        );
      },
    }),
    ...(isSpirit && {
      attributes: (skin: number, stars: number) =>
        grownAttributes((skinOf(skin)?.attrid ?? -1) + 1, (value) => value * stars),
    }),
    // Those who follow give most as they come.
    ...(fetters && {
      attributes: (skin: number, stars: number) => followerGives(master, skin, stars),
    }),
    send: [Ask.activateImmSkin, type, thePart],
    event: [IMM_INFO_UPDATE, IMMORTAL_BATTLE_INFO, REVOLVELIFE_UPDATE],
    texts: { top: 'imm21', limit: 'skill129' },
  };

  const common = { master: type, parts: [SHARED], state, event: IMM_INFO_UPDATE } as const;
  const hasSkin = (who: Raiser, growth: Growth<LineState>) => {
    const test = () => Object.values(who.stateOf(growth).sgradeDict).some((grade) => grade > 0);
    return isCarried ? gate(test, 'pinion4', itself()?.name ?? '') : gate(test, 'public010');
  };

  /** The curve begins flat: even the first levels shall give something. Spirits grow evenly. */
  const worthAt = (level: number, value: number) => {
    const curved = isSpirit ? 0 : growthCurve('companion', level, 100 * value, type) / 100;
    return Math.ceil(curved + EACH_LEVEL * level * value);
  };

  const levels: Growth<LineState> = {
    ...common,
    grade: ({ grade }) => grade,
    top: () => itself()?.maxgrade ?? 0,
    cost: () => ({ tid: Number(itself()?.cost), count: 1 }),
    // The first level wakes the spirit.
    gates: (who) => [!isSpirit && hasSkin(who, levels)],
    points: {
      have: ({ gp }) => gp,
      total: (_part, level) => growthCurve(isSpirit ? 'spiritExperience' : 'companionExperience', level),
      gain: () => EXPERIENCE,
    },
    attributes: (_part, level) => grownAttributes(itself()?.attrid, (value) => worthAt(level, value)),
    send: [Ask.autoUpImm, type],
    atOnce: MOST,
    fills: true,
    sound: SoundIds.CULTURE,
    texts: { top: 'imm8' },
  };
  const level: Growth<LineState> = {
    ...levels,
    limit: (who) => who.stateOf(level).grade + 1,
    send: [Ask.upImm, type],
  };

  const request = PILL_REQUESTS[type] ?? 0;
  const pills = { ...common, atOnce: MOST, fills: true } as const;
  const pillsFor = ({ sgradeDict }: LineState) =>
    Object.entries(sgradeDict).reduce((sum, [skin, grade]) => sum + pillsOf(skinOf(Number(skin))) * grade, 0);
  const soulPills: Growth<LineState> = {
    ...pills,
    grade: ({ snum }) => snum,
    top: () => partsOf(raise).reduce((sum, skin) => sum + pillsOf(skinOf(skin)) * raise.top(skin), 0),
    limit: (who) => pillsFor(who.stateOf(soulPills)),
    cost: () => ({ tid: Number(itself()?.p1), count: 1 }),
    attributes: (_part, count) =>
      grownAttributes(pillAttributes(Number(itself()?.p1)), (value) => value * count),
    send: [request, PillOp.ORDINARY, 1, theTimes],
    texts: { top: 'fashion24', limit: 'imm12' },
  };

  const stars = ({ sgradeDict }: LineState) => pillStars(type, sgradeDict);
  const pctPills: Growth<LineState> = {
    ...pills,
    grade: (line) => line.pctPills,
    top: () => pctPillsFor(type, Number.MAX_SAFE_INTEGER),
    limit: (who) => pctPillsFor(type, stars(who.stateOf(pctPills))),
    cost: () => ({ tid: pctPill?.tid() ?? 0, count: 1 }),
    gates: (who) => [gate(() => stars(who.stateOf(pctPills)) > 0, `immPctPill${type}` as TextKey)],
    /** In tenths of a percent, for each attribute that the pill strengthens. */
    attributes(_part, count) {
      const rate = parseNotation(TemplateManager.getConfigValue(pctPill?.rate ?? ''), 'number');
      return grownAttributes(pillAttributes(pctPill?.tid() ?? 0), (value) => (value > 0 ? rate * count : 0));
    },
    send: [request, PillOp.PERCENT, isSpirit ? 2 : 1, theTimes],
    texts: { top: 'fashion24', limit: 'fashion24' },
  };

  const growths = { level, levels, soulPills, pctPills, raise };
  if (!advanceMaster) return growths;

  const star = (skin: number) => skinOf(skin)?.star ?? 0;
  const stepFor = (skin: number, grade: number) =>
    TemplateManager.upgradeTempCate?.getTempByParams(advanceMaster, star(skin), grade);
  const advance: Growth<LineState> = {
    master: advanceMaster,
    get parts() {
      return partsOf(raise).filter((skin) => isOrdinary(type, skin));
    },
    subType: star,
    state,
    grade: ({ advanceDict }, skin) => advanceDict[skin] ?? 0,
    top: star,
    cost: (skin, grade) => String(stepFor(skin, grade + 1)?.p5 ?? ''),
    gates: (who, skin) => [gate(() => (who.stateOf(advance).sgradeDict[skin] ?? 0) > 0, 'public010')],
    attributes: (skin, grade) => TemplateManager.getAttriTempsById(stepFor(skin, grade)?.attrid ?? 0),
    send: [Ask.immortalAdvance, advanceMaster, thePart],
    event: [IMM_ADVANCE, IMM_INFO_UPDATE],
    sound: SoundIds.CULTURE,
    texts: { top: 'imm21' },
  };
  return { ...growths, advance };
}

/** The stars that raise the limit of the percentage pills. What is carried counts its great skins, too. */
export function pillStars(type: number, grades: Readonly<Record<number, number>>): number {
  const isCarried = type === MasterType.WEAPON || type === MasterType.WINGS;
  return isCarried ? Object.values(grades).reduce((sum, grade) => sum + grade, 0) : starsOf(type, grades);
}

/** How many percentage pills a companion type may eat, by the stars of its skins together. */
function pctPillsFor(type: number, stars: number): number {
  const setting = TemplateManager.getConfigValue(LINES[type]?.pctPill?.cap ?? '');
  const [step = 0, , most] = parseNotation(setting, 'numbers');
  return pillCap(stars, { base: StaticData.IMM_DEAU_PCT_NUM, step, add: PILLS_A_STEP, most });
}

/** Partners who fight by themselves are won by what the player does for them. */
const isStudent = (type: number, skin: number) => familyOf(type, skin) === ImmortalSonType.FERE_FIGHT;

/** Whether all has been done for a partner. */
export function isStudied({ studies }: Pick<LineState, 'studies'>, partner: number): boolean {
  const tasks = parseNotation(templateOf(MasterType.BATTLE_PARTNER_STUDY, partner)?.p5, 'numbers');
  return tasks.length > 0 && tasks.every((task) => studies[task] > 0);
}

/** How far the rebirths let the skins of a master type rise. */
export function starLimit(master: number, rebirth: number): number {
  const limited = parseNotation(
    TemplateManager.getConfigValue(ConfigConst.MAX_UPGRADE_SKIT_RE_LIFE_MAS_TYPE),
    'numbers',
  );
  return limited.includes(master) ? skinLimit(rebirth) : Number.POSITIVE_INFINITY;
}

/** Where the configuration says nothing. */
export const SKIN_LIMIT = 30;

export function skinLimit(rebirth: number): number {
  const limits = parseNotation(TemplateManager.getConfigValue(ConfigConst.MAX_UPGRADE_SKIT_RE_LIFE), 'rows');
  return limits.findLast(([from]) => from <= rebirth)?.[1] ?? SKIN_LIMIT;
}

const templateOf = (master: number, subType: number) =>
  TemplateManager.upgradeTempCate?.getTempByParams(master, subType, 1);
const pillsOf = (skin: UpgradeTemp | undefined) => Number(skin?.p1) || 0;
const pillAttributes = (tid: number) => Number(TemplateManager.getGoodsTempsById(tid)?.p1) || 0;
