import { parseNotation } from '../data/notation.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import type { ChatVO } from '../player/ChatVO.ts';
import { ComConst } from '../tables/ComConst.ts';
import { ConfigConst } from '../tables/ConfigConst.ts';
import { FileConst } from '../tables/FileConst.ts';
import { PATH } from '../tables/PATH.ts';

/** The sets of emoticons. What each asks for stands in the configuration. */
export const EmoticonSet = { COMMON: 1, VIP: 2, HIGH_VIP: 3, CELEBRITY: 4, SPECIAL: 5 } as const;

const MARK = '##_';
const DEFAULT_LIMITS = '2,4|22|21,17';
const DEFAULT_COUNTS = { 1: 22, 2: 22, 3: 17 };

/** What a line's whole text is when it stands for a picture. */
export function emoticonCode(set: number, number: number): string {
  return set === EmoticonSet.COMMON ? `${MARK}1_${number}` : `${MARK}${set}_1_${number}`;
}

/** Of the cells in a panel: the common ones are small. */
export function emoticonSize(set: number): number {
  return set === EmoticonSet.COMMON ? 54 : 104;
}

/** The picture of an emoticon in a panel. That of a line is named by its code. */
export function panelPicture(set: number, number: number): string {
  return `${ComConst.RES_URL}${PATH.emoticon}${set}_${number}${FileConst.png}`;
}

/** The emoticons as the configuration has them. */
export class Emoticons {
  /** VIP grades that the second and third set need, the number of common ones, and of those in the other tabs. */
  readonly limits = parseNotation(
    TemplateManager.getConfigValue(ConfigConst.emoticon_vip) || DEFAULT_LIMITS,
    'rows',
  );
  private readonly codes = new Set(
    parseNotation(TemplateManager.getConfigValue(ConfigConst.emoticon_allIcon), 'texts'),
  );

  constructor() {
    if (this.codes.size) return;
    for (const [set, count] of Object.entries(DEFAULT_COUNTS)) {
      for (let number = 1; number <= count; number++) this.codes.add(emoticonCode(Number(set), number));
    }
  }

  /** The VIP grade without which nobody uses a set. */
  needOf(set: number): number {
    const [[vip, highVip]] = this.limits;
    if (set === EmoticonSet.VIP) return vip;
    return set === EmoticonSet.HIGH_VIP ? highVip : 0;
  }

  /** How many of a set a panel offers. */
  countOf(set: number): number {
    const [, [common], [vip, others]] = this.limits;
    if (set === EmoticonSet.COMMON) return common;
    return set === EmoticonSet.VIP ? vip : others;
  }

  /** The picture that a line is; the empty text for words, and for a set that the speaker doesn't have. */
  pictureOf({ text, vip }: Pick<ChatVO, 'text' | 'vip'>): string {
    if (!this.codes.has(text)) return '';
    const set = Number(text.charAt(MARK.length));
    return vip >= this.needOf(set) ? text.slice(MARK.length) : '';
  }
}
