import { standing } from '../gates/standing.ts';
import type { ItemTemp } from '../tables/templates.ts';
import { parseNotation } from './notation.ts';
import { TemplateManager } from './TemplateManager.ts';

/** A way to where goods come from. */
export interface GoodsWay {
  name: string;
  /** The screen, and its tab. */
  frame?: string;
  tab?: number;
  /** In place of a screen: where tasks of this number lead. */
  skipType?: number;
  /** The chapter that the player must have reached. */
  chapter?: number;
}

const EQUIPMENT = 2;
const GEM = 4;
const BOX = 5001;
const TITLE = 5009;

/** A screen, a tab, or the number of a jump. */
const GOAL = /^[A-Z]\w+$|^\d+$/;

/** The rules of goods ids, whose first digits tell the kind, and of the goods templates. */
export class GoodsTemplate {
  /** The kind of kinds: 1 money, 2 equipment, 3 items, 4 gems, 5 boxes and cards, 7 runes … */
  static masterType(tid: number): number {
    return Math.floor(tid / 100_000_000);
  }

  static sonType(tid: number): number {
    return Math.floor(tid / 100_000);
  }

  /** Tells goods of one kind apart. */
  static subType(tid: number): number {
    return tid % 100_000;
  }

  /** The number of a rune's picture. A rune's golden form has the next one. */
  static iconId(tid: number): number {
    return Math.floor(tid / 1000);
  }

  /** The grade of a gem or diamond; 0 for all else. */
  static goodsGrade(tid: number): number {
    return GoodsTemplate.masterType(tid) === GEM ? tid % 1000 : 0;
  }

  /** Goods that bring or raise a title. */
  static isApellGoods(tid: number): boolean {
    return GoodsTemplate.sonType(tid) === TITLE;
  }

  /** A box of which the player takes one content of their choice. */
  static isMysteryBox(tid: number): boolean {
    return GoodsTemplate.sonType(tid) === BOX && !!TemplateManager.getGoodsTempsById(tid)?.p7;
  }

  /** Answers true when the player can not wear the piece: the level or the rebirth is too low. */
  static checkCanWear(template: ItemTemp | undefined): boolean {
    if (!template || GoodsTemplate.masterType(template.tid) !== EQUIPMENT) return false;
    return (template.needgrade ?? 0) > standing.level() || (template.step ?? 0) > standing.rebirth();
  }

  /**
   * The ways in a source text: "Sect shop,ShopFrame,2|Towers,CampaignFrame,,10|Bosses,44", each with its name, a screen or
   * the number of a jump, the tab and the chapter that it takes. A text without screens has none.
   */
  static gotoInfo(source: string | undefined): GoodsWay[] {
    const rows = parseNotation(source, 'fields');
    if (!rows.length || !rows.every(([, goal]) => GOAL.test(goal))) return [];
    return rows.map(([name, goal, tab, chapter]) => ({
      name,
      ...(Number(goal) ? { skipType: Number(goal) } : { frame: goal }),
      ...(tab && { tab: Number(tab) }),
      ...(chapter && { chapter: Number(chapter) }),
    }));
  }

  /** Where goods come from, for the player to read. */
  static sourceText(source = ''): string {
    const ways = GoodsTemplate.gotoInfo(source).map(({ name }) => name);
    return ways.join(', ') || source;
  }
}
