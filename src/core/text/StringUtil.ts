import { LoadingConst } from '#boot/LoadingConst';
import { measureText, parseMarkup } from '#engine';
import type { GoodsInfo } from '../data/GoodsInfo.ts';
import { goodsList } from '../data/goodsList.ts';
import { parseNotation } from '../data/notation.ts';
import { msgTip } from '../globals.ts';
import { StaticData } from '../tables/StaticData.ts';
import { StringConst } from '../tables/StringConst.ts';
import { GMath } from './GMath.ts';
import { identityFault } from './identityFault.ts';
import { Language } from './Language.ts';
import type { TextValue } from './TextTable.ts';

const LEVEL_WITHOUT_FORM = 999;
const ELLIPSIS = '…';

/** Lists in configuration texts, names, and tests of what players write. `parseNotation` does the same, typed. */
export class StringUtil {
  static getGoodsListByString(text?: string): GoodsInfo[] {
    return goodsList(text);
  }

  // Patterns

  static getString(pattern: string, ...values: TextValue[]): string {
    return Language.fill(pattern, values).text;
  }

  /** Puts the second value of each pair in the place of its first. */
  static getString1(pattern: string, ...pairs: [place: string, value: TextValue][]): string {
    return pairs.reduce((text, [place, value]) => text.replace(place, () => String(value)), pattern);
  }

  static replace(text: string, values: readonly TextValue[]): string {
    return Language.fill(text, values).text;
  }

  // Lists

  static getBySplit(text?: string): string[] {
    return text ? text.split(',') : [];
  }

  static getByVSplit(text?: string): string[] {
    return parseNotation(text, 'texts');
  }

  static getArrBySplit(text?: string): string[][] {
    return parseNotation(text, 'fields');
  }

  static analysisConf2(text?: string): number[][] {
    return parseNotation(text, 'rows');
  }

  static analysisNumConf(text?: string): number[] {
    return parseNotation(text, 'numbers');
  }

  static resolveToNumberArray(text?: string): number[] {
    return parseNotation(text, 'numbers');
  }

  static str2NumArr(text?: string): number[] {
    return parseNotation(text, 'numbers');
  }

  /** The random attributes of an equipment piece: factor, attribute id and random template of each. */
  static getObjByEqSplit(text?: string): number[][] {
    return parseNotation(text, 'rows');
  }

  // Keys and values

  static analysisConf(text?: string): Record<string, number> {
    return parseNotation(text, 'table');
  }

  static getObjBySplit(text?: string): Record<string, string> {
    return Object.fromEntries(parseNotation(text, 'fields').map(([key, value = '']) => [key, value]));
  }

  static getObjBySplit1(text?: string): Record<string, string> {
    return StringUtil.getObjBySplit(text);
  }

  static getObjBySplit2(text?: string): Record<string, string> {
    return StringUtil.getObjBySplit(text);
  }

  static getDictKeyArr(table: object): number[] {
    return Object.keys(table)
      .map(Number)
      .sort((a, b) => a - b);
  }

  // Numbers as words

  static getNumString(value: number): string {
    return String(value);
  }

  static transfromLv(level: number): string {
    return level >= LEVEL_WITHOUT_FORM ? `${LEVEL_WITHOUT_FORM}+` : String(level);
  }

  // Texts on the screen

  /** The text as far as it fits into the width, drawn in the ordinary size. */
  static changeOverWidthTxt(width: number, text: string, size = 18): string {
    const fits = (part: string) => measureText(part, { size }) <= width;
    if (fits(text)) return text;
    const signs = [...text];
    while (signs.length && !fits(signs.join('') + ELLIPSIS)) signs.pop();
    return signs.join('') + ELLIPSIS;
  }

  /** As names are counted: an ideograph takes the place of two letters. */
  static readonly getStringLength = LoadingConst.getStringLength;

  static isEmptyWithTrim(text?: string | null): boolean {
    return !text?.trim();
  }

  static isNotEmptyWithTrim(text?: string | null): boolean {
    return !StringUtil.isEmptyWithTrim(text);
  }

  static replaceHtmlLabel(text: string): string {
    return parseMarkup(text)
      .map((run) => run.text)
      .join('');
  }

  // Names

  static randomPack(sex = Math.random() > 0.5 ? StaticData.SEX_BOY : StaticData.SEX_GIRL): string {
    const { NAME_FRONT, NAME_BOY, NAME_GIRL } = StringConst;
    return pick(NAME_FRONT) + pick(sex === StaticData.SEX_BOY ? NAME_BOY : NAME_GIRL);
  }

  static randomName(): string {
    return StringUtil.randomPack();
  }

  // What players write

  static checkPhoneNumber(text: string): boolean {
    return /^\+?\d{7,15}$/.test(text.replace(/[ -]/g, ''));
  }

  /** Whether a text is a resident identity number. If not, the player is told why. */
  static isCardID(text: string): boolean {
    const fault = identityFault(text);
    if (fault) msgTip(Language.getString(fault));
    return !fault;
  }
}

function pick(names: readonly string[]): string {
  return names[GMath.randomInt(1, names.length) - 1] ?? '';
}
