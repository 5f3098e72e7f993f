import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { isGoldRune } from '#core/goods/runes';
import { Color } from '#core/tables/Color';
import { MaxLevel } from '#core/tables/MaxLevel';
import { PlayerAttribute } from '#core/tables/PlayerAttribute';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { marked } from '#core/text/marked';
import { StringUtil } from '#core/text/StringUtil';
import { runeAttrs, runeRandomAttrs } from '#scene/formulas/runes';
import { color } from '#widgets/look/index';
import { reportMissing } from './missing.ts';
import {
  appendedAt,
  appendedGrades,
  appendedIds,
  gradeCap,
  gradeOf,
  isChip,
  isLocked,
  type RandomAttribute,
  type Rune,
  randomAttributes,
  starsOf,
  templateOf,
} from './runes.ts';

/** A line of attributes. Without a colour it has that of its screen. */
export interface RuneLine {
  text: string;
  color?: number;
}

/** Stars in a row, as many as the rune can have. */
export interface RuneStars {
  most: number;
  lit: number;
  /** Which picture the lit ones have. */
  tier: number;
  big: boolean;
}

export interface RuneTexts {
  name: string;
  grade: string;
  power: string;
  /** Of gold runes only. */
  factor: string;
  locked: boolean;
  stars?: RuneStars;
  base: RuneLine[];
  appended: RuneLine[];
  random: RuneLine[];
}

interface Style {
  /** Of the base lines. */
  color?: number;
  /** Plain attributes as they are now, or as the template has them. */
  plain?: 'grown' | 'template';
  /** The same for rates. */
  rates?: 'grown' | 'template';
  random?: boolean;
  /** Lines beyond these are left out. */
  most?: number;
  stars: {
    gold: boolean;
    /** The row begins anew after so many. */
    anew?: number;
    tier?: number;
    highest?: number;
    big?: boolean;
  };
}

const ROW = 10;
const SMALL_TIERS = 5;
const GOLD_TIER = 4;

/** What each screen shows of a rune. Those without lines have `plain` left out. */
const STYLES = {
  bag: { plain: 'grown', rates: 'grown', random: true, stars: { gold: false, highest: SMALL_TIERS } },
  highBag: {
    plain: 'grown',
    rates: 'grown',
    random: true,
    stars: { gold: true, anew: ROW, tier: GOLD_TIER },
  },
  info: {
    color: Color.A,
    plain: 'grown',
    rates: 'template',
    random: true,
    most: 14,
    stars: { gold: false, highest: SMALL_TIERS },
  },
  chooser: {
    color: Color.A,
    plain: 'template',
    rates: 'template',
    most: 12,
    stars: { gold: true, highest: SMALL_TIERS },
  },
  intensify: { stars: { gold: false, anew: ROW } },
  upstar: { stars: { gold: true, highest: MaxLevel.IMM_STAR, big: true } },
} satisfies Record<string, Style>;
export type RuneStyle = keyof typeof STYLES;

/** All that a screen says of a rune. */
export function runeLines(rune: GoodsInfo, style: RuneStyle): RuneTexts {
  const { most = Number.POSITIVE_INFINITY, ...own }: Style = STYLES[style];
  const heading = headingOf(rune, style);
  if (isChip(rune)) {
    const use = own.plain ? [{ text: Language.getString('rune066') }] : [];
    return { ...heading, base: use, appended: [], random: [] };
  }
  const groups = own.plain
    ? [baseLines(rune, own), getAppendAttr(rune), own.random ? getRandomAttr(rune) : []]
    : [[], [], []];
  let left = most;
  const [base, appended, random] = groups.map((lines) => {
    const shown = lines.slice(0, left);
    left -= shown.length;
    return shown;
  });
  return { ...heading, stars: starsIn(rune, style), base, appended, random };
}

function headingOf(rune: GoodsInfo, style: RuneStyle): Omit<RuneTexts, 'base' | 'appended' | 'random'> {
  const chip = isChip(rune);
  const power = chip && style !== 'highBag' ? templateOf(rune).experience : (rune.p7 ?? 0);
  return {
    name: rune.name,
    grade: chip ? '' : Language.getString('rune009', gradeOf(rune), gradeCap(rune)),
    power: Language.getString(chip ? 'rune065' : 'teamcopy15', Number(power)),
    factor: factorText(rune),
    locked: isLocked(rune),
  };
}

export const factorText = (rune: GoodsInfo): string =>
  isGoldRune(rune) ? Language.getString('rune081', starsOf(rune) / 100) : '';

