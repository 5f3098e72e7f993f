import { getGragonArtifactFighting } from '#core/data/fightingPower';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { int } from '#core/globals';
import { membersAbove } from '#core/growth/membersAbove';
import { instanceOf } from '#core/services';
import { MasterType } from '#core/tables/MasterType';
import { PlayerAttribute } from '#core/tables/PlayerAttribute';
import type { AttrTemp, UpgradeTemp } from '#core/tables/templates';
import { AttributeTemplate } from '#core/text/AttributeTemplate';

type Grades = Record<string, number>;

const { SPIRIT_EQUIPMENT, SPIRIT_SUIT } = MasterType;

const MORE = 0.1;
/** What a suit strengthens, in thousandths. The critical damage adds to a whole blow. */
const BONUSES = ['origincricut', 'origincridamplus', 'origincriheal'] as const;
const DAMAGE = 'origincridam';
const WHOLE = 100;

const firstOf = (master: number, subType: number) =>
  TemplateManager.upgradeTempCate?.getTempByParams(master, subType, 1);

/** The pieces of a suit. */
export const piecesOf = (suit: UpgradeTemp | undefined): number[] => parseNotation(suit?.p5, 'numbers');

/** What a suit gives at one of its grades: a value and a tenth of it more for each grade beyond the first. */
export function suitValue(value: number, grade: number): number {
  // 50 times 1.2 shall not fall short of 60.
  return int(Math.round(1000 * value * (1 + MORE * ((grade || 1) - 1))) / 1000);
}

/** What the spirits wear: the grades of the pieces and of the suits, by their sub types. */
export class SpiritManager {
  static get instance(): SpiritManager {
    return instanceOf(SpiritManager);
  }

  equipDict: Grades = {};
  suitDict: Grades = {};
  skillDict: Grades = {};

  /** How many pieces of a suit have come so far. */
  getArtifactSmallNum(suit: UpgradeTemp | undefined, grade: number): number {
    const grades = piecesOf(suit).map((piece) => this.equipDict[piece]);
    return membersAbove(grades, grade).have;
  }

  /** How many pieces are ready for the next grade of their suit. */
  getSkillNum(suit: number): number {
    return this.getArtifactSmallNum(firstOf(SPIRIT_SUIT, suit), (this.suitDict[suit] ?? 0) + 1);
  }

  /** The fighting power of a suit's pieces. */
  getFightNum(suit: number): number {
    return piecesOf(firstOf(SPIRIT_SUIT, suit)).reduce((sum, piece) => {
      const grade = this.equipDict[piece] ?? 0;
      return sum + getGragonArtifactFighting(firstOf(SPIRIT_EQUIPMENT, piece), grade, SPIRIT_EQUIPMENT);
    }, 0);
  }

  /** All that the pieces of a suit give together, in a record of the caller's own. */
  getAllAtt(suit: number): AttributeTemplate | undefined {
    const template = firstOf(SPIRIT_SUIT, suit);
    if (!template) return undefined;
    const worn = piecesOf(template).flatMap((piece) => {
      const given = TemplateManager.getAttriTempsById(firstOf(SPIRIT_EQUIPMENT, piece)?.attrid ?? 0);
      const grade = this.equipDict[piece] ?? 0;
      return given && grade > 0 ? [{ given, grade }] : [];
    });
    const all = GObj.create(AttributeTemplate);
    for (const key of Object.keys(PlayerAttribute.ATTR_NAMES)) {
      const sum = worn.reduce((so, { given, grade }) => int(so + (int(Number(given[key])) || 0) * grade), 0);
      if (sum) all[key] = sum;
    }
    return all;
  }

  /** A bonus of a suit at one of its grades: in percent, or undivided in thousandths. */
  getSuitAtt(value: number, grade = 1, divide: number | boolean = 1): number {
    return suitValue(value, grade) / (divide ? 10 : 1);
  }

  /** What a suit does, with its bonus in a colour. */
  getSuitDesc(suit: UpgradeTemp, grade: number, colour = ''): string {
    const given: AttrTemp | undefined = TemplateManager.getAttriTempsById(suit.attrid ?? 0);
    if (!given?.desc) return '';
    const read = (key: string) => (typeof given[key] === 'number' ? this.getSuitAtt(given[key], grade) : 0);
    const damage = typeof given[DAMAGE] === 'number' ? WHOLE + read(DAMAGE) : 0;
    const sum = BONUSES.reduce((so, key) => so + read(key), damage);
    // Tenths don't add up exactly.
    const shown = Math.round(sum * 10) / 10;
    return (suit.desc ?? '').replace('{}', `<font color='${colour}'>${shown}</font>`);
  }

  /** By their `sort`. */
  datasSort(a: UpgradeTemp, b: UpgradeTemp): number {
    return (a.sort ?? 0) < (b.sort ?? 0) ? -1 : 1;
  }
}
