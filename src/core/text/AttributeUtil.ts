/*
 * Finds an attribute record by id or takes one directly, lets `attributeLines` break it into
 * lines, and writes those as text, list entries or rows. Growth can enter at two points: a `grow`
 * callback changes stored values before the two attack bounds are merged, while `withBonus` raises
 * finished lines. Helpers at the end hold what the methods share, such as previews, counted values
 * and recolouring. The code writes to no record it is given. A missing record gives undefined from
 * some methods and an empty text from others, so callers depend on which one they use.
 */
import { attributeCurve, growthCurve } from '../data/growthCurve.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { GObj } from '../GObj.ts';
import { neighbour } from '../neighbours.ts';
import { PlayerAttribute } from '../tables/PlayerAttribute.ts';
import type { AttrTemp } from '../tables/templates.ts';
import { AttrDataItem, AttributeTemplate } from './AttributeTemplate.ts';
import { ATTACK, type AttributeLine, attackMean, attributeLines, shownValue } from './attributeLines.ts';
import { colouredName } from './colouredName.ts';
import { markup } from './escapeMarkup.ts';
import { Language } from './Language.ts';
import { grouped, unmarked } from './marked.ts';

type Write = (line: AttributeLine) => string;

/** A soul crystal, as far as its attributes ask for it. */
interface Crystal {
  /**
   * The id of the crystal's attribute record; it may be a text, so it goes through `Number` before
   * the lookup.
   */
  templateInfo: { p1?: number | string };
  year?: number;
}

interface Placed {
  x: number;
  y: number;
  width: number;
  height: number;
  textWidth?: number;
  textHeight?: number;
}

const GAINED = '#0e8902';
/** What a lone lower attack counts as its upper one. */
const UPPER_ATTACK = 1.105;

const skills = neighbour('skill', { getColorAtt: colouredName });

/**
 * `grow` is called with the stored keys, so the two bounds are told apart here, while a finished
 * attack line carries the key `ATTACK`.
 */
const isBound = (key: string) => key === 'atk' || key === 'atkmax';
/**
 * The bonus is a share on top: 10 with 0.5 gives 15, and 100 with 3 gives 400. A bonus of 0 still
 * rounds the value.
 */
const raised = (value: number, bonus: number) => Math.round(value + value * bonus);
const nameAndValue: Write = (line) => `${line.name}  +${shownValue(line)}`;

/**
 * Attribute records as texts, lists and rows, and records made from others. Every text is one walk of
 * `attributeLines`, written in the manner of the screens that ask for it.
 */
export class AttributeUtil {
  // Texts of several lines

  /** `preview` writes every attribute at 0, `placeholder` that nothing more is to come. */
  static getAttrAsStringByAttrId(
    attrId: number,
    preview = false,
    placeholder = false,
    multiplier = 0,
    coloured = false,
  ): string {
    // A multiplier of 0 means none, so plain values and rates then pass unchanged instead of
    // turning into 0.
    const times = (value: number) => (multiplier > 0 ? Math.round(value * multiplier) : value);
    const lines = linesOf(attrId, {
      grow: (value, key) => (isBound(key) ? raised(value, multiplier) : times(value)),
    });
    return joined(lines, preview, placeholder, ' +', (line) => {
      const text = ` +${shownValue(line)}`;
      // The attack line always keeps its plain name, even when colours are asked for.
      return coloured && line.key !== ATTACK ? skills.getColorAtt(line.key, text) : line.name + text;
    });
  }

  static getAttrAsStringByAttrId4(attrId: number, level: number): string {
    const lines = linesOf(attrId, { grow: (value) => growthCurve('attribute', level, value) });
    return lines.map(nameAndValue).join('\n');
  }

  static getAttrAsStringByAttrId1(crystal: Crystal | undefined, count = 1): string {
    // The count multiplies after the curve and applies to a lone attack bound too, unlike in
    // `timesCount`. A crystal without a year grows as year 0.
    const grow = (value: number) => growthCurve('soulCrystal', crystal?.year ?? 0, value) * count;
    const lines = linesOf(Number(crystal?.templateInfo.p1), { grow, attack: attackMean });
    return lines.map(nameAndValue).join('\n');
  }