function starsIn(rune: GoodsInfo, style: RuneStyle): RuneStars | undefined {
  const {
    gold,
    anew,
    tier,
    highest = Number.POSITIVE_INFINITY,
    big = false,
  }: Style['stars'] = STYLES[style].stars;
  if (!gold && isGoldRune(rune)) return undefined;
  const stars = starsOf(rune);
  return {
    most: templateOf(rune).mostStars,
    lit: anew && stars > 0 ? stars % anew || anew : stars,
    tier: tier ?? starTier(stars, highest),
    big,
  };
}

/** Every second star has another picture. */
export const starTier = (stars: number, highest: number = MaxLevel.IMM_STAR): number =>
  Math.min(Math.max(Math.ceil(stars / 2), 1), highest);

// Lines

function attributesBy(id: number) {
  const template = TemplateManager.getAttriTempsById(id);
  if (!template) reportMissing(`No attributes of runes have the id ${id}`);
  return template;
}

const isRate = (key: string): boolean => key in PlayerAttribute.ATTR_RATE_NAMES;
const inPercent = (value: number): string => marked(`${(value / 10).toFixed(1)}%`);
const plus = (name: string, value: number | string) => Language.getString('441', name, value);

function baseLines(rune: GoodsInfo, { color, plain, rates }: Omit<Style, 'stars'>): RuneLine[] {
  const id = templateOf(rune).attributes + (plain === 'template' ? rune.goodsGrade : 0);
  const grow = (value: number) => runeAttrs(gradeOf(rune), rune.quality, value, starsOf(rune));
  return getAttrs(id, {
    color,
    plain: plain === 'template' ? undefined : grow,
    rate: rates === 'grown' ? grow : undefined,
  });
}

interface Growing {
  color?: number;
  /** What becomes of plain values and of rates; without it they stand as the template has them. */
  plain?: (value: number) => number;
  rate?: (value: number) => number;
}

/** The lines of an attribute template: the attack first, then plain attributes, then rates. */
export function getAttrs(attributeId: number, { color, plain, rate }: Growing): RuneLine[] {
  const template = attributesBy(attributeId);
  if (!template) return [];
  const plainLines = AttributeUtil.getAttrAsObjArrayByAttrId(attributeId)
    .filter(({ attrKey }) => !isRate(attrKey))
    .map(({ attrName, attrValue, text }) => (plain ? plus(attrName, plain(Number(attrValue))) : text));
  const rateLines = Object.entries(PlayerAttribute.ATTR_RATE_NAMES).flatMap(([key, name]) => {
    const value = Number(template[key]) || 0;
    if (!value) return [];
    return rate ? plus(name, inPercent(rate(value))) : Language.getString('skill004', name, inPercent(value));
  });
  return [...plainLines, ...rateLines].map((text) => ({ text, color }));
}

/** Attributes that open with the grade; those still to come say when. */
function getAppendAttr(rune: Rune): RuneLine[] {
  const ids = appendedIds(rune);
  const open = appendedAt(gradeOf(rune));
  const grades = appendedGrades(String(rune.p5 ?? '').length);
  return ids.flatMap((id, place): RuneLine[] => {
    const template = attributesBy(id);
    if (!template) return [];
    const text = template.desc ?? '';
    if (place < open) return [{ text }];
    const coming = Language.getString('rune039', text, grades[place]);
    return place < open + grades.length ? [{ text: coming, color: color.quiet }] : [];
  });
}

/** Attributes that came by luck. */
function getRandomAttr(rune: Rune): RuneLine[] {
  return randomAttributes(rune).flatMap((attribute) => {
    const text = randomText(attribute);
    return text ? { text } : [];
  });
}

/** "Fierce Lv.3: Attack +12"; nothing for an attribute that no template describes. */
export function randomText({ attr, grade }: RandomAttribute): string | undefined {
  const [first] = attributesBy(attr) ? AttributeUtil.getAttrAsObjArrayByAttrId(attr) : [];
  if (!first) return undefined;
  const { attrName, attrValue } = first;
  const labels = StringUtil.getObjBySplit(Language.getString('rune091'));
  const value = runeRandomAttrs(grade, attrValue, attr) ?? '';
  return Language.getString('rune075', labels[attrName] ?? '', grade, attrName, value);
}

/** The picture of a star; tier 0 is one that isn't lit. */
export function starPicture(tier: number, big: boolean): string {
  if (!tier) return big ? 'game_json.big_star_off_png' : 'game_json.small_star_off_png';
  return big ? `game_json.big_star_${tier}_png` : `game_json.small_star_${tier}_png`;
}
