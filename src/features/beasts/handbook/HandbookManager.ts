import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { attributesAt, partsOf, templateOf } from '#core/growth/attributes';
import { instanceOf } from '#core/services';
import { MasterType } from '#core/tables/MasterType';
import { bookCards, type HandbookRecord, skillBonus, skillOfCard } from './growth.ts';
import { HandBookVo } from './HandBookVo.ts';

/** The cards of the player, by their sets. */
export class HandbookManager implements HandbookRecord {
  static get instance(): HandbookManager {
    return instanceOf(HandbookManager);
  }

  tidDict: Record<string, HandBookVo | undefined> = {};
  /** By set. Red dots reorder these lists: whoever shows one takes a copy. */
  allDict: Record<string, HandBookVo[]> = {};
  bookSkillDict: Record<string, number> = {};
  totals: Record<string, number> = {};
  /** The player has a card. */
  isAct = false;

  init(): void {
    for (const card of partsOf(bookCards)) {
      const temp = templateOf(bookCards, card);
      if (temp) this.tidDict[card] = Object.assign(GObj.create(HandBookVo), { temp });
    }
    const sets = TemplateManager.upgradeTempCate?.getSubTempByMasType(MasterType.HANDBOOK_SET) ?? {};
    for (const [set, { 1: temp }] of Object.entries(sets))
      this.allDict[set] = parseNotation(temp?.p5, 'numbers').flatMap((card) => this.tidDict[card] ?? []);
  }

  readonly redSort = (a: HandBookVo, b: HandBookVo): number => Number(b.isRed) - Number(a.isRed);

  readonly datasNum = (a: HandBookVo, b: HandBookVo): number => b.grade - a.grade;

  getCardGrade(card: number | string): number {
    return this.tidDict[card]?.grade ?? 0;
  }

  /** A power as the skill of a card raises it. */
  getAddCap(skill: number | string, power: number): number {
    const bonus = skillBonus(Number(skill), this.bookSkillDict[skill] ?? 0);
    return Math.round(power * (1 + bonus / 100));
  }

  /** The power of a card at a grade, with awakenings, and with its skill. */
  powerOf(card: number, total = this.totals[card] ?? 0): number {
    return this.getAddCap(skillOfCard(card), attributesAt(bookCards, card, total)?.p1 ?? 0);
  }

  /** The player has more or fewer of some goods. */
  goodsCounted(tid: number, count: number): void {
    for (const card of Object.values(this.tidDict))
      if (card && Number.parseInt(String(card.temp.cost), 10) === tid) card.count = count;
  }
}