  static getAttrAsStringByAttrIdFormula(
    attrId: number,
    grade: number,
    preview = false,
    placeholder = false,
    bonus = 0,
  ): string {
    return AttributeUtil.getAttrAsStringArrByFormula(attrId, grade, 0, preview, placeholder, bonus);
  }

  /** The same, grown as the master type's system grows. */
  static getAttrAsStringArrByFormula(
    attrId: number,
    grade: number,
    master: number,
    preview = false,
    placeholder = false,
    bonus = 0,
    quality = 0,
    _template?: unknown,
  ): string {
    const curve = attributeCurve(master);
    const lines = linesOf(attrId, { grow: (value) => growthCurve(curve, grade, value, quality) });
    // The bonus comes after the curve and after the bounds are merged, so it raises the shown
    // attack once and leaves rates alone.
    return joined(withBonus(lines, bonus), preview, placeholder, '  +', nameAndValue);
  }

  /** Values without names. */
  static getAttrAsStringArrByAttrId(
    attrId: number,
    preview = false,
    placeholder = false,
    bonus = 0,
  ): string | undefined {
    // A missing record gives undefined here, so that it differs from a record whose text is empty.
    if (!TemplateManager.getAttriTempsById(attrId)) return undefined;
    const lines = withBonus(linesOf(attrId), bonus);
    // Preview is tested first and wins when both flags are set.
    if (preview) return headed(lines, (line) => (line.rate ? '+0%' : '+0'));
    if (placeholder) {
      return headed(lines, (line) => {
        // The attack keeps an empty line, so that the values below it still stand beside their
        // names in a separate text.
        if (line.key === ATTACK) return '';
        return Language.getString(line.rate ? 'skill006' : 'public014');
      });
    }
    return lines.map((line) => `+${shownValue(line)}`).join('\n');
  }

  /** Coloured values; with a pattern each line is the pattern around its value. */
  static getAttrAsStringByAttrIdOther(
    attrId: number,
    count: number,
    pattern = '',
    colour = GAINED,
  ): string | undefined {
    return timesCount(attrId, count, (line) => {
      const value = `  +${shownValue(line, 1)}`;
      // A line marked `single` was not multiplied by the count, so it does not get the colour of a
      // gain either.
      const part = line.single ? value : `<font color='${colour}'>${value}</font>`;
      // The pattern is the text itself, not a key, and the name is left out. Without `markup`, a
      // pattern with tags of its own would show the font tag as plain characters.
      return pattern ? Language.fill(pattern, [markup(part)]).text : line.name + part;
    });
  }

  static getAttrAsStringByAttrIdcount(attrId: number, count: number): string | undefined {
    return timesCount(attrId, count, (line) => `${line.name}  +${shownValue(line, 1)}`);
  }

  static getAttrAsStringByAttrIdcount1(attrId: number, count: number): string | undefined {
    return AttributeUtil.getAttrAsStringByAttrIdOther(attrId, count);
  }

  // Lists

  static getAttrAsArrayByAttrId(attrId: number): string[] | undefined {
    if (!TemplateManager.getAttriTempsById(attrId)) return undefined;
    return linesOf(attrId).map((line) => `${line.name} +${shownValue(line, 1)}`);
  }

  /** Every line through a text pattern, which takes the name and the value, or the value alone. */
  static getAttrStringArrByAttrTemp(
    record: AttrTemp | undefined,
    pattern = 'attrType1',
    bonus = 0,
    valueOnly = false,
    names: Record<string, string> = {},
  ): string[] {
    // `grow` sees only a key and a value, so rates are recognised by their name table. They must
    // stay out of the bonus, which is meant for plain values: 10 becomes 15 at 0.5, a rate stays.
    const isRate = (key: string) => key in PlayerAttribute.ATTR_RATE_NAMES;
    const grow = (value: number, key: string) => (bonus > 0 && !isRate(key) ? raised(value, bonus) : value);
    const text = Language.getPattern(pattern);
    // `zeros` keeps attributes that are stored as 0, so a record with hp 0 still gives "HP +0".
    return attributeLines(record, { grow, attack: attackMean, zeros: true, names }).map((line) => {
      const value = shownValue(line);
      return Language.fill(text, valueOnly ? [value] : [line.name, value]).text;
    });
  }

  static getAttrStringArrByAttrId(
    attrId: number,
    pattern?: string,
    bonus?: number,
    valueOnly?: boolean,
    names?: Record<string, string>,
  ): string[] {
    const record = TemplateManager.getAttriTempsById(attrId);
    // Arguments left out arrive as undefined, which makes the defaults of the called method apply.
    return AttributeUtil.getAttrStringArrByAttrTemp(record, pattern, bonus, valueOnly, names);
  }

  static getAttrAsObjArrayByAttrTemp(record: AttrTemp | undefined): AttrDataItem[] {
    const lower = Number(record?.atk) || 0;
    // The missing bound goes into a copy, because the record may be the shared template. A lower
    // attack of 100 gets 110.5 as its upper one, and the row then shows 105. A stored upper bound
    // of 0 counts as missing.
    const whole = lower > 0 && !record?.atkmax ? { ...record!, atkmax: lower * UPPER_ATTACK } : record;
    return attributeLines(whole, { attack: attackMean }).map((line) =>
      row(line, line.key, line.rate ? shownValue(line) : line.value),
    );
  }

  static getAttrAsObjArrayByAttrId(attrId: number): AttrDataItem[] {
    return AttributeUtil.getAttrAsObjArrayByAttrTemp(TemplateManager.getAttriTempsById(attrId));
  }

  /** Rows with the values as they are stored. */
  static getAttrAsObjArrayByAttrTempOri(record: AttrTemp | undefined): AttrDataItem[] | undefined {
    if (!record) return undefined;
    // No upper bound is made up here, the attack goes under the key `atk`, and rates stay numbers,
    // so their row text has no percent sign.
    return attributeLines(record, { attack: attackMean }).map((line) =>
      row(line, line.key === ATTACK ? 'atk' : line.key, line.value),
    );
  }

  static getAttrAsObjArrayByAttrIdOri(attrId: number): AttrDataItem[] | undefined {
    return AttributeUtil.getAttrAsObjArrayByAttrTempOri(TemplateManager.getAttriTempsById(attrId));
  }

  /** The order of an equipment piece's random attributes. */
  static sortEquipP8Handler(a: readonly number[], b: readonly number[]): number {
    // Ascending by the second element of each pair.
    return a[1] - b[1];
  }

  // Records

  /** A new record with every attribute, and the fighting power, passed through a formula. */
  static computeAttrByFun<More extends unknown[]>(
    record: AttrTemp | undefined,
    formula: (value: number, ...more: More) => number,
    ...more: More
  ): AttributeTemplate {
    const result = GObj.create(AttributeTemplate);
    const keys = [
      ...Object.keys(PlayerAttribute.ATTR_NAMES),
      ...Object.keys(PlayerAttribute.ATTR_RATE_NAMES),
    ];
    for (const key of [...keys, 'p1', 'p5']) {
      // A missing, zero or unreadable value is skipped, so the formula never sees 0 and the key
      // stays absent from the result. A formula that adds a constant therefore creates no new
      // attribute.
      const value = Number(record?.[key]);
      if (value) result[key] = formula(value, ...more);
    }
    return result;
  }

  /** The sum of several records, field by field. */
  static multiAttrAdd2(records: readonly (AttrTemp | undefined)[]): AttributeTemplate {
    const sum = GObj.create(AttributeTemplate);
    for (const record of records) {
      for (const [key, value] of Object.entries(record ?? {})) {
        // `tid` and `type` are numbers too, but they identify a record, and adding them up would
        // mean nothing. Texts are skipped by the type check.
        if (typeof value === 'number' && key !== 'tid' && key !== 'type') sum[key] = (sum[key] ?? 0) + value;
      }
    }
    return sum;
  }

  // Texts that are there already

  /** Colours the value of every line. */
  static addColor(text: string, colour = GAINED): string | undefined {
    // The plus sign belongs to the coloured part: "HP  +12" is cut into "HP  " and "+12".
    return recoloured(text, colour, (line, plus) => [line.slice(0, plus), line.slice(plus)]);
  }

  /** Multiplies the value of every line, and colours it. */
  static AddMultiply(text: string, colour = GAINED, factor = 1): string | undefined {
    // Here the plus sign stays with the name and outside the colour. The value is read back as a
    // number, so "+12%" times 10 becomes 120, and its percent sign is lost.
    return recoloured(text, colour, (line, plus) => [
      line.slice(0, plus + 1),
      grouped(unmarked(line.slice(plus)) * factor),
    ]);
  }

  /** Places an object behind others, a gap apart. */
  static calculatePosition(
    object: Placed,
    before: readonly Placed[],
    _container: unknown,
    axis: 'x' | 'y',
    gap: number,
  ): void {
    const end = (other: Placed) =>
      axis === 'x'
        ? other.x + (other.textWidth ?? other.width)
        : other.y + (other.textHeight ?? other.height);
    // The furthest end counts, not that of the last object. With nothing before it, or only ends
    // below 0, the object lands at the gap itself.
    object[axis] = Math.max(...before.map(end), 0) + gap;
  }
}

function linesOf(attrId: number, style?: Parameters<typeof attributeLines>[1]): AttributeLine[] {
  return attributeLines(TemplateManager.getAttriTempsById(attrId), style);
}

/** Plain values and the attack raised by a share. */
function withBonus(lines: AttributeLine[], bonus: number): AttributeLine[] {
  // Lines are copied before the change. Rates pass through, since a share on top of a percentage
  // is not wanted here.
  return lines.map((line) => (line.rate ? line : { ...line, value: raised(line.value, bonus) }));
}

/**
 * `separator` serves the preview alone; `write` brings its own spacing for real values, and the
 * two should match.
 */
function joined(
  lines: AttributeLine[],
  preview: boolean,
  placeholder: boolean,
  separator: string,
  write: Write,
): string {
  if (preview) {
    // A lone bound is also previewed under the general attack name, so template 3 would read
    // "Attack" and not "Lower attack".
    const nameOf = (line: AttributeLine) => (line.key === ATTACK ? Language.getString('attr01') : line.name);
    return headed(lines, (line) => `${nameOf(line)}${separator}0${line.rate ? '%' : ''}`);
  }
  if (placeholder) return headed(lines, () => Language.getString('skill006'));
  return lines.map(write).join('\n');
}

/** An attack without a value is a head: its line ends even where no other follows. */
function headed(lines: AttributeLine[], write: Write): string {
  const text = lines.map(write).join('\n');
  // For example, the placeholder text of a record with only an attack is "Top\n", so text appended
  // to it starts on a new line.
  return lines.length === 1 && lines[0].key === ATTACK ? `${text}\n` : text;
}

/** Lines of values that count several times. A lone bound of the attack does not. */
function timesCount(attrId: number, count: number, write: Write): string | undefined {
  if (!TemplateManager.getAttriTempsById(attrId)) return undefined;
  const lines = linesOf(attrId, {
    // The bounds must stay as they are here, because the merged attack is multiplied below;
    // growing both would count twice. For 100 and 123 with a count of 2 the mean 112 becomes 224,
    // while a lone 100 never reaches `attack` and stays 100.
    grow: (value, key) => (isBound(key) ? value : value * count),
    attack: (lower, upper) => attackMean(lower, upper) * count,
  });
  return lines.map(write).join('\n');
}

function row(line: AttributeLine, key: string, value: number | string): AttrDataItem {
  const item = new AttrDataItem();
  item.attrKey = key;
  item.attrName = line.name;
  item.attrValue = value;
  if (line.rate) item.attrType = AttrDataItem.TYPE_RATE;
  // Numbers still need the marks of the language, while a text value is already formatted.
  item.text = `${line.name}  +${typeof value === 'number' ? grouped(value) : value}`;
  return item;
}

function recoloured(
  text: string,
  colour: string,
  cut: (line: string, plus: number) => [name: string, value: string],
): string | undefined {
  // An empty text gives undefined, but a text whose lines are all filtered out gives an empty one.
  // A line needs something before its plus sign to be kept.
  if (!text) return undefined;
  return text
    .split('\n')
    .filter((line) => line.indexOf('+') > 0)
    .map((line) => {
      const [name, value] = cut(line, line.indexOf('+'));
      // Both parts may carry tags already, and `mount13` has its own, so they are wrapped in
      // `markup` to keep their signs from being escaped.
      return Language.getString('mount13', markup(name), colour, markup(value));
    })
    .join('\n');
}
